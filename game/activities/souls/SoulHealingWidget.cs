using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The soul in the healer's window: who it is, how whole it is, what the healing will cost, and the button that begins it.</summary>
public sealed class SoulHealingWidget : Behaviour
{
    public const int SOUL_ITEM_IN_INVENTORY_INDEX = 7;

    [Names(Target.Item)] public const string HEALED = "soul_healed";

    /// <summary>Whoever steers by arrows comes here only when he has gone through all the faults.</summary>
    private const int GROUP = 1;

    [Content] private BaseItemCellGUI _soul_item_gui = null!;
    [Content] private Node _heal_button_object = null!;
    [Content] private SoulExtractorPanelBarGUI _bar_gui = null!;
    [Content] private GamepadSelectableButton? _heal_button_gamepad;

    private WorldGameObject _wgo = null!;
    private List<SinItem> _sin_items = [];

    public event Action? ON_GUI_ITEM_CHANGE;

    public float sins_heal_rate { get; private set; }
    public bool is_heal_button_interactive { get; private set; }

    /// <summary>With everything in its place, the button.</summary>
    public GamepadNavigationItem? next_to_focus => is_heal_button_interactive ? _heal_button_object.GetBelow<GamepadNavigationItem>() : _soul_item_gui.gamepad_item;

    public static Item? FindSoul(WorldGameObject healer) =>
        healer.data.GetItemByIndex(SOUL_ITEM_IN_INVENTORY_INDEX) is { definition.type: ItemDefinition.ItemType.Soul } soul && soul.IsNotEmpty() ? soul : null;

    public void Init()
    {
        _heal_button_gamepad.Alive()?.Init();
        _heal_button_gamepad.Alive()?.SetCallbacks(OnStartHealButtonPressed);
        _soul_item_gui.SetCallbacks(null, null, _ => OnItemPress());
    }

    public void Draw(WorldGameObject container_obj, List<SinItem> sin_items, float heal_rate)
    {
        (_wgo, _sin_items, sins_heal_rate) = (container_obj, sin_items, heal_rate);
        var soul = FindSoul(container_obj);
        _soul_item_gui.InitInputBehaviour(GROUP);
        MixedCraftPresetGUI.Draw(_soul_item_gui, soul);
        UpdateHealButtonInteraction();
        _bar_gui.Node.SetActive(soul is not null);
        if (soul is null) return;
        _bar_gui.SetData(soul.durability, 0, SoulsHelper.GetLoss(heal_rate), 0);
        _bar_gui.Redraw();
    }

    /// <summary>For stories: the cell is drawn empty, whoever is in it.</summary>
    public void ClearSoulItemInGUI() => _soul_item_gui.DrawEmpty();

    public bool IsSoulItemInserted() => FindSoul(_wgo) is not null;

    /// <summary>Every fault needs its organ, also one whose cell is still shut.</summary>
    public void UpdateHealButtonInteraction()
    {
        var soul = FindSoul(_wgo);
        var can_heal = soul is not null;
        for (var i = 0; can_heal && i < _sin_items.Count; i++) can_heal = !HasFault(soul!, i) || _wgo.data.GetItemByIndex(i) is { } organ && organ.IsNotEmpty();
        SetHealButtonInteractionState(can_heal);
    }

    public void SetHealButtonInteractionState(bool is_active)
    {
        is_heal_button_interactive = is_active;
        foreach (var button in _heal_button_object.GetAllBelow<Button>(true)) button.Usable = is_active;
    }

    /// <summary>
    /// The craft only takes its time. What will come of it lies in the soul's own place from now on, so it is saved with
    /// the healer; the organs are used up. A healer that refuses keeps everything.
    /// </summary>
    public void OnStartHealButtonPressed()
    {
        if (!is_heal_button_interactive || FindSoul(_wgo) is not { } soul) return;
        if (GameBalance.me.GetDataOrNull<CraftDefinition>($"{_wgo.obj_id}:{soul.id}") is not { } craft) return;
        if (!_wgo.components.craft.CraftAsPlayer(craft)) return;
        var healed = SoulsHelper.Heal(soul, sins_heal_rate);
        _wgo.SetParam("sin_shards", SoulsHelper.CountShards(soul, healed));
        for (var i = 0; i < _sin_items.Count; i++) if (HasFault(soul, i)) _wgo.data.RemoveItemByIndex(i);
        _wgo.data.RemoveItemByIndex(SOUL_ITEM_IN_INVENTORY_INDEX);
        _wgo.data.AddItemByIndex(healed, SOUL_ITEM_IN_INVENTORY_INDEX);
        GUIElements.me.soul_healer_gui!.Hide(true);
    }

    private bool HasFault(Item soul, int place) => SinItem.GetSinItemByTypeFromItem(_sin_items[place].item_type, soul) is not null;

    private void OnItemPress()
    {
        if (FindSoul(_wgo) is { } soul)
        {
            _wgo.data.RemoveItemByIndex(SOUL_ITEM_IN_INVENTORY_INDEX);
            SoulPicks.GiveBack(_wgo, soul);
            ON_GUI_ITEM_CHANGE?.Invoke();
            return;
        }
        SoulPicks.Open(_wgo, static item => item.definition is { type: ItemDefinition.ItemType.Soul } && item.id != HEALED, OnItemPicked);
    }

    private void OnItemPicked(Item item)
    {
        if (SoulPicks.Take(_wgo, item, 1) is { } taken) _wgo.data.AddItemByIndex(taken, SOUL_ITEM_IN_INVENTORY_INDEX);
        ON_GUI_ITEM_CHANGE?.Invoke();
    }
}
