/*
 * Tests the rules that weigh the picture against power and heat: the stored graphics level, the
 * share of each effect, the frame limit and the saving of battery. Some rules are pure functions
 * and are checked with tables of cases. Others read static state from Settings and HostProfile, so
 * a test must set IsPhone itself where it matters, and Dispose takes the level and the phone flag
 * back.
 */
using Hollowmere.Engine;
using Kestrune.Port;
using Level = Kestrune.Port.AndroidGraphicsSettings.Level;

namespace Hollowmere.Tests;

/// <summary>What a phone's picture may cost, and how often it is drawn.</summary>
public sealed class PictureTests : GuiFixture
{
    public override void Dispose()
    {
        Settings.Delete(AndroidGraphicsSettings.Preference);
        HostProfile.IsPhone = false;
        AndroidGraphicsSettings.Forget();
        EffectShares.Forget();
        base.Dispose();
    }

    [Fact]
    public void The_desktop_has_all_of_every_effect_whatever_is_stored()
    {
        // IsPhone is not set here, so the stored 0 is ignored and the level reads Medium. The
        // effects are nevertheless whole: a phone at Medium has 0.64 of the fog and one lamp
        // shadow, the desktop 1 and three.
        Settings.Set(AndroidGraphicsSettings.Preference, 0);
        Assert.Equal(Level.Medium, AndroidGraphicsSettings.Current);
        Assert.Equal((1, 1, 3), (EffectShares.Wind, EffectShares.Fog, EffectShares.LampShadows));
    }

    /// <summary>
    /// At 0.5 the dark blue stays as it is; at 0.1, or indoors at any of the tested hours, red
    /// rises from 0.05 to 0.0563 and blue from 0.2 to 0.2201. Black and middle grey are kept in all
    /// three cases.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, 0.05f, 0.2f)]
    [InlineData(0.1f, false, 0.0563f, 0.2201f)]
    [InlineData(0.5f, true, 0.0563f, 0.2201f)]
    public void Only_the_dark_of_night_and_rooms_is_lifted(float hour, bool indoors, float red, float blue)
    {
        var lifted = AndroidGraphicsSettings.UltraNightFill(new(0.05f, 0.05f, 0.2f), hour, indoors);
        Assert.Equal((red, blue, 1), (MathF.Round(lifted.R, 4), MathF.Round(lifted.B, 4), lifted.A));
        foreach (var kept in (Color[])[Color.Black, new(0.5f, 0.5f, 0.5f)]) Assert.Equal(kept, AndroidGraphicsSettings.UltraNightFill(kept, hour, indoors));
    }

    /// <summary>
    /// Numbers outside the range go to its nearest end: 7 gives High and -3 Minimum, while nothing
    /// stored gives Medium. Maximum can be set but reads back as High, and setting it twice raises
    /// Changed twice.
    /// </summary>
    [Theory]
    [InlineData(7, Level.High, 0.88f, 2)]
    [InlineData(-3, Level.Minimum, 0, 1)]
    [InlineData(null, Level.Medium, 0.64f, 1)]
    public void A_stored_level_is_one_that_can_be_chosen(int? stored, Level level, float fog, int shadows)
    {
        if (stored is { } number) Settings.Set(AndroidGraphicsSettings.Preference, number);
        HostProfile.IsPhone = true;
        Assert.Equal(level, AndroidGraphicsSettings.Current);
        Assert.Equal((fog, shadows), (EffectShares.Fog, EffectShares.LampShadows));
        var heard = 0;
        AndroidGraphicsSettings.Changed += Hear;
        AndroidGraphicsSettings.Set(Level.Maximum);
        AndroidGraphicsSettings.Set(Level.Maximum);
        AndroidGraphicsSettings.Changed -= Hear;
        Assert.Equal((Level.High, 2), (AndroidGraphicsSettings.Current, heard));

        void Hear() => heard++;
    }

    [Fact]
    public void A_phone_that_draws_lights_slowly_gets_fewer()
    {
        // The model may stand inside a longer name, and case and spaces around the graphics chip's
        // name do not matter. A longer number such as G680 is another chip, and OpenGL ES 2 does
        // not match.
        Assert.True(AndroidGraphicsSettings.MatchesMaliG68("maker SM-A256B", " mali-g68 MC4 ", GraphicsInterface.Vulkan));
        Assert.True(AndroidGraphicsSettings.MatchesMaliG68("SM-A3360", "Mali-G68", GraphicsInterface.OpenGLES3));
        Assert.False(AndroidGraphicsSettings.MatchesMaliG68("SM-A256B", "Mali-G68", GraphicsInterface.OpenGLES2));
        Assert.False(AndroidGraphicsSettings.MatchesMaliG68("SM-A256B", "Mali-G680", GraphicsInterface.Vulkan));
        Assert.Equal(new(1, 0.8f, 0.8f, 0.45f, 0.5f), AndroidGraphicsSettings.ForDevice(Level.High, true));
    }

    /// <summary>
    /// A choice of 0 leaves the rate to the level: 60 for High, 45 for Medium, 30 for Minimum. The
    /// other conditions only lower it, and the lowest limit wins: 120 becomes 45 at heat 2 and 30
    /// with the saver on.
    /// </summary>
    [Theory]
    [InlineData(0, Level.High, false, 0, false, 60)]
    [InlineData(0, Level.High, false, 2, false, 45)]
    [InlineData(0, Level.High, false, 3, false, 30)]
    [InlineData(0, Level.Minimum, false, 0, false, 30)]
    [InlineData(0, Level.Medium, false, 0, false, 45)]
    [InlineData(0, Level.Medium, false, 0, true, 30)]
    [InlineData(120, Level.Medium, true, 0, false, 30)]
    [InlineData(120, Level.Medium, false, 2, false, 45)]
    public void Heat_and_thrift_cost_pictures(int chosen, Level level, bool saver, int heat, bool conservative, int rate) =>
        Assert.Equal(rate, AndroidPerformanceSettings.ResolveFrameLimit(chosen, level, saver, heat, conservative));

    [Fact]
    public void Heat_counts_at_once_and_its_end_after_three_readings()
    {
        HostProfile.IsPhone = true;
        List<int> believed = [];
        foreach (var reading in (int[])[0, 3, 3, 1, 1, 1, 0])
        {
            HostProfile.Tell("heat", reading);
            AndroidPerformanceSettings.PollPower();
            believed.Add(AndroidPerformanceSettings.PolicyThermalStatus);
        }
        // A rise to 3 is believed at once. The fall to 1 is believed only at the third reading in
        // a row, so two stray cool readings change nothing; the last step from 1 to 0 needs no
        // wait.
        Assert.Equal([0, 3, 3, 3, 3, 1, 0], believed);
        Assert.False(AndroidPerformanceSettings.ReduceLightingUpdates);
    }

    /// <summary>
    /// Saving begins at 0.15 but, once begun, still holds at 0.18 and has ended at 0.21, so a level
    /// hovering near the limit does not switch it on and off. Charging ends it even at 0.05, and a
    /// level of -1 leaves it on.
    /// </summary>
    [Theory]
    [InlineData(0.16f, false, false, false)]
    [InlineData(0.15f, false, false, true)]
    [InlineData(0.18f, false, true, true)]
    [InlineData(0.21f, false, true, false)]
    [InlineData(0.05f, true, true, false)]
    [InlineData(-1, false, true, true)]
    public void An_empty_battery_is_spared(float level, bool charging, bool was_spared, bool spared) =>
        Assert.Equal(spared, AndroidPerformanceSettings.ResolveLowBatteryEconomy(level, charging, was_spared));
}
