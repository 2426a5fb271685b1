using System.Globalization;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// What the player can tell when something goes wrong: what was done last, what the log complained of, and how smoothly the
/// game ran. Nothing is kept unless he has switched it on, and nothing leaves the device by itself.
/// </summary>
public static partial class KestruneDiagnostics
{
    public const string CapturePreference = "kestrune.diagnostics.capture", FpsOverlayPreference = "kestrune.diagnostics.fps";

    private const int LongestMark = 4096, LongestMessage = 1200, LongestStack = 1600;

    /// <summary>The log calls its listeners while it holds a lock of its own. So whoever holds this one must not log.</summary>
    private static readonly Lock Gate = new();

    private static readonly Latest<string> Marks = new(256), Issues = new(48);

    /// <summary>It often bears the player's name.</summary>
    private static readonly string Home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    private static string lastOperation = "boot", lastScene = "", currentZone = "";
    private static KestruneDiagnosticsHost? host;

    public static bool CaptureEnabled { get; private set; }

    public static bool FpsOverlayEnabled => Settings.Get(FpsOverlayPreference, 0) == 1;

    public static double MonotonicSeconds => Time.Real;

    public static void Install()
    {
        if (!HostProfile.IsPhone) return;
        Journal.marked -= Hear;
        Journal.marked += Hear;
        if (Settings.Get(CapturePreference, 0) == 1) SetCaptureEnabled(true);
        if (FpsOverlayEnabled) SetFpsOverlay(true);
    }

    /// <summary>Whoever switches it off wants all of it forgotten.</summary>
    public static void SetCaptureEnabled(bool enabled)
    {
        if (!HostProfile.IsPhone || enabled == CaptureEnabled) return;
        Settings.Switch(CapturePreference, enabled);
        Log.Written -= RecordVantorIssue;
        lock (Gate) CaptureEnabled = enabled;
        if (enabled)
        {
            Log.Written += RecordVantorIssue;
            EnsureHost().SamplingEnabled = true;
            Mark("diagnostics", "capture enabled");
            return;
        }
        lock (Gate)
        {
            Marks.Clear();
            Issues.Clear();
            LongFrames.Clear();
            Windows.Clear();
            lastOperation = "capture disabled";
        }
        (worstFrameMs, performanceStartTime) = (0, None);
        if (host.Alive() is { } idle) idle.SamplingEnabled = false;
    }

    public static void SetFpsOverlay(bool enabled)
    {
        if (!HostProfile.IsPhone) return;
        if (!CaptureEnabled) ResetFrameSample();
        Settings.Switch(FpsOverlayPreference, enabled);
        if (enabled) EnsureHost().OverlayEnabled = true;
        else if (host.Alive() is { } shown) shown.OverlayEnabled = false;
    }

    public static void Mark(string operation, string state)
    {
        if (!CaptureEnabled) return;
        string text = Shorten($"{operation}: {state}", LongestMark);
        lock (Gate)
        {
            lastOperation = text;
            Marks.Keep(string.Create(CultureInfo.InvariantCulture, $"{DateTime.UtcNow:O} mono={MonotonicSeconds:F6} {text}"));
        }
    }

    /// <summary>Comes from the log, on any thread.</summary>
    public static void RecordVantorIssue(string message, LogLevel level, string? stack)
    {
        if (level == LogLevel.Information || string.IsNullOrEmpty(message)) return;
        bool thrown = level == LogLevel.Error && !string.IsNullOrEmpty(stack);
        string line = string.Create(CultureInfo.InvariantCulture, $"{DateTime.UtcNow:O} {(thrown ? "Exception" : level.ToString())} {Shorten(message, LongestMessage)}");
        if (thrown) line += "\n" + Shorten(stack!, LongestStack);
        lock (Gate) if (CaptureEnabled) Issues.Keep(line);
    }

    public static void SceneReady(string id)
    {
        lastScene = id;
        Mark("gameplay", $"ready: {id}");
    }

    /// <summary>What has been measured so far belongs to the zone that the player leaves.</summary>
    public static void ZoneChanged(string id)
    {
        if (CaptureEnabled && performanceStartTime >= 0) RecordPerformanceWindow(Time.Frame, Time.Real);
        performanceStartTime = None;
        currentZone = id;
        Mark("world zone", id);
    }

    private static void Hear(string operation, string state)
    {
        switch (operation)
        {
            case "scene": SceneReady(state); break;
            case "zone": ZoneChanged(state); break;
            default: Mark(operation, state); break;
        }
    }

    private static KestruneDiagnosticsHost EnsureHost()
    {
        if (host.Alive() is { } there) return there;
        var node = Node.Create("Kestrune local diagnostics");
        Scenes.Keep(node);
        return host = node.Add<KestruneDiagnosticsHost>();
    }

    private static string Shorten(string text, int longest)
    {
        if (Home.Length > 1) text = text.Replace(Home, "~", StringComparison.Ordinal);
        return text.Length > longest ? text[..longest] : text;
    }
}
