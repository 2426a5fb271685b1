using System.Runtime;

namespace Hollowmere.Tests.Common;

/// <summary>What a piece of play leaves on the heap.</summary>
internal static class Garbage
{
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(150);
    private const int MostRounds = 40;

    /// <summary>Bytes.</summary>
    public static long Of(Action play)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        play();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>
    /// Plays until all code that it needs is compiled for good: in its first form it leaves garbage that it won't leave later.
    /// On a busy machine that can take some seconds, as another thread does it.
    /// </summary>
    public static void LetCodeSettle(Action play)
    {
        long compiled;
        int rounds = 0;
        do
        {
            compiled = JitInfo.GetCompiledMethodCount();
            play();
            Thread.Sleep(Pause);
        }
        while (compiled != JitInfo.GetCompiledMethodCount() && ++rounds < MostRounds);
    }
}
