using System.Globalization;

namespace Hollowmere;

// How much a craft brings here, for the windows.
public partial class WorldGameObject
{
    /// <summary>Such as "6"; nothing for one.</summary>
    public string GetCraftAmountCounter(CraftDefinition craft_definition, int amount)
    {
        var count = craft_definition.output is [{ } first, ..] ? GetMeanCount(first) : 0;
        if (craft_definition.output_to_wgo is [{ id: "fire" } fire, ..]) count = fire.value;
        return amount * count > 1 ? (amount * count).ToString(CultureInfo.InvariantCulture) : "";
    }

    private int GetMeanCount(Item item)
    {
        var (lowest, highest) = ResModificator.GetCountRange(item, this, MainGame.me.player);
        return (lowest + highest) / 2;
    }
}
