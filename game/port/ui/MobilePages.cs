using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using TabType = Hollowmere.GameGUI.TabType;
using UiNode = Hollowmere.Engine.Node;

namespace Kestrune.Port;

/// <summary>
/// A phone's game window takes the whole screen, and each page all that the tabs leave of it. On a narrow screen a page
/// becomes smaller than on the desktop, and its letters stay as they are.
/// </summary>
internal sealed class MobilePages : Behaviour
{
    private const int Widest = 648, Height = 360;

    /// <summary>What frame and tabs take from a page at its left, its right, and above and below.</summary>
    private const int Left = 8, Right = 44, Edge = 11;

    /// <summary>A cell of the pockets, with the gap to the next one.</summary>
    private const int Cell = 34;

    /// <summary>A page on the desktop.</summary>
    private static readonly Vector2 Usual = new(456, 264);

    private Vector2 size = Usual;

    public IReadOnlyDictionary<TabType, BaseGameGUI> Pages = null!;

    /// <summary>Before a page opens and fills its lists.</summary>
    protected override void OnEnable()
    {
        var safe = Node.Parent!.ToUnits(Screen.SafeArea);
        float shrunk = MathF.Min(1, safe.Height / Height);           // by a low screen, which so has room for a wider one
        int width = Math.Min(Widest, (int)MathF.Round(safe.Width / shrunk)) & ~1;
        Node.Find("frame")!.Get<Picture>()!.Resize(width, Height);
        var room = new Vector2(width - Left - Right, Height - 2 * Edge);
        foreach (var (type, page) in Pages)
        {
            page.Node.LocalPosition = new((Left - Right) / 2, 0);
            page.Node.Find("tips")!.LocalPosition = new(0, Edge / 2 + 2 - Height / 2);        // the hints of a gamepad lie on the frame's edge
            if (room != size) Fit(type, page.Node, room - size);
        }
        size = room;
    }

    private void Fit(TabType type, UiNode page, Vector2 by)
    {
        Action<UiNode, Vector2> fit = type switch { TabType.Inventory => FitInventory, TabType.Techs => FitTechnologies, TabType.NPCs => FitPeople, _ => FitMap };
        fit(page, by);
    }

    private static void FitPeople(UiNode page, Vector2 by)
    {
        Grow(page, by, "list");
        Grow(page, new(by.X, 0), "list/rows", "list/rows/row", "list/rows/row/lines", "list/rows/row/lines/about", "list/rows/row/lines/errand", "list/rows/row/lines/errand/text");
        Grow(page, new(0, by.Y), "bar");
        Shift(page, new(0, by.Y / 2), "list/rows");
        Shift(page, new(by.X / 2, 0), "bar");
    }

    private static void FitMap(UiNode page, Vector2 by)
    {
        Grow(page, by, "paper", "view");
        Shift(page, new(-by.X / 2, 0), "left");
        Shift(page, new(by.X / 2, 0), "right");
        Shift(page, new(0, by.Y / 2), "up");
        Shift(page, new(0, -by.Y / 2), "down");
    }

    private static void FitTechnologies(UiNode page, Vector2 by)
    {
        Grow(page, by, "well", "field");
        Shift(page, new(-by.X / 2, by.Y / 2), "branches");
        Shift(page, new(by.X / 2, by.Y / 2), "points");
    }

    /// <summary>Half of the room goes to the pockets, in whole cells, the rest to what can be read.</summary>
    private void FitInventory(UiNode page, Vector2 by)
    {
        int columns = Columns(size.X + by.X) - Columns(size.X);
        float cells = columns * Cell, texts = by.X - cells;
        foreach (string widget in (string[])["pockets/list/column/pockets", "pockets/list/column/bag"])
        {
            page.Find(widget + "/cells")!.Get<Grid>()!.Limit += columns;
            Grow(page, new(cells, 0), widget, widget + "/header", widget + "/header/name");
        }
        Grow(page, new(cells, by.Y), "pockets");
        Grow(page, new(0, by.Y), "belt", "effects/bar");
        Grow(page, new(texts, by.Y), "effects/list", "bag");
        foreach (string part in (string[])["states", "no states", "skills", "no skills", "line", "line/name", "line/text", "separator"]) Grow(page, new(texts, 0), "effects/list/column/" + part);
        Shift(page, new((cells - by.X) / 2, 0), "pockets");
        Shift(page, new(cells - by.X / 2, 0), "belt");
        Shift(page, new(cells / 2, 0), "effects", "bag");
        Shift(page, new(texts / 2, 0), "effects/bar");
        Shift(page, new(0, by.Y / 2), "belt/cells", "effects/list/column");
        Shift(page, new(0, -by.Y / 2), "toolbar");
    }

    /// <summary>More than on the desktop.</summary>
    private static int Columns(float width) => (int)MathF.Floor((width - Usual.X) / 2 / Cell);

    private static void Grow(UiNode page, Vector2 by, params ReadOnlySpan<string> parts)
    {
        foreach (string part in parts)
        {
            var node = page.Find(part)!;
            if (node.Get<Panel>() is { } panel) panel.ClipSize += by;
            else if (node.Get<Widget>() is { } widget) widget.Resize(widget.Width + (int)by.X, widget.Height + (int)by.Y);
        }
    }

    private static void Shift(UiNode page, Vector2 by, params ReadOnlySpan<string> parts)
    {
        foreach (string part in parts) page.Find(part)!.LocalPosition += by;
    }
}
