/*
 * Builds one JSON document from what the rest of the class has recorded and from fresh readings of
 * device, process and battery, and writes it as a new file in the share folder. ExportFromSettings
 * calls ExportReport, which has Describe gather the whole document before anything is written. The
 * marks, issues, long frames and performance windows are shared with the recording code and are
 * copied under Gate, while the other readings are taken after the lock is released.
 * ProcessMemoryAndExits and PowerAndCpu leave out what the system cannot tell, so a reader of the
 * report must expect missing keys.
 */
using System.Diagnostics;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

// The report. It names neither the player nor his machine.
public static partial class KestruneDiagnostics
{
    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    /// <summary>
    /// The colon belongs to the prefix, so a longer name that merely begins alike does not match.
    /// What stands before it becomes the key in the report.
    /// </summary>
    private static readonly string[] MemoryLines = ["VmRSS:", "VmPeak:", "VmSwap:"];

    /// <summary>Writes the report and tells the player where it lies.</summary>
    public static void ExportFromSettings()
    {
        // A failure at any step, from a reading to the disk, ends in the log and in a dialog, and
        // does not reach the caller.
        try { ExportReport(share: true); }
        catch (Exception error)
        {
            Log.Exception(error, "the diagnostic report");
            GUIElements.me.dialog.OpenOK(AndroidPortText.Get("Não foi possível preparar o relatório de diagnóstico.", "Could not prepare the diagnostic report."));
        }
    }

    /// <summary>Its path.</summary>
    public static string ExportReport(bool share)
    {
        // The report is complete before its path is made, so a reading that throws leaves no file
        // behind.
        string report = Describe().ToJsonString(Indented), path = NewSharePath("Kestrune-diagnostics", ".json");
        // The preamble is the byte order mark EF BB BF, which tells editors that the text is
        // UTF-8. A parser that does not expect it has to skip these three bytes.
        SafeFile.WriteThrough(path, [.. Encoding.UTF8.GetPreamble(), .. Encoding.UTF8.GetBytes(report)]);
        // This comes after the writing, so the mark is missing from this report and can appear
        // only in a later one.
        Mark("diagnostics", "export prepared");
        if (share) TellWhere();
        return path;
    }

    /// <summary>
    /// Some keys are broader than they sound: vantorAllocatedBytes is the working set of the whole
    /// process and vantorReservedBytes its private memory, not counters of the engine.
    /// </summary>
    private static JsonObject Describe()
    {
        string[] marks, issues;
        Hitch[] hitches;
        PerformanceWindow[] windows;
        using var process = Process.GetCurrentProcess();
        // One lock covers all four copies, so they belong to the same moment. Nothing else is done
        // inside it, because other threads wait here to add their lines and because its holder
        // must not log.
        lock (Gate) (marks, issues, hitches, windows) = ([.. Marks], [.. Issues], [.. LongFrames], [.. Windows]);
        return new()
        {
            ["schema"] = 1,
            ["utc"] = Write(DateTime.UtcNow),
            ["port"] = "QH1 Kestrune",
            ["appVersion"] = ProjectTools.ApplicationVersion,
            ["vantorVersion"] = typeof(Host).Assembly.GetName().Version?.ToString(),
            ["deviceModel"] = Device.Model,
            ["os"] = Device.System,
            ["cpu"] = Device.Processor,
            ["physicalRamMiB"] = Device.MemoryMegabytes,
            ["gpu"] = Device.GraphicsName,
            ["gpuVendor"] = Device.GraphicsVendor,
            ["driver"] = Device.GraphicsVersion,
            ["graphicsApi"] = Device.Interface.ToString(),
            ["graphicsLevel"] = AndroidGraphicsSettings.Current.ToString(),
            ["screen"] = new JsonArray(Screen.Width, Screen.Height),
            ["captureEnabled"] = CaptureEnabled,
            ["fpsOverlay"] = FpsOverlayEnabled,
            ["fpsRecent"] = CurrentFps,
            ["targetFrameRate"] = Window.TargetFrameRate,
            ["selectedFrameRate"] = AndroidPerformanceSettings.Limits[AndroidPerformanceSettings.SelectedLimit],
            ["vSyncCount"] = Window.VerticalSync ? 1 : 0,
            ["applicationFocused"] = Host.HasFocus,
            ["displayRefreshRateHz"] = (double)Window.RefreshRate,
            ["maxFrameMsThisSession"] = worstFrameMs,
            ["lastOperation"] = lastOperation,
            ["lastScene"] = lastScene,
            ["activeVantorScene"] = Scenes.Active.Name,
            ["worldZoneId"] = currentZone,
            ["paused"] = applicationPaused,
            ["vantorAllocatedBytes"] = process.WorkingSet64,
            ["vantorReservedBytes"] = process.PrivateMemorySize64,
            ["managedUsedBytes"] = GC.GetTotalMemory(false),
            ["processMemory"] = ProcessMemoryAndExits(),
            ["powerAndCpu"] = PowerAndCpu(),
            ["longFrameSamples"] = new JsonArray([.. hitches.Select(Describe)]),
            ["recentPerformanceWindows"] = new JsonArray([.. windows.Select(Describe)]),
            ["monotonicSeconds"] = MonotonicSeconds,
            ["vantorRealtimeSeconds"] = Time.Real,
            ["journal"] = string.Join('\n', marks),
            ["vantorWarningsAndErrors"] = new JsonArray([.. issues.Select(static line => (JsonNode)line)]),
            ["scope"] = "Local diagnostics with optional Vantor warnings and errors. Save files and screenshots are separate.",
        };
    }

    /// <summary>
    /// Select picks this overload by the type of the element. The time is kept by the calendar and
    /// by the running clock, so a long frame can be matched with the journal, whose lines bear
    /// both.
    /// </summary>
    private static JsonNode Describe(Hitch hitch) => new JsonObject
    {
        ["utc"] = Write(hitch.Utc),
        ["monotonicSeconds"] = hitch.Monotonic,
        ["vantorRealtimeSeconds"] = hitch.VantorRealtime,
        ["milliseconds"] = hitch.Milliseconds,
        ["operation"] = hitch.Operation,
        ["scene"] = hitch.Scene,
        ["worldZoneId"] = hitch.Zone,
        ["managedUsedBytes"] = hitch.Managed,
    };

    /// <summary>
    /// The rate is frames over seconds, so 300 frames in 10 seconds give 30; Seconds must not be
    /// zero. A battery level below zero means unknown and is written as null with its key kept,
    /// while 0.5 becomes 50.
    /// </summary>
    private static JsonNode Describe(PerformanceWindow window) => new JsonObject
    {
        ["vantorRealtimeSeconds"] = window.Realtime,
        ["seconds"] = window.Seconds,
        ["worldZoneId"] = window.Zone,
        ["scene"] = window.Scene,
        ["graphicsLevel"] = window.Quality,
        ["vantorRenderedFps"] = window.Frames / window.Seconds,
        ["framesAtLeast50Ms"] = window.SlowFrames,
        ["framesAtLeast100Ms"] = window.Stalls,
        ["maxFrameMs"] = window.WorstMs,
        ["targetFrameRate"] = window.TargetFps,
        ["policyThermalStatus"] = window.Thermal,
        ["batteryPercent"] = window.BatteryLevel < 0 ? null : window.BatteryLevel * 100,
        ["vantorAllocatedBytes"] = window.VantorAllocated,
        ["managedUsedBytes"] = window.Managed,
    };

    /// <summary>
    /// Joins two sources with different forms: the lines of the status file stay text with their
    /// unit, while the figures of the runtime are numbers in bytes.
    /// </summary>
    private static JsonObject ProcessMemoryAndExits()
    {
        var found = new JsonObject();
        // ReadLines reads while the loop runs, so the file can fail at the first line or later.
        // What was found until then is kept, and the runtime's figures follow in either case.
        try
        {
            // A line such as "VmRSS:   2048 kB" is split at its first colon and gives the key
            // VmRSS with the text "2048 kB".
            foreach (string line in File.ReadLines("/proc/self/status"))
                if (Array.Exists(MemoryLines, line.StartsWith) && line.Split(':', 2) is [var name, var size]) found[name] = size.Trim();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }      // other systems have no such file
        // These figures date from the last garbage collection, not from this call.
        var memory = GC.GetGCMemoryInfo();
        found["systemAvailableBytes"] = memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes;
        found["systemTotalBytes"] = memory.TotalAvailableMemoryBytes;
        // Memory counts as low as soon as the load reaches the runtime's own threshold for high
        // load, equality included.
        found["systemLowMemory"] = memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;
        return found;
    }

    /// <summary>
    /// A level below zero means that the battery is unknown. At 0.8 the status is Charging or
    /// Discharging, and at 1 it is Full only while the phone charges; unplugged it is still
    /// Discharging.
    /// </summary>
    private static JsonObject PowerAndCpu()
    {
        float now = HostProfile.BatteryLevel, atStart = AndroidPerformanceSettings.InitialBatteryLevel;
        var found = new JsonObject
        {
            ["profile"] = AndroidDeviceProfile.PerformancePolicy,
            ["gameBatterySaver"] = AndroidPerformanceSettings.Saver,
            ["lowBatteryEconomyActive"] = AndroidPerformanceSettings.LowBatteryEconomyActive,
            ["policyThermalStatus"] = AndroidPerformanceSettings.PolicyThermalStatus,
            ["batteryStatus"] = now < 0 ? "Unknown" : !HostProfile.IsCharging ? "Discharging" : now < 1 ? "Charging" : "Full",
        };
        // Unlike in the performance windows, an unknown level leaves no key at all here.
        if (now >= 0) found["batteryPercent"] = now * 100;
        if (atStart >= 0) found["batteryPercentAtStart"] = atStart * 100;
        // Without a current activity there is nobody to ask for the phone's own figures, and the
        // report does with what has been gathered.
        if (HostActivity.Current is not { } phone) return found;
        // The first call that throws skips those after it. Values already found stay, and only the
        // type of the error is added, not its message.
        try
        {
            if (phone.thermalStatus() is >= 0 and var heat) found["androidThermalStatus"] = heat;
            // int.MinValue marks a missing reading, as a temperature below zero is a valid one.
            // The value is in tenths, so 315 becomes 31.5.
            if (phone.batteryTemperatureTenths() is > int.MinValue and var tenths) found["batteryTemperatureCelsius"] = tenths / 10f;
            found["processCpuMillisSinceStart"] = phone.processCpuTimeMillis();
        }
        catch (Exception error) { found["androidMetricStatus"] = error.GetType().Name; }
        return found;
    }

    /// <summary>
    /// The round-trip form does not depend on the player's language, and it ends in Z for the UTC
    /// times given here.
    /// </summary>
    private static string Write(DateTime time) => time.ToString("O", System.Globalization.CultureInfo.InvariantCulture);
}
