using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;

namespace Hollowmere.Tests.Common;

/// <summary>The time that this thread has really worked, where the system tells it: what others do on the machine doesn't count.</summary>
internal static class OwnTime
{
    private const int OfThisThread = 3;
    private const long RoomOnHeap = 100_000_000;

    /// <summary>Milliseconds that some work takes.</summary>
    public static double Of(Action work)
    {
        double before = Now();
        work();
        return Now() - before;
    }

    /// <summary>
    /// The same for work that fills the heap. The collector is held off meanwhile:
    /// it works on the same thread, and what it costs depends on all that other tests have left behind.
    /// </summary>
    public static double WithoutCollecting(Action work)
    {
        GC.TryStartNoGCRegion(RoomOnHeap);
        try { return Of(work); }
        finally { if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion) GC.EndNoGCRegion(); }
    }

    private static double Now()
    {
        if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
        _ = ClockGetTime(OfThisThread, out var time);
        return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Moment
    {
        public long Seconds, Nanoseconds;
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ClockGetTime(int clock, out Moment time);
}
