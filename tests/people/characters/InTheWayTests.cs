/*
 * Runs the village for some days while a keeper stands about in it, and collects what goes wrong.
 * Each day has two checks: after the cart's hour there must be a new guest, and at night people
 * must be near the place their plan names. Between them StandAboutUntil moves him from spot to
 * spot until IsPast sees the hour go by. Findings are kept in _trouble and judged together with
 * Errors at the end, so one bad day doesn't hide the next.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// A keeper who stands in everybody's way, day and night: before doors, on the cart's road, at the market, in front of whoever
/// walks. Now and then he speaks to somebody and leaves him in the middle. HOLLOWMERE_DAYS lets it go on for longer.
/// </summary>
public sealed class InTheWayTests : KeeperFixture
{
    private const float FRAME = 1 / 20f;
    /// <summary>
    /// STANDS is in seconds. The other two are hours as TimeOfDay.GetTimeK counts them.
    /// </summary>
    private const float STANDS = 9, NIGHT = 0.08f, AFTER_THE_CART = 0.6f;
    private const float HOME = 3 * SnorvConsts.GRID_SIZE;

    private static readonly string[] _spots =
        ["gd_cart", "gd_cart_side", "gd_road_west", "place_chapman", "place_priest", "watch_bench", "tp_bell_a", "door_priest", "door_widow", "door_innkeeper", "door_chapman", "door_smith", "door_reeve"];

    /// <summary>
    /// With the same seed the same draws come in the same order, so a failing run can be tried
    /// again.
    /// </summary>
    private readonly Random _random = new(Asked.For("HOLLOWMERE_SEED", 3));
    private readonly List<string> _trouble = [];

    [Fact]
    public void The_cart_comes_and_everybody_is_home_at_night()
    {
        Log.ConsoleLevel = LogLevel.Warning;
        FlowScriptEngine.SetEnabled(true);
        EnvironmentEngine.me!.EnableTime(true);
        Keeper.SetParam("buried", 1);
        var last = MainGame.me.save.day + Asked.For("HOLLOWMERE_DAYS", 2);
        StandAboutUntil(NIGHT);                                         // the first evening is the new keeper's own
        while (MainGame.me.save.day < last)
        {
            // Without this, yesterday's guest would pass for today's.
            ClearGuests();
            StandAboutUntil(AFTER_THE_CART);
            // A press of E may have put the new guest in his arms, so a carried one counts too.
            if (!Drops.Exists(IsGuest) && Senses.Carried != "body") _trouble.Add($"day {MainGame.me.save.day}: no guest has come");
            StandAboutUntil(NIGHT);
            LookWhoIsOut();
        }
        Assert.True(_trouble.Count + Errors.Count == 0, string.Join('\n', _trouble.Concat(Errors.Take(20))));
    }

    private void StandAboutUntil(float hour)
    {
        do
        {
            Keeper.Node.Position = _random.Next(3) == 0 ? BeforeSomebody() : OnTheWay();
            if (_random.Next(8) == 0) Tap(Key.E);
            // Twenty frames of a twentieth make one second, so he stays for nine seconds or until
            // the hour comes.
            for (var passed = 0f; passed < STANDS && !IsPast(hour); passed += 1) Headless.Frames(20, FRAME);
            Attention.GetFree();
        }
        while (!IsPast(hour));
    }

    /// <summary>
    /// Starts at 1 so that no hour counts as just passed at the first look.
    /// </summary>
    private float _before = 1;

    /// <summary>The hour has come since he last looked.</summary>
    private bool IsPast(float hour)
    {
        var (before, now) = (_before, TimeOfDay.GetTimeK());
        // Leaves _before as it is, because StandAboutUntil asks again in its outer loop and must
        // get the same answer. Comparing with the last look also keeps 0.08 from counting as
        // reached when the clock is already at 0.6.
        if (now >= hour && before < hour) return true;
        _before = now;
        return false;
    }

    private Vector2 OnTheWay()
    {
        var spot = Point(_spots[_random.Next(_spots.Length)]);
        // Two times in three the spot itself, otherwise a random point on the straight line
        // between the west road and the cart.
        return _random.Next(3) > 0 ? spot : Vector2.Lerp(Point("gd_road_west"), Point("gd_cart"), _random.NextSingle());
    }

    private Vector2 BeforeSomebody()
    {
        var walkers = WorldMap.objs.FindAll(static wgo => wgo != null && !wgo.is_player && wgo.obj_def!.IsNPC() && wgo.IsMoving());
        // Forty units ahead in the direction the walker faces. If nobody is walking, he stands on
        // the way instead.
        return walkers.Count == 0 ? OnTheWay() : walkers[_random.Next(walkers.Count)] is var who ? who.pos + (who.components.character.anim_direction.ToVec() * 40) : default;
    }

    private void LookWhoIsOut()
    {
        foreach (var (name, plan) in Scenes.FindAll<DailyLife>().Single().people)
        {
            // A name in the plan may be a custom tag or an obj_id. Whoever isn't found, and
            // whoever strolls, is left out.
            if ((WorldMap.GetWorldGameObjectByCustomTag(name, true) ?? WorldMap.GetWorldGameObjectByObjId(name, true)) is not { } who || plan.strolls) continue;
            var home = plan.Find(MainGame.me.save.day_of_week, NIGHT).at;
            if (Vector2.Distance(who.pos, Point(home)) > HOME) _trouble.Add($"day {MainGame.me.save.day}: {name} is at {who.grid_pos}, not at {home}");
        }
    }

    private static Vector2 Point(string tag) => WorldMap.GetGDPointByGDTag(tag)!.Node.Position;

    private static bool IsGuest(DropResGameObject drop) => drop != null && !drop.is_collected && drop.res.definition is { type: ItemDefinition.ItemType.Body };

    private static void ClearGuests()
    {
        MainGame.me.player_char!.SetOverheadItem(null);                 // he may have taken one up
        // FindAll gives a list of its own, so destroying guests doesn't disturb the loop.
        foreach (var guest in Drops.FindAll(IsGuest)) guest.Node.Destroy();
    }
}
