using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What an organ could become, what that takes, and the plank that begins it.</summary>
public sealed class OrganChoiceGUI : Behaviour
{
    public BaseItemCellGUI product = null!;
    public List<BaseItemCellGUI> needs = [];
    public Button begin = null!;

    public void Init(Action press, Action<bool> print_tips)
    {
        GamepadSelectableButton.Bind(begin, press, print_tips);
        begin.Clicked.Add(press);
        product.InitTooltips();
        foreach (var cell in needs) cell.InitTooltips();
    }

    public void Draw(Item? organ, CraftDefinition? craft, MultiInventory things, bool can_begin)
    {
        product.DrawItem(organ ?? Item.empty);
        BaseItemCellGUI.DrawIngredients(needs, craft?.needs ?? [], things);
        begin.Usable = can_begin;
    }
}
