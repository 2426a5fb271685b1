using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

/// <summary>Every window on the screens of three phones: it lies where nothing covers it, and keeps its size.</summary>
public sealed class PhoneWindowsTests : PhoneFixture
{
    private const float Notch = 90;

    /// <summary>Pixels that a frame's edge may lie outside before anybody sees it: letters of a window 2 % too large stay whole.</summary>
    private const float Slack = 12;

    private static readonly (int Width, int Height, float Notch)[] phones = [(1280, 720, 0), (2400, 1080, Notch), (1024, 768, Notch)];

    /// <summary>They roll over the whole screen, or lie over the game in its corners.</summary>
    private static readonly Type[] everywhere = [typeof(CreditsGUI), typeof(PerspectiveTextGUI), typeof(CornerTalkGUI), typeof(IllustrationsGUI), typeof(MainMenuGUI), typeof(BuildModeGUI), typeof(WaitingGUI)];

    [Fact]
    public void A_window_lies_in_the_safe_area_and_opens_at_the_same_size_each_time()
    {
        var samples = Samples().Where(static sample => !everywhere.Contains(sample.Window)).ToList();
        var faults = new List<string>();
        foreach (var (width, height, notch) in phones)
        {
            HostProfile.Tell("notch", notch);
            Screen.Resize(width, height);
            Headless.Frames(2);
            foreach (var (type, open) in samples)
            {
                LookAt(type, open);                     // a report finds the widths of its lines when it is first read
                var places = Enumerable.Range(0, 3).Select(_ => LookAt(type, open)).ToList();
                var name = $"{type.Name} at {width} x {height}";
                if (places.Distinct().Count() > 1) faults.Add($"{name} changes: {string.Join(", ", places.Select(static place => (place.Min, place.Size)))}");
                var (safe, seen) = (Screen.SafeArea.Grow(Slack), places[0]);
                if (seen.X < safe.X || seen.Y < safe.Y || seen.Right > safe.Right || seen.Top > safe.Top) faults.Add($"{name} lies at {seen}");
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static Rect LookAt(Type type, Action open)
    {
        open();
        Headless.Frames(5);
        var window = Gui.Node.GetAllBelow<BaseGUI>().Find(one => one.GetType() == type)!;
        var seen = window.Get<AndroidResponsiveMenus>()?.Region ?? default;
        while (BaseGUI.opened_windows is [.., var top]) top.Hide(false);
        if (window.is_shown) window.Hide(false);
        Headless.Seconds(1);
        return seen;
    }
}
