/*
 * Tests the diagnostics that a phone keeps for a player's report: the journal, warnings and
 * errors, frame measurements, packed saves and written pictures of the rendering state. The
 * recorder is static, so the constructor installs it as on a phone and Dispose switches it off
 * again. Play feeds it invented frames with their own clock, and Report exports the result and
 * parses it as a reader would. Capture is off until a test enables it, and what happens before
 * that leaves no trace in the journal.
 */
using System.IO.Compression;
using System.Text.Json;
using Hollowmere.Engine;
using Kestrune.Port;
using Diagnostics = Kestrune.Port.KestruneDiagnostics;

namespace Hollowmere.Tests;

/// <summary>What a player can tell of a fault. Time is told to it, so nobody waits.</summary>
public sealed class DiagnosticsTests : GuiFixture
{
    private const float SMOOTH = 0.016f;

    private static readonly string _home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    /// <summary>Frames so far, and when the last one was.</summary>
    private int _frame;
    private double _now;

    public DiagnosticsTests()
    {
        // Has to come before Install, which leaves capture off when the host is not a phone,
        // whatever the stored preference says.
        HostProfile.IsPhone = true;
        Diagnostics.Install();
        Diagnostics.SetPaused(false);
        // Invented frames continue from the engine's real time, so the clock given to the recorder
        // does not run backwards.
        _now = Time.Real;
    }

    public override void Dispose()
    {
        // A test may have left this false; it is set again so that both switches are turned off
        // under the same conditions as they were turned on.
        HostProfile.IsPhone = true;
        Diagnostics.SetCaptureEnabled(false);
        Diagnostics.SetFpsOverlay(false);
        HostProfile.IsPhone = false;
        base.Dispose();
    }

    private static JsonElement Report()
    {
        // Exports anew at each call, so two calls in a test may see different states.
        var bytes = File.ReadAllBytes(Diagnostics.ExportReport(share: false));
        Assert.Equal([0xEF, 0xBB, 0xBF], bytes[..3]);
        // The three bytes checked above are the UTF-8 byte order mark. The parser does not accept
        // it in raw bytes, so it is skipped.
        return JsonDocument.Parse(bytes.AsMemory(3)).RootElement;
    }

    private static string[] Texts(string member) => [.. Report().GetProperty(member).EnumerateArray().Select(static one => one.GetString()!)];

    /// <summary>
    /// An empty journal gives one empty string here and not an empty array, so a test for emptiness
    /// must read the member itself.
    /// </summary>
    private static string[] Marks => Report().GetProperty("journal").GetString()!.Split('\n');

    private void Play(double seconds, float frame = SMOOTH, bool capture = true)
    {
        // Stops half a frame before the end, so that rounding in the sum cannot add or lose a
        // frame. Play(0.4) gives 25 frames of 0.016, and Play(frame, frame) gives exactly one.
        for (var end = _now + seconds; _now < end - frame / 2;) Diagnostics.Sample(++_frame, _now += frame, frame, capture);
    }

    [Fact]
    public void Only_phones_keep_anything_and_only_when_asked_to()
    {
        Diagnostics.Mark("save", "started: 3");
        // Capture is off, so the mark above is not kept.
        Assert.Equal(("", 0), (Report().GetProperty("journal").GetString(), Texts("vantorWarningsAndErrors").Length));

        HostProfile.IsPhone = false;
        Settings.Set(Diagnostics.CapturePreference, 1);
        Diagnostics.Install();
        Diagnostics.SetFpsOverlay(true);
        // Neither the stored preference nor the direct call turns anything on while the host is no
        // phone.
        Assert.Equal((false, false), (Diagnostics.CaptureEnabled, Diagnostics.FpsOverlayEnabled));

        HostProfile.IsPhone = true;
        Diagnostics.Install();
        Diagnostics.SetCaptureEnabled(true);
        // The single mark is the one made by enabling; "save" from the beginning does not turn up
        // later.
        Assert.Single(Marks);
        Assert.Matches(@"^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{7}Z mono=\d+\.\d{6} diagnostics: capture enabled$", Marks[0]);

        Diagnostics.SetCaptureEnabled(false);
        // Disabling empties the journal, but the last operation is held apart from it and still
        // tells what happened.
        Assert.Equal(("", "capture disabled"), (Report().GetProperty("journal").GetString(), Report().GetProperty("lastOperation").GetString()));
    }

    [Fact]
    public void The_report_has_its_members_in_order()
    {
        Diagnostics.SetCaptureEnabled(true);
        // More than ten seconds, so that one performance window is complete. The slow frames after
        // it provide a long frame sample; without either, Names would find no first element.
        Play(11);
        Play(0.3, 0.12f);
        var report = Report();
        // Compares names and order, so a member that is added, renamed or moved in the report has
        // to be changed here as well.
        Assert.Equal("""
            schema utc port appVersion vantorVersion deviceModel os cpu physicalRamMiB gpu gpuVendor driver graphicsApi graphicsLevel screen captureEnabled
            fpsOverlay fpsRecent targetFrameRate selectedFrameRate vSyncCount applicationFocused displayRefreshRateHz maxFrameMsThisSession lastOperation lastScene
            activeVantorScene worldZoneId paused vantorAllocatedBytes vantorReservedBytes managedUsedBytes processMemory powerAndCpu longFrameSamples
            recentPerformanceWindows monotonicSeconds vantorRealtimeSeconds journal vantorWarningsAndErrors scope
            """.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries), report.EnumerateObject().Select(static member => member.Name));
        Assert.Equal("utc monotonicSeconds vantorRealtimeSeconds milliseconds operation scene worldZoneId managedUsedBytes", Names("longFrameSamples"));
        Assert.Equal("vantorRealtimeSeconds seconds worldZoneId scene graphicsLevel vantorRenderedFps framesAtLeast50Ms framesAtLeast100Ms maxFrameMs targetFrameRate policyThermalStatus batteryPercent vantorAllocatedBytes managedUsedBytes", Names("recentPerformanceWindows"));

        string Names(string list) => string.Join(' ', report.GetProperty(list)[0].EnumerateObject().Select(static member => member.Name));
    }

    [Fact]
    public void Complaints_of_any_thread_are_kept_the_last_48_without_the_players_name()
    {
        Diagnostics.SetCaptureEnabled(true);
        // A level above the named ones keeps 5000 warnings off the console, while the recorder
        // still receives them. It is put back below because it is static.
        Log.ConsoleLevel = (LogLevel)9;
        // Returns when all threads are done, so the entries logged afterwards are sure to be the
        // last three.
        Parallel.For(0, 5000, static i => Log.Warning($"{i}"));
        Assert.Equal(48, Texts("vantorWarningsAndErrors").Length);

        Log.Info("not worth a word");
        Log.Warning($"{_home}/garden is overgrown");
        // 1199 letters and a character of two UTF-16 units make 1201, so the limit of 1200 falls
        // in the middle of that character.
        Log.Error(new string('x', 1199) + "\ud83d\ude00");
        // Thrown and caught, because an exception that was never thrown has no stack trace, and
        // the pattern below asks for one.
        try { throw new InvalidOperationException($"{_home}/cellar"); }
        catch (InvalidOperationException error) { Log.Exception(error); }
        Log.ConsoleLevel = LogLevel.Information;
        var last = Texts("vantorWarningsAndErrors")[^3..];
        Assert.EndsWith(" Warning ~/garden is overgrown", last[0]);
        Assert.Equal(1200, last[1].Split(" Error ")[1].Length);
        Assert.Matches(" Exception ~/cellar\n +at .*DiagnosticsTests", last[2]);
        Assert.DoesNotContain(last, static line => line.Contains(_home, StringComparison.Ordinal));
    }

    [Fact]
    public void The_journal_keeps_the_last_256_marks_and_cuts_long_ones()
    {
        Diagnostics.SetCaptureEnabled(true);
        for (var i = 0; i < 300; i++) Journal.Mark("fishing", $"{i}");
        Journal.Mark("zone", "cottage");
        Journal.Mark("scene", "intro");
        Journal.Mark("x", new string('x', 5000));
        var marks = Marks;
        // Enabling, 300 numbers and three more marks make 304, so the oldest 48 are gone.
        Assert.Equal(256, marks.Length);
        Assert.EndsWith("fishing: 299", marks[^4]);
        Assert.EndsWith("world zone: cottage", marks[^3]);
        Assert.EndsWith("gameplay: ready: intro", marks[^2]);
        // The split takes off the two time stamps. The limit covers the name as well: "x: " and
        // 5000 letters are 5003, cut to 4096.
        Assert.Equal(4096, marks[^1].Split(' ', 3)[2].Length);
    }

    [Fact]
    public void Frames_are_summed_up_for_ten_seconds_of_one_zone()
    {
        Diagnostics.SetCaptureEnabled(true);
        Journal.Mark("zone", "cottage");
        Play(5);
        // Four single frames round the limits: 49 ms is not long, 50 counts as long, 100 and 700
        // count in both classes.
        foreach (var frame in (float[])[0.049f, 0.05f, 0.1f, 0.7f]) Play(frame, frame);
        Play(6);
        Diagnostics.SetPaused(true);
        // Frames during a pause are not measured, and the rate stands at 0.
        Play(3);
        Assert.Equal(0, Diagnostics.CurrentFps);
        Diagnostics.SetPaused(false);
        Play(0.4);
        // After the pause the rate is gathered anew: 0.4 seconds are too few for a figure, 0.6 are
        // enough and give 1 / 0.016 = 62.5.
        Assert.Equal(0, Diagnostics.CurrentFps);
        Play(0.2);
        Assert.Equal(1 / SMOOTH, Diagnostics.CurrentFps, 0.01f);

        var windows = Report().GetProperty("recentPerformanceWindows");
        // 5 + 0.899 + 6 is about 11.9 seconds, which completes one window of ten; the rest is not
        // yet reported.
        Assert.Equal(1, windows.GetArrayLength());
        Assert.Equal(("cottage", 3, 2, 700), (windows[0].GetProperty("worldZoneId").GetString(), windows[0].GetProperty("framesAtLeast50Ms").GetInt32(), windows[0].GetProperty("framesAtLeast100Ms").GetInt32(), windows[0].GetProperty("maxFrameMs").GetInt32()));
        Assert.Equal(["50", "100", "700"], Report().GetProperty("longFrameSamples").EnumerateArray().Select(static one => one.GetProperty("milliseconds").GetRawText()));
    }

    [Fact]
    public void The_readout_alone_measures_nothing_but_the_rate()
    {
        Diagnostics.SetFpsOverlay(true);
        Play(12, 0.06f, capture: false);
        Assert.Equal(1 / 0.06f, Diagnostics.CurrentFps, 0.01f);
        // Frames of 60 ms would count as long, but with capture off they leave no sample.
        Assert.Equal(0, Report().GetProperty("longFrameSamples").GetArrayLength());
        Diagnostics.SetCaptureEnabled(true);
        Diagnostics.SetFpsOverlay(false);
        // The host component takes over the two switches in its own frames, so it needs a few
        // before it is read.
        Headless.Frames(3);
        Assert.True(Scenes.Find<KestruneDiagnosticsHost>() is { SamplingEnabled: true, OverlayEnabled: false });
    }

    [Fact]
    public void Measuring_a_frame_costs_next_to_nothing()
    {
        Diagnostics.SetCaptureEnabled(true);
        // Warms up first. 61 seconds close six windows and leave one second in the seventh; the 8
        // measured seconds bring that to 9, so no window closes while garbage is counted.
        Play(61);
        Assert.Equal(0, Common.Garbage.Of(() => Play(8)));
    }

    [Fact]
    public void A_saved_game_is_packed_whole_or_not_at_all()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText($"{folder}/3.info", "a summary");
        File.WriteAllText($"{folder}/3.dat", "a game");
        Diagnostics.CreateSaveArchive(folder, "3", $"{folder}/3.zip");
        // The summary comes before the game, and the sizes of 9 and 6 bytes show that both were
        // packed whole.
        using (var zip = ZipFile.OpenRead($"{folder}/3.zip")) Assert.Equal(["3.info 9", "3.dat 6"], zip.Entries.Select(static entry => $"{entry.FullName} {entry.Length}"));

        // A slot must be a plain file name: null, blanks, dots, separators and a drive prefix are
        // refused before anything is written.
        foreach (var name in (string?[])[null, "", " ", ".", "..", "a/3", "a\\3", "C:3"])
            Assert.Equal("slot", Assert.Throws<ArgumentException>(() => Diagnostics.CreateSaveArchive(folder, name, $"{folder}/no.zip")).ParamName);
        File.WriteAllText($"{folder}/4.info", "a summary");
        Assert.Throws<FileNotFoundException>(() => Diagnostics.CreateSaveArchive(folder, "4", $"{folder}/no.zip"));
        File.WriteAllText($"{folder}/4.dat", "");
        Assert.Throws<InvalidDataException>(() => Diagnostics.CreateSaveArchive(folder, "4", $"{folder}/no.zip"));
        // Covers all the failures above: a missing or empty game file leaves no half-made archive
        // behind.
        Assert.False(File.Exists($"{folder}/no.zip"));
    }

    [Fact]
    public void The_picture_is_written_down_at_first_and_when_something_changes()
    {
        var world = Node.Create("world");
        var camera = Node.Create("camera", world);
        camera.Add<Camera>();
        camera.Add<FilmGrain>().Intensity = 0.25f;
        world.Add<VisualRecoveryDiagnostics>();
        Headless.Seconds(7);
        // The start of the game is the change that calls for more files; it comes after 7 seconds
        // in which the first could be written.
        MainGame.game_started = true;
        Headless.Seconds(30);
        MainGame.game_started = false;
        var files = Directory.GetFiles(Path.Combine(UserData.Folder, "VisualRecovery"), "*.json", SearchOption.AllDirectories).Order().ToList();
        // Three files in 37 seconds: the state is not written at a steady pace.
        Assert.Equal(["000.json", "003.json", "015.json"], files.Select(Path.GetFileName));
        var seen = JsonDocument.Parse(File.ReadAllText(files[1])).RootElement;
        // The second file already tells that the game has started, so it was written after the
        // flag changed.
        Assert.True(seen.GetProperty("gameStarted").GetBoolean());
        var effect = seen.GetProperty("cameras")[0].GetProperty("effectStates")[0];
        // The grain's Intensity appears under the general name "amount". 0.25 is exact in binary,
        // so it can be compared without a tolerance.
        Assert.Equal(("FilmGrain", 0.25f, "add_grain"), (effect.GetProperty("type").GetString(), effect.GetProperty("amount").GetSingle(), effect.GetProperty("shader").GetString()));
    }
}
