/*
 * Carries out the H, X, R and M lines on nodes and behaviours that already exist. Change picks the
 * method by a line's first field and hands over the fields as p, with the node's path in p[1].
 * Build runs these edits once new nodes, components and waiting delegates are in place, so they
 * can name what the same text added. Boxes changed by Modify join the shared anchored list, which
 * Build settles last.
 */
using Hollowmere;
using Hollowmere.Engine;
using UiNode = Hollowmere.Engine.Node;

namespace Kestrune.Port;

// Lines that change what the desktop's windows have.
public static partial class AndroidMobileUiElements
{
    private static void Hide(UiNode uiRoot, string[] p, Result result)
    {
        if (FindPath(uiRoot, p[1]) is not { } node) return;
        if (node.Get<PlatformDependentElement>() is { } element) element.ignore = true;
        node.SetActive(false);
        result.Hidden++;
    }

    private static void Disable(UiNode uiRoot, string[] p, Result result)
    {
        if (FindComponent(FindPath(uiRoot, p[1]), p[2]) is { } behaviour)
        {
            behaviour.Enabled = false;
            result.Disabled++;
            return;
        }
        Unknown?.Invoke($"{p[1]}\t{p[2]}");
        Miss(ref result.ModifiedMissing, $"componente ausente: {p[1]} {p[2]}");
    }

    /// <summary>Gives a trigger other things to do; whatever it did before is forgotten.</summary>
    private static void Rewire(UiNode uiRoot, string[] p, Result result)
    {
        if (FindPath(uiRoot, p[1])?.Get<EventTrigger>() is not { } trigger)
        {
            Unknown?.Invoke(p[1]);
            Miss(ref result.ModifiedMissing, $"gatilho ausente: {p[1]}");
            return;
        }
        foreach (var (_, list) in ListsOf(trigger)) list.Clear();
        ApplyTrigger(uiRoot, trigger, Fields(p, 2), result);
        result.Modified++;
    }

    private static void Modify(UiNode uiRoot, string[] p, List<Anchored> anchored, Result result)
    {
        if (FindComponent(FindPath(uiRoot, p[1]), p[2]) is not Box box)
        {
            Unknown?.Invoke($"{p[1]}\t{p[2]}");
            Miss(ref result.ModifiedMissing, $"widget ausente: {p[1]}");
            return;
        }
        // Each step takes the keys it knows out of the dictionary, and ReadKeys warns of those
        // still left; a new key must be removed where it is applied.
        ReadKeys(p, 2, v => ModifyBox(uiRoot, box, v, result));
        // No line goes with the box: its sides are set already, and ApplyAnchors, which needs a
        // line, ran before the edits.
        if (box.IsAnchored) anchored.Add(new(box, null));
        result.Modified++;
    }

    private static void ModifyBox(UiNode uiRoot, Box box, Dictionary<string, string> v, Result result)
    {
        // Sides come first, because ModifyWidget and Move look at which of them are tied. The
        // order of keys in the line doesn't matter.
        foreach (var (key, get, set) in Sides) v.With(key, value => Retie(uiRoot, box, value, get, set));
        v.With("updateAnchors", when => box.UpdateAnchorsWhen = (AnchorUpdate)Int(when));
        if (box is Widget widget) ModifyWidget(widget, v, result);
        if (box is Panel panel) ApplyClip(panel, v);
        Move(box, v);
    }

    /// <summary>"none" lets go of a side. Without a path it stays tied to what it was, at first the box around it.</summary>
    private static void Retie(UiNode uiRoot, Box box, string value, Func<Box, Side?> get, Action<Box, Side?> set)
    {
        if (value == "none") set(box, null);
        else if (value.Split('#') is [var path, var relative, var absolute])
        {
            // With "#0.5#-20" the path is empty, so the target stays and the side gets 0.5 and
            // -20. A named path that isn't found leaves the side as it was.
            var target = path.Length == 0 ? get(box)?.Target : FindPath(uiRoot, path);
            if (path.Length == 0 || target is not null) set(box, new(Float(relative), Int(absolute), target));
        }
    }

    private static void ModifyWidget(Widget widget, Dictionary<string, string> v, Result result)
    {
        v.With("pivot", pivot => widget.MovePivot((Pivot)Int(pivot)));
        v.With("depth", depth => widget.Depth = Int(depth));
        bool across = IsStretched(widget.Left, widget.Right), down = IsStretched(widget.Bottom, widget.Top);
        // Remove runs before the test, so a width between two tied sides is taken out and passed
        // over without a warning. With Left and Right tied, "width=300" keeps the present width.
        int width = v.Remove("width", out string? wide) && !across ? Int(wide) : widget.Width;
        int height = v.Remove("height", out string? high) && !down ? Int(high) : widget.Height;
        var aspect = widget.KeepAspect;
        widget.KeepAspect = AspectLock.Free;
        widget.Resize(width, height);
        v.With("aspectRatio", ratio => widget.AspectRatio = Float(ratio));
        widget.KeepAspect = aspect;
        if (widget is Picture picture)
        {
            v.With("border_override", border => SetBorder(picture, border));
            v.With("sprite_name", name => Show(picture, name, result));
        }
        if (widget is Label label) v.With("fontSize", size => label.FontSize = Int(size));
    }

    /// <summary>Between two tied sides there is nothing to choose.</summary>
    private static bool IsStretched(Side? low, Side? high) => low is not null && high is not null;

    private static void Move(Box box, Dictionary<string, string> v)
    {
        var node = box.Node;
        v.With("position", position =>
        {
            var to = V3(position);
            bool across = box.Left is not null || box.Right is not null, down = box.Bottom is not null || box.Top is not null;
            // One tied side is enough to hold an axis here, while a size is held only by two. With
            // only Left tied, "10,20,0" keeps X and sets Y to 20.
            node.LocalPosition3 = new(across ? node.LocalPosition.X : to.X, down ? node.LocalPosition.Y : to.Y, to.Z);
        });
        v.With("scale", scale => node.LocalScale = V2(scale));
        v.With("rotation", turn => node.LocalRotation = Degrees(Q(turn)));
    }
}
