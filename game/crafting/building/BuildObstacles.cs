using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Finds the outlines of all that stands in an area and stays there, also where the camera has never been.</summary>
internal static class BuildObstacles
{
    private const int MASK = SnorvConsts.WALLS_MASK | SnorvConsts.CHAR_MASK | SnorvConsts.BUILD_COLLIDERS_MASK | 1 << SnorvConsts.GD_LOGICS_LAYER;

    /// <summary>How far a thing may reach.</summary>
    private const float REACH = 5 * SnorvConsts.GRID_SIZE;

    private static readonly List<Collider> _found = [];

    public static void Find(Rect area, WorldGameObject? ignore, Action<Collider> found)
    {
        Physics.OverlapBox(area.Center, area.Size, _found, MASK);
        foreach (var collider in _found) Tell(collider, ignore, found);
        foreach (var thing in MainGame.me.world_root.GetAllBelow<ChunkedGameObject>(inactiveToo: true))
        {
            if (!thing.is_asleep || thing.Node.Parent is { Active: false } || !area.Grow(REACH).Contains(thing.Node.Position)) continue;
            if (thing.Get<WorldGameObject>() is { } wgo && wgo.GetWOP() is null) wgo.Redraw();
            thing.LateEnable();
            thing.Node.GetAllBelow(_found);
            foreach (var collider in _found) if (collider.Enabled) Tell(collider, ignore, found);
        }
        _found.Clear();
    }

    /// <summary>It covers a plot of its own, larger or smaller than what one bumps into.</summary>
    public static bool WGOHasBuildCollider(WorldGameObject? wgo)
    {
        if (wgo == null) return false;
        foreach (var collider in wgo.Node.GetAllBelow<Collider>()) if (collider.Node.Layer == SnorvConsts.BUILD_COLLIDERS_LAYER) return true;
        return false;
    }

    /// <summary>Who walks about will be elsewhere soon. A doorstep stays free, though one can walk on it.</summary>
    private static void Tell(Collider collider, WorldGameObject? ignore, Action<Collider> found)
    {
        if (collider.Node.Get<Doorway>() is not null)
        {
            found(collider);
            return;
        }
        if (collider.IsTrigger || collider.Node.GetAbove<RigidBody>() is not null) return;           // also one that has not woken yet
        var owner = collider.Node.GetAbove<WorldGameObject>() ?? collider.Node.GetAbove<IBelongings>()?.FindOwner(collider.Node);
        if (owner is not null && (ReferenceEquals(owner, ignore) || FloatingWorldGameObject.IsFloating(owner))) return;
        if (!BuildGrid.SkipCollider(collider, WGOHasBuildCollider(owner))) found(collider);
    }
}
