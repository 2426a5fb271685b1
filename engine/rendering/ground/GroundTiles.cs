using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// The tiles of a piece of ground. When a camera comes near they are painted into one picture, free edges and all; from
/// then on they cost no more than a single sprite.
/// </summary>
internal sealed class GroundTiles : Visual
{
    private readonly record struct Piece(Sprite Sprite, Rect Area, Rect? Depths, bool Soft);

    private static readonly List<Piece> Pieces = [];            // of the ground that is being painted

    private GroundPicture? picture;

    public GroundTiles() => Layer = SortingLayer.Named("ground_1");

    /// <summary>Where the ground begins, in the node's units.</summary>
    public Vector2 Corner { get; set; }

    /// <summary>The covered part of the ground, counted from its corner.</summary>
    public Rect Area { get; set { field = value; Changed(); } }

    public GroundLayers Layers { get; set; } = null!;

    /// <summary>Adds a tile by its lower left corner; with free edges if there is a part of the depths texture.</summary>
    public void Add(Sprite sprite, int x, int y, Rect? depths = null, bool soft = false) => Pieces.Add(new(sprite, new(x, y, 1, 1), depths, soft));

    internal override void Prepare(SpriteBatch batch)
    {
        if (GroundPicture.Keep(ref picture, this)) return;
        Pieces.Clear();
        Layers.Lay(this);
        Layers.Depths.Smooth();
        picture!.Target.Use();
        batch.Begin(Matrix3x2.CreateTranslation(-Area.Center) * Matrix3x2.CreateScale(2 / Area.Width, 2 / Area.Height));
        batch.Shader = Shader.Named("draw_ground");
        batch.Shader.Values.Set("depths", Layers.Depths);
        foreach (var piece in Pieces) Draw(batch, piece);
        batch.End();
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (picture is null) return;
        batch.Shader = batch.Usual;
        batch.DrawPicture(picture.Target.Texture, picture.Target.Texture.Whole, Node.World, Place, Paint.Plain);
    }

    protected override Rect Measure(in Matrix3x2 world) => Place.Transform(world);

    private Rect Place => Area with { X = Area.X + Corner.X, Y = Area.Y + Corner.Y };

    protected internal override void OnDestroy() => picture?.Free(this);

    /// <summary>Each corner brings its place in the depths texture; the third value says that there is one, the fourth that the edge is soft.</summary>
    private static void Draw(SpriteBatch batch, in Piece piece)
    {
        var (texture, source, area) = (piece.Sprite.Texture, piece.Sprite.Source, piece.Area);
        float u = 1f / texture.Width, v = 1f / texture.Height, free = piece.Depths is null ? 0 : 1, soft = piece.Soft ? 1 : 0;
        var depths = piece.Depths ?? default;
        uint white = Color.White.Packed;
        batch.DrawQuad(texture,
            new(new(area.X, area.Top), new(source.X * u, source.Y * v), white, new(depths.X, depths.Top, free, soft)),
            new(area.Min, new(source.X * u, source.Top * v), white, new(depths.X, depths.Y, free, soft)),
            new(new(area.Right, area.Y), new(source.Right * u, source.Top * v), white, new(depths.Right, depths.Y, free, soft)),
            new(area.Max, new(source.Right * u, source.Y * v), white, new(depths.Right, depths.Top, free, soft)));
    }
}
