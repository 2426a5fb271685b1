using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// A lamp or a fire. It lights the ground around its foot, the faces of what stands behind it and the edges of what
/// stands before it. Its node is the flame; the node's depth says where the lamp stands.
/// </summary>
public sealed class PointLight : Visual
{
    public Color Color = new(0.95f, 0.67f, 0.24f);

    /// <summary>1 for an ordinary lantern at night.</summary>
    public float Intensity = 1;

    /// <summary>How far it reaches, in world units.</summary>
    [Content] public float Range { get; set { field = value; Changed(); } } = 280;

    /// <summary>How much it makes the air itself glow.</summary>
    public float Haze;

    /// <summary>Only helps the eye of whoever looks at the screen; <see cref="ShineAt"/> leaves it out.</summary>
    public bool IsAid;

    /// <summary>How brightly the lamps shine on a place of the ground, those below a node left aside. 1 is right under a lantern.</summary>
    public static float ShineAt(Vector2 place, Node? but = null)
    {
        float sum = 0;
        var near = Lists<Visual>.Rent();
        Sight.Find(Rect.Around(place, Vector2.One), near);
        foreach (var visual in near)
            if (visual is PointLight { IsAid: false } lamp && !(but != null && lamp.Node.IsBelow(but))) sum += lamp.Intensity * MathF.Max(0, 1 - Vector2.Distance(place, lamp.Node.Position) / lamp.Range);
        Lists<Visual>.Return(near);
        return sum;
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (Intensity <= 0) return;
        var at = Node.Position;
        // The colour may be brighter than a tint can say, so the strength goes with the values.
        batch.Standing = new(Intensity * Daylight.SeenOfLamps, Haze);
        batch.Fill(Rect.Around(at, new Vector2(Range * 2)), Matrix3x2.Identity, new Paint(Color, Flip.None, new(at.X, Foot, at.Y - Foot, Range)));
    }

    protected override Rect Measure(in Matrix3x2 world) => Rect.Around(world.Translation, new Vector2(Range * 2));
}
