/*
 * Slides widgets between their own place and a point SLIDE_DISTANCE above or below it. The place
 * is kept in a StartWidgetPos on the widget's node, written once and read by every later Open and
 * Hide, so a slide broken off halfway does not become the new place. The timed Open and Hide both
 * run through ChangePos, which lets one slide at a time move a widget.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Widgets that come from above and leave up or down. Afterwards they always stand where they stood first.
public static partial class WidgetExtensions
{
    private const int SLIDE_DISTANCE = 400;

    private static readonly Vector3 nowhere = new(-1);

    /// <summary>Puts the widget back where it was first placed; tells that place, or (-1, -1, -1) when none is known.</summary>
    public static Vector3 PlaceAtStartPos(Widget widget, bool create_start)
    {
        // Once a place is recorded the widget goes back to it, even if it was moved by other means
        // since.
        if (widget.Get<StartWidgetPos>() is { } start) return widget.Node.LocalPosition3 = start.pos;
        if (!create_start) return nowhere;
        return widget.Node.Add<StartWidgetPos>().pos = widget.Node.LocalPosition3;
    }

    public static void Open(Widget widget)
    {
        PlaceAtStartPos(widget, true);
        widget.Node.SetActive(true);
    }

    public static void Hide(Widget widget)
    {
        widget.Node.SetActive(false);
        PlaceAtStartPos(widget, false);
    }

    public static void Open(Widget widget, float duration, Action? on_complete = null, float delay = 0)
    {
        widget.Node.SetActive(true);
        var start = PlaceAtStartPos(widget, true);
        // With a start at y = 50 it comes down from 450 to 50.
        ChangePos(widget, start + new Vector3(0, SLIDE_DISTANCE, 0), start, duration, () =>
        {
            widget.Node.LocalPosition3 = start;
            on_complete?.Invoke();
        }, delay);
    }

    public static void Hide(Widget widget, float duration, Action? on_complete = null, bool up = true, float delay = 0)
    {
        // It has to be active while it slides out; only the end of the slide turns it off, after
        // on_complete has run.
        widget.Node.SetActive(true);
        var start = PlaceAtStartPos(widget, true);
        ChangePos(widget, start, start + new Vector3(0, up ? SLIDE_DISTANCE : -SLIDE_DISTANCE, 0), duration, () =>
        {
            widget.Node.LocalPosition3 = start;
            on_complete?.Invoke();
            widget.Node.SetActive(false);
        }, delay);
    }

    public static void ChangePos(Widget widget, Vector3 from, Vector3 to, float duration, Action? on_complete = null, float delay = 0)
    {
        const string position = "position";
        // Two slides at once would both write the position, so the older one goes first.
        Tweens.Kill(widget, position);
        Tween.Value(widget, from, to, duration, static (w, at) => w.Node.LocalPosition3 = at)
            .Named(position).Ease(WidgetAnimCurves.me.position).Delay(delay).OnEnd(on_complete);
    }
}
