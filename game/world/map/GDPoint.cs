using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A marked place of the world: code and scripts find it by its tag, walkers follow its links, and what hangs below it
/// is on or off with it.
/// </summary>
public partial class GDPoint : Behaviour
{
    /// <summary>Points lifted this high are the two sides of a door: whoever comes to one goes on from the next.</summary>
    public const float TELEPORT_DEPTH = 1000;

    public string gd_tag = "";

    /// <summary>Where a walker can go on from here. A way back needs its own link.</summary>
    public List<GDPoint?> next_gd_points = [];

    /// <summary>The same by tag, for points of other places.</summary>
    [Names(Target.Place)] public List<string> next_tags = [];

    public bool is_graph_waypoint;

    /// <summary>What a character does and where it looks once it is here.</summary>
    public int idle_animation;
    public Direction direction;
    public string smart_anim_trigger = "";

    /// <summary>Whether the scene had it switched on; unknown until the scene is loaded.</summary>
    [Runtime] public bool? default_enable_state;

    /// <summary>Where the scene had it, below its parent.</summary>
    [Runtime] public Vector2 default_place;

    private Vector3 _pos;

    /// <summary>Taken once; <see cref="ResetPos"/> after a move.</summary>
    public Vector3 pos => _pos == Vector3.Zero ? _pos = Node.Position3 : _pos;

    public void ResetPos() => _pos = Vector3.Zero;

    public bool IsTPPoint() => pos.Z > TELEPORT_DEPTH;

    public float Distance(GDPoint? to) => Distance(this, to);

    public static float Distance(GDPoint? from, GDPoint? to) =>
        from == null || to == null ? 0 : Vector2.Distance(from.Node.Position, to.Node.Position);

    /// <summary>Some point above it is switched off. Its own switch does not count: it can be found to be switched on.</summary>
    public bool IsDisabled()
    {
        for (var node = Node; node is not null; node = node.Parent)
            if (!node.ActiveSelf && node.Get<GDPoint>() is { } point && !ReferenceEquals(point, this)) return true;
        return false;
    }

    public static void StoreGDPointsState()
    {
        foreach (var point in AllOfWorld()) (point.default_enable_state, point.default_place) = (point.Node.ActiveSelf, point.Node.LocalPosition);
    }

    /// <summary>The next game finds the scene as it was, whatever the last one has switched or moved.</summary>
    public static void RestoreGDPointsState()
    {
        foreach (var point in AllOfWorld())
        {
            if (point.default_enable_state is not { } on) continue;
            point.Node.SetActive(on);
            point.Node.LocalPosition = point.default_place;
        }
    }

    private static List<GDPoint> AllOfWorld() => MainGame.me.world_root.Alive()?.GetAllBelow<GDPoint>(inactiveToo: true) ?? [];
}
