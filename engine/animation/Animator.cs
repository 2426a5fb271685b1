/*
 * Plays one state machine for one node and writes its picture and movement to an IShowSprite.
 * OnEnable puts it on the list of Animators, whose Step calls the one here: time and events first,
 * then transitions through Enter, and Show last. The machine may be shared, so the parameter
 * values, the place in the state, the resting pose and the copies of behaviours are kept here.
 * Events and callbacks can change the state or switch the animator off, which is why several steps
 * look at both again.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Plays a state machine on the first picture on its node or below. Parameters keep their values while it is switched
/// off; when it is switched on again it begins at the first state and they lead it on from there in the same frame.
/// </summary>
public sealed class Animator : Behaviour
{
    /// <summary>
    /// Two states whose conditions lead to each other would otherwise hold up the frame for good;
    /// after eight changes the rest waits for the next frame.
    /// </summary>
    private const int MostTransitionsAtOnce = 8;

    private StateMachine? machine;
    /// <summary>
    /// In the order of the machine's parameters, found by its Find. All kinds are stored as float,
    /// so whole numbers are exact only up to 16,777,216.
    /// </summary>
    private float[] values = [];
    private AnimationState? state;
    /// <summary>
    /// Counted in pictures and not wrapped when a round ends: in a loop of 4 frames it runs on to
    /// 10, which Progress gives as 2.5.
    /// </summary>
    private double frame;
    private bool fresh;                 // shows its beginning in this frame

    private IShowSprite? picture;
    private Node? pictureNode;
    /// <summary>
    /// The pose before any curve has moved the picture; curves are reckoned from it.
    /// </summary>
    private (Vector2 Position, float Rotation, Vector2 Scale, float Alpha) rest;
    private readonly List<IStateListener> listeners = [];
    private Dictionary<AnimationState, StateBehaviour[]>? behaviours;

    /// <summary>
    /// Another machine sets all parameters to their first values and drops the old state without
    /// telling it; the same machine again changes nothing. While switched off it only stores this,
    /// and OnEnable begins.
    /// </summary>
    [Content]
    public StateMachine? Machine
    {
        get => machine;
        set
        {
            if (ReferenceEquals(machine, value)) return;
            machine = value;
            values = value is null ? [] : [.. value.Parameters.Select(p => p.Start)];
            (state, behaviours) = (null, null);
            if (Running) Begin();
        }
    }

    public float Speed = 1;

    public IReadOnlyList<AnimatorParameter> Parameters => machine?.Parameters ?? [];

    public string State => state?.Name ?? "";

    /// <summary>
    /// How often the state has played through; the rest is the place in the present round. Setting it turns the pages by
    /// something else than time; the events on the way don't happen.
    /// </summary>
    public float Progress
    {
        get => state is null ? 0 : (float)(frame / state.FrameCount);
        set
        {
            if (state is null) return;
            frame = value * state.FrameCount;
            Show();
        }
    }

    /// <summary>The seconds of one round of the state.</summary>
    public float StateLength => state?.Seconds ?? 0;

    public bool Has(string parameter) => machine != null && machine.Find(parameter) >= 0;

    public void SetInt(string name, int value) => Set(name, value);
    public void SetFloat(string name, float value) => Set(name, value);
    public void SetBool(string name, bool value) => Set(name, value ? 1 : 0);

    /// <summary>Stays set until a transition uses it.</summary>
    public void SetTrigger(string name) => Set(name, 1);
    public void ResetTrigger(string name) => Set(name, 0);

    public int GetInt(string name) => (int)Get(name);
    public float GetFloat(string name) => Get(name);
    public bool GetBool(string name) => Get(name) != 0;

    /// <summary>A picture out of any state, as the parameters are now: for parts of a figure that follow rules of their own.</summary>
    public Sprite? PictureOf(string name, int frame) => machine?.States.GetValueOrDefault(name)?.PictureAt(frame, machine, values);

    /// <summary>Goes to a state at once, to any place in it.</summary>
    public void Play(string name, float progress = 0)
    {
        if (machine?.States.GetValueOrDefault(name) is not { } wanted)
        {
            Log.Error($"{this} has no state \"{name}\".");
            return;
        }
        Enter(wanted);
        // Enter has set the frame to 0 and run the events there, so the place is set afterwards.
        // With 8 frames, 0.5 leads to frame 4, and events after 0 up to and including 4 are
        // skipped.
        frame = progress * wanted.FrameCount;
        Show();
    }

    protected internal override void OnEnable()
    {
        Animators.Add(this);
        // Must come before Begin, which already tells the listeners and shows a picture.
        FindPicture();
        Begin();
    }

    protected internal override void OnDisable() => Animators.Remove(this);

    /// <summary>Its place among the running animators.</summary>
    internal int Place;

    internal void Step(float seconds)
    {
        if (state is null) return;
        // A state just entered isn't advanced, so its beginning is seen for one frame. Otherwise
        // 0.05 seconds at 8 frames a second and normal speed add 0.4.
        if (!fresh) Advance(seconds * Speed * state.Fps);
        // States passed through here are told of entry and exit and run their events at frame 0,
        // but their pictures are not shown.
        for (int i = 0; i < MostTransitionsAtOnce && Running && NextState() is { } next; i++) Enter(next);
        fresh = false;
        if (Running) Show();
    }

    private void Begin()
    {
        if (state is { Curves.Count: > 0 }) PutToRest();
        // With no state set, Enter tells nobody of an exit.
        state = null;
        if (machine is null) return;
        Enter(machine.Start);
        Show();
    }

    private void Advance(double frames)
    {
        var playing = state!;
        double before = frame;
        frame += frames;
        RunEvents(playing, before, frame);
        // An event has led to another state, which gets no update in its first frame.
        if (!ReferenceEquals(playing, state)) return;
        Tell(static (b, a) => b.OnUpdate(a), static (l, a) => l.OnStateUpdate(a));
    }

    /// <summary>Those after one moment up to another, round by round.</summary>
    private void RunEvents(AnimationState playing, double after, double upTo)
    {
        if (playing.Events.Count == 0) return;
        // With 4 frames, going from 3.5 to 4.5 begins at round 0 and goes on to round 4, where an
        // event at frame 0 falls on 4 and runs.
        for (double round = Math.Floor(Math.Max(after, 0) / playing.FrameCount) * playing.FrameCount; round <= upTo; round += playing.FrameCount)
        {
            // Without a loop there is only the first round, though the frame counts on.
            if (round > 0 && !playing.Loop) return;
            foreach (var happening in playing.Events)
            {
                // The start is left out and the end included, so an event on the border between
                // two steps runs once.
                if (round + happening.Frame <= after || round + happening.Frame > upTo) continue;
                happening.Run(Node);
                if (!Running || !ReferenceEquals(playing, state)) return;
            }
        }
    }

    /// <summary>
    /// Ways out of any state go before the state's own, and within a list the first that can be
    /// taken wins. The target is checked before Take, so that a way not gone uses up no trigger.
    /// </summary>
    private AnimationState? NextState()
    {
        double progress = frame / state!.FrameCount;
        foreach (var way in machine!.Any)
            if ((way.Again || !ReferenceEquals(way.Target, state)) && way.Take(values, progress)) return way.Target;
        foreach (var way in state.Ways) if (way.Take(values, progress)) return way.Target;
        return null;
    }

    private void Enter(AnimationState next)
    {
        // The old state must still be in place here, since Tell finds the behaviours through it.
        if (state != null) Tell(static (b, a) => b.OnExit(a), static (l, a) => l.OnStateExit(a));
        if (state is { Curves.Count: > 0 }) PutToRest();
        (state, frame, fresh) = (next, 0, true);
        Tell(static (b, a) => b.OnEnter(a), static (l, a) => l.OnStateEnter(a));
        // Starting from -1 includes events at frame 0, which the next Advance leaves out. If
        // OnEnter has already moved on, they are no longer due.
        if (ReferenceEquals(state, next)) RunEvents(next, -1, 0);
    }

    private void Show()
    {
        if (state is null || picture is null) return;
        // Without a picture the last one stays.
        if (state.PictureAt(frame, machine!, values) is { } sprite) picture.Sprite = sprite;
        if (state.Curves.Count > 0) Move(state);
    }

    private void Move(AnimationState playing)
    {
        // Frame 10 of 4 gives 0.5 in a loop, and 1 without one.
        float time = (float)(playing.Loop ? frame % playing.FrameCount : Math.Min(frame, playing.FrameCount)) / playing.FrameCount;
        var position = rest.Position;
        foreach (var (track, curve) in playing.Curves)
        {
            float value = curve.At(time);
            switch (track)
            {
                case Track.X: position.X += value; break;
                case Track.Y: position.Y += value; break;
                case Track.Rotation: pictureNode!.LocalRotation = rest.Rotation + value; break;
                case Track.Scale: pictureNode!.LocalScale = rest.Scale * value; break;
                case Track.Alpha: picture!.Alpha = rest.Alpha * value; break;
            }
        }
        // Written only if there is a curve for x or y, so other states leave alone a node that
        // something else moves.
        if (playing.Moves) pictureNode!.LocalPosition = position;
    }

    private void PutToRest()
    {
        if (pictureNode is null) return;
        (pictureNode.LocalPosition, pictureNode.LocalRotation, pictureNode.LocalScale) = (rest.Position, rest.Rotation, rest.Scale);
        picture!.Alpha = rest.Alpha;
    }

    private void FindPicture()
    {
        // Only once: when switched on again, the node may still stand where a curve left it, and
        // that would be taken for its rest.
        if (picture is null && Node.GetBelow<IShowSprite>(inactiveToo: true) is { } found)
        {
            (picture, pictureNode) = (found, ((Behaviour)found).Node);
            rest = (pictureNode.LocalPosition, pictureNode.LocalRotation, pictureNode.LocalScale, found.Alpha);
        }
        // Gathered anew at each switching on; a listener added later isn't heard until then.
        listeners.Clear();
        for (var node = Node; node is not null; node = node.Parent)
            foreach (var behaviour in node.Behaviours) if (behaviour is IStateListener listener) listeners.Add(listener);
    }

    private void Tell(Action<StateBehaviour, Animator> own, Action<IStateListener, Animator> listener)
    {
        foreach (var behaviour in BehavioursOf(state!)) Try(own, behaviour);
        // Counted by index because a callback may switch the animator off and on, which refills
        // this list.
        for (int i = 0; i < listeners.Count; i++) if (((Behaviour)listeners[i]).Running) Try(listener, listeners[i]);
    }

    /// <summary>
    /// An error is logged for each one called, so the others still hear of the change.
    /// </summary>
    private void Try<T>(Action<T, Animator> what, T whom)
    {
        try { what(whom, this); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    private StateBehaviour[] BehavioursOf(AnimationState playing)
    {
        if (playing.Behaviours.Count == 0) return [];
        behaviours ??= [];
        // Copied when the state is first told of something and kept until the machine changes, so
        // what a behaviour remembers lasts from one visit to the next. The copy is shallow: lists
        // inside it are shared.
        if (!behaviours.TryGetValue(playing, out var own)) behaviours[playing] = own = [.. playing.Behaviours.Select(b => b.Clone())];
        return own;
    }

    /// <summary>
    /// An unknown name is only warned of; Get answers 0 for it without a word.
    /// </summary>
    private void Set(string name, float value)
    {
        int place = machine?.Find(name) ?? -1;
        if (place >= 0) values[place] = value;
        else Log.Warning($"{this} has no parameter \"{name}\".");
    }

    private float Get(string name)
    {
        int place = machine?.Find(name) ?? -1;
        return place >= 0 ? values[place] : 0;
    }
}
