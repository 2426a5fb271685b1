/*
 * Sets the game's date by hand and checks what the autumn feast puts into the world and takes out
 * again. Begin replaces the static Today and then runs the check of events, which acts on the new
 * date.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class AutumnTests : KeeperFixture
{
    [Fact]
    public void Turnips_stand_out_for_two_weeks_also_in_a_loaded_game()
    {
        var before = WorldMap.objs.Count;
        Begin(2031, 11, 1);
        Assert.Equal((true, 34), (Stands, Things));
        SaveLeaveAndReturn();
        // Still 34 and not 68: loading must neither lose the things nor put them out a second
        // time.
        Assert.Equal((true, 34), (Stands, Things));
        Begin(2031, 11, 20);
        Headless.Frames(2);
        Assert.Equal((false, 0, before), (Stands, Things, WorldMap.objs.Count));
    }

    [Fact]
    public void Nothing_that_the_feast_puts_out_can_shut_a_way()
    {
        Begin(2031, 11, 1);
        Headless.Frames(2);
        // The filter finds only objects with that prefix, so the feast's point is appended by
        // hand.
        var put_out = WorldMap.objs.Where(static wgo => wgo.obj_id.StartsWith("helloween", StringComparison.Ordinal)).Select(static wgo => wgo.Node).Append(WorldMap.GetGDPointByGDTag("gd_autumn")!.Node);
        Assert.DoesNotContain(put_out.SelectMany(static thing => thing.GetAllBelow<Collider>(inactiveToo: true)), static collider => !collider.IsTrigger);
    }

    private static void Begin(int year, int month, int day)
    {
        GlobalEventBase.Today = () => new DateTime(year, month, day);
        MainGame.me.save.GlobalEventsCheck();
    }

    private static int Things => WorldMap.objs.Count(static wgo => wgo.obj_id.StartsWith("helloween", StringComparison.Ordinal));
    private static bool Stands => WorldMap.GetGDPointByGDTag("gd_autumn")!.Node.ActiveSelf;
}
