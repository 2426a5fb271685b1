using Hollowmere.Engine;

namespace Hollowmere;

// With the mouse a cell acts on the press, so that an item can be dragged from it. A finger scrolls, so only its tap acts;
// when it rests on a cell, that is chosen.
public sealed partial class BaseItemCellGUI
{
    private const double LONGEST_TAP = 0.4;

    private Action? _on_over_void;
    private Action? _on_out_void;
    private Action? _on_select_void;
    private OnItemAction? _on_over;
    private OnItemAction? _on_out;
    private OnItemAction? _on_action;
    private bool _mouse_overed;
    private bool _is_pressed;
    private bool _is_touched;
    private double _touch_time;

    /// <summary>A cell that comes under a resting mouse doesn't draw attention to itself.</summary>
    private bool _waits_for_motion;

    /// <summary>Another finger has opened a window in the same frame.</summary>
    private bool is_covered => Node.GetAbove<BaseGUI>() is { add_to_opened_stack: true, is_shown: true, is_shown_and_top: false };

    public void SetCallbacks(Action? on_over, Action? on_out, Action? on_action) =>
        (_on_over_void, _on_out_void, _on_select_void) = (on_over, on_out, on_action);

    public void SetCallbacks(OnItemAction? on_over, OnItemAction? on_out, OnItemAction? on_action) =>
        (_on_over, _on_out, _on_action) = (on_over, on_out, on_action);

    /// <summary>The focus of gamepad and keyboard can come to the cell.</summary>
    public void InitInputBehaviour(int navigation_group = 0, int navigation_sub_group = 0)
    {
        if (gamepad_item is not { IsDestroyed: false } focus) return;
        (focus.group, focus.sub_group) = (navigation_group, navigation_sub_group);
        _mouse_overed = false;
        focus.SetCallbacks(() => OnOver(true), () => OnOut(true), () => OnPressed(true));
    }

    public void OnMouseOvered()
    {
        if (_mouse_overed) return;
        _waits_for_motion = !TooltipsManager.pointer_moves && (BaseGUI.shows_focus || BaseGUI.active_gui is { is_just_opened: true });
        if (_waits_for_motion) return;
        _mouse_overed = true;
        if (BaseGUI.for_gamepad) return;
        gamepad_item.Alive()?.FollowPointer();
        OnOver(false);
    }

    public void OnMouseOut()
    {
        _waits_for_motion = false;
        if (!_mouse_overed) return;
        _mouse_overed = false;
        if (!BaseGUI.for_gamepad) OnOut(false);
    }

    public void ForceMouseOut() => _mouse_overed = false;

    /// <summary>The pointer is read before the keys, and a press may ask for these: it waits for the update.</summary>
    public void OnPointerDown()
    {
        if (Pointer.Current.Id < 0) _is_pressed = Pointer.Current.Id != Pointer.MiddleButton;
        else (_is_touched, _touch_time) = (true, Time.UnscaledNow);
    }

    public void OnPointerClick()
    {
        if (Pointer.Current.Id >= 0) _is_pressed = Time.UnscaledNow - _touch_time < LONGEST_TAP;
    }

    public void OnMousePress()
    {
        if (BaseGUI.for_gamepad) return;
        OnPressed(false);
        if (SnorvInput.touch_controls_active) TooltipsManager.tapped_at = Input.Pointer;
    }

    /// <summary>A finger chooses like a focus, since it cannot hover.</summary>
    public void OnPressByTouch()
    {
        TooltipsManager.tapped_at = null;
        OnOver(true);
    }

    public void OnOver(bool by_gamepad)
    {
        if (!_interaction_enabled || this == null || GUIElements.me.Alive()?.context_menu_bubble is { IsDestroyed: false, is_shown: true }) return;
        SetVisualyOveredState(true, by_gamepad);
        _on_over?.Invoke(this);
        _on_over_void?.Invoke();
        if (FrameOf(by_gamepad) is { IsDestroyed: false, ActiveSelf: true }) Sounds.OnGUIHover(Sounds.ElementType.ItemCell);
        TooltipsManager.Redraw();
    }

    public void OnOut(bool by_gamepad)
    {
        if (!_interaction_enabled || this == null) return;
        SetVisualyOveredState(false, by_gamepad);
        _on_out?.Invoke(this);
        _on_out_void?.Invoke();
    }

    public void OnPressed(bool by_gamepad)
    {
        if (!_interaction_enabled || is_inactive_state) return;
        _on_select_void?.Invoke();
        _on_action?.Invoke(this);
        if (!Sounds.WasAnySoundPlayedThisFrame() && this != null && FrameOf(by_gamepad) is { ActiveSelf: true }) Sounds.OnGUIClick();
    }

    public void SetVisualyOveredState(bool overed, bool by_gamepad)
    {
        if (container.icon is not { IsDestroyed: false } icon)
        {
            Log.Error("icon is null");
            return;
        }
        var color = _item is { durability_state: Item.DurabilityState.Broken } && !id_empty ? colors.broken : !overed ? colors.normal : by_gamepad ? colors.gamepad_overed : colors.mouse_overed;
        icon.Color = color.WithAlpha(icon.Alpha);
        FrameOf(by_gamepad)?.SetActive(overed);
        if (is_inactive_state) Dim(overed);
        if (!overed) FrameOf(!by_gamepad)?.SetActive(false);        // mouse and arrow keys can take turns
    }

    protected override void OnUpdate()
    {
        if (_waits_for_motion && TooltipsManager.pointer_moves) OnMouseOvered();
        if ((_is_touched || _is_pressed) && is_covered) (_is_touched, _is_pressed) = (false, false);
        if (_is_touched) OnPressByTouch();
        _is_touched = false;
        if (!_is_pressed) return;
        _is_pressed = false;
        OnMousePress();
    }

    protected override void OnDisable() => (_is_pressed, _is_touched, _mouse_overed, _waits_for_motion) = (false, false, false, false);

    private Node? FrameOf(bool by_gamepad) => by_gamepad ? container.gamepad_frame : container.selection;
}
