/*
 * Tests the layout of the touch controls: where they end up, how sizes are limited and how
 * settings survive a restart. The layout is static and is kept in Settings, so setters, lookups
 * and reloading all work on the same state. Positions are given as shares of the safe area, here
 * 2000 by 1000, and resolved to points in it.
 */
using System.Numerics;
using Hollowmere.Engine;
using Control = Kestrune.Port.AndroidControlLayout.Control;
using Layout = Kestrune.Port.AndroidControlLayout;

namespace Hollowmere.Tests;

public sealed class ControlLayoutTests : GuiFixture
{
    private static readonly Rect safe = new(0, 0, 2000, 1000);

    [Fact]
    public void Controls_lie_inside_the_safe_area_wherever_the_player_puts_them()
    {
        Assert.Equal(new Vector2(1915, 365), Layout.Resolve(Control.Interact, safe));

        Layout.Set(Control.Interact, new(1, 1));
        // The corner (1, 1) is asked for, but the centre stays half a handle away from both edges
        // so that the whole handle can be touched.
        Assert.Equal(safe.Max - new Vector2(Layout.HandleSize(safe) / 2), Layout.Resolve(Control.Interact, safe));
        Layout.Set(Control.Joystick, new(-3, 0));
        var joystick = Layout.JoystickRect(safe, Layout.Resolve(Control.Joystick, safe));
        // A share of -3 is far outside; the joystick is pushed back until its rectangle begins at
        // the corner (0, 0).
        Assert.Equal(0, joystick.Min.Length(), 0.01f);
    }

    [Fact]
    public void Sizes_are_kept_within_reason_and_only_real_changes_lay_controls_out_anew()
    {
        Layout.SetScale(2);
        var revision = Layout.Revision;
        Layout.SetScale(2);
        Layout.SetOpacity(0.1f);
        // 2 is held at 1.5 and 0.1 at 0.35. The second equal scale changes nothing, and opacity
        // moves no control, so neither raises the revision.
        Assert.Equal((1.5f, 0.35f, revision), (Layout.Scale, Layout.Opacity, Layout.Revision));

        // Back to 1, so that the scale has no part in the joystick size measured below.
        Layout.SetScale(1);
        Layout.SetJoystickStyle(7);
        Layout.SetJoystickSize(9);
        Layout.SetJoystickProportion(-3);
        var joystick = Layout.JoystickRect(safe, safe.Center);
        // Size 9 and proportion -3 are out of range and are brought back within it: 210.56 / 263.2
        // is a width of 0.8 of the height.
        Assert.Equal((263.2f, 210.56f), (joystick.Height, joystick.Width), Near);
        Assert.False(Layout.FloatingJoystick);
    }

    [Fact]
    public void The_layout_outlives_the_run_and_damaged_values_do_no_harm()
    {
        Layout.SetScale(1.2f);
        Layout.Set(Control.Work, new(0.5f, 0.5f));
        Settings.Set("kestrune.controls.v1.joystick.size", 77);
        Settings.Set("kestrune.controls.v1.opacity", "much");
        Settings.Flush();
        UserData.Folder = UserData.Folder;          // reads the settings again
        // Drops the values held in memory; without this the layout would answer from them and the
        // reloaded settings would not be tried.
        Layout.Forget();
        // The scale of 1.2 survived, the size of 77 became 4, and the text "much" gave full
        // opacity.
        Assert.Equal((1.2f, 4, 1f), (Layout.Scale, Layout.JoystickSize, Layout.Opacity));
        Assert.Equal(safe.Center, Layout.Resolve(Control.Work, safe));

        var said = "";
        // Keeps the latest message alone, so the summary must be the last thing that ResetAll
        // logs.
        void Hear(string text, LogLevel level, string? stack) => said = text;
        Log.Written += Hear;
        Layout.ResetAll();
        Log.Written -= Hear;
        Assert.Equal("KESTRUNE_CONTROL_LAYOUT|opacity=1.00|scale=1.00|customized=0", said);
    }

    /// <summary>
    /// Adds up both differences and allows less than 0.01 in all. No hash function is given, so
    /// this comparer cannot serve in a set or dictionary.
    /// </summary>
    private static readonly IEqualityComparer<(float, float)> Near = EqualityComparer<(float, float)>.Create(
        static (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.01f);
}
