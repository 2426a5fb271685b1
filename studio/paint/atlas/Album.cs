using System.Globalization;
using System.Text.RegularExpressions;

namespace Hollowmere.Studio.Paint;

/// <summary>The named sprites of one atlas. Nothing is painted until it is asked for.</summary>
public sealed class Album
{
    private readonly SortedDictionary<string, Func<Sprite>> painters = new(StringComparer.Ordinal);

    private readonly bool trim;

    /// <param name="trim">Cut off empty margins; not for sprites that must keep one size.</param>
    public Album(string name, bool trim, params Action<Album>[] chapters)
    {
        (Name, this.trim) = (name, trim);
        foreach (var chapter in chapters) chapter(this);
    }

    public string Name { get; }

    /// <summary>Things of the world may be the mirror image of each other; the interface cuts its pieces from the left.</summary>
    public bool MayMirror => trim;

    public IEnumerable<string> Names => painters.Keys;

    public void Add(string name, Func<Sprite> paint) => painters.Add(name, paint);

    /// <summary>A few sprites of one kind that differ by their seed: name_1, name_2 ...</summary>
    public void Add(string name, int variants, Func<int, Sprite> paint)
    {
        for (int i = 1; i <= variants; i++)
        {
            int seed = i;
            Add($"{name}_{i}", () => paint(seed));
        }
    }

    /// <summary>Paints the sprites whose names match the pattern, in the order of their names.</summary>
    public (string Name, Sprite Sprite)[] Paint(string pattern = "") =>
        [.. painters.Where(p => Regex.IsMatch(p.Key, pattern)).AsParallel().AsOrdered().Select(p => (p.Key, Paint(p.Value)))];

    public Sprite PaintOne(string name) => Paint(painters[name]);

    private Sprite Paint(Func<Sprite> painter)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;       // outlines hold numbers as text
        return trim ? painter().Trimmed() : painter();
    }
}
