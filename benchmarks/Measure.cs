using System.Diagnostics;

/// <summary>Times a piece of work after a warm-up: the quick tenth of the runs, which others on the machine disturb least, and the garbage of all.</summary>
internal static class Measure
{
    public static void Print(string what, Action work, int runs = 600, int warmUp = 600, Action? untimed = null)
    {
        for (int i = 0; i < warmUp; i++)
        {
            work();
            untimed?.Invoke();
        }
        var times = new double[runs];
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < runs; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
            untimed?.Invoke();
        }
        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        Array.Sort(times);
        Console.WriteLine($"{what,-60} {times[runs / 10],9:0.0} us {garbage / runs,9} bytes");
    }
}
