using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>What happens to a text that does not fit its label.</summary>
public enum Overflow { Shrink, Clamp, ResizeFreely, ResizeHeight }

public enum TextEffect { None, Shadow, Outline, Outline8 }

/// <summary>
/// A text in a bitmap font. Its size can be asked at any time: the text is set as soon as somebody wants to know.
/// Marks in the text: see <see cref="Markup"/> for colours and <see cref="InlineIcons"/> for icons and key caps.
/// </summary>
public sealed class Label : Widget
{
    private static readonly TextLayout Layout = new();

    private string text = "";
    private BitmapFont? font;
    private int fontSize, spacingX, spacingY, overflowWidth;
    private Overflow overflow = Overflow.Clamp;
    private TextAlignment alignment;
    private TextEffect effect;
    private Color effectColor = Color.Black;
    private bool unset = true;
    private TextStyle style;
    private float squeeze = 1;
    private bool torn, balanced;
    private int revealed = int.MaxValue;
    private Vector2 printed;

    [Content] public string Text { get => text; set { value ??= ""; if (text != value) { text = value; Unset(); } } }
    [Content] public BitmapFont? Font { get => font; set { if (font != value) { font = value; Unset(); } } }

    /// <summary>0 is the font's own size; others are rounded to whole multiples of it.</summary>
    [Content] public int FontSize { get => fontSize; set { if (fontSize != value) { fontSize = value; Unset(); } } }
    [Content] public int SpacingX { get => spacingX; set { if (spacingX != value) { spacingX = value; Unset(); } } }

    /// <summary>Added to the height of each line.</summary>
    [Content] public int SpacingY { get => spacingY; set { if (spacingY != value) { spacingY = value; Unset(); } } }
    [Content] public Overflow Overflow { get => overflow; set { if (overflow != value) { overflow = value; Unset(); } } }

    /// <summary>Where lines break in a label that resizes freely; 0 for nowhere.</summary>
    [Content] public int OverflowWidth { get => overflowWidth; set { if (overflowWidth != value) { overflowWidth = value; Unset(); } } }

    /// <summary>Lines of like length, so that no single word is left for the last one.</summary>
    [Content] public bool Balanced { get => balanced; set { if (balanced != value) { balanced = value; Unset(); } } }
    [Content] public TextAlignment Alignment { get => alignment; set { alignment = value; Refresh(); } }
    [Content] public TextEffect Effect { get => effect; set { effect = value; Refresh(); } }
    [Content] public Color EffectColor { get => effectColor; set { effectColor = value; Refresh(); } }

    /// <summary>So much of the text is printed; the rest only keeps its room. For texts that appear letter by letter.</summary>
    public int Revealed { get => revealed; set { if (revealed != value) { revealed = value; Refresh(); } } }

    public Vector2 EffectDistance = Vector2.One;
    public bool Markup = true;

    public override int Width { get { SetText(); return base.Width; } }
    public override int Height { get { SetText(); return base.Height; } }

    /// <summary>The size of what is really printed.</summary>
    public Vector2 PrintedSize { get { SetText(); return printed; } }

    /// <summary>Even the smallest font was too large, so the letters had to be squeezed.</summary>
    public bool IsSqueezed { get { SetText(); return squeeze < 1; } }

    /// <summary>A word is wider than the label and had to be torn apart.</summary>
    public bool HasTornWord { get { SetText(); return torn; } }

    /// <summary>There is no room for the last lines, so they are left out.</summary>
    public bool DropsLines => font is not null && CountShownLines() < Layout.Lines.Count;

    /// <summary>The size that another text would have here.</summary>
    public Vector2 Measure(string other)
    {
        if (font is null) return default;
        Layout.Set(other, Style(font));
        return new(Layout.Width, Layout.Height);
    }

    /// <summary>Sets the text now instead of when it is next needed.</summary>
    public void SetText()
    {
        if (!unset || font is null) return;
        unset = false;
        (style, squeeze) = (Style(font), 1);
        Layout.Set(text, style);
        if (overflow == Overflow.Shrink && !Fits()) Shrink();
        if (balanced && Layout.Lines.Count > 1) Balance();
        torn = Layout.TornWord;
        printed = new Vector2(Layout.Width, Layout.Height) * squeeze;
        if (overflow == Overflow.ResizeFreely) base.Resize(Layout.Width, Layout.Height);
        if (overflow == Overflow.ResizeHeight) base.Resize(base.Width, Layout.Height);
    }

    public override void Resize(int toWidth, int toHeight)
    {
        if ((toWidth, toHeight) != (base.Width, base.Height)) unset = true;
        base.Resize(toWidth, toHeight);
    }

    internal override bool IsVisible => true;

    internal override void Fill(Quads to)
    {
        if (text.Length == 0 || font is null) return;
        int lines = CountShownLines();
        if (effect != TextEffect.None)
            foreach (var (x, y) in effect switch { TextEffect.Shadow => Shadow, TextEffect.Outline => Outline, _ => Outline8 })
                Print(to, lines, new(x * EffectDistance.X, y * EffectDistance.Y), effectColor);
        Print(to, lines, default, null);
    }

    /// <summary>Leaves the text in the layout.</summary>
    private int CountShownLines()
    {
        SetText();
        Layout.Set(text, style);
        return overflow == Overflow.Clamp ? Math.Min(Math.Max(1, (Height + spacingY) / Layout.LineHeight(style)), Layout.Lines.Count) : Layout.Lines.Count;
    }

    private static readonly (int X, int Y)[] Shadow = [(1, -1)];
    private static readonly (int X, int Y)[] Outline = [(-1, 0), (1, 0), (0, -1), (0, 1)];
    private static readonly (int X, int Y)[] Outline8 = [.. Outline, (-1, -1), (1, -1), (-1, 1), (1, 1)];

    /// <summary>Prints the letters, or in one colour what lies behind them.</summary>
    private void Print(Quads to, int lines, Vector2 shift, Color? behind)
    {
        var area = Area;
        float free = area.Height - (lines * Layout.LineHeight(style) - spacingY) * squeeze;
        var corner = new Vector2(area.X, area.Top - MathF.Floor(Row == 2 ? 0 : Row == 1 ? free / 2 : free)) + shift;
        var tint = Color.WithAlpha(1);
        for (int i = 0; i < lines; i++)
        {
            var line = Layout.Lines[i];
            int end = i + 1 < Layout.Lines.Count ? Layout.Lines[i + 1].First : Layout.Letters.Count;
            float room = area.Width - line.Width * squeeze, start = MathF.Floor(room * Part);
            bool spread = alignment == TextAlignment.Justified && !line.EndsParagraph && line.Spaces > 0;
            for (int j = line.First; j < end; j++)
            {
                var letter = Layout.Letters[j];
                if (letter.At >= revealed || behind != null && letter.Flat) continue;
                float x = spread ? MathF.Floor(room * letter.Gap / line.Spaces) : start;
                var at = new Rect(corner.X + x + letter.X * squeeze, corner.Y - (letter.Y + letter.Height) * squeeze, letter.Width * squeeze, letter.Height * squeeze);
                var color = behind is { } one ? one.WithAlpha(one.A * letter.Color.A) : letter.Pure ? letter.Color : letter.Color * tint;
                if (letter.Icon is { Border: var border } icon && border != default) PictureShapes.Slice(to, icon, at, border, 1, color, false);
                else to.Add(letter.Icon?.Texture ?? letter.Borrowed ?? style.Font.Texture, letter.Source, at, color);
            }
        }
    }

    /// <summary>Which part of a line's free room lies in front of it.</summary>
    private float Part => alignment switch
    {
        TextAlignment.Automatic => Column / 2f,
        TextAlignment.Center => 0.5f,
        TextAlignment.Right => 1,
        _ => 0,
    };

    private void Unset()
    {
        unset = true;
        Resized();
    }

    private TextStyle Style(BitmapFont with) => new(with, fontSize, spacingX, spacingY,
        overflow == Overflow.ResizeFreely ? overflowWidth : base.Width, Markup);

    private bool Fits() => !Layout.TornWord && Layout.Width * squeeze <= base.Width && Layout.Height * squeeze <= base.Height;

    /// <summary>Looks for the narrowest text that is no higher.</summary>
    private void Balance()
    {
        int height = Layout.Height, wide = style.WrapWidth, narrow = wide / 2;
        float fullness = Layout.Fullness;
        while (wide - narrow > 1)
        {
            int between = (wide + narrow) / 2;
            Layout.Set(text, style with { WrapWidth = between });
            if (Layout.Height > height || Layout.TornWord || Layout.Fullness > fullness) narrow = between;
            else wide = between;
        }
        Layout.Set(text, style = style with { WrapWidth = wide });
    }

    /// <summary>Tries the smaller fonts first, as they stay sharp; only then it squeezes the letters.</summary>
    private void Shrink()
    {
        for (var smaller = style.Font.Smaller; smaller != null && !Fits(); smaller = smaller.Smaller)
            Layout.Set(text, style = Style(smaller));
        while (!Fits() && squeeze > 0.4f)
        {
            squeeze -= 0.1f;
            Layout.Set(text, style = style with { WrapWidth = (int)(base.Width / squeeze) });
        }
    }
}
