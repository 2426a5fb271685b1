using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Small things strewn over a piece of ground, seen and drawn as one.</summary>
internal sealed class GroundDecals : Visual
{
    private const float Overhang = 1;                           // how far they may stick out

    private readonly List<(Sprite Sprite, Rect Area)> pieces = [];
    private bool strewn;

    /// <summary>Where the ground begins, in the node's units; places count from there.</summary>
    public Vector2 Corner { get; set; }

    public GroundLayers Layers { get; set; } = null!;
    public List<GroundLitter> Litter { get; set; } = [];

    /// <summary>The tiles that they lie on, counted from the corner.</summary>
    public Rect Area { get; set { field = value; Changed(); } }

    public GroundDecals() => (Layer, Order) = (SortingLayer.Named("ground_1"), 1);

    /// <summary>Puts a sprite's pivot at a place of the ground.</summary>
    public void Add(Sprite sprite, Vector2 place)
    {
        place += Corner;
        float unit = 1 / sprite.PixelsPerUnit;
        pieces.Add((sprite, new(place.X + sprite.Area.X * unit, place.Y + sprite.Area.Y * unit, sprite.Width * unit, sprite.Height * unit)));
    }

    internal override void Prepare(SpriteBatch batch)
    {
        if (strewn) return;
        strewn = true;
        foreach (var litter in Litter) litter.Strew(this);
    }

    internal override void Draw(SpriteBatch batch)
    {
        batch.Shader = batch.Usual;
        foreach (var (sprite, area) in pieces) batch.Draw(sprite, Node.World, area, Paint.Plain);
    }

    protected override Rect Measure(in Matrix3x2 world) =>
        (Area with { X = Area.X + Corner.X, Y = Area.Y + Corner.Y }).Grow(Overhang).Transform(world);
}
