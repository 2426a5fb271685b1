namespace Hollowmere.Engine;

/// <summary>The moments of a frame at which an engine service can do its work.</summary>
public enum Moment
{
    /// <summary>First of all: read the devices.</summary>
    Input,
    /// <summary>After each fixed step's callbacks: physics.</summary>
    AfterFixed,
    /// <summary>After the last fixed step of the frame, also when there was none: what physics moved takes its place on the screen.</summary>
    BeforeUpdate,
    /// <summary>After all updates and routines, before the late ones: animation, tweens.</summary>
    AfterUpdate,
    /// <summary>After the late updates: layout, what follows others, sound.</summary>
    AfterLate,
}

/// <summary>
/// One frame, always in this order: pending scene loads, input, starts, fixed steps (each followed by physics),
/// results from the background, updates, routines, starts of what is new, animation, late updates, layout, end of frame (destruction, then
/// end-of-frame routines). Drawing follows and changes nothing.
/// Who is switched on during a frame starts in that frame but gets its first update in the next one;
/// who is switched off gets none from that moment on.
/// </summary>
public static class FrameLoop
{
    private static readonly UpdateList Fixed = new(Hook.FixedUpdate, static b => b.OnFixedUpdate());
    private static readonly UpdateList Updates = new(Hook.Update, static b => b.OnUpdate());
    private static readonly UpdateList Late = new(Hook.LateUpdate, static b => b.OnLateUpdate());
    private static readonly List<Behaviour> Joining = [];
    private static readonly Action?[] Services = new Action?[Enum.GetValues<Moment>().Length];
    private static readonly string[] Names = Enum.GetNames<Moment>();
    private static int startedUpTo;

    /// <summary>Hooks a service into every frame. Services of one moment run in the order of their registration.</summary>
    public static void On(Moment moment, Action service) => Services[(int)moment] += service;

    public static void Step(float elapsed)
    {
        Time.BeginFrame(elapsed);
        Scenes.BeginFrame();
        Run(Moment.Input);
        StartNew();
        LetIn();
        FixedSteps();
        Background.HandBack();
        Run(Moment.BeforeUpdate);
        Updates.Walk();
        Routines.Step();
        StartNew();
        Run(Moment.AfterUpdate);
        Late.Walk();
        StartNew();
        Run(Moment.AfterLate);
        Graveyard.EndOfFrame();
        Scenes.EndFrame();
        Routines.EndOfFrame();
    }

    /// <summary>Seconds of a frame after which no further fixed step begins. Without a window all are done, so that runs can be repeated.</summary>
    internal static double FixedTime { get; set; } = double.PositiveInfinity;

    private static void FixedSteps()
    {
        double until = Time.Real + FixedTime;
        while (Time.NextFixedStep())
        {
            Fixed.Walk();
            Run(Moment.AfterFixed);
            if (Time.Real > until) Time.SkipFixedSteps();
        }
    }

    internal static void Join(Behaviour behaviour) => Joining.Add(behaviour);

    internal static void Leave(Behaviour behaviour)
    {
        Fixed.Remove(behaviour);
        Updates.Remove(behaviour);
        Late.Remove(behaviour);
    }

    private static void StartNew()
    {
        for (; startedUpTo < Joining.Count; startedUpTo++) Joining[startedUpTo].StartOnce();
    }

    private static void LetIn()
    {
        foreach (var behaviour in Joining)
        {
            if (!behaviour.Running) continue;
            Fixed.Add(behaviour);
            Updates.Add(behaviour);
            Late.Add(behaviour);
        }
        Joining.Clear();
        startedUpTo = 0;
    }

    private static void Run(Moment moment) => Guard.Raise(Services[(int)moment], Names[(int)moment]);

    /// <summary>A fresh world with the clocks at zero: for tests and for leaving the program. Services stay hooked in.</summary>
    public static void Reset()
    {
        Scenes.Reset();
        Input.Clear();
        Pointer.Clear();
        Resources.Reset();
        Graveyard.Clear();
        Routines.Reset();
        Background.Reset();
        GraphClock.Reset();
        Tweens.Reset();
        Audio.Reset();
        Physics.Reset();
        Joining.Clear();
        startedUpTo = 0;
        Time.Reset();
    }
}
