using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shows the tooltip of what the pointer or the focus is on, in the very frame it comes there.</summary>
[UpdateOrder(1000)]
public sealed class TooltipsManager : Behaviour
{
    private static TooltipsManager? _instance;

    private readonly List<Node> _under_pointer = [];
    private Vector2 _pointer_at;
    private GamepadNavigationItem? _focused;
    private bool _follows_focus;

    /// <summary>A window has just opened under a mouse that lies still: first he reads that.</summary>
    private bool _is_quiet;
    private BaseGUI? _window;

    public static TooltipsManager? me => _instance.Alive() ?? (_instance = Scenes.Find<TooltipsManager>());

    public Tooltip? current_tooltip { get; private set; }

    /// <summary>Where a finger has tapped a thing, or pushed a list. What slides to its place then isn't explained, as nobody points at it.</summary>
    public static Vector2? tapped_at { get; set; }

    /// <summary>The mouse is somewhere else than in the frame before.</summary>
    public static bool pointer_moves => me is not { } manager || Input.Pointer != manager._pointer_at;

    /// <summary>What is shown has changed.</summary>
    public static void Redraw()
    {
        if (me is not { } manager) return;
        manager.current_tooltip.Alive()?.Hide();
        manager.current_tooltip = null;
        manager.OnUpdate();
    }

    protected override void OnUpdate()
    {
        SeeWhatMoved();
        var tooltip = FindOveredTooltip();
        if (ReferenceEquals(tooltip, current_tooltip)) return;
        current_tooltip.Alive()?.Hide();
        current_tooltip = tooltip;
        tooltip?.Show(true);
    }

    protected override void OnWake() => _instance = this;

    private Tooltip? FindOveredTooltip()
    {
        if (_is_quiet || BaseGUI.active_gui == null || GUIElements.me.Alive()?.context_menu_bubble is { IsDestroyed: false, is_shown: true }) return null;
        if (tapped_at == Input.Pointer) return null;
        if (SnorvInput.touch_controls_active && IsFingerOnTooltip()) return current_tooltip;
        _under_pointer.Clear();
        if (!_follows_focus) Pointer.FindAll(Input.Pointer, _under_pointer);
        else if (_focused.Alive() is { } focused && focused.Node.GetAbove<InterfaceRoot>() is { } root) Pointer.FindAll(root.ToScreen(focused.pos), _under_pointer);
        if (!SnorvInput.touch_controls_active || !_under_pointer.Exists(static node => node.Get<ScrollView>() is { Slides: true })) return Choose();
        tapped_at = Input.Pointer;
        return null;
    }

    /// <summary>A finger presses a button in the explanation itself, which must not go under it.</summary>
    private bool IsFingerOnTooltip() =>
        current_tooltip is { IsDestroyed: false, available: true, has_info: true } && Pointer.Current.Target.Alive()?.GetAbove<TooltipBubbleGUI>() is not null;

    /// <summary>Explains what the hand is on: the mouse, or the keys that move the focus.</summary>
    private void SeeWhatMoved()
    {
        var focused = GamepadNavigationController.current?.focused_item;
        var (is_new, moved) = (!ReferenceEquals(_window, BaseGUI.active_gui), Input.Pointer != _pointer_at || !ReferenceEquals(focused, _focused));
        _is_quiet = !BaseGUI.for_gamepad && (is_new || (_is_quiet && (!moved || _window is { is_just_opened: true })));
        _window = BaseGUI.active_gui;
        if (BaseGUI.for_gamepad) _follows_focus = true;
        else if (Input.Pointer != _pointer_at) _follows_focus = false;
        else if (focused != null && !ReferenceEquals(focused, _focused)) _follows_focus = true;
        (_pointer_at, _focused) = (Input.Pointer, focused);
    }

    /// <summary>What lies in a deeper layer than the foremost thing is covered.</summary>
    private Tooltip? Choose()
    {
        foreach (var node in _under_pointer) if (node.Get<TooltipBlocker>() != null) return null;
        var top = 0;
        foreach (var node in _under_pointer) top = Math.Max(top, DepthOf(node));
        foreach (var node in _under_pointer)
        {
            if (node.Get<Tooltip>() is { available: true, has_info: true } tooltip && !(_follows_focus ? tooltip.for_mouse_only : tooltip.for_focus_only) && DepthOf(node) >= top
                && !tooltip.IsScrolling() && !tooltip.IsClippedByScrollView()) return tooltip;
        }
        return null;
    }

    private static int DepthOf(Node node) => node.GetAbove<Panel>()?.Depth ?? 0;
}
