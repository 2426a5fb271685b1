/*
 * Sample takes in one frame at a time: it refreshes the frame rate, adds to the open performance
 * window, and notes the frame itself when it was slow. RecordPerformanceWindow stores the totals
 * of a window and opens the next with its counts at zero. Pausing or resuming drops both running
 * measurements, so the time between counts in neither.
 */
using Hollowmere.Engine;

namespace Kestrune.Port;

// How smoothly the game runs: each frame that took long, and a summary every ten seconds and for each zone.
public static partial class KestruneDiagnostics
{
    public readonly record struct Hitch(
        DateTime Utc, double Monotonic, double VantorRealtime, float Milliseconds, string Operation, string Scene, string Zone, long Managed);

    public readonly record struct PerformanceWindow(
        double Realtime, double Seconds, string Zone, string Scene, string Quality, int Frames, int SlowFrames, int Stalls,
        int TargetFps, int Thermal, float WorstMs, float BatteryLevel, long VantorAllocated, long Managed);

    /// <summary>
    /// As a start time it means that nothing is being measured yet; the checks only ask whether the
    /// time is below zero.
    /// </summary>
    private const int None = -1;
    private const double RateTime = 0.5, ShortestWindow = 1, LongestWindow = 10;
    /// <summary>
    /// The two overlap: a frame of 120 ms counts as slow and as a stall.
    /// </summary>
    private const float SlowMs = 50, StallMs = 100;

    private static readonly Latest<Hitch> LongFrames = new(64);
    private static readonly Latest<PerformanceWindow> Windows = new(30);

    private static bool applicationPaused;
    private static float worstFrameMs;

    private static int sampleFrame;
    private static double sampleTime = None;

    private static int performanceStartFrame, slowFrames, stalls;
    private static double performanceStartTime = None;
    private static float performanceWorstMs;

    /// <summary>0 until half a second has been measured.</summary>
    public static float CurrentFps { get; private set; }

    public static void SetPaused(bool paused)
    {
        applicationPaused = paused;
        ResetFrameSample();
        performanceStartTime = None;
        Mark("application", paused ? "paused" : "resumed");
    }

    /// <summary>Comes once a frame. Without capture only the frame rate is measured.</summary>
    public static void Sample(int renderedFrame, double realtime, float unscaledDelta, bool capture)
    {
        if (applicationPaused) return;
        MeasureRate(renderedFrame, realtime);
        if (!capture) return;
        float ms = unscaledDelta * 1000;
        worstFrameMs = Math.Max(worstFrameMs, ms);
        // The frame that opens a window ended just as the window began, so it is left out of the
        // window's counts, yet it can still be kept as a hitch below.
        if (performanceStartTime < 0) OpenWindow(renderedFrame, realtime);
        else
        {
            performanceWorstMs = Math.Max(performanceWorstMs, ms);
            if (ms >= SlowMs) slowFrames++;
            if (ms >= StallMs) stalls++;
            if (realtime - performanceStartTime >= LongestWindow) RecordPerformanceWindow(renderedFrame, realtime);
        }
        if (ms < SlowMs) return;
        var hitch = new Hitch(DateTime.UtcNow, MonotonicSeconds, realtime, ms, lastOperation, lastScene, currentZone, GC.GetTotalMemory(false));
        lock (Gate) LongFrames.Keep(hitch);
    }

    /// <summary>Closes the open window and begins the next. One that is too short to tell anything stays open.</summary>
    public static void RecordPerformanceWindow(int renderedFrame, double realtime)
    {
        double seconds = realtime - performanceStartTime;
        // The counts are kept, and go into the window when it closes later.
        if (seconds < ShortestWindow) return;
        // Zone, scene and quality are read at the close, so a caller that wants the old zone named
        // must call this before currentZone changes.
        Windows.Keep(new(realtime, seconds, currentZone, lastScene, AndroidGraphicsSettings.Current.ToString(), renderedFrame - performanceStartFrame, slowFrames, stalls,
            Window.TargetFrameRate, AndroidPerformanceSettings.PolicyThermalStatus, performanceWorstMs, HostProfile.BatteryLevel, Environment.WorkingSet, GC.GetTotalMemory(false)));
        OpenWindow(renderedFrame, realtime);
    }

    /// <summary>
    /// 30 frames in 0.5 s give 60; too short a time or no new frame gives 0.
    /// </summary>
    public static float MeasureFrames(int frameDelta, double timeDelta) => frameDelta > 0 && timeDelta >= RateTime ? (float)(frameDelta / timeDelta) : 0;

    private static void OpenWindow(int renderedFrame, double realtime) =>
        (performanceStartFrame, performanceStartTime, slowFrames, stalls, performanceWorstMs) = (renderedFrame, realtime, 0, 0, 0);

    private static void MeasureRate(int renderedFrame, double realtime)
    {
        if (sampleTime >= 0)
        {
            // The start stays where it is, so the span grows until it is long enough.
            if (realtime - sampleTime < RateTime) return;
            CurrentFps = MeasureFrames(renderedFrame - sampleFrame, realtime - sampleTime);
        }
        (sampleFrame, sampleTime) = (renderedFrame, realtime);
    }

    /// <summary>
    /// Without a start time the next sample only sets a new start, which also overwrites
    /// sampleFrame, so that needs no reset here.
    /// </summary>
    private static void ResetFrameSample() => (sampleTime, CurrentFps) = (None, 0);
}
