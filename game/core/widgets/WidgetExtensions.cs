/*
 * Runs the fades, size and colour changes of widgets as tweens, and binds pointer events. Each
 * kind of change has its own tween name, so a new one replaces the running one of its kind and
 * leaves the others going. The easing comes from WidgetAnimCurves. AnimateTransition puts size and
 * alpha changes together, and StopTweens ends whatever runs on a widget or its node.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What windows do with their widgets: fade, grow, slide, and hear the pointer. Slides are in WidgetExtensions.Slides.cs.</summary>
public static partial class WidgetExtensions
{
    /// <summary>By these names <see cref="Tweens"/> finds what is going on with a widget.</summary>
    public const string ALPHA_TWEEN = "alpha";
    private const string SIZE_TWEEN = "size", COLOR_TWEEN = "color";

    /// <summary>
    /// Durations and delays below this count as none.
    /// </summary>
    private const float NEAR_ZERO = 0.00001f;

    /// <summary>
    /// Starts from the size the widget has at the call, even in the middle of another change.
    /// </summary>
    public static void ChangeSize(Widget widget, Vector2 to, float duration, Action? on_complete = null, float delay = 0) =>
        ChangeSize(widget, new(widget.Width, widget.Height), to, duration, on_complete, delay);

    public static void ChangeSize(Widget widget, Vector2 from, Vector2 to, float duration, Action? on_complete = null, float delay = 0)
    {
        Tweens.Kill(widget, SIZE_TWEEN);
        Tween.Value(widget, from, to, duration, static (w, size) => w.Resize((int)size.X, (int)size.Y))
            .Named(SIZE_TWEEN).Ease(WidgetAnimCurves.me.size).Delay(delay).OnEnd(on_complete);
    }

    /// <summary>Without a duration the alpha changes at once, or right after the delay.</summary>
    public static void ChangeAlpha(Box rect, float from, float to, float duration, Action? on_complete = null, float delay = 0, bool apply_from_before_delay = false)
    {
        // Killed before the short way out as well, or a running fade would write over the alpha
        // set there.
        Tweens.Kill(rect, ALPHA_TWEEN);
        if (duration < NEAR_ZERO && delay < NEAR_ZERO)
        {
            rect.Alpha = to;
            on_complete?.Invoke();
            return;
        }
        // Shows the first alpha during the delay already, instead of leaving it to the tween.
        if (apply_from_before_delay) rect.Alpha = from;
        // With a delay but no duration both ends are the target: 0 to 1 after two seconds becomes
        // 1 to 1, so the old alpha does not flash up.
        Tween.Value(rect, duration < NEAR_ZERO ? to : from, to, duration, static (r, alpha) => r.Alpha = alpha)
            .Named(ALPHA_TWEEN).Ease(WidgetAnimCurves.me.alpha).Delay(delay).OnEnd(on_complete);
    }

    public static void TryFinishAlphaTween(Node go)
    {
        // A node without a Box has no alpha to finish and is passed over.
        if (go.Get<Box>() is { } rect) Tweens.Complete(rect, ALPHA_TWEEN);
    }

    public static void ChangeColor(Widget widget, Color color, float duration, Action? on_complete = null, float delay = 0, bool ignore_alpha = false)
    {
        Tweens.Kill(widget, COLOR_TWEEN);
        // The tween writes the whole colour, so the target takes over the alpha the widget has at
        // this moment.
        if (ignore_alpha) color = color.WithAlpha(widget.Alpha);
        if (duration < NEAR_ZERO)
        {
            widget.Color = color;
            on_complete?.Invoke();
            return;
        }
        Tween.To(widget, static w => w.Color, color, duration, static (w, c) => w.Color = c)
            .Named(COLOR_TWEEN).Ease(WidgetAnimCurves.me.color).Delay(delay).OnEnd(on_complete);
    }

    /// <summary>Ends the widget's tweens: where they are, or at their ends with all that was to follow.</summary>
    public static void StopTweens(Widget widget, bool call_on_completes = false, bool in_children_too = false)
    {
        // Tweens may belong to the box or to its node, so both are asked for each one.
        foreach (var box in in_children_too ? widget.Node.GetAllBelow<Box>(true) : [widget])
        {
            Stop(box, call_on_completes);
            Stop(box.Node, call_on_completes);
        }
    }

    private static void Stop(object owner, bool complete)
    {
        if (complete) Tweens.Complete(owner);
        else Tweens.Kill(owner);
    }

    /// <summary>One widget turns into another in the same place.</summary>
    public static void AnimateTransition(Widget from, Widget to, float anim_time, Box? alpha_target = null, Action? on_complete = null)
    {
        // A negative time means the length of one frame.
        if (anim_time < 0) anim_time = Time.Delta;
        to.Node.Position = from.Node.Position;
        // Both sizes are read before any tween changes them; the old one is needed again at the
        // end.
        Vector2 from_size = new(from.Width, from.Height), to_size = new(to.Width, to.Height);
        ChangeSize(to, from_size, to_size, anim_time);
        // The old widget grows along with the new one, so that their outlines agree while one
        // shows through the other.
        ChangeSize(from, from_size, to_size, anim_time);
        // The old one is gone at half time: with 0.4 seconds it fades for 0.2, the new one for
        // 0.4.
        ChangeAlpha(from, 1, 0, anim_time / 2);
        // Makes the old widget fit for its next use: hidden, with its first size and full alpha.
        // Its tweens stop before the size is set, or the size tween could still write over it.
        ChangeAlpha(alpha_target ?? to, 0, 1, anim_time, () =>
        {
            Hide(from);
            StopTweens(from);
            from.Resize((int)from_size.X, (int)from_size.Y);
            from.Alpha = 1;
            on_complete?.Invoke();
        });
    }

    public static void DrawAndResize(Picture widget, Sprite? sprite)
    {
        widget.Sprite = sprite;
        ResizeByContent(widget);
    }

    public static void ResizeByContent(Picture widget)
    {
        // Without a sprite there is nothing to measure by; style and size stay as they were.
        if (widget.Sprite == null) return;
        widget.Style = PictureStyle.Tiled;
        widget.FitSprite();
    }

    /// <summary>Everything of the interface under the mouse, the foremost first.</summary>
    public static List<Node> GetCollidersUnderMouse()
    {
        var found = new List<Node>();
        Pointer.FindAll(Input.Pointer, found);
        return found;
    }

    public static void InitEventTriggers(Behaviour? component, Action? on_over, Action? on_out, Action? on_press, bool clear_previous = false)
    {
        if (component == null) return;
        // The trigger is shared by all calls for this node, so handlers add up unless
        // clear_previous is set.
        var trigger = component.Node.GetOrAdd<EventTrigger>();
        Bind(trigger.HoverOver, on_over, clear_previous);
        Bind(trigger.HoverOut, on_out, clear_previous);
        Bind(trigger.Pressed, on_press, clear_previous);
    }

    private static void Bind(List<Call> calls, Action? action, bool clear_previous)
    {
        // Clears even when no action follows, so a null with clear_previous takes the old handlers
        // away.
        if (clear_previous) calls.Clear();
        if (action != null) calls.Add(action);
    }
}
