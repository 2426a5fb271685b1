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
    /// <summary>After so many seconds a frame that keeps pace begins no further fixed step.</summary>
    private const double FixedTime = 0.03;

    private static readonly UpdateList Fixed = new(Hook.FixedUpdate, static b => b.OnFixedUpdate());
    private static readonly UpdateList Updates = new(Hook.Update, static b => b.OnUpdate());
    private static readonly UpdateList Late = new(Hook.LateUpdate, static b => b.OnLateUpdate());
    private static readonly List<Behaviour> Joining = [];
    private static readonly Action?[] Services = new Action?[Enum.GetValues<Moment>().Length];
    private static readonly string[] Names = Enum.GetNames<Moment>();
    private static int startedUpTo;

    /// <summary>Hooks a service into every frame. Services of one moment run in the order of their registration.</summary>
    public static void On(Moment moment, Action service) => Services[(int)moment] += service;

    /// <summary>
    /// Somebody plays in a window: what a frame has no time for is put off. Else all is done at once, and what runs in the
    /// background is waited for, so that a run can be repeated.
    /// </summary>
    public static bool KeepsPace { get; private set; }

    internal static void KeepPace() => (KeepsPace, Scenes.LoadingTime) = (true, 0.008);

    public static void Step(float elapsed)
    {
        if (!KeepsPace) Background.Wait();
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

    private static void FixedSteps()
    {
        double until = Time.Real + FixedTime;
        while (Time.NextFixedStep())
        {
            Fixed.Walk();
            Run(Moment.AfterFixed);
            if (KeepsPace && Time.Real > until) Time.SkipFixedSteps();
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
