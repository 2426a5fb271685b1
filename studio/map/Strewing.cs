using System.Globalization;
using System.Numerics;
using System.Text;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Map;

/// <summary>
/// Grows the woods and meadows: where the places' own things leave room, each <see cref="Growth"/> strews its plants by
/// chance, always the same. The results are templates like any other, <c>places/grown/...</c>.
/// </summary>
public static class Strewing
{
    private const string Handmade = "places/handmade";

    public static void Run(string content)
    {
        GameBalance.LoadGameBalance();
        var place = (Node)Resources.Load(Handmade)!;
        var ground = ((Node)Resources.Load("places/ground")!).Get<GroundView>()!;
        var taken = Taken(place);
        foreach (var growth in Growths.All)
        {
            var plants = Grow(growth, ground, taken);
            File.WriteAllText(Path.Combine(content, "templates", "places", "grown", growth.Name + ".yaml"), Write(growth, plants));
            Console.WriteLine($"{growth.Name}: {plants.Count}");
        }
    }

    /// <summary>What stands there already: the bounds of colliders, and marked points with room to stand.</summary>
    private static List<Rect> Taken(Node place) =>
    [
        .. place.GetAllBelow<Collider>(inactiveToo: true).Where(c => !c.IsTrigger && c.Bounds is { Width: < 12, Height: < 12 }).Select(c => c.Bounds),
        .. place.GetAllBelow<WorldGameObject>(inactiveToo: true).Select(o => Rect.Around(o.Node.Position, new(1, 0.6f))),
        .. place.GetAllBelow<GDPoint>(inactiveToo: true).Select(p => Rect.Around(p.Node.Position, new(1.2f, 1.2f))),
        .. Growths.KeptFree.Select(p => Rect.Around(p, new(3.4f, 2.4f))),
    ];

    private static List<(string What, Vector2 At)> Grow(Growth growth, GroundView ground, List<Rect> taken)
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
            if (outline.Depth(at) < 0 || growth.Leaves.Any(hole => hole.Contains(at))) continue;
            // rows farther up the screen may stand closer, as their crowns overlap anyway
            if (plants.Exists(p => Vector2.DistanceSquared(p.At * new Vector2(1, 1.25f), at * new Vector2(1, 1.25f)) < growth.Apart * growth.Apart)) continue;
            if (taken.Exists(t => t.Grow(growth.Room).Contains(at)) || ground.Patches.Exists(p => Avoids(growth, p, at))) continue;
            plants.Add((what, new(MathF.Round(at.X, 2), MathF.Round(at.Y, 2))));
        }
        taken.AddRange(plants.Select(p => Rect.Around(p.At, new(0.7f, 0.5f))));
        return [.. plants.OrderByDescending(p => p.At.Y)];
    }

    private static bool Avoids(Growth growth, GroundPatch patch, Vector2 at)
    {
        if (growth.GrowsOn.Contains(patch.Material)) return false;
        return patch.Flows ? patch.FlowingArea.Grow(growth.Room).Contains(at) && patch.Depth(at) > -growth.Room : patch.Box.Grow(growth.Room).Contains(at);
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

    public string[] GrowsOn { get; init; } = ["litter", "lush", "moss", "needles", "heath", "straw"];

    /// <summary>Grows along a line instead of within the outline.</summary>
    public Vector2[] Along { get; init; } = [];

    /// <summary>Clearings.</summary>
    public Rect[] Leaves { get; init; } = [];
}
