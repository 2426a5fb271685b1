using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A recipe of a craft window: what comes of it, what it needs against what is there, and how often it shall be made.
/// A press on it makes it. CraftItemGUI.Drawing.cs shows all this, .Ingredients.cs lets the player choose between
/// ingredients, .Detailed.cs tells how good the product will be, and .Crafting.cs begins or queues the work.
/// </summary>
public sealed partial class CraftItemGUI : Behaviour
{
    /// <summary>The row under the pointer or the focus.</summary>
    public static CraftItemGUI? current_overed;

    /// <summary>Has the focus again after a question about it.</summary>
    public static CraftItemGUI? last_item_pressed;

    private readonly List<CraftDefinition> _possible_crafts = [];
    private int _current_craft_index;
    private int _amount = 1;
    private GamepadNavigationItem? _gamepad_navigation_item;

    /// <summary>The window that shows the row.</summary>
    [Runtime] public CraftGUIInterface craft_gui_interface = null!;

    /// <summary>What the row was made for; its alternatives come after it.</summary>
    public CraftDefinition craft_definition { get; private set; } = null!;

    public CraftDefinition? current_craft => _current_craft_index < _possible_crafts.Count ? _possible_crafts[_current_craft_index] : null;

    public GamepadNavigationItem navigation_item => _gamepad_navigation_item ??= Get<GamepadNavigationItem>()!;

    internal bool has_amount => craft_window is not { has_amount_buttons: false } && current_craft?.CanCraftMultiple() == true;

    private CraftGUI? craft_window => craft_gui_interface as CraftGUI;
    private WorldGameObject? station => craft_gui_interface.GetCrafteryWGO().Alive();
    private CraftInterface contract => craft_window?.custom_craft_interface ?? (CraftInterface)craft_gui_interface;

    public void Init() => Node.SetActive(false);

    public void Draw(CraftDefinition craft, CraftGUIInterface host)
    {
        (craft_definition, craft_gui_interface) = (craft, host);
        _possible_crafts.Clear();
        _possible_crafts.Add(craft);
        _current_craft_index = 0;
        ChooseFirstQualities();
        Prepare();
        Redraw();
        selection_frame.SetActive(false);
    }

    public void AddOneMoreCraftDefinition(CraftDefinition craft)
    {
        _possible_crafts.Add(craft);
        Redraw();
    }

    public bool CanCraft(int amount = 0) => contract.CanCraft(current_craft, _multiquality_ids, amount > 0 ? amount : _amount);

    public void OnAmountPlus() => ChangeAmount(1);
    public void OnAmountMinus() => ChangeAmount(-1);

    /// <summary>The mouse takes the focus along, so that the keys go on from here.</summary>
    public void OnMouseOvered()
    {
        if (BaseGUI.for_gamepad || current_overed == this) return;
        if (craft_window is { expanded_item: { } other } window && other != this) window.CollapseItem(other);
        var controller = craft_gui_interface.GetGamepadController();
        if (controller is { is_enabled: true }) controller.focused_item?.UnFocus();
        navigation_item.SetFocus(true);
        controller?.RememberFocused(navigation_item);
        OnOver();
        if (current_craft?.IsMultiqualityOutput() == true && !full_detailed_view) craft_window?.ExpandItem(this);
    }

    public void OnOver()
    {
        if (current_overed.Alive() is { } other && other != this) other.OnOut();
        current_overed = this;
        selection_frame.SetActive(true);
        RedrawButtons();
        ShowTips();
        Sounds.OnGUIHover(Sounds.ElementType.Unknown);
    }

    public void OnOut()
    {
        if (current_overed == this) current_overed = null;
        selection_frame.SetActive(false);
        RedrawButtons();
    }

    /// <summary>The mouse's way to <see cref="OnItemAction"/>. A finger comes without hovering, so its first tap only takes the row in hand.</summary>
    public void OnClicked()
    {
        if (!BaseGUI.accepts_choices || BaseGUI.IsLastClickRightButton()) return;
        if (current_overed == this || !SnorvInput.touch_controls_active) OnItemAction();
        else OnMouseOvered();
    }

    public void OnItemAction()
    {
        if (current_craft?.IsMultiqualityOutput() != true) OnCraftPressed();
        else if (!full_detailed_view) craft_window?.ExpandItem(this);
    }

    private void Prepare()
    {
        navigation_item.SetCallbacks(OnOver, OnOut, OnItemAction);
        item_gui.interaction_enabled = false;
        for (var i = 0; i < ingredients.Length; i++)
        {
            var index = i;
            ingredients[i].SetCallbacks(() => OnIngredientOver(index), null, () => OnIngredientPressed(index));
            ingredients[i].InitInputBehaviour(CraftGUI.LIST_GROUP, 1);
            ingredients[i].gamepad_item!.active = false;
            ingredient_buttons[i].Init(false, null);
        }
        if (craft_focus != null)
        {
            craft_focus.SetCallbacks(StayInHand, null, OnCraftPressed);
            craft_focus.active = false;
        }
    }

    private void ChangeAmount(int step)
    {
        if (current_craft?.CanCraftMultiple() != true) return;
        _amount = Math.Max(1, _amount + step);
        Redraw();
        ShowTips();
        Sounds.OnGUIClick();
    }
}
