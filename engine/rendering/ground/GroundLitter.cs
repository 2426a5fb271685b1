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

    internal void Strew(GroundDecals decals)
    {
        sprites ??= Find(decals.Node);
        if (sprites.Length == 0) return;
        var area = decals.Area;
        var random = new Random((int)area.X * 7919 + (int)area.Y * 104729 + Sprites.Length * 31 + Sprites[^1]);
        for (float wanted = area.Width * area.Height * Density; wanted > random.NextSingle(); wanted--)
        {
            var place = area.Min + new Vector2(random.NextSingle(), random.NextSingle()) * area.Size;
            var sprite = sprites[random.Next(sprites.Length)];
            if (decals.Layers.TopAt(place) == On) decals.Add(sprite, place);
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
