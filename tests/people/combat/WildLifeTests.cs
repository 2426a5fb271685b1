/*
 * Runs the flow scripts at three times of day and counts geese, moths and slugs in the world after
 * giving them some seconds to come or go.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What comes out by itself.</summary>
public sealed class WildLifeTests : KeeperFixture
{
    [Fact]
    public void Slugs_and_moths_come_at_night_and_the_moths_leave_in_the_morning()
    {
        FlowScriptEngine.SetEnabled(true);
        TimeOfDay.SetTimeK(0.9f);
        Headless.Seconds(8);
        Assert.Equal((1, 0, 0), Count());
        TimeOfDay.SetTimeK(0.02f);
        Headless.Seconds(8);
        var (geese, moths, slugs) = Count();
        Assert.Equal((1, 6), (geese, moths));
        Assert.InRange(slugs, 2, 4);
        TimeOfDay.SetTimeK(0.3f);
        Headless.Seconds(20);
        // The slugs' number varies from 2 to 4, so the night's own count is kept and must be
        // unchanged by morning.
        Assert.Equal((1, 0, slugs), Count());
        Assert.Empty(Errors);

        static (int, int, int) Count() => (Of("mob_pond_goose"), Of("mob_night_moth"), Of("mob_barrow_slug"));
        static int Of(string id) => WorldMap.objs.Count(wgo => wgo != null && wgo.obj_id == id);
    }
}
