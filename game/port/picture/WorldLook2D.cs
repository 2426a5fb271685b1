using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// What the plants of a phone's world know of the keeper: low ones give way to him, the more the nearer he comes. The
/// light of the hours and of the lamps reaches them by itself.
/// </summary>
public sealed class WorldLook2D : Behaviour
{
    private const float VegetationReactionRadius = 1.2f * SnorvConsts.GRID_SIZE;

    /// <summary>Trees and bushes sway less than this, and don't mind him.</summary>
    private const float Softest = 0.4f;

    /// <summary>In the plant's own heights.</summary>
    private const float Farthest = 0.45f;

    /// <summary>Right at his feet it leans to neither side.</summary>
    private const float Feet = 24;

    private static WorldLook2D? owner;

    private Vector2 actor;

    /// <summary>Low leaves the plants alone.</summary>
    public AndroidGraphicsSettings.Level Quality;

    [Runtime] public Node? Character;

    protected override void OnEnable()
    {
        if (owner == null) (owner, Wind.Push) = (this, Push);
        else
        {
            Log.Warning("Only one Kestrune World Look controller can be active.");
            Enabled = false;
        }
    }

    protected override void OnDisable()
    {
        if (ReferenceEquals(owner, this)) (owner, Wind.Push) = (null, null);
    }

    protected override void OnLateUpdate() =>
        actor = Quality > AndroidGraphicsSettings.Level.Minimum && Character.Alive() is { } character ? character.Position : new(float.PositiveInfinity);

    private float Push(SpriteView plant)
    {
        if (plant.Sway < Softest) return 0;
        var way = plant.Node.Position - actor;
        float near = 1 - way.LengthSquared() / (VegetationReactionRadius * VegetationReactionRadius);
        return near > 0 ? near * Math.Clamp(way.X / Feet, -1, 1) * plant.Sway * Farthest : 0;
    }
}
