using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What stands in the way far from the camera. Such things are switched off, some have never had their look yet, but a
/// villager who comes by still has to walk round them.
/// </summary>
internal sealed class SleepingObstacles
{
    private const float CELL = 8 * SnorvConsts.GRID_SIZE;

    private static readonly List<Collider> _colliders = [];

    private readonly Dictionary<(int, int), List<ChunkedGameObject>> _cells = [];

    public SleepingObstacles(Node world)
    {
        foreach (var thing in world.GetAllBelow<ChunkedGameObject>(inactiveToo: true))
        {
            var place = CellOf(thing.Node.Position);
            if (!_cells.TryGetValue(place, out var things)) _cells[place] = things = [];
            things.Add(thing);
        }
    }

    /// <summary>Puts those in an area into the ground, which knows only what is awake.</summary>
    public void AddTo(ObstacleGrid ground, in Rect area)
    {
        // A thing may reach out of its cell, but not farther than the next one.
        var (from, to) = (CellOf(area.Min - new Vector2(CELL)), CellOf(area.Max + new Vector2(CELL)));
        for (var x = from.X; x <= to.X; x++)
            for (var y = from.Y; y <= to.Y; y++)
            {
                if (!_cells.TryGetValue((x, y), out var things)) continue;
                things.RemoveAll(static thing => thing == null);
                foreach (var thing in things) if (thing.is_asleep) Add(thing.Node, ground);
            }
    }

    private static void Add(Node thing, ObstacleGrid ground)
    {
        AddColliders(thing, ground, null);
        if (thing.Get<WorldGameObject>() is not { } wgo || wgo.GetWOP() is not null) return;
        if (wgo.FindLook() is { } look) AddColliders(look.Node, ground, thing.World);
    }

    /// <summary>All that would be on if the thing itself were.</summary>
    public static void AddColliders(Node thing, ObstacleGrid ground, Matrix3x2? place)
    {
        thing.GetAllBelow(_colliders);
        foreach (var collider in _colliders)
            if (collider is { IsTrigger: false, Enabled: true } && collider.Node.Layer == SnorvConsts.DEFAULT_LAYER && collider.Node.GetAbove<RigidBody>() is null)
                ground.Add(collider, place);
        _colliders.Clear();
    }

    private static (int X, int Y) CellOf(Vector2 place) => ((int)MathF.Floor(place.X / CELL), (int)MathF.Floor(place.Y / CELL));
}
