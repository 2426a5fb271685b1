using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What an organ could become, what that takes, and the plank that begins it.</summary>
public sealed class OrganChoiceGUI : Behaviour
{
    private const float AT_THE_LEFT = -44;

    public BaseItemCellGUI product = null!;
    public List<BaseItemCellGUI> needs = [];
    public Button begin = null!;

    public void Init(Action press, Action<bool> print_tips)
    {
        GamepadSelectableButton.Bind(begin, press, print_tips);
        begin.Clicked.Add(press);
        foreach (var cell in needs.Append(product))
        {
            cell.InitTooltips();
            cell.InitInputBehaviour();
        }
    }

    public void Draw(Item? organ, CraftDefinition? craft, MultiInventory things, bool can_begin)
    {
        product.DrawItem(organ ?? Item.empty);
        BaseItemCellGUI.DrawIngredients(needs, craft?.needs ?? [], things);
        product.Node.LocalPosition = product.Node.LocalPosition with { X = craft is null ? 0 : AT_THE_LEFT };      // alone, it stands in the middle
        begin.Usable = can_begin;
    }
}
