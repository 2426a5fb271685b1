namespace Hollowmere.Engine;

public enum TextAlignment { Automatic, Left, Center, Right, Justified }

/// <summary>How a text is set. A wrap width of 0 lets lines run on.</summary>
public readonly record struct TextStyle(BitmapFont Font, int FontSize = 0, int SpacingX = 0, int SpacingY = 0, int WrapWidth = 0, bool Markup = true)
{
    /// <summary>Units a font pixel: always whole, so that letters stay sharp.</summary>
    public int Scale => FontSize <= 0 ? 1 : Math.Max(1, (int)MathF.Round(FontSize / (float)Font.Size));
}

/// <summary>A letter, an icon or a key cap where it goes: from the upper left of the text, y down.</summary>
/// <param name="Gap">How many spaces the line has before it.</param>
/// <param name="Pure">Its colour is not tinted by the label's.</param>
/// <param name="Flat">It never has a shadow or outline.</param>
/// <param name="At">Where it stands in the text.</param>
internal readonly record struct Letter(int At, int X, int Y, int Width, int Height, Rect Source, int Gap, Color Color, bool Pure, bool Flat = false, Sprite? Icon = null, Texture? Borrowed = null);

internal readonly record struct TextLine(int First, int Width, int Spaces, bool EndsParagraph);

/// <summary>A place where the line can be broken: the next letter, the pen and the spaces there, and how wide the line is before it.</summary>
internal readonly record struct Gap(int First, int Pen, int Spaces, int WidthBefore);

/// <summary>
/// Breaks a text into lines and places every letter. One instance is filled again and again,
/// so that setting a text makes no garbage.
/// </summary>
internal sealed class TextLayout
{
    private const int CapEdges = 5, CapTop = 2;

    private static readonly Color CapInk = new(0x2a / 255f, 0x1a / 255f, 0x27 / 255f);

    public readonly List<Letter> Letters = [];
    public readonly List<TextLine> Lines = [];

    /// <summary>The size of what is printed.</summary>
    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>A word had to be torn apart because it is wider than a line.</summary>
    public bool TornWord { get; private set; }

    /// <summary>A line ends early, so that the next phrase stays whole, only when at least this share of it is full. The text takes no more lines for it.</summary>
    public float Fullness { get; private set; }

    private TextStyle style;
    private int scale, pen, lineStart, spaces, place;
    private Gap word, phrase;

    public int LineHeight(in TextStyle of) => of.Font.LineHeight * of.Scale + of.SpacingY;

    public void Set(ReadOnlySpan<char> text, in TextStyle with)
    {
        Lay(text, with, 1);
        int lines = Lines.Count;
        if (lines == 1 || !LineBreaks.HasPhrases(text)) return;
        for (float fullness = 0.5f; fullness <= 1; fullness += 0.25f)
        {
            Lay(text, with, fullness);
            if (Lines.Count <= lines) return;
        }
    }

    private void Lay(ReadOnlySpan<char> text, in TextStyle with, float fullness)
    {
        Fullness = fullness;
        (style, scale) = (with, with.Scale);
        (pen, lineStart, spaces, word, phrase) = (0, 0, 0, default, default);
        (Width, TornWord) = (0, false);
        Letters.Clear();
        Lines.Clear();
        var markup = new Markup();
        for (int i = 0; i < text.Length;) i += Take(text, i, ref markup);
        EndLine(pen, spaces, Letters.Count, endsParagraph: true);
        Height = Lines.Count == 0 ? 0 : Lines.Count * LineHeight(style) - style.SpacingY;
    }

    private int Take(ReadOnlySpan<char> text, int at, ref Markup markup)
    {
        place = at;
        char c = text[at];
        if (c == '\n')
        {
            EndLine(pen, spaces, Letters.Count, endsParagraph: true);
            return 1;
        }
        if (c == ' ' && LineBreaks.MayBreakAt(text, at))
        {
            int width = word.First != Letters.Count || pen != word.Pen ? pen : word.WidthBefore;
            pen += style.Font.Get(' ').Advance * scale + style.SpacingX;
            spaces++;
            word = phrase = new(Letters.Count, pen, spaces, width);
            return 1;
        }
        if (c == '\r') return 1;
        if (style.Markup && c == '[')
        {
            int mark = markup.Take(text[at..]);
            if (mark > 0) return mark;
            if (InlineIcons.Current?.KeyNameLength(text[at..]) is { } name and > 0) return PutKey(text, at, name, markup);
        }
        if (style.Markup && c == '(' && InlineIcons.Current is { } icons && icons.TryGet(text[at..], out var icon, out int length))
        {
            PutIcon(icon, markup);
            return length;
        }
        char before = Letters.Count > lineStart ? text[Letters[^1].At] : ' ';
        if (LineBreaks.MayBreak(before, c))
        {
            word = new(Letters.Count, pen, spaces, pen);
            if (Fullness == 1 || LineBreaks.BeginsPhrase(before, c)) phrase = word;
        }
        Put(c, markup.Current);
        return 1;
    }

    private void Put(char c, (Color Color, bool Pure)? color)
    {
        var glyph = style.Font.Get(c);
        int width = (int)glyph.Source.Width * scale;
        MakeRoom(glyph.X * scale + width);
        var (tint, pure) = color ?? (Color.White, false);
        Letters.Add(new(place, pen + glyph.X * scale, LineTop + glyph.Y * scale, width, (int)glyph.Source.Height * scale, glyph.Source, spaces, tint, pure, Borrowed: glyph.Borrowed));
        pen += glyph.Advance * scale + style.SpacingX;
    }

    private void PutIcon(Sprite icon, Markup markup)
    {
        int width = (int)icon.Width, height = (int)icon.Height;
        MakeRoom(width);
        // A dimmed text dims its icons, but does not colour them.
        var tint = Color.White.WithAlpha(markup.Current?.Color.A ?? 1);
        Letters.Add(new(place, pen, LineTop + Middle - height / 2, width, height, icon.Source, spaces, tint, true, true, icon));
        pen += width + 1 + style.SpacingX;
    }

    /// <summary>A key's name on a little cap, as it looks on the keyboard.</summary>
    private int PutKey(ReadOnlySpan<char> text, int at, int length, Markup markup)
    {
        var cap = InlineIcons.Current!.KeyCap!;
        if (InlineIcons.Current.KeyPicture(text.Slice(at + 1, length)) is { } picture)
        {
            PutIcon(picture, markup);
            return length + 2;
        }
        int inner = 0, tallest = 0, highest = style.Font.LineHeight * scale;
        foreach (char c in text.Slice(at + 1, length))
        {
            var glyph = style.Font.Get(c);
            inner += glyph.Advance * scale;
            tallest = Math.Max(tallest, (int)glyph.Source.Height * scale);
            if (glyph.Source.Height > 0) highest = Math.Min(highest, glyph.Y * scale);
        }
        int width = Math.Max(inner + CapEdges, (int)cap.Width), height = Math.Max(tallest + CapEdges, (int)cap.Height);
        MakeRoom(width);
        int top = Math.Min(Middle - height / 2 + 1, highest - CapTop);          // eastern signs fill the whole line
        Letters.Add(new(place, pen, LineTop + top, width, height, cap.Source, spaces, Color.White, true, true, cap));
        int end = pen + width + 1;
        pen += (width - inner + 1) / 2;
        foreach (char c in text.Slice(at + 1, length))
        {
            var glyph = style.Font.Get(c);
            Letters.Add(new(place, pen + glyph.X * scale, LineTop + glyph.Y * scale, (int)glyph.Source.Width * scale, (int)glyph.Source.Height * scale, glyph.Source, spaces, CapInk, true, true, Borrowed: glyph.Borrowed));
            pen += glyph.Advance * scale;
        }
        pen = end;
        return length + 2;
    }

    private int LineTop => Lines.Count * LineHeight(style);

    /// <summary>The middle of a small letter, where icons are centred.</summary>
    private int Middle => (style.Font.Base * 3 + 2) / 5 * scale;

    /// <summary>Begins a new line when the next piece would stick out: at the last gap, or else right here.</summary>
    private void MakeRoom(int width)
    {
        if (style.WrapWidth <= 0 || pen + width <= style.WrapWidth || Letters.Count == lineStart) return;
        if (word.First <= lineStart)
        {
            TornWord = true;
            EndLine(pen, spaces, Letters.Count, false);
            return;
        }
        var last = word;
        var end = phrase.First > lineStart && phrase.WidthBefore >= style.WrapWidth * Fullness ? phrase : word;
        int drop = LineHeight(style);
        EndLine(end.WidthBefore, end.Spaces - 1, end.First, false, pen - end.Pen);
        for (int i = end.First; i < Letters.Count; i++) Letters[i] = Letters[i] with { X = Letters[i].X - end.Pen, Y = Letters[i].Y + drop, Gap = 0 };
        if (last.First > end.First) word = new(last.First, last.Pen - end.Pen, 0, last.WidthBefore - end.Pen);
    }

    private void EndLine(int width, int gaps, int end, bool endsParagraph, int penAfter = 0)
    {
        // The gap behind the last letter doesn't count; a full stop of Japanese or Chinese has a wide one.
        bool endsInSpace = endsParagraph && word.First == end;
        width = end > lineStart && !endsInSpace ? Letters[end - 1].X + Letters[end - 1].Width : Math.Max(0, width - scale);
        Lines.Add(new(lineStart, width, Math.Max(0, gaps), endsParagraph));
        Width = Math.Max(Width, width);
        (lineStart, pen, spaces) = (end, penAfter, 0);
        word = phrase = new(end, 0, 0, 0);
    }
}
