using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// A keeper with a slow hand, who knows nothing better than to walk up to whatever moves and to strike, goes through the
/// floors with what he owns by then. He never dodges, so any player fares better.
/// </summary>
public sealed class FloorFightTests : KeeperFixture
{
    private const float REACH = 0.8f * SnorvConsts.GRID_SIZE;
    private const float NEXT_CORNER = 30;
    private const float THIRSTY = 40;
    private const float DRAUGHT = 40;
    private const float STEP = 0.1f;
    private const float LONGEST = 240;

    private static readonly Key[] _keys = [Key.W, Key.A, Key.S, Key.D, Key.Space];

    private readonly Random _hand = new(3);

    /// <summary>One floor after the other, as one climbs down: those who live on the next must find him, too.</summary>
    [Fact]
    public void He_gets_through_with_the_gear_of_his_days()
    {
        Log.ConsoleLevel = LogLevel.Warning;
        Wear("sword_1");
        GoThrough(1, most_draughts: 2);
        GoThrough(4, most_draughts: 3);
        Wear("sword_2");
        Wear("cap");
        GoThrough(7, most_draughts: 7);
        Wear("armour");
        GoThrough(12, most_draughts: 8);
        GoThrough(14, most_draughts: 8);
        Assert.Empty(Errors);
    }

    private void GoThrough(int level, int most_draughts)
    {
        Keeper.hp = 100;
        Assert.NotNull(MainGame.me.TeleportToDungeonLevel(level));
        Headless.Seconds(0.5f);
        var below = MainGame.me.dungeon_root!;
        Assert.Equal(level, below.cur_dungeon_preset!.dungeon_level);
        var (draughts, lost) = Fight(below.spawned_mobs!);
        Assert.True(below.cur_saved_dungeon!.is_completed, $"he never got through floor {level}");
        Assert.True(draughts <= most_draughts, $"floor {level} cost him {lost} and {draughts} draughts");
        Assert.True(lost > 0 || level == 1, $"nobody on floor {level} ever hurt him");
    }

    private (int draughts, float lost) Fight(List<WorldGameObject> mobs)
    {
        var (draughts, lost, hp) = (0, 0f, Keeper.hp);
        for (var t = 0f; t < LONGEST; t += STEP)
        {
            var prey = mobs.Where(static mob => mob != null && !mob.is_dead).MinBy(static mob => Vector2.DistanceSquared(mob.pos, Keeper.pos));
            if (prey is null) break;
            Approach(prey);
            lost += Math.Max(0, hp - Keeper.hp);
            if (Keeper.hp < THIRSTY)
            {
                Keeper.hp += DRAUGHT;
                draughts++;
            }
            hp = Keeper.hp;
        }
        return (draughts, lost);
    }

    private void Approach(WorldGameObject prey)
    {
        var way = prey.pos - Keeper.pos;
        if (way.Length() >= REACH) way = FindWay(prey.pos) - Keeper.pos;
        else if (_hand.Next(4) == 0) Input.Hold(Key.Space);
        Steer(Vector2.Normalize(way));
        Headless.Seconds(STEP);
        foreach (var key in _keys) Input.Release(key);
        Headless.Frames(1);                     // a key must be up before it can be pressed again
    }

    private static Vector2 FindWay(Vector2 to)
    {
        using var ground = new PathGround(AStarTools.world_ground);
        var path = PathSearch.Find(ground, Keeper.pos, to, SnorvConsts.GRID_SIZE);
        Assert.True(path is not null, $"there is no way from {Keeper.grid_pos} to {to / SnorvConsts.GRID_SIZE}");
        return path.Find(static point => Vector2.Distance(point, Keeper.pos) > NEXT_CORNER) is var next && next != default ? next : to;
    }

    private static void Steer(Vector2 way)
    {
        const float slant = 0.38f;
        if (way.X > slant) Input.Hold(Key.D);
        if (way.X < -slant) Input.Hold(Key.A);
        if (way.Y > slant) Input.Hold(Key.W);
        if (way.Y < -slant) Input.Hold(Key.S);
    }
}
