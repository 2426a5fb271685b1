using System.Numerics;

namespace Hollowmere.Engine;

public enum SpriteFill { Whole, Sliced, Tiled }

/// <summary>Shows a sprite at its node's place.</summary>
public sealed class SpriteView : Visual, IShowSprite
{
    [Content] public Sprite? Sprite { get; set { if (!ReferenceEquals(field, value)) { field = value; Changed(); } } }

    /// <summary>In the node's units; 0 is the sprite's own size.</summary>
    [Content] public Vector2 Size { get; set { if (field != value) { field = value; Changed(); } } }

    /// <summary>How the sprite fills a size that is not its own.</summary>
    public SpriteFill Fill;

    public Color Tint = Color.White;

    /// <summary>The tint's alpha.</summary>
    public float Alpha { get => Tint.A; set => Tint = Tint.WithAlpha(value); }

    public Flip Flip;

    /// <summary>Four values of its own for the shader, such as how far wind bends it.</summary>
    public Vector4 Values;

    /// <summary>How it is coloured, where the plain way does not do.</summary>
    public Shader? Shader;

    /// <summary>How dark a shadow its outline throws on the ground, from 0 to 1.</summary>
    public float Shadow;

    /// <summary>How wide the pool of shade around its foot is, in the node's units.</summary>
    public float Footing;

    /// <summary>How much the wind moves it: 1 for grass, less for trees.</summary>
    public float Sway;

    /// <summary>How far it is pushed aside just now, in its own heights.</summary>
    [Runtime] public float Bend;

    internal override void Draw(SpriteBatch batch)
    {
        batch.Shader = Shader ?? batch.Usual;
        DrawPlainly(batch);
    }

    /// <summary>Draws with the shader that is set already.</summary>
    internal void DrawPlainly(SpriteBatch batch)
    {
        if (Sprite is not { } sprite || Tint.A <= 0) return;
        float unit = 1 / sprite.PixelsPerUnit;
        var world = Node.World;
        if (Sway > 0 || Bend != 0)
        {
            float lean = Bend + Sway * Wind.LeanAt(world.M31, world.M32) + (Wind.Push?.Invoke(this) ?? 0);
            (world.M21, world.M22) = (world.M21 + lean * world.M11, world.M22 + lean * world.M12);
        }
        var paint = new Paint(Tint, Flip, Values);
        switch (Size == default ? SpriteFill.Whole : Fill)
        {
            case SpriteFill.Sliced: batch.DrawSliced(sprite, world, Area(sprite), paint, unit); break;
            case SpriteFill.Tiled: batch.DrawTiled(sprite, world, Area(sprite), paint, unit); break;
            default: batch.Draw(sprite, Matrix3x2.CreateScale(Stretch(sprite)) * world, paint); break;
        }
    }

    /// <summary>Lays the sprite's outline flat on the ground.</summary>
    internal void DrawShadow(SpriteBatch batch, Vector2 slant) => DrawShadow(batch, new Matrix3x2(1, 0, slant.X, slant.Y, 0, 0), 1);

    internal void DrawShadow(SpriteBatch batch, in Matrix3x2 lying, float strength)
    {
        if (Sprite is not { } sprite || Shadow <= 0 || Tint.A <= 0) return;
        ref readonly var world = ref Node.World;
        var place = Matrix3x2.CreateScale(Stretch(sprite)) * new Matrix3x2(world.M11, world.M12, world.M21, world.M22, 0, 0) * lying;
        batch.Draw(sprite, place * Matrix3x2.CreateTranslation(world.Translation), new Paint(Color.White.WithAlpha(Shadow * strength * Tint.A), Flip));
    }

    internal void DrawFooting(SpriteBatch batch)
    {
        if (Footing <= 0 || Sprite is null) return;
        batch.DrawPicture(Texture.Disc, Texture.Disc.Whole, Node.World, Rect.Around(default, new(Footing, Footing * 0.3f)), Color.White.WithAlpha(Tint.A));
    }

    protected override Rect Measure(in Matrix3x2 world)
    {
        if (Sprite is not { } sprite) return new Rect(0, 0, 0, 0).Transform(world);
        var area = Area(sprite);
        // Mirroring about the pivot covers the other side as well.
        if (Flip != Flip.None) area = area.Union(new(-area.Right, -area.Top, area.Width, area.Height));
        var covered = area.Transform(world);
        return Shadow > 0 ? Rect.Between(covered.Min - new Vector2(covered.Height / 2, 0), covered.Max + new Vector2(covered.Height / 2, 0)) : covered;
    }

    private Vector2 Stretch(Sprite sprite) => Size == default ? new(1 / sprite.PixelsPerUnit) : Size / new Vector2(sprite.Width, sprite.Height);

    /// <summary>The covered area in the node's units, around the pivot.</summary>
    private Rect Area(Sprite sprite)
    {
        var (stretch, area) = (Stretch(sprite), sprite.Area);
        return new(area.X * stretch.X, area.Y * stretch.Y, area.Width * stretch.X, area.Height * stretch.Y);
    }
}
