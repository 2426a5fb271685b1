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

        public float value_items_and_perks_sum => value_items + value_perks;
        public float value_result => value_items_and_perks_sum - value_difficulty;
        public float[] quality_probabilities => [qp_1, qp_2, qp_3];

        public void SetProbabilities(float p1, float p2, float p3) => (qp_1, qp_2, qp_3) = (p1, p2, p3);
    }
}
