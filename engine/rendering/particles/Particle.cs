/*
 * Moves and draws one particle: the emitter steps it through Live, drops it once that returns
 * false, and draws the rest.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>One small thing in flight, in world units.</summary>
internal struct Particle
{
    private static readonly Rect Pixel = new(-1 / 96f, -1 / 96f, 1 / 48f, 1 / 48f);

    public Vector2 Place, Velocity;
    public float Unit, Life, Size, Spin;
    private float age, angle;

    /// <summary>False when its time is over.</summary>
    public bool Live(float seconds, Vector2 gravity)
    {
        age += seconds;
        angle += Spin * seconds;
        // Velocity changes before Place, so a step already moves with the new speed.
        Velocity += gravity * Unit * seconds;
        Place += Velocity * seconds;
        return age < Life;
    }

    public readonly void Draw(SpriteBatch batch, Sprite? sprite, Color color, Gradient? colors)
    {
        if (colors != null) color *= colors.At(age / Life);
        // Without a sprite the divisor is 1, as Pixel is 1/48 wide already, like one pixel of a
        // sprite at 48 a unit.
        float scale = Unit * Size / (sprite?.PixelsPerUnit ?? 1);
        var place = angle == 0 ? Matrix3x2.CreateScale(scale) : Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(angle);
        place.Translation = Place;
        if (sprite is null) batch.Fill(Pixel, place, color);
        else batch.Draw(sprite, place, color);
    }
}
