using System.Globalization;
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>A character in a font's picture: its piece (y down), where it goes from the pen at the line's top, and how far the pen moves on.</summary>
/// <param name="Borrowed">The picture of the font that it was borrowed from.</param>
public readonly record struct Glyph(Rect Source, int X, int Y, int Advance, Texture? Borrowed = null);

/// <summary>A font drawn pixel by pixel. It is only ever enlarged by whole numbers.</summary>
[Shared]
public sealed class BitmapFont(string name, Texture texture, int lineHeight, int baseLine, int size)
{
    private readonly Dictionary<char, Glyph> glyphs = [];
    private string? smallerName;

    public string Name { get; } = name;
    public Texture Texture { get; } = texture;
    public int LineHeight { get; } = lineHeight;

    /// <summary>The baseline, from the line's top.</summary>
    public int Base { get; } = baseLine;

    /// <summary>The font size at which one pixel of the font is one unit.</summary>
    public int Size { get; } = size;

    /// <summary>What a label takes instead when a text must shrink.</summary>
    public BitmapFont? Smaller => smallerName is null ? null : Resources.Load<BitmapFont>(smallerName);

    /// <summary>Fonts that lend the characters that another one lacks, such as the names of languages with their own writing.</summary>
    public static string[] Lenders { get; set; } = [];

    public void Add(char character, Glyph glyph) => glyphs[character] = glyph;

    public bool Has(char character) => glyphs.ContainsKey(character);

    /// <summary>The character's picture; a missing one comes from another font, or is its bare letter or a question mark.</summary>
    public Glyph Get(char character)
    {
        if (glyphs.TryGetValue(character, out var glyph)) return glyph;
        return glyphs[character] = character switch
        {
            '\u00a0' => Get(' '),
            '\u2019' or '\u2018' when Has('\'') => Get('\''),
            '\u201c' or '\u201d' or '\u201e' when Has('"') => Get('"'),
            '\u2013' or '\u2014' when Has('-') => Get('-'),
            _ when Borrow(character) is { } borrowed => borrowed,
            _ when Bare(character) is var bare && bare != character => Get(bare),
            _ => glyphs.GetValueOrDefault('?', new(default, 0, 0, Size / 2)),
        };
    }

    private Glyph? Borrow(char character)
    {
        foreach (string name in Lenders)
            if (Resources.Load<BitmapFont>(name) is { } font && font.glyphs.TryGetValue(character, out var glyph) && !ReferenceEquals(font, this))
                return glyph with { Y = glyph.Y + Base - font.Base, Borrowed = font.Texture };
        return null;
    }

    /// <summary>A Latin letter without its accent.</summary>
    private static char Bare(char character)
    {
        const string letters = "AAAAAAÆCEEEEIIIIÐNOOOOO×ØUUUUYÞßaaaaaaæceeeeiiiiðnooooo÷øuuuuyþyAaAaAaCcCcCcCcDdĐđEeEeEeEeEeGgGg"
            + "GgGgHhĦħIiIiIiIiIıĲĳJjKkĸLlLlLlĿŀŁłNnNnNnŉŊŋOoOoOoŒœRrRrRrSsSsSsSsTtTtŦŧUuUuUuUuUuUuWwYyYZzZzZzſ";
        return character >= 'À' && character - 'À' < letters.Length ? letters[character - 'À'] : character;
    }

    internal static void Register() => Resources.Room("fonts", ".yaml", Read);

    private static BitmapFont Read(ResourceFile file)
    {
        var reader = new ContentReader(file.Path);
        if (reader.Parse() is not YamlMappingNode top || !top.Children.TryGetValue("glyphs", out var list))
            throw new InvalidDataException("this is no font: it has no glyphs");
        int Number(string key, int other) => ContentReader.Scalar(top, key) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : other;
        int height = Number("line_height", 12);
        var font = new BitmapFont(file.Name, Texture.FromFile(file.Beside(".png")), height, Number("base", height), Number("size", height))
        {
            smallerName = ContentReader.Scalar(top, "smaller"),
        };
        foreach (var (key, value) in ((YamlMappingNode)list).Children)
        {
            string character = ((YamlScalarNode)key).Value!;
            var v = (int[])reader.ReadValue(value, typeof(int[]))!;
            if (character.Length != 1 || v.Length != 7) reader.Report(value, $"the glyph \"{character}\" needs one character and seven numbers");
            else font.Add(character[0], new(new(v[0], v[1], v[2], v[3]), v[4], v[5], v[6]));
        }
        return font;
    }
}
