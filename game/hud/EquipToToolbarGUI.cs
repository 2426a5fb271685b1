using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Waits until the thing in the player's hand is dropped on a slot of the toolbar, or a slot's key names it.</summary>
public sealed class EquipToToolbarGUI : BaseGUI
{
    /// <summary>Pixels that a hand may shake while it clicks.</summary>
    private const float CLICK = 12;

    public Node dark_back = null!;

    /// <summary>The thing itself, at the pointer.</summary>
    public BaseItemCellGUI cursor_item = null!;

    private ToolbarGUI _toolbar = null!;
    private ToolbarItemCellGUI? _prev_cell_gui;
    private bool _update_icon;

    /// <summary>Until he has dragged or let go: a click on the spot keeps the thing at the pointer, and the next one drops it.</summary>
    private Vector2? _pressed_at;

    public List<ToolbarItemCellGUI> keyboard_cells => _toolbar.keyboard.cells;

    public override void Init()
    {
        _toolbar = Node.GetBelow<ToolbarGUI>(true)!;
        _toolbar.Init();
        cursor_item.interaction_enabled = false;
        base.Init();
    }

    public void Open(Item item, bool from_inventory)
    {
        Open();
        _toolbar.Redraw();
        _prev_cell_gui = null;
        if (!from_inventory && MainGame.me.save.GetEquippedIndex(item.id) is >= 0 and var slot) (for_gamepad ? _toolbar.gamepad : _toolbar.keyboard).cells[slot].Draw("", 0);
        button_tips?.Print(new GameKeyTip(SnorvInput.gamepad_active ? GameKey.AnyQuickslot : SnorvInput.toolbar_keys[0], "to_hand", gamepad_only: false), GameKeyTip.Back(gamepad_only: false));
        dark_back.SetActive(true);
        _pressed_at = SnorvInput.touch_controls_active ? null : Input.Pointer;
        _update_icon = !for_gamepad;
        cursor_item.Node.SetActive(_update_icon);
        if (!_update_icon) return;
        cursor_item.DrawItem(item.id, 1, init_tooltip: false);
        cursor_item.HideBack();
        FollowPointer();
    }

    public int GetToolbarIndexByGUI(ToolbarItemCellGUI? cell) => cell is null ? -1 : keyboard_cells.IndexOf(cell);

    public void OnClickedBack() => GUIElements.me.inventory.OnEquipmentBackClicked();

    public override bool OnPressedBack()
    {
        Hide(true);
        return true;
    }

    public override void Hide(bool play_hide_sound = true)
    {
        var was_open = is_shown;
        _prev_cell_gui?.SetHighlighted(false);
        base.Hide(play_hide_sound);
        if (was_open) Sounds.PlaySound("gui_item_put");
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!is_shown) return;
        for (var i = 0; i < SnorvInput.toolbar_keys.Length; i++)
        {
            if (!SnorvInput.GetKeyDown(SnorvInput.toolbar_keys[i])) continue;
            SnorvInput.ClearKeyDown(SnorvInput.toolbar_keys[i]);
            GUIElements.me.inventory.OnToolbarClicked(i);
            return;
        }
        if (!for_gamepad) FollowMouse();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (is_shown && GUIElements.me.inventory.toolbar is { } slots) _toolbar.Node.Position = slots.Node.Position;        // the bag's own, which lie in the shade
        if (_update_icon) FollowPointer();
    }

    private void FollowMouse()
    {
        var cell = FindCellUnderMouse();
        if (cell != _prev_cell_gui)
        {
            _prev_cell_gui?.SetHighlighted(false);
            cell?.SetHighlighted(true);
            _prev_cell_gui = cell;
        }
        if (!HasLetGo()) return;
        var was_click = _pressed_at is { } start && Vector2.Distance(start, Input.Pointer) < CLICK;
        _pressed_at = null;
        if (was_click) return;
        if (GetToolbarIndexByGUI(cell) is >= 0 and var index) GUIElements.me.inventory.OnToolbarClicked(index);
        else OnClickedBack();
    }

    /// <summary>The tap that has opened this is over, too, but it is another one that counts.</summary>
    private bool HasLetGo()
    {
        foreach (var touch in Input.Touches) if (touch.Phase == TouchPhase.Ended) return !is_just_opened;
        return Input.WasReleased(Key.MouseLeft);
    }

    /// <summary>A finger may miss it by a little, as everywhere.</summary>
    private ToolbarItemCellGUI? FindCellUnderMouse()
    {
        var place = Node.GetAbove<InterfaceRoot>()!.FromScreen(Input.Pointer);
        var reach = Pointer.FingerReach() / InterfaceRoot.UnitPixels;
        ToolbarItemCellGUI? nearest = null;
        foreach (var cell in keyboard_cells)
        {
            var (area, at) = (cell.Get<Widget>()!.Area, cell.Node.ToLocal(place));
            if (Vector2.Distance(at, Vector2.Clamp(at, area.Min, area.Max)) is var missed && missed <= reach) (nearest, reach) = (cell, missed);
        }
        return nearest;
    }

    private void FollowPointer()
    {
        if (Node.GetAbove<InterfaceRoot>() is { } root) cursor_item.Node.Position = root.FromScreen(Input.Pointer);
    }
}
