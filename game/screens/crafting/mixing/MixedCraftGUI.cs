/*
 * Lets the player fill the slots of a preset and starts the craft that belongs to the contents.
 * Open picks the preset and stores the filter; a press on a slot opens the resource picker, with
 * Judge deciding what may be taken, and OnItemPicked draws the choice into the slot.
 * OnCraftPressed then looks for the recipe among those CommonOpen gathered and passes the slots'
 * contents to OnCraft. The current preset and slot are set from Open until Hide, and the methods
 * between rely on them.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A thing in each slot, and what they make together decides the craft. The slots only point at things: these stay where
/// they are until the craft takes them, so nothing can be lost on the way. As a tab of the craft window it lies over the
/// list. MixedCraftGUI.Recipes.cs finds the craft.
/// </summary>
public sealed partial class MixedCraftGUI : BaseCraftGUI
{
    public Label? hint;

    /// <summary>
    /// Keyed by the name of the preset's node, which the craft_preset given to Open must match
    /// exactly.
    /// </summary>
    private readonly Dictionary<string, MixedCraftPresetGUI> _presets = [];
    private GamepadSelectableButton _craft_button = null!;
    private MixedCraftPresetGUI? _current_preset;
    private BaseItemCellGUI? _current_item_gui;
    private Func<Item, InventoryWidget.ItemFilterResult>? _filter;
    private bool _allow_empty;

    /// <summary>
    /// The same class serves as a window of its own and as a tab; which one this is depends on
    /// whether it is the instance held as the tab.
    /// </summary>
    private bool is_tab => ReferenceEquals(GUIElements.me.mixed_craft_tabbed, this);

    public override void Init()
    {
        // The first such button below this node is the craft button, so at least one must exist,
        // and another placed ahead of it would take its role.
        _craft_button = Node.GetAllBelow<GamepadSelectableButton>(true)[0];
        _craft_button.Init();
        _craft_button.SetCallbacks(OnCraftPressed, () => PrintTips("select", IsCraftAllowed()));
        foreach (var preset in Node.GetAllBelow<MixedCraftPresetGUI>(true))
        {
            _presets[preset.Node.Name] = preset;
            preset.Init(OnItemOver, OnItemSelect);
        }
        base.Init();
    }

    public bool IsASubWindow() => is_tab && GUIElements.me.craft is { IsDestroyed: false, is_shown: true };

    public void Open(WorldGameObject craftery_wgo, string craft_preset, bool allow_empty, Func<Item, InventoryWidget.ItemFilterResult> filter)
    {
        if (is_shown) return;
        // Looked up before CommonOpen, so an unknown name leaves the window closed and the station
        // unset.
        if (!_presets.TryGetValue(craft_preset, out var preset))
        {
            Log.Error($"No MixCraftGUI preset for preset_name = {craft_preset}");
            return;
        }
        CommonOpen(craftery_wgo, CraftDefinition.CraftType.MixedCraft);
        (_current_preset, _allow_empty, _filter, _current_item_gui) = (preset, allow_empty, filter, preset.items[0]);
        preset.Open();
        Allow();
        RecalcAllAnchors();
        FocusOnChoice();
    }

    public void OpenAsAlchemy(WorldGameObject craftery_wgo, string preset) => Open(craftery_wgo, preset, allow_empty: false, FilterByAlchemy);

    public override void Hide(bool play_hide_sound = true)
    {
        // The preset's node is hidden while the reference is still there; the next Open may choose
        // another preset, and two must not show at once.
        _current_preset?.Node.SetActive(false);
        (_current_preset, _current_item_gui) = (null, null);
        base.Hide(play_hide_sound);
    }

    public override void OnClosePressed()
    {
        // A tab doesn't close alone: the craft window around it decides, as it does for the tab
        // keys below.
        if (IsASubWindow()) GUIElements.me.craft!.OnClosePressed();
        else base.OnClosePressed();
    }

    public override bool OnPressedPrevTab() => IsASubWindow() && GUIElements.me.craft!.OnPressedPrevTab();
    public override bool OnPressedNextTab() => IsASubWindow() && GUIElements.me.craft!.OnPressedNextTab();

    public override void OnAboveWindowClosed() => FocusOnChoice();

    /// <summary>Every slot is filled, or one where the others may stay empty.</summary>
    public bool IsCraftAllowed()
    {
        // Without a preset the count is 0, which ends the next test before it reads the preset.
        // With two of three slots filled, the craft is allowed just when _allow_empty is set.
        var filled = _current_preset?.items.Count(static cell => !cell.id_empty) ?? 0;
        return filled > 0 && (_allow_empty || filled == _current_preset!.items.Count);
    }

    public void OnCraftPressed()
    {
        if (!is_shown_and_top || !IsCraftAllowed()) return;
        if (FindCraft() is not { } craft)
        {
            Log.Error("no mixed craft definition for this situation");
            return;
        }
        // Noted before OnCraft, which can close windows and so change the answer.
        var tab_of = IsASubWindow() ? GUIElements.me.craft : null;
        // Given as override_needs, these replace the recipe's own needs in the check and the
        // start. A sludge therefore counts what really lies in the slots. Empty slots are left
        // out.
        var things = _current_preset!.GetSelectedItems().FindAll(static item => item.IsNotEmpty());
        if (OnCraft(craft, override_needs: things, other_obj_override: is_afar ? craftery_wgo : null)) tab_of?.Hide(false);
        else FocusOnChoice();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The station can vanish while the window is open, and there is then nothing left to craft
        // at.
        if (is_shown && craftery_wgo == null) Hide(true);
    }

    private void OnItemOver(BaseItemCellGUI cell) => PrintTips(cell.id_empty ? "select" : "change", true);

    private void OnItemSelect(BaseItemCellGUI cell)
    {
        if (!is_shown_and_top) return;
        // Set before the picker opens, because Judge and OnItemPicked both read it to know which
        // slot is meant.
        _current_item_gui = cell;
        Log.Info($"OnItemSelect, n = {_current_preset!.items.IndexOf(cell)}");
        GUIElements.me.resource_picker.Open(is_afar ? craftery_wgo! : MainGame.me.player, (item, _) => Judge(item), OnItemPicked);
    }

    /// <summary>One piece can't lie in two slots.</summary>
    private InventoryWidget.ItemFilterResult Judge(Item? item)
    {
        if (item is null || item.IsEmpty()) return InventoryWidget.ItemFilterResult.Hide;
        // Counts the other slots that hold the same id. With one such slot and a single piece in
        // store, 1 <= 1 makes the item inactive; with two pieces the stored filter decides.
        var used = _current_preset!.items.Count(cell => cell != _current_item_gui && cell.item?.id == item.id);
        return used > 0 && multi_inventory.GetTotalCount(item.id) <= used ? InventoryWidget.ItemFilterResult.Inactive : _filter!(item);
    }

    private void OnItemPicked(Item? item)
    {
        // The slot gets a copy with a value of 1 and no equipment place, so the stack it points at
        // keeps its own amount. A null item means nothing was picked, and the slot stays as it
        // was.
        if (item is not null && _current_item_gui is { } cell) MixedCraftPresetGUI.Draw(cell, new Item(item) { value = 1, equipped_as = ItemDefinition.EquipmentType.None });
        Allow();
        FocusOnChoice();
    }

    /// <summary>The button can be pressed once the slots are filled; until then a line asks for it.</summary>
    private void Allow()
    {
        _craft_button.SetEnabled(IsCraftAllowed());
        hint?.Node.SetActive(!IsCraftAllowed());
    }

    private void FocusOnChoice()
    {
        if (!is_shown_and_top) return;
        CollectFocusable();
        // With a visible focus, the craft button gets it once crafting is allowed, and until then
        // the slot in hand does.
        if (!shows_focus) button_tips?.Print(GameKeyTip.Close(gamepad_only: false));
        else if ((IsCraftAllowed() ? _craft_button.navigation_item : _current_item_gui?.gamepad_item) is { } focus) gamepad_controller!.SetFocusedItem(focus);
    }

    private void PrintTips(string text, bool active) => button_tips?.Print(GameKeyTip.Select(text, active, gamepad_only: !shows_focus), GameKeyTip.Close(gamepad_only: false));
}
