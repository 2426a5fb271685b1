using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The page of belongings: pockets and bags, what is worn, what works on the player. InventoryGUI.Items.cs has what can be
/// done with an item, .Toolbar.cs how one comes to hand, .Destroying.cs how one goes, .Bag.cs the opened bag, .Keys.cs the
/// keys and their hints.
/// </summary>
public sealed partial class InventoryGUI : BaseGameGUI
{
    public enum InventoryGUIState
    {
        Standart = 0,
        BagIsOpen = 1,
    }

    /// <summary>Which cell of the belt shows what.</summary>
    public sealed class ToolbeltItemDescriptionGUI
    {
        public BaseItemCellGUI item = null!;
        public ItemDefinition.EquipmentType type;
    }

    /// <summary>Effects of what is used rise from here.</summary>
    public Node? head_pos_tf;
    public InventoryWidget toolbelt_widget = null!;
    public InventoryPanelGUI bag_panel = null!;
    public List<ToolbeltItemDescriptionGUI> toolbelt_items = [];

    private InventoryPanelGUI _inventory_panel = null!;
    private MultiInventory _inventory = new();
    private BaseItemCellGUI? _context_menu_target_item;
    private InventoryGUIState _inventory_state;

    public ToolbarGUI? toolbar { get; private set; }

    /// <summary>What the player is on.</summary>
    public Item? selected_item => (_inventory_state == InventoryGUIState.BagIsOpen && InventoryPanelGUI.last is { } touched ? touched : _inventory_panel).selected_item;

    private Vector3? head_pos => head_pos_tf.Alive() is { } head ? EffectBubblesManager.ToWorld(head.Position3) : null;

    public override void Init()
    {
        _inventory_panel = Node.GetBelow<InventoryPanelGUI>(true)!;
        _inventory_panel.Init();
        _inventory_panel.SetCallbacks(OnItemOver, OnItemOut, OnItemPressed, OnItemOver);
        bag_panel.Init();
        bag_panel.SetCallbacks(OnItemOver, OnItemOut, OnItemPressedInBag, null);
        (toolbar = Node.GetBelow<ToolbarGUI>(true))?.Init();
        toolbelt_widget.Init();
        toolbelt_widget.SetCallbacks(_ => UpdateButtonTips(), null, OnItemGUIPressed);
        InitBuffsAndPerks();
        toolbar?.keyboard.SetClickCallback(OnToolbarClicked);
        base.Init();
    }

    public override void Open()
    {
        base.Open();
        (_inventory_state, _current_open_bag) = (InventoryGUIState.Standart, null);
        _inventory = MainGame.me.player.GetMultiInventory(sort_wgos: true, include_bags: true);
        _inventory_panel.Open(_inventory, 0, is_debt_show: true);
        RedrawToolbelt();
        PrepareFocus();
        toolbar?.Redraw();
        RedrawBuffsAndPerks();
        list?.SetPosition(vertical: true, 0);           // the keys that move the focus have scrolled it, too
        UpdateFiltering();
        UpdateButtonTips();
    }

    public override void CloseFromGameGUI()
    {
        if (_current_open_bag is not null) CloseBag();
        _inventory_panel.Hide();
        EffectBubblesManager.LeaveWindow();
        base.CloseFromGameGUI();
        TooltipBubbleGUI.ChangeAvaibility(false);
    }

    /// <summary>A question, a count or a choice of slot was answered.</summary>
    public override void OnAboveWindowClosed()
    {
        if (!is_shown) return;
        Redraw();
        InitPlatformDependentStuff();
        PrepareFocus();
        (_equipping_item, _equipment_state) = (null, EquipmentState.None);
        toolbar?.Redraw();
        UpdateButtonTips();
    }

    public void Redraw()
    {
        _inventory_panel.Redraw();
        RedrawToolbelt();
        if (_inventory_state == InventoryGUIState.BagIsOpen) UpdateBagInventoryWidget();
        UpdateFiltering();
        toolbar?.Redraw();
        UpdateButtonTips();
        TooltipsManager.Redraw();
    }

    public void RedrawPlayerInfoAndToolbelt() => RedrawToolbelt();

    private void RedrawToolbelt()
    {
        foreach (var place in toolbelt_items) place.item.DrawItem(MainGame.me.player.GetItemFromToolbelt(place.type));
        toolbelt_widget.UpdateItemsCallbacksAndStuff(1, 0);
    }

    private void PrepareFocus()
    {
        if (gamepad_controller is not { } controller) return;
        controller.Enable();
        if (shows_focus) _inventory_panel.InitGamepad(controller);
        else controller.ReinitItems(false);
    }

    private void OnItemOver() => UpdateButtonTips();

    /// <summary>The item whose menu is open stays lit.</summary>
    private void OnItemOut()
    {
        if (!for_gamepad) _context_menu_target_item.Alive()?.SetVisualyOveredState(true, false);
    }
}

/// <summary>Marks the cells of the belt.</summary>
public sealed class ToolbeltItemGUI : Behaviour;
