using System.Diagnostics;

namespace Hollowmere.Engine;

/// <summary>The clocks of the running frame, in seconds.</summary>
public static class Time
{
    private static readonly Stopwatch SinceStart = Stopwatch.StartNew();

    public const float DefaultFixedStep = 1 / 60f;

    /// <summary>
    /// A frame never counts for more than this. A hitch throws nobody through a wall, and where the machine cannot keep
    /// up, time slows down.
    /// </summary>
    public const float LongestFrame = 0.1f;

    /// <summary>Game time: stops at scale 0 and runs fast above 1. Inside a fixed step it is that step's time.</summary>
    public static double Now { get; private set; }
    public static float Delta { get; private set; }

    /// <summary>The same without the scale.</summary>
    public static double UnscaledNow { get; private set; }
    public static float UnscaledDelta { get; private set; }

    /// <summary>Real seconds since the program started, also within a frame.</summary>
    public static double Real => SinceStart.Elapsed.TotalSeconds;

    public static int Frame { get; private set; }
    public static float Scale { get; set; } = 1;
    public static float FixedStep { get; set; } = DefaultFixedStep;

    private static double owed;
    private static (double Now, float Delta) frame;

    /// <summary>How much of the next fixed step has already passed, from 0 to 1.</summary>
    internal static float IntoNextStep => FixedStep <= 0 ? 1 : (float)Math.Clamp(owed / FixedStep, 0, 1);

    internal static void BeginFrame(float elapsed)
    {
        Frame++;
        UnscaledDelta = Math.Clamp(elapsed, 0, LongestFrame);
        UnscaledNow += UnscaledDelta;
        Delta = UnscaledDelta * Scale;
        Now += Delta;
        owed += Delta;
        frame = (Now, Delta);
    }

    /// <summary>Takes the next fixed step that is due in this frame, if any.</summary>
    internal static bool NextFixedStep()
    {
        // A small allowance keeps 60 frames a second at one step each in spite of rounding.
        if (FixedStep <= 0 || owed < FixedStep - 1e-5)
        {
            (Now, Delta) = frame;
            return false;
        }
        owed -= FixedStep;
        (Now, Delta) = (frame.Now - Math.Max(owed, 0), FixedStep);
        return true;
    }

    /// <summary>Lets the fixed steps go that this frame has no time for.</summary>
    internal static void SkipFixedSteps()
    {
        if (FixedStep > 0) owed %= FixedStep;
    }

    internal static void Reset()
    {
        (Now, UnscaledNow, Delta, UnscaledDelta, owed, Frame) = (0, 0, 0, 0, 0, 0);
        (Scale, FixedStep) = (1, DefaultFixedStep);
    }
}
