using System.Numerics;

namespace Hollowmere.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, int TapCount = 1)
{
    /// <summary>False in the frame that tells of its end.</summary>
    public bool IsDown => Phase is not (TouchPhase.Ended or TouchPhase.Canceled);
}

/// <summary>
/// The devices as one: what is held and what changed since the last frame. Each frame it takes the state of its
/// <see cref="Source"/> (the window's devices, or nothing), with whatever tests and scripted play inject on top.
/// Screen points are pixels from the lower left corner, y up.
/// </summary>
public static class Input
{
    private const int Codes = 400;

    /// <summary>So far from the middle a worn stick comes to rest. Nobody pushes it there, and it must not keep others from the keyboard.</summary>
    private const float Wear = 0.24f;

    private static readonly bool[] Now = new bool[Codes];
    private static readonly bool[] Before = new bool[Codes];
    private static readonly bool[] Injected = new bool[Codes];
    private static readonly List<Touch> CurrentTouches = [];
    private static readonly List<Touch> InjectedTouches = [];
    private static Vector2? injectedPointer;
    private static Vector2 injectedScroll;
    private static string injectedText = "";
    private static readonly Vector2[] InjectedSticks = new Vector2[2];

    static Input() => FrameLoop.On(Moment.Input, Read);

    /// <summary>The real devices; null when there is no window.</summary>
    public static IInputSource? Source { get; set; }

    public static Vector2 Pointer { get; private set; }
    public static Vector2 Scroll { get; private set; }

    /// <summary>What was typed since the last frame.</summary>
    public static string Typed { get; private set; } = "";

    public static IReadOnlyList<Touch> Touches => CurrentTouches;
    public static Vector2 LeftStick { get; private set; }
    public static Vector2 RightStick { get; private set; }

    /// <summary>Shakes the gamepad, where it can; strength from 0 to 1.</summary>
    public static void Vibrate(float strength, float seconds) => Source?.Vibrate(strength, seconds);

    public static bool IsHeld(Key key) => Now[(int)key];
    public static bool WasPressed(Key key) => Now[(int)key] && !Before[(int)key];
    public static bool WasReleased(Key key) => !Now[(int)key] && Before[(int)key];

    /// <summary>
    /// What is printed on a key, if the system knows. Keys are told apart by their place and called as on an American
    /// keyboard; a French one has a Z in the place of the W.
    /// </summary>
    public static string? PrintedOn(Key key) => Source?.PrintedOn(key);

    /// <summary>The first key pressed in this frame, for rebinding; None when there is none.</summary>
    public static Key AnyPressed
    {
        get
        {
            for (int i = 1; i < Codes; i++) if (Now[i] && !Before[i]) return (Key)i;
            return Key.None;
        }
    }

    // ---- injection, by tests and scripted play; it lasts until taken back

    public static void Hold(Key key) => Injected[(int)key] = true;
    public static void Release(Key key) => Injected[(int)key] = false;
    public static void MovePointer(Vector2? to) => injectedPointer = to;
    public static void Turn(Vector2 scroll) => injectedScroll += scroll;
    public static void Type(string text) => injectedText += text;
    public static void PutTouch(Touch touch) => InjectedTouches.Add(touch);
    public static void Push(Vector2 leftStick, Vector2 rightStick = default) => (InjectedSticks[0], InjectedSticks[1]) = (leftStick, rightStick);

    /// <summary>Takes everything injected back and forgets what is held.</summary>
    public static void Clear()
    {
        Array.Clear(Injected);
        Array.Clear(Now);
        Array.Clear(Before);
        Array.Clear(InjectedSticks);
        InjectedTouches.Clear();
        CurrentTouches.Clear();
        (injectedPointer, injectedScroll, injectedText, Pointer, Scroll, Typed) = (null, default, "", default, default, "");
    }

    private static void Read()
    {
        Now.CopyTo(Before, 0);
        Injected.CopyTo(Now, 0);
        CurrentTouches.Clear();
        CurrentTouches.AddRange(InjectedTouches);
        InjectedTouches.Clear();
        (Scroll, Typed, LeftStick, RightStick) = (injectedScroll, injectedText, InjectedSticks[0], InjectedSticks[1]);
        (injectedScroll, injectedText) = (default, "");
        if (Source is { } source)
        {
            source.ReadKeys(Now);
            Pointer = source.Pointer;
            Scroll += source.Scroll;
            Typed += source.Typed;
            if (LeftStick == default) LeftStick = Settle(source.LeftStick);
            if (RightStick == default) RightStick = Settle(source.RightStick);
            source.ReadTouches(CurrentTouches);
        }
        Pointer = injectedPointer ?? Pointer;
    }

    internal static Vector2 Settle(Vector2 stick) => stick.Length() > Wear ? stick : default;
}

/// <summary>Real devices. Keys are added to what is already held.</summary>
public interface IInputSource
{
    void ReadKeys(bool[] held);
    void ReadTouches(List<Touch> touches);
    Vector2 Pointer { get; }
    Vector2 Scroll { get; }
    string Typed { get; }
    Vector2 LeftStick { get; }
    Vector2 RightStick { get; }
    string? PrintedOn(Key key);
    void Vibrate(float strength, float seconds);
}
