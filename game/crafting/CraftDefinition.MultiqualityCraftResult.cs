namespace Hollowmere;

public partial class CraftDefinition
{
    /// <summary>The quality that chosen ingredients and the player's skill promise.</summary>
    public class MultiqualityCraftResult
    {
        public float value_items;
        public float value_perks;
        public float value_difficulty;

        /// <summary>Chances of one, two and three stars.</summary>
        public float qp_1;

        public float qp_2;
        public float qp_3;
    }
}
