using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Walks with W, A, S and D, round what stands about and through doors.</summary>
internal static partial class Feet
{
    private const float TILE = SnorvConsts.GRID_SIZE;
    private const float SIGHT = 6 * TILE, CELL = 12, GIRTH = 16;
    private const int MOST_LOOKS = 20, MOST_DETOURS = 4;
    private const float NEAR = 12, PASSED = 20, PATIENCE = 0.5f, LONGEST_WALK = 120, SOMEBODY_STANDS_THERE = 3, STUCK = 8, A_STEP = 0.35f, A_FEW_STEPS = 0.7f;

    /// <summary>Rooms lie apart in the dark; whoever is so near to a door stands before it.</summary>
    private const float ROOM = 14 * TILE, HEIGHT = 9 * TILE;
    private const float INDOORS = -50 * TILE;
    private const float FLOORS = -200 * TILE;
    private const float AN_HOUR_AWAY = 150 * TILE;

    private static int _detours;

    private static readonly (Key Key, Vector2 Way)[] keys = [(Key.W, new(0, 1)), (Key.S, new(0, -1)), (Key.A, new(-1, 0)), (Key.D, new(1, 0))];

    /// <summary>All the way, or until he has come near enough for what he wants.</summary>
    public static void GoTo(Vector2 goal, Func<bool>? is_enough = null)
    {
        if (IsAnHourAway(Senses.Keeper.pos) != IsAnHourAway(goal)) TakeTheRoad();
        for (var doors = 0; !IsSamePlace(Senses.Keeper.pos, goal); doors++)
        {
            if (IsBelow(Senses.Keeper.pos))
            {
                ClimbOut();
                continue;
            }
            if (doors > 8) throw new Cannot($"no doors lead to {goal / TILE}");
            GoThrough(FindDoor(goal) ?? throw new Cannot($"no door leads from {Senses.Keeper.grid_pos} to {goal / TILE}"));
        }
        if (_detours > 0) Fingers.Hold(keys[1 + _detours % 3].Key, A_FEW_STEPS);      // away from the door that took him in
        var from = Senses.Keeper.grid_pos;
        if (!Walk(goal, is_enough) && !WalkRound(goal, is_enough)) throw new Cannot($"no way leads from {from} to {goal / TILE}, but he comes to {Senses.Keeper.grid_pos}");
    }

    private static void ClimbOut()
    {
        Hands.Use(Senses.FindOne("dungeon_exit"));
        Attention.GetFree();
        Headless.Until(static () => !IsBelow(Senses.Keeper.pos) && !Senses.Keeper.dont_update, 10);
    }

    /// <summary>Twigs fall anywhere, and the keys are meant for them, too.</summary>
    private static void PickUpLitter(WorldGameObject wanted)
    {
        if (Senses.Body.components.interaction.nearest is not { obj_id: "twigs" or "pebbles" } litter || litter == wanted) return;
        var kind = litter.obj_id;
        Fingers.HoldUntil(Key.F, () => litter == null || litter.obj_id != kind, 4);
    }

    /// <summary>Stands before a thing and looks at it, so that the keys are meant for it.</summary>
    public static void GoBefore(WorldGameObject thing)
    {
        Pace.LookFor(thing.obj_id);
        for (var attempt = 0; attempt < 3; attempt++)
            foreach (var (key, way) in keys)
            {
                if (thing == null) throw new Cannot("it is gone");
                if (IsAt(thing)) return;
                var spot = FindSpot(thing, -way);
                if (spot is null) continue;
                try { GoTo(spot.Value); }
                catch (Cannot) when (way != keys[^1].Way || attempt < 2) { continue; }
                Attention.GetFree();
                Fingers.HoldUntil(key, () => thing == null || Vector2.Distance(Senses.Keeper.pos, thing.pos) < 20, 0.12f);
                if (thing == null || IsAt(thing)) return;
                for (var i = 0; i < 4 && !IsAt(thing); i++) Fingers.Hold(key, 0.08f);
                if (IsAt(thing)) return;
                PickUpLitter(thing);
            }
        throw new Cannot($"{thing.obj_id} at {thing.grid_pos} can't be reached from {Senses.Keeper.grid_pos}; before him is {Senses.Body.components.interaction.nearest?.obj_id}");
    }

    public static bool SeesWay(Vector2 goal) => FindWay(goal) is not null;

    private static bool IsAt(WorldGameObject thing)
    {
        Headless.Frames(4);
        return ReferenceEquals(Senses.Keeper.components.interaction.nearest, thing);
    }

    /// <summary>Just beside what one bumps into.</summary>
    public static Vector2? FindSpot(WorldGameObject thing, Vector2 side)
    {
        var body = Rect.Around(thing.pos, new(30));
        if (thing.Node.Active)
            foreach (var collider in thing.Node.GetAllBelow<Collider>())
                if (!collider.IsTrigger && collider.Node.Layer == SnorvConsts.DEFAULT_LAYER) body = body.Union(collider.Bounds);
        var edge = body.Center + side * (body.Size / 2 + new Vector2(28));
        return AStarTools.NearestFree(edge, true);
    }

    /// <summary>Where he is stuck, another side may be open.</summary>
    private static bool WalkRound(Vector2 goal, Func<bool>? is_enough = null)
    {
        // Close to a wall the map sees no way at all; a step away from it there is one.
        foreach (var (key, _) in keys)
        {
            Fingers.Hold(key, A_STEP);
            if (FindWay(goal) is not null && Walk(goal, is_enough)) return true;
        }
        var from = Senses.Keeper.pos;
        foreach (var way in (ReadOnlySpan<Vector2>)[new(7, 0), new(-7, 0), new(0, 3), new(0, -3)])
            if (AStarTools.NearestFree(from + way * TILE, true) is { } aside && IsSamePlace(from, aside) && Walk(aside) && Walk(goal, is_enough)) return true;
        return false;
    }

    private static bool Walk(Vector2 goal, Func<bool>? is_enough = null) => new OneWalk(goal, is_enough).Go();

    /// <summary>A door that he brushes against each time he comes by is no way.</summary>
    private static void ComeBackTo(Vector2 goal)
    {
        if (_detours >= MOST_DETOURS) throw new Cannot($"a door before {goal / TILE} takes him in each time");
        _detours++;
        try { GoTo(goal); }
        finally { _detours--; }
    }

    /// <summary>The world's map is coarse: the next steps of its way are looked for anew, as eyes do.</summary>
    private static List<Vector2>? FindWay(Vector2 goal)
    {
        var from = Senses.Keeper.pos;
        using var ground = new PathGround(AStarTools.world_ground);
        var way = PathSearch.Find(ground, from, goal, TILE);
        var seen = way?.FindLastIndex(point => Vector2.Distance(from, point) < SIGHT) ?? -1;
        var near = seen < 0 || seen == way!.Count - 1 ? goal : way[seen];
        // Between graves the coarse map sees no way at all.
        if (way is null) return LookAround(from, goal)?.TakeWhile(point => Vector2.Distance(from, point) < SIGHT).ToList();
        if (Vector2.Distance(from, near) > SIGHT + TILE || LookAround(from, near) is not { } steps) return way;
        return near == goal ? steps : [.. steps, .. way.Skip(seen + 1)];
    }

    private static List<Vector2>? LookAround(Vector2 from, Vector2 to)
    {
        var area = Rect.Between(Vector2.Min(from, to), Vector2.Max(from, to)).Grow(4 * TILE);
        var grid = new ObstacleGrid(area.Min, CELL, (int)(area.Width / CELL), (int)(area.Height / CELL)) { Radius = GIRTH, Layers = SnorvConsts.WALLS_MASK };
        grid.Refresh();
        using var ground = new PathGround(grid);
        return PathSearch.Find(ground, from, to, TILE / 2);
    }

    private static void Press(Vector2 step)
    {
        foreach (var (key, way) in keys)
            if (Vector2.Dot(step, way) > Math.Max(4, step.Length() * 0.38f)) Input.Hold(key);
            else Input.Release(key);
    }

    // ---- doors

    private static List<Doorway> Doors => MainGame.me.world_root!.GetAllBelow<Doorway>();

    /// <summary>Beyond the east end of the village lies another one, as the fields before it show.</summary>
    private static void TakeTheRoad()
    {
        if (IsBelow(Senses.Keeper.pos)) ClimbOut();
        var script = IsAnHourAway(Senses.Keeper.pos) ? "halt_home" : "road_goes_on";
        var end = MainGame.me.world_root!.GetAllBelow<GDZone>().Find(zone => zone.on_enter?.flow_script is { } story && story.Name.EndsWith(script))!.Node.Position;
        var away = IsAnHourAway(Senses.Keeper.pos);
        if (!IsSamePlace(Senses.Keeper.pos, end)) GoTo(end, () => IsAnHourAway(Senses.Keeper.pos) != away);
        else Walk(end, () => IsAnHourAway(Senses.Keeper.pos) != away);
        Attention.GetFree();
        if (IsAnHourAway(Senses.Keeper.pos) == away) throw new Cannot("the road ends here");
    }

    private static bool IsAnHourAway(Vector2 place) => place.X > AN_HOUR_AWAY && !IsBelow(place);

    /// <summary>Nobody comes to a person who has gone to bed. Whoever is below sees that when he has climbed out.</summary>
    public static bool CanReach(Vector2 goal) => IsBelow(Senses.Keeper.pos) || IsAnHourAway(Senses.Keeper.pos) != IsAnHourAway(goal) || IsSamePlace(Senses.Keeper.pos, goal) || FindDoor(goal) is not null;

    private static bool IsSamePlace(Vector2 a, Vector2 b) =>
        IsAnHourAway(a) == IsAnHourAway(b) && a.Y > INDOORS && b.Y > INDOORS || IsBelow(a) && IsBelow(b)
        || a.Y < INDOORS && b.Y < INDOORS && !IsBelow(a) && !IsBelow(b) && Vector2.Distance(a, b) < ROOM && MathF.Abs(a.Y - b.Y) < HEIGHT;

    private static bool IsBelow(Vector2 place) => place.Y < FLOORS;

    private static Doorway? OtherSide(Doorway door) => door.Get<GDPoint>()?.next_gd_points.Find(static point => point != null)?.Get<Doorway>();

    /// <summary>The first door on the shortest way, in doors.</summary>
    private static Doorway? FindDoor(Vector2 goal)
    {
        var doors = Doors;
        var known = new HashSet<Doorway>();
        var open = new Queue<(Doorway First, Vector2 Behind)>();
        Look(null, Senses.Keeper.pos);
        while (open.TryDequeue(out var way))
        {
            if (IsSamePlace(way.Behind, goal)) return way.First;
            Look(way.First, way.Behind);
        }
        return null;

        void Look(Doorway? first, Vector2 from)
        {
            foreach (var door in doors)
                if (IsSamePlace(door.doorstep, from) && OtherSide(door) is { } other && known.Add(door)) open.Enqueue((first ?? door, other.doorstep));
        }
    }

    private static void GoThrough(Doorway door)
    {
        if (!Walk(door.doorstep) && !WalkRound(door.doorstep)) throw new Cannot($"no way leads to the door {door.Get<GDPoint>()!.gd_tag}");
        Attention.GetFree();
        var from = Senses.Keeper.pos;
        for (var passed = 0f; passed < 3 && Vector2.Distance(from, Senses.Keeper.pos) < 4 * TILE && !Senses.Keeper.dont_update; passed += Headless.FrameTime)
        {
            Press(door.Node.Position - Senses.Keeper.pos);
            Headless.Frames(1);
        }
        Press(default);
        Headless.Until(static () => !Senses.Keeper.dont_update, 5);
        Headless.Seconds(0.3f);
        if (Vector2.Distance(from, Senses.Keeper.pos) < 4 * TILE) throw new Cannot($"the door {door.Get<GDPoint>()!.gd_tag} is shut");
    }
}
