/*
 * Applies the component lines of a text description of the interface to its nodes. AddComponent
 * picks a component by the first field, gets or adds it, and passes the remaining fields to the
 * Apply method for its kind. Anchors take a second pass: widget lines are collected in a list,
 * ApplyAnchors ties their sides to other nodes, and Settle brings the boxes to their final size.
 * What was found or missing is counted in the shared Result.
 */
using Hollowmere;
using Hollowmere.Engine;
using UiNode = Hollowmere.Engine.Node;

namespace Kestrune.Port;

// Lines below a node: what it gets.
public static partial class AndroidMobileUiElements
{
    private const string FitsHitArea = "autoResizeBoxCollider", BoldFont = "_bold";
    private const int Bold = 1;

    /// <summary>A panel of a higher sorting order lies over all depths of the lower ones.</summary>
    private const int DepthsInOrder = 10000;

    /// <summary>
    /// One row for each side, with its key in the text and the way to read and write it.
    /// ApplyWidget sets these keys aside and ApplyAnchors applies them, both from this table, so a
    /// new row reaches both.
    /// </summary>
    private static readonly (string Key, Func<Box, Side?> Get, Action<Box, Side?> Set)[] Sides =
    [
        ("anchor.left", static box => box.Left, static (box, side) => box.Left = side),
        ("anchor.right", static box => box.Right, static (box, side) => box.Right = side),
        ("anchor.bottom", static box => box.Bottom, static (box, side) => box.Bottom = side),
        ("anchor.top", static box => box.Top, static (box, side) => box.Top = side),
    ];

    /// <summary>
    /// GetOrAdd changes a component that is already there instead of adding a second one. A line
    /// with any other first field does nothing here.
    /// </summary>
    private static void AddComponent(UiNode uiRoot, UiNode node, string[] p, List<Anchored> anchored, Result result)
    {
        switch (p[0])
        {
            case "A": node.GetOrAdd<HitArea>().FitsWidget = true; break;
            case "B": ReadKeys(p, 1, v => ApplyButton(uiRoot, node.GetOrAdd<Button>(), v, result)); break;
            case "C": ReadKeys(p, 1, v => ApplyHitArea(node.GetOrAdd<HitArea>(), p[1], v)); break;
            case "L": node.GetOrAdd<LocalizedLabel>().token = p[1]; break;
            case "P": ApplyPlatforms(node.GetOrAdd<PlatformDependentElement>(), p); break;
            case "T": ApplyTrigger(uiRoot, node.GetOrAdd<EventTrigger>(), Fields(p, 1), result); break;
            case "W":
                // A type that is none of the three named becomes a plain Widget.
                Box box = p[1] switch { nameof(Picture) => node.GetOrAdd<Picture>(), nameof(Label) => node.GetOrAdd<Label>(), nameof(Panel) => node.GetOrAdd<Panel>(), _ => node.GetOrAdd<Widget>() };
                result.Widgets++;
                ReadKeys(p, 1, v => ApplyWidget(box, v, result));
                // Kept together with its line, because anchors name other nodes by path and can be
                // tied only once those exist.
                anchored.Add(new(box, p));
                break;
        }
    }

    private static void ApplyButton(UiNode uiRoot, Button button, Dictionary<string, string> v, Result result)
    {
        v.With("hover", color => button.HoveredColor = Col(color));
        v.With("pressed", color => button.PressedColor = Col(color));
        v.With("disabled", color => button.DisabledColor = Col(color));
        v.With("duration", seconds => button.FadeTime = Float(seconds));
        v.With("hoverSprite2D", name => button.HoveredSprite = FindSprite(name));
        v.With("pressedSprite2D", name => button.PressedSprite = FindSprite(name));
        v.With("disabledSprite2D", name => button.DisabledSprite = FindSprite(name));
        // A path that leads nowhere sets Shows to null; it doesn't keep the earlier widget.
        v.With("tweenTarget", path => button.Shows = FindPath(uiRoot, path)?.Get<Widget>());
        v.With("onClick", calls => AddDelegates(uiRoot, button.Clicked, calls, result));
    }

    /// <summary>A "box" has a size of its own, any other shape is that of the widget. Each is a trigger: nothing bumps into a window.</summary>
    private static void ApplyHitArea(HitArea area, string shape, Dictionary<string, string> v)
    {
        // Not final for a "box": Settle turns FitsWidget on again if the widget's line asks for
        // it.
        area.FitsWidget = shape != "box";
        // There is nothing to set for a trigger, so "1" passes without effect and any other value
        // is refused.
        v.With("trigger", trigger => { if (trigger != "1") Refuse("trigger", trigger); });
        v.With("size", size => area.Size = V2(size));
        v.With("offset", offset => area.Center = V2(offset));
    }

    /// <summary>
    /// The flags go by position, not by key: the line needs all of p[1] to p[8] in this order.
    /// Anything but "0" counts as true, even an empty field.
    /// </summary>
    private static void ApplyPlatforms(PlatformDependentElement element, string[] p)
    {
        element.ignore = p[1] != "0";
        element.controller_gamepad = p[2] != "0";
        element.controller_mouse = p[3] != "0";
        element.platform_pc = p[4] != "0";
        element.platform_any_console = p[5] != "0";
        element.platform_xbox = p[6] != "0";
        element.platform_switch = p[7] != "0";
        element.platform_ps = p[8] != "0";
    }

    private static void ApplyTrigger(UiNode uiRoot, EventTrigger trigger, Dictionary<string, string> v, Result result)
    {
        foreach (var (name, list) in ListsOf(trigger)) v.With(name, calls => AddDelegates(uiRoot, list, calls, result));
    }

    /// <summary>
    /// The names of the public fields of type List&lt;Call&gt; are the keys in the text, so
    /// renaming such a field changes which lines are understood. Each list is the trigger's own,
    /// not a copy, so calls added to it reach the trigger; it must not be null.
    /// </summary>
    private static IEnumerable<(string Name, List<Call> List)> ListsOf(EventTrigger trigger) =>
        typeof(EventTrigger).GetFields().Where(static field => field.FieldType == typeof(List<Call>)).Select(field => (field.Name, (List<Call>)field.GetValue(trigger)!));

    private static void ApplyWidget(Box box, Dictionary<string, string> v, Result result)
    {
        if (box is Widget widget) ApplySize(widget, v);
        v.With("updateAnchors", when => box.UpdateAnchorsWhen = (AnchorUpdate)Int(when));
        if (box is Picture picture) ApplyPicture(picture, v, result);
        if (box is Label label) ApplyLabel(label, v, result);
        if (box is Panel panel) ApplyPanel(panel, v);
        // ApplyAnchors and Settle read these keys again from the stored line, so nothing is lost
        // by taking them out of this dictionary.
        foreach (string later in Sides.Select(static side => side.Key).Append(FitsHitArea)) v.Remove(later);
    }

    private static void ApplySize(Widget widget, Dictionary<string, string> v)
    {
        v.With("pivot", pivot => widget.Pivot = (Pivot)Int(pivot));
        v.With("depth", depth => widget.Depth = Int(depth));
        v.With("color", color => widget.Color = Col(color));
        // Freed first, so that a lock already on the widget can't bend the new width and height.
        // The lock from the text comes last, after size and ratio; without one the widget stays
        // free.
        widget.KeepAspect = AspectLock.Free;
        // Resize wants both numbers at once, hence the nesting: a width without a height changes
        // nothing.
        v.With("width", width => v.With("height", height => widget.Resize(Int(width), Int(height))));
        v.With("aspectRatio", ratio => widget.AspectRatio = Float(ratio));
        v.With("keepAspectRatio", aspect => widget.KeepAspect = (AspectLock)Int(aspect));
    }

    /// <summary>
    /// When the sprite is missing the picture keeps its old one, but style, border and pixel size
    /// are applied all the same.
    /// </summary>
    private static void ApplyPicture(Picture picture, Dictionary<string, string> v, Result result)
    {
        v.With("sprite", name => Show(picture, name, result));
        v.With("spriteType", style => picture.Style = (PictureStyle)Int(style));
        v.With("border", border => SetBorder(picture, border));
        v.With("pixelSize", size => picture.PixelSize = Float(size));
    }

    private static void ApplyLabel(Label label, Dictionary<string, string> v, Result result)
    {
        v.With("font", name =>
        {
            // An empty name means that no font is asked for, so it isn't counted as missing.
            if (name.Length == 0) return;
            if (FindFont(name) is not { } font)
            {
                Miss(ref result.FontsMissing, $"fonte ausente: {name}");
                return;
            }
            label.Font = font;
            result.Fonts++;
        });
        v.With("fontSize", size => label.FontSize = Int(size));
        // Must follow the font, because ApplyStyle derives the bold font's name from the one the
        // label has by then.
        v.With("fontStyle", style => ApplyStyle(label, style));
        v.With("alignment", alignment => label.Alignment = (TextAlignment)Int(alignment));
        v.With("text", text => label.Text = Lines(text));
    }

    /// <summary>Letters are painted, so a style is a font of its own, and only some have a bold one.</summary>
    private static void ApplyStyle(Label label, string style)
    {
        // For a font named "title", style 1 loads "title_bold". Style 0 leaves the font alone;
        // style 1 without such a font, and every other style, is refused and the font stays.
        if (Int(style) == Bold && Resources.Load<BitmapFont>(label.Font?.Name + BoldFont) is { } bold) label.Font = bold;
        else if (Int(style) != 0) Refuse("fontStyle", style);
    }

    private static void ApplyPanel(Panel panel, Dictionary<string, string> v)
    {
        v.With("panelDepth", depth => panel.Depth = Int(depth));
        // Added to the depth, so it must come after panelDepth: depth 5 with order 2 gives 20005.
        // The other way round, panelDepth would wipe out the order.
        v.With("sortingOrder", order => panel.Depth += Int(order) * DepthsInOrder);
        v.With("alpha", alpha => panel.Alpha = Float(alpha));
        ApplyClip(panel, v);
    }

    private static void ApplyClip(Panel panel, Dictionary<string, string> v)
    {
        v.With("clipping", clipping => panel.Clipping = (Clipping)Int(clipping));
        v.With("clipOffset", offset => panel.ClipOffset = V2(offset));
        // The middle comes first, then the size: 0, 0, 400, 300 is an area of 400 by 300 around
        // the origin. Fewer than four numbers leave the clip as it was, and further ones are
        // ignored.
        v.With("clipRange", range => { if (Floats(range) is [var x, var y, var width, var height, ..]) (panel.ClipCenter, panel.ClipSize) = (new(x, y), new(width, height)); });
        v.With("clipSoftness", softness => panel.Softness = V2(softness));
    }

    private static void Show(Picture picture, string name, Result result)
    {
        // An empty name keeps the present sprite and counts neither as found nor as missing.
        if (name.Length == 0) return;
        if (FindSprite(name) is not { } sprite)
        {
            Miss(ref result.SpritesMissing, $"sprite ausente: {name}");
            return;
        }
        picture.Sprite = sprite;
        result.Sprites++;
    }

    /// <summary>Left, bottom, right and top in the text.</summary>
    private static void SetBorder(Picture picture, string border)
    {
        // The constructor takes the top second and the bottom last, so 4, 6, 8, 10 in the text
        // becomes new(4, 10, 8, 6). With any other count of numbers the border stays.
        if (Floats(border) is [var left, var bottom, var right, var top]) picture.Border = new(left, top, right, bottom);
    }

    /// <summary>Ties the sides that a line names with a node: "path#part of the way#units".</summary>
    private static void ApplyAnchors(UiNode uiRoot, Box box, string[] p)
    {
        var v = Fields(p, 1);
        foreach (var (key, _, set) in Sides)
            v.With(key, value =>
            {
                // "Window/Frame#0.5#-20" ties the side to a point half of the way along that node,
                // plus -20 units. A side stays as it was if the path is empty or not found, or if
                // there aren't exactly three pieces.
                if (value.Split('#') is [{ Length: > 0 } path, var relative, var absolute] && FindPath(uiRoot, path) is { } target) set(box, new(Float(relative), Int(absolute), target));
            });
    }

    /// <summary>At the end, when everything has its size.</summary>
    private static void Settle(Box box, string[]? p)
    {
        // The anchors come first, so the hit area is told to follow a widget that already has its
        // final size. A box without a line (p is null) only gets its anchors updated.
        box.UpdateAnchors();
        if (p is not null && Fields(p, 1).GetValueOrDefault(FitsHitArea) == "1" && box.Get<HitArea>() is { } area) area.FitsWidget = true;
    }
}
