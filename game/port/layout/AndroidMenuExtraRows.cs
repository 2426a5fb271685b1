using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// The rows of a phone's menus. The options have more of them than on the desktop, in two columns: each has its caption
/// above its value, and arrows that a thumb can hit.
/// </summary>
public static partial class AndroidMenuExtraRows
{
    public const string PerformanceRowName = "kr_performance_row", ReportRowName = "kr_report_row", PageRowPrefix = "kr_controls_page_";
    public const int PageRowCount = 8;

    private const int Width = 200, Height = 36, Gap = 4, Margin = 8, LineHeight = 12, CaptionBottom = 3;
    private const int ArrowSide = 28, ArrowMargin = 4, FieldWidth = 132, FieldHeight = 16, KnobWidth = 13, KnobHeight = 17;

    /// <summary>From the rows down to the frame's edge, with the plank that leads back.</summary>
    private const int Foot = PlankHeight + 16;

    /// <summary>What a finger touches of a row in place of the row itself.</summary>
    private static readonly string[] TouchedParts = ["slider", "choice/dec", "choice/inc"];

    public static void Prepare(BaseMenuGUI menu)
    {
        if (menu is OptionsMenuGUI options) AddRows(options);
        else if (menu is InGameMenuGUI) RaisePlanks(menu);
    }

    /// <summary>Copies of the language's row, once for each options menu.</summary>
    private static void AddRows(OptionsMenuGUI menu)
    {
        if (menu.language_switcher.Alive()?.Node is not { Parent: { } table } source || table.Find(PerformanceRowName) is not null) return;
        var performance = AddRow(PerformanceRowName, visible: true);
        var report = AddRow(ReportRowName, visible: true);
        var pages = Enumerable.Range(0, PageRowCount).Select(i => AddRow(PageRowPrefix + i, visible: false)).ToArray();
        ApplyMobileLayout(menu);
        menu.phone = new OptionPages(menu, performance, report, pages);

        MenuItemGUI AddRow(string name, bool visible)
        {
            var row = source.Copy(table, active: visible);
            row.Name = name;
            foreach (var caption in row.GetAllBelow<LocalizedLabel>(true)) caption.Enabled = false;         // its page writes on it
            var item = row.Get<MenuItemGUI>()!;
            item.locale_token = "";
            return item;
        }
    }

    public static void ApplyMobileLayout(OptionsMenuGUI menu)
    {
        if (menu.language_switcher.Node.Parent is not { } rows || rows.Get<Table>() is not { } table) return;
        table.Padding = new(Gap);
        foreach (var row in rows.Children) if (row.Get<MenuItemGUI>() is not null) LayOut(row);
        if (menu.Node.Find("frame")?.Get<Widget>()?.Bottom is { } edge) edge.Offset = -Foot;
        foreach (var plank in menu.Node.Find("buttons")?.Children ?? []) Enlarge(plank);
    }

    private static void LayOut(Node row)
    {
        if (row.Find("caption")?.Get<Label>() is not { } caption) return;
        var (choice, slider) = (row.Find("choice"), row.Find("slider"));
        if ((choice ?? slider) is null) return;
        row.Get<Widget>()!.Resize(Width, Height);
        row.Find("frame")?.Get<Widget>()?.Resize(Width, Height);
        caption.Overflow = Overflow.Shrink;
        if (choice is not null)
        {
            caption.Alignment = TextAlignment.Center;
            AdjustSwitcher(choice);
            LayField(row, hasTwoArrows: true);
        }
        else
        {
            Place(caption, Margin - Width / 2, CaptionBottom, Width - 50, LineHeight);
            AdjustSlider(slider!);
        }
        foreach (string part in TouchedParts)
            if (row.Find(part) is { } touched) touched.GetOrAdd<EventTrigger>().Pressed = [new(row.Get<MenuItemGUI>()!.OnMouseOvered)];
    }

    public static void AdjustSwitcher(Node switcher)
    {
        if ((switcher.Find("dec"), switcher.Find("inc"), switcher.Find("value")?.Get<Label>()) is not ({ } less, { } more, { } value)) return;
        Place(switcher.Get<Widget>(), -Width / 2, -Height / 2, Width, Height);
        (value.Overflow, value.Alignment) = (Overflow.Shrink, TextAlignment.Center);
        MakeKey(less, ArrowMargin - Width / 2);
        MakeKey(more, Width / 2 - ArrowMargin - ArrowSide);
    }

    /// <summary>The value, with the caption over it. What is only opened needs no arrow to the left.</summary>
    public static void LayField(Node row, bool hasTwoArrows)
    {
        int left = hasTwoArrows ? -FieldWidth / 2 : ArrowMargin - Width / 2, width = FieldWidth / 2 - left;
        Place(row.Find("caption")?.Get<Widget>(), left, CaptionBottom, width, LineHeight);
        Place(row.Find("choice/field")?.Get<Widget>(), left, -15, width, FieldHeight);
        Place(row.Find("choice/value")?.Get<Widget>(), left + 4, -13, width - 8, LineHeight);
    }

    /// <summary>The whole row is the slider, so that no finger misses its knob.</summary>
    private static void AdjustSlider(Node slider)
    {
        Place(slider.Get<Widget>(), 12 - Width / 2, -15, Width - 24, 15);
        if (slider.Get<HitArea>() is { } area) (area.Center, area.Size) = (-slider.LocalPosition, new(Width, Height));
        Place(slider.Find("track")?.Get<Widget>(), Margin - Width / 2, -3, Width - 2 * Margin, 7);
        if (slider.Find("thumb")?.Get<Picture>() is { } knob)
        {
            knob.Style = PictureStyle.Sliced;
            knob.Resize(KnobWidth, KnobHeight);
        }
        Place(slider.Find("value")?.Get<Widget>(), Width / 2 - Margin - 30, CaptionBottom - (int)slider.LocalPosition.Y, 30, LineHeight);
    }

    /// <summary>The arrow lies on a key of its own, and a thumb may miss that by a little.</summary>
    private static void MakeKey(Node arrow, int x)
    {
        if (arrow.Get<Picture>() is not { Style: PictureStyle.Simple } key) return;
        var sign = Node.Create("sign", arrow).Add<Picture>();
        sign.Sprite = key.Sprite;
        sign.FitSprite();
        (key.Sprite, key.Style) = (Sprites.Get("ui_key"), PictureStyle.Framed);
        if (arrow.Get<Button>() is { } button) (button.NormalSprite, button.PressedSprite) = (key.Sprite, Sprites.Get("ui_key_pressed"));
        Place(key, x, -ArrowSide / 2, ArrowSide, ArrowSide);
        var area = arrow.GetOrAdd<HitArea>();
        (area.FitsWidget, area.Size) = (false, new(Height));
    }

    /// <summary>The lower left corner and the size, in the units of the node above. What tied the widget to others is gone.</summary>
    public static void Place(Widget? widget, int x, int y, int width, int height)
    {
        if (widget is null) return;
        (widget.Left, widget.Right, widget.Bottom, widget.Top, widget.KeepAspect) = (null, null, null, null, AspectLock.Free);
        widget.Resize(width, height);
        widget.Node.LocalPosition = new Vector2(x, y) - widget.Area.Min;
    }
}
