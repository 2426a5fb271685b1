namespace Hollowmere;

// The lines of an item's tooltip.
public sealed partial class ItemDefinition
{
    public List<BubbleWidgetData> GetTooltipData(Item? item = null, bool full_detail = false) =>
        [new BubbleWidgetTextData(GetItemName()), new BubbleWidgetTextData(GetItemDescription(item))];
}
