using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Small things strewn over the ground by chance, the same ones each time.</summary>
public sealed class GroundLitter
{
    /// <summary>The sprites' name without their numbers, which begin at 1.</summary>
    public string Sprites = "";

    /// <summary>Only where this material lies on top; empty: on grass.</summary>
    public string On = "";

    /// <summary>How many to a tile, on the whole.</summary>
    public float Density = 0.1f;

    private Sprite[]? sprites;

    internal void Strew(GroundDecals decals, GroundLayers layers, int left, int low, int right, int top)
    {
        sprites ??= Find(decals.Node);
        if (sprites.Length == 0) return;
        var random = new Random(left * 7919 + low * 104729 + Sprites.Length * 31 + Sprites[^1]);
        for (float wanted = (right - left) * (top - low) * Density; wanted > random.NextSingle(); wanted--)
        {
            var place = new Vector2(left + random.NextSingle() * (right - left), low + random.NextSingle() * (top - low));
            var sprite = sprites[random.Next(sprites.Length)];
            if (layers.TopAt(place) == On) decals.Add(sprite, place);
        }
    }

    private Sprite[] Find(Node ground)
    {
        var found = new List<Sprite>();
        while (Engine.Sprites.Get($"{Sprites}_{found.Count + 1}") is { } sprite) found.Add(sprite);
        if (found.Count == 0) Log.Error($"{ground.Path}: there is no sprite \"{Sprites}_1\" to strew.");
        return [.. found];
    }
}
