using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Small things strewn over a piece of ground, seen and drawn as one.</summary>
internal sealed class GroundDecals : Visual
{
    private readonly List<(Sprite Sprite, Rect Area)> pieces = [];
    private Rect covered;

    /// <summary>Where the ground begins, in the node's units; places count from there.</summary>
    public Vector2 Corner { get; set; }

    public GroundDecals() => (Layer, Order) = (SortingLayer.Named("ground_1"), 1);

    /// <summary>Puts a sprite's pivot at a place of the ground.</summary>
    public void Add(Sprite sprite, Vector2 place)
    {
        place += Corner;
        float unit = 1 / sprite.PixelsPerUnit;
        var area = new Rect(place.X + sprite.Area.X * unit, place.Y + sprite.Area.Y * unit, sprite.Width * unit, sprite.Height * unit);
        covered = pieces.Count == 0 ? area : covered.Union(area);
        pieces.Add((sprite, area));
        Changed();
    }

    internal override void Draw(SpriteBatch batch)
    {
        batch.Shader = batch.Usual;
        foreach (var (sprite, area) in pieces) batch.Draw(sprite, Node.World, area, Paint.Plain);
    }

    protected override Rect Measure(in Matrix3x2 world) => covered.Transform(world);
}
