using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>One of the shadows that lamps throw of a thing.</summary>
public struct LampShadow
{
    public PointLight Lamp;

    /// <summary>The lamp's place on the ground, and how far it is from there to the thing.</summary>
    public Vector2 Foot;
    public float Far;

    /// <summary>On the ground; the shadow lies in this direction.</summary>
    public Vector2 Away;

    /// <summary>For each unit of the thing's height.</summary>
    public float Length;

    public float Strength;
}

/// <summary>Changes the shadows of a thing before they are drawn, for instance to let them move softly.</summary>
public interface IMoveLampShadows
{
    void Move(SpriteView thing, Span<LampShadow> shadows);
}
