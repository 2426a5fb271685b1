using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>The sound device. Where there is none, the program runs on in silence.</summary>
internal static unsafe class Speakers
{
    private const int SpanFrames = Mixer.Rate / 4;

    private static AudioStream stream;
    private static long spanStart;
    private static int spanServed;
    private static Task opening = Task.CompletedTask;

    public static bool AreOpen { get; private set; }

    /// <summary>The device takes its time, so the program doesn't wait for it.</summary>
    public static void Open()
    {
        _ = Audio.Mixer;                            // on this thread, as it hooks itself into the frames
        if (opening.IsCompleted && !AreOpen) opening = Task.Run(OpenDevice);         // a played script may hear already what it hands over
    }

    private static void OpenDevice()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Warning("There is no sound device: the game is silent.");
            return;
        }
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        AreOpen = true;
        Audio.Book.Load();
        Log.Info("The speakers are open");
    }

    public static void Close()
    {
        opening.Wait();
        if (!AreOpen) return;
        AreOpen = false;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint frames)
    {
        Audio.Mixer.Render(new Span<float>(samples, (int)frames * 2));
        KeepToTheClock((int)frames);
    }

    /// <summary>A device that only pretends would swallow samples as fast as the processor makes them.</summary>
    private static void KeepToTheClock(int frames)
    {
        spanServed += frames;
        if (spanServed < SpanFrames) return;
        int early = spanServed * 1000 / Mixer.Rate - (int)Stopwatch.GetElapsedTime(spanStart).TotalMilliseconds;
        if (early > SpanFrames * 500 / Mixer.Rate) Thread.Sleep(early);
        (spanStart, spanServed) = (Stopwatch.GetTimestamp(), 0);
    }
}
