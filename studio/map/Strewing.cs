using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Map;

/// <summary>
/// Grows the woods and meadows: where the places' own things leave room, each <see cref="Growth"/> strews its plants by
/// chance, always the same. The results are templates like any other, <c>places/grown/...</c>.
/// </summary>
public static partial class Strewing
{
    private const string Handmade = "places/handmade";

    /// <summary>
    /// What has grown once stays as it is, moved by hand or not, and only goes where something else has come to stand.
    /// The growths named <paramref name="anew"/> begin from nothing, as new ones do.
    /// </summary>
    public static void Run(string content, params string[] anew)
    {
        GameBalance.LoadGameBalance();
        var place = (Node)Resources.Load(Handmade)!;
        var ground = ((Node)Resources.Load("places/ground")!).Get<GroundView>()!;
        List<Rect> solid = Solid(place), kept = KeptFree(place);
        foreach (var growth in Growths.All)
        {
            string file = Path.Combine(content, "templates", "places", "grown", growth.Name + ".yaml");
            bool stays = File.Exists(file) && !anew.Contains(growth.Name);
            var plants = stays ? Weed(file, growth, ground, solid) : Grow(file, growth, ground, [.. solid, .. kept]);
            (stays ? kept : solid).AddRange(plants.Select(at => Rect.Around(at, new(0.7f, 0.5f))));
            Console.WriteLine($"{growth.Name}: {plants.Count}");
        }
    }

    /// <summary>What stands there already.</summary>
    private static List<Rect> Solid(Node place) =>
    [
        .. place.GetAllBelow<Collider>(inactiveToo: true).Where(c => !c.IsTrigger && c.Bounds is { Width: < 12, Height: < 12 }).Select(c => c.Bounds),
        .. place.GetAllBelow<WorldGameObject>(inactiveToo: true).Select(o => Rect.Around(o.Node.Position, new(1, 0.6f))),
    ];

    /// <summary>Where nothing new may grow: marked points with room to stand, and the ground of later feasts.</summary>
    private static List<Rect> KeptFree(Node place) =>
    [
        .. place.GetAllBelow<GDPoint>(inactiveToo: true).Select(p => Rect.Around(p.Node.Position, new(1.2f, 1.2f))),
        .. Growths.KeptFree.Select(p => Rect.Around(p, new(3.4f, 2.4f))),
    ];

    /// <summary>Takes away what is covered by now.</summary>
    private static List<Vector2> Weed(string file, Growth growth, GroundView ground, List<Rect> taken)
    {
        string[] lines = File.ReadAllLines(file), left = [.. lines.Where(line => PlaceOf(line) is not { } at || !IsCovered(at))];
        if (left.Length < lines.Length) File.WriteAllText(file, string.Join('\n', left) + '\n');
        return [.. left.Select(PlaceOf).OfType<Vector2>()];

        bool IsCovered(Vector2 at) => taken.Exists(t => t.Contains(at)) || ground.Patches.Exists(p => Covers(p, at, 0, [.. Growth.Turf, .. growth.GrowsOn]));
    }

    private static Vector2? PlaceOf(string line) => Position().Match(line) is { Success: true, Groups: var found }
        ? new(float.Parse(found[1].Value, CultureInfo.InvariantCulture), float.Parse(found[2].Value, CultureInfo.InvariantCulture)) : null;

    [GeneratedRegex(@"position: \[(-?[\d.]+), (-?[\d.]+)\]")]
    private static partial Regex Position();

    private static List<Vector2> Grow(string file, Growth growth, GroundView ground, List<Rect> taken)
    {
        var random = new Random(growth.Seed);
        var outline = new GroundPatch { Outline = [.. growth.Outline], Line = [.. growth.Along], Wide = 0.9f };
        var area = outline.FlowingArea;
        var plants = new List<(string What, Vector2 At)>();
        int tries = (int)(area.Width * area.Height / growth.Apart / growth.Apart * 14);
        for (int i = 0; i < tries && plants.Count < growth.AtMost; i++)
        {
            var at = new Vector2(area.X + random.NextSingle() * area.Width, area.Y + random.NextSingle() * area.Height);
            string what = Pick(growth, random);
            if (outline.Depth(at) < 0 || growth.Leaves.Any(hole => hole.Contains(at)) || !growth.Reaches(at)) continue;
            // rows farther up the screen may stand closer, as their crowns overlap anyway
            if (plants.Exists(p => Vector2.DistanceSquared(p.At * new Vector2(1, 1.25f), at * new Vector2(1, 1.25f)) < growth.Apart * growth.Apart)) continue;
            if (taken.Exists(t => t.Grow(growth.Room).Contains(at)) || ground.Patches.Exists(p => Covers(p, at, growth.Room, growth.GrowsOn))) continue;
            plants.Add((what, new(MathF.Round(at.X, 2), MathF.Round(at.Y, 2))));
        }
        File.WriteAllText(file, Write(growth, [.. plants.OrderByDescending(p => p.At.Y)]));
        return [.. plants.Select(p => p.At)];
    }

    /// <summary>Whether a patch on which it can't grow comes this close.</summary>
    private static bool Covers(GroundPatch patch, Vector2 at, float room, string[] growsOn)
    {
        if (growsOn.Contains(patch.Material)) return false;
        return patch.Flows ? patch.FlowingArea.Grow(room).Contains(at) && patch.Depth(at) > -room : patch.Box.Grow(room).Contains(at);
    }

    private static string Pick(Growth growth, Random random)
    {
        float ticket = random.NextSingle() * growth.Plants.Sum(p => p.Share);
        foreach (var (what, share) in growth.Plants) if ((ticket -= share) < 0) return what;
        return growth.Plants[^1].What;
    }

    private static string Write(Growth growth, List<(string What, Vector2 At)> plants)
    {
        var text = new StringBuilder($"# {growth.About} Grown by the studio (\"strew\"): change its rule in studio/map/Growths.cs, not this.\nchildren:{(plants.Count == 0 ? " []" : "")}\n");
        foreach (var (what, at) in plants)
        {
            string plant = growth.Simplified ? $"behaviours: {{ SimplifiedNonWGO: {{ template: {what} }} }}" : $"use: {what}";
            text.Append(CultureInfo.InvariantCulture, $"  - {what[(what.IndexOf('/') + 1)..]}: {{ {plant}, position: [{at.X}, {at.Y}] }}\n");
        }
        return text.ToString();
    }
}

/// <summary>A rule by which plants are strewn over an area.</summary>
/// <param name="Apart">How many tiles two of them keep from each other.</param>
public sealed record Growth(string Name, int Seed, float Apart, string About, Vector2[] Outline, (string What, float Share)[] Plants)
{
    /// <summary>How far they stay from roads, water and things.</summary>
    public float Room { get; init; } = 0.6f;

    public int AtMost { get; init; } = int.MaxValue;

    /// <summary>Only made when a game starts, so that the menu needn't wait for it. Nothing that a game saves.</summary>
    public bool Simplified { get; init; }

    /// <summary>Where anything could grow.</summary>
    public static string[] Turf { get; } = ["litter", "lush", "moss", "needles", "heath", "straw"];

    public string[] GrowsOn { get; init; } = Turf;

    /// <summary>Grows in drifts, so many tiles from one to the next, with open ground between them.</summary>
    public float Drifts { get; init; }

    /// <summary>Grows along a line instead of within the outline.</summary>
    public Vector2[] Along { get; init; } = [];

    /// <summary>Clearings.</summary>
    public Rect[] Leaves { get; init; } = [];

    /// <summary>Whether one of its drifts lies there.</summary>
    public bool Reaches(Vector2 at)
    {
        if (Drifts == 0) return true;
        var (x, y) = (at.X * MathF.Tau / Drifts, at.Y * MathF.Tau / Drifts * 1.4f);
        return MathF.Sin(x + Seed + 1.3f * MathF.Sin(y * 0.6f)) + MathF.Sin(y + 1.1f * MathF.Sin(x * 0.7f + Seed)) > 0.35f;
    }
}
