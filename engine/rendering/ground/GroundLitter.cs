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

    internal void Strew(GroundDecals decals, GroundLayers layers, int left, int low, int right, int top)
    {
        var sprites = new List<Sprite>();
        while (Engine.Sprites.Get($"{Sprites}_{sprites.Count + 1}") is { } sprite) sprites.Add(sprite);
        if (sprites.Count == 0)
        {
            Log.Error($"{decals.Node.Path}: there is no sprite \"{Sprites}_1\" to strew.");
            return;
        }
        var random = new Random(left * 7919 + low * 104729 + Sprites.Length * 31 + Sprites[^1]);
        for (float wanted = (right - left) * (top - low) * Density; wanted > random.NextSingle(); wanted--)
        {
            var place = new Vector2(left + random.NextSingle() * (right - left), low + random.NextSingle() * (top - low));
            var sprite = sprites[random.Next(sprites.Count)];
            if (layers.TopAt(place) == On) decals.Add(sprite, place);
        }
    }
}
