using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A named area of the world that knows what stands in it. Its outline is every collider on it and below it. An object
/// is a member of one zone at most: the first in hierarchy order that it stands in.
/// </summary>
public sealed partial class WorldZone : Behaviour
{
    public string id = "";

    /// <summary>When set, its bounds are the zone's.</summary>
    public Collider? whole_zone_collider;

    /// <summary>What the camera looks at while the player builds; the zone itself if there is none.</summary>
    [Content] private Node? _custom_zone_center;

    /// <summary>Music and sounds while the player is here.</summary>
    [Names(Target.Music)] public string ovr_music = "";
    [Names(Target.Sound)] public List<string> smart_sounds = [];

    /// <summary>Holds the marks of what can be removed. Made when somebody builds here.</summary>
    [Runtime] public Node? can_be_removed_group;

    private readonly List<Collider> _colliders = [];
    private WorldZoneDefinition? _definition;

    public WorldZoneDefinition? definition => _definition ??= GameBalance.me.GetDataOrNull<WorldZoneDefinition>(id);

    public Node center_tf => _custom_zone_center.Alive() ?? Node;

    public void Init()
    {
        _colliders.Clear();
        Node.GetAllBelow(_colliders, inactiveToo: true);
        foreach (var collider in _colliders) collider.Enabled = true;
        _wgos.Clear();
        _totems.Clear();
    }

    /// <summary>Zones below a switched-off point don't exist for the game yet.</summary>
    public bool IsDisabled()
    {
        for (var node = Node; node is not null; node = node.Parent) if (!node.ActiveSelf && node.Get<GDPoint>() is not null) return true;
        return false;
    }

    public bool IsAvailableForBuild() => true;

    public bool Contains(Vector2 point)
    {
        foreach (var collider in _colliders) if (collider.Enabled && collider.Contains(point)) return true;
        return false;
    }

    public void EnableWorldZone()
    {
        foreach (var collider in _colliders) collider.Enabled = true;
        RefreshWGOsBelongingsToZone();
        Recalculate();
    }

    public void DisableWorldZone()
    {
        foreach (var collider in _colliders) collider.Enabled = false;
        _wgos.Clear();
        _totems.Clear();
    }

    public Rect GetBounds()
    {
        if (whole_zone_collider != null) return whole_zone_collider.Bounds;
        if (_colliders.Count == 0)
        {
            Log.Error("Cannot get bounds of zone without colliders");
            return default;
        }
        var bounds = _colliders[0].Bounds;
        foreach (var collider in _colliders) bounds = bounds.Union(collider.Bounds);
        return bounds;
    }
}
