using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// A new window fails here until it has a line among the <see cref="WindowSamples"/>. Those with many faces have tests of their
/// own as well.
/// </summary>
public sealed class EveryWindowTests : WindowSamples
{
    /// <summary>What lies over the game and is never opened by anybody, and the frame that all pages share.</summary>
    private static readonly Type[] no_windows = [typeof(BuffsGUI), typeof(GameGUI)];

    /// <summary>Their texts come from below the screen, and leave it.</summary>
    private static readonly Type[] rolling = [typeof(CreditsGUI), typeof(PerspectiveTextGUI)];

    /// <summary>Whoever is in the menu is nowhere else, building has keys of its own, and stories close what they open.</summary>
    private static readonly string[] stories = ["MainMenuGUI", "BuildModeGUI", "CornerTalkGUI", "IllustrationsGUI"];

    [Fact]
    public void Every_window_has_a_sample()
    {
        var sampled = Samples().Select(static sample => sample.Window).ToList();
        var missing = Gui.Node.GetAllBelow<BaseGUI>(true).Select(static window => window.GetType()).Distinct().Except(sampled).Except(no_windows);
        Assert.Equal("", string.Join(", ", missing.Select(static window => window.Name)));
    }

    [Fact]
    public void Every_window_has_room_and_goes_when_it_is_told_to()
    {
        var samples = Samples().ToList();
        WindowFit.Everywhere(Gui, look =>
        {
            foreach (var (window, open) in samples)
            {
                open();
                var opened = Gui.Node.GetAllBelow<BaseGUI>().Find(one => one.GetType() == window);
                Assert.True(opened is { is_shown: true }, $"{window.Name} doesn't open");
                if (!rolling.Contains(window)) look(opened);
                while (BaseGUI.opened_windows is [.., var top]) top.Hide(false);
                if (opened!.is_shown) opened.Hide(false);
                Headless.Seconds(1);
            }
        });
    }

    [Theory]
    [InlineData(Key.X, Key.Escape)]
    [InlineData(Key.PadX, Key.PadB)]
    public void Back_leaves_every_window_that_lets_one_go(Key device, Key back)
    {
        var stay = new List<string>();
        foreach (var (window, open) in Samples().ToList())
        {
            Tap(device);
            open();
            Headless.Seconds(2);
            Tap(back);
            if (!Headless.Until(() => !Gui.Node.GetAllBelow<BaseGUI>().Exists(one => one.GetType() == window && one.is_shown), 4)) stay.Add(window.Name);
            while (BaseGUI.opened_windows is [.., var top]) top.Hide(false);
            Headless.Seconds(1);
        }
        Assert.Equal(string.Join(", ", stories), string.Join(", ", stay));
    }
}
