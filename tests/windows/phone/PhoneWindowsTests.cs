using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

/// <summary>Every window on the screens of four phones: it lies where nothing covers it, and keeps its size.</summary>
public sealed class PhoneWindowsTests : PhoneFixture
{

    /// <summary>Pixels that a frame's edge may lie outside before anybody sees it: letters of a window 2 % too large stay whole.</summary>
    private const float Slack = 12;


    private const int Openings = 20;

    /// <summary>The desktop's screen begins elsewhere; where a phone's windows lie is looked at above.</summary>
    private const string BesideTheNotch = "leaves the screen";

    private static readonly Type[] rolling = [typeof(CreditsGUI), typeof(PerspectiveTextGUI)];

    /// <summary>They roll over the whole screen, or lie over the game in its corners.</summary>
    private static readonly Type[] everywhere = [typeof(CreditsGUI), typeof(PerspectiveTextGUI), typeof(CornerTalkGUI), typeof(IllustrationsGUI), typeof(MainMenuGUI), typeof(BuildModeGUI), typeof(WaitingGUI)];

    [Fact]
    public void A_window_lies_in_the_safe_area_and_opens_at_the_same_size_each_time()
    {
        var faults = new List<string>();
        OnEachPhone(static sample => !everywhere.Contains(sample), (type, open, name) =>
        {
            LookAt(type, open, Place);                  // a report finds the widths of its lines when it is first read
            var places = Enumerable.Range(0, Openings).Select(_ => LookAt(type, open, Place)).Distinct().ToList();
            if (places.Count > 1) faults.Add($"{name} changes: {string.Join(", ", places.Select(static place => (place.Min, place.Size)))}");
            var (safe, seen) = (Screen.SafeArea.Grow(Slack), places[0]);
            if (seen.X < safe.X || seen.Y < safe.Y || seen.Right > safe.Right || seen.Top > safe.Top) faults.Add($"{name} lies at {seen}");
            if (LookAt(type, open, Cross) is { } cross && cross.Intersect(safe) != cross) faults.Add($"{name} has its cross at {cross}");
        });
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        static Rect Place(BaseGUI window) => window.Get<AndroidResponsiveMenus>()?.Region ?? default;
        static Rect? Cross(BaseGUI window) => Fingertip.FindCross(window.Node)?.Get<Widget>()!.PlaceOnScreen();
    }

    public static TheoryData<string> Languages => [.. NQL.LANGUAGES];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_has_its_room(string language)
    {
        NQL.LoadLanguageResource(language);
        var faults = new List<string>();
        OnEachPhone(static sample => !rolling.Contains(sample), (type, open, name) => faults.AddRange(LookAt(type, open, static window => WindowFit.FindFaults(Gui, window))
            .Where(static fault => !fault.EndsWith(BesideTheNotch, StringComparison.Ordinal)).Select(fault => $"{name}: {fault}")));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void The_line_under_a_picture_is_on_the_screen() => OnEachPhone(static sample => sample == typeof(IllustrationsGUI), static (type, open, name) =>
        Assert.True(LookAt(type, open, static _ => Gui.illustrations_gui.text.PlaceOnScreen().Y) >= 0, name));

    /// <summary>An icon grows with the frame around it, and the panel is no frame.</summary>
    [Fact]
    public void Whoever_one_speaks_to_has_his_face_beside_his_name()
    {
        var panel = GUIElements.me.relation;
        panel.Open(Place("npc_priest", 1, 0));
        AndroidIconAspect.FitHeaderPortrait(panel.face);
        var right = System.Numerics.Vector2.Transform(new(panel.face.Shapes[0].D.X, 0), panel.face.Node.World);
        Assert.True(right.X <= panel.label_name.Node.Position.X, $"{right} lies on {panel.label_name.Node.Position}");
    }

    private static void OnEachPhone(Func<Type, bool> matters, Action<Type, Action, string> look)
    {
        var samples = Samples().Where(sample => matters(sample.Window)).ToList();
        foreach (var (width, height, notch) in Phones)
        {
            TakePhone(width, height, notch);
            foreach (var (type, open) in samples) look(type, open, $"{type.Name} at {width} x {height}");
        }
    }

    private static T LookAt<T>(Type type, Action open, Func<BaseGUI, T> look)
    {
        open();
        Headless.Frames(5);
        var window = Gui.Node.GetAllBelow<BaseGUI>().Find(one => one.GetType() == type)!;
        var seen = look(window);
        while (BaseGUI.opened_windows is [.., var top]) top.Hide(false);
        if (window.is_shown) window.Hide(false);
        Headless.Seconds(0.2f);
        return seen;
    }
}
