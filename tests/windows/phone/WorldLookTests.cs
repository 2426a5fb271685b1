/*
 * Runs the phone's world effects on a node of their own and checks how plants are pushed aside and
 * how the day's shadows move. The constructor sets the phone profile and the medium level before
 * it adds the environment, then lets three frames pass. Results are read from the static Wind.Push
 * and Daylight.ShadowSlant, so Dispose has to clear the node, the setting and the cached state.
 */
using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;
using Level = Kestrune.Port.AndroidGraphicsSettings.Level;

namespace Hollowmere.Tests;

/// <summary>What only a phone's world does: plants give way to the keeper, and the day's shadows never jerk.</summary>
public sealed class WorldLookTests : KeeperFixture
{
    private readonly Node _port;

    public WorldLookTests()
    {
        HostProfile.IsPhone = true;
        AndroidGraphicsSettings.Set(Level.Medium);
        _port = Node.Create("port");
        _port.Add<KestruneGameEnvironment>();
        Headless.Frames(3);
    }

    public override void Dispose()
    {
        _port.DestroyNow();
        Settings.Delete(AndroidGraphicsSettings.Preference);
        HostProfile.IsPhone = false;
        AndroidGraphicsSettings.Forget();
        EffectShares.Forget();
        base.Dispose();
    }

    [Fact]
    public void A_second_look_leaves_the_plants_to_the_first()
    {
        Assert.False(Node.Create("second").Add<WorldLook2D>().Enabled);
        Assert.True(Wind.Push!(Grow(0.5f, 1)) > 0.1f);
    }

    [Fact]
    public void Low_plants_give_way_to_the_keeper()
    {
        // Two plants stand half a cell from the keeper, one is too far away at 1.3 cells, and one
        // sways too little.
        var (left, right, far, tree) = (Grow(-0.5f, 1), Grow(0.5f, 1), Grow(1.3f, 1), Grow(0.5f, 0.2f));
        Assert.True(Wind.Push!(left) < -0.1f && Wind.Push(right) > 0.1f);
        Assert.Equal((0, 0), (Wind.Push(far), Wind.Push(tree)));
        AndroidGraphicsSettings.Set(Level.Minimum);
        Headless.Frames(1);
        Assert.Equal(0, Wind.Push(right));
        // The lowest level still answers, with 0, but without the active node there is no push
        // function at all.
        _port.SetActive(false);
        Assert.Null(Wind.Push);
    }

    [Fact]
    public void The_shadows_of_the_day_follow_softly_and_are_there_at_once_after_a_sleep()
    {
        var slant = ShadowAt(0.3f);
        Assert.Equal(slant, ShadowAt(0.3f));
        var noon = ShadowAt(0.5f);
        Assert.True(Vector2.Distance(slant, noon) > 0.3f);
        // The leap from 0.3 to 0.5 is taken at once, while this small step covers less than a
        // quarter of its way in the first frame.
        var next = ShadowAt(0.509f);
        Headless.Seconds(1.5f);
        Assert.True(Vector2.Distance(noon, next) < Vector2.Distance(noon, Daylight.ShadowSlant) / 4);
    }

    private static Vector2 ShadowAt(float hour)
    {
        // The clock is stopped, so that the hour stays as set.
        EnvironmentEngine.me!.EnableTime(false);
        TimeOfDay.SetTimeK(hour);
        Headless.Frames(1);
        return Daylight.ShadowSlant;
    }

    private static SpriteView Grow(float x, float sway)
    {
        var plant = Node.Create("plant").Add<SpriteView>();
        plant.Node.Position = Keeper.pos + new Vector2(x * SnorvConsts.GRID_SIZE, 0);
        plant.Sway = sway;
        return plant;
    }
}
