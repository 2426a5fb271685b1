/*
 * Gathers keyboard, mouse and gamepad state once a frame for Input, which calls ReadKeys first and
 * then takes pointer, wheel, text, sticks and touches. That order matters: ReadKeys also reads the
 * mouse counter, hands the buttons to the fingers and picks the pad, and the later members answer
 * from what it left. Keys and mouse buttons go through ShortPresses, so that a tap between two
 * frames still shows up. In the phone profile the mouse becomes touches.
 */
using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>The devices of the window: keyboard, mouse and whichever gamepad is in hand.</summary>
internal sealed class RaylibInput : IInputSource
{
    /// <summary>A trigger counts as a held button from here on.</summary>
    private const float TriggerHeld = 0.3f;

    /// <summary>The library knows no more of them.</summary>
    private static readonly int[] Pads = [0, 1, 2, 3];

    private static readonly (KeyboardKey Raylib, Key Key)[] Keys = [.. KeyPairs()];
    /// <summary>
    /// Must stand after Keys, as static fields are filled in the order they are written.
    /// </summary>
    private static readonly Dictionary<KeyboardKey, Key> ByRaylib = Keys.ToDictionary(k => k.Raylib, k => k.Key);

    /// <summary>
    /// Shared by ReadPad and IsUsed. The triggers are left to IsPulled, which also looks at their
    /// axes.
    /// </summary>
    private static readonly (GamepadButton Raylib, Key Key)[] Buttons =
    [
        (GamepadButton.RightFaceDown, Key.PadA), (GamepadButton.RightFaceRight, Key.PadB),
        (GamepadButton.RightFaceLeft, Key.PadX), (GamepadButton.RightFaceUp, Key.PadY),
        (GamepadButton.LeftTrigger1, Key.PadLB), (GamepadButton.RightTrigger1, Key.PadRB),
        (GamepadButton.MiddleLeft, Key.PadBack), (GamepadButton.MiddleRight, Key.PadStart),
        (GamepadButton.LeftThumb, Key.PadLeftStick), (GamepadButton.RightThumb, Key.PadRightStick),
        (GamepadButton.LeftFaceUp, Key.PadUp), (GamepadButton.LeftFaceRight, Key.PadRight),
        (GamepadButton.LeftFaceDown, Key.PadDown), (GamepadButton.LeftFaceLeft, Key.PadLeft),
    ];

    private readonly MouseFingers fingers = new();
    private readonly XServer? server;
    private readonly IMouseCounter? mouse;
    /// <summary>
    /// Indexed by Key. The entries are structs that remember earlier frames, so call them in the
    /// array; a copy would lose what it learns.
    /// </summary>
    private readonly ShortPresses[] shortPresses = new ShortPresses[(int)Key.MouseMiddle + 1];
    /// <summary>
    /// Presses counted in this frame, keyboard only: a key mapped at or above MouseLeft would fall
    /// outside.
    /// </summary>
    private readonly int[] tapped = new int[(int)Key.MouseLeft];

    /// <summary>The one in hand. What the system counts first may be no gamepad: some keyboards and touchpads call themselves joysticks.</summary>
    private int pad;

    /// <summary>
    /// No pad was in use in the last frame. It starts false, so even the first change of pads needs
    /// a frame at rest before it.
    /// </summary>
    private bool padsRest;

    /// <summary>On the thread that has opened the window.</summary>
    public RaylibInput()
    {
        server = XServer.Open();
        // Without either counter the wheel comes from Raylib and the counts are 0, so only buttons
        // found down are seen.
        mouse = (IMouseCounter?)server ?? WindowsMouse.Open();
        WordBuilding.LeaveOff();
    }

    public Vector2 Pointer => HostProfile.IsPhone ? fingers.LastPoint : MousePoint;
    private static Vector2 MousePoint => FromTop(Raylib.GetMousePosition());
    public Vector2 Scroll => mouse?.Notches ?? Raylib.GetMouseWheelMoveV();

    /// <summary>Unlike the keyboard, a pad is heard also by who lies behind another window.</summary>
    private bool HearsPad => Host.HasFocus && Raylib.IsGamepadAvailable(pad);
    public Vector2 LeftStick => HearsPad ? Stick(pad, GamepadAxis.LeftX, GamepadAxis.LeftY) : default;
    public Vector2 RightStick => HearsPad ? Stick(pad, GamepadAxis.RightX, GamepadAxis.RightY) : default;

    public string Typed
    {
        get
        {
            // Empties Raylib's queue of letters, so a second reading in the same frame finds
            // nothing more.
            string typed = "";
            for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed()) typed += char.ConvertFromUtf32(letter);
            return typed;
        }
    }

    public string? PrintedOn(Key key) => KeyCaps.Find(key, server);

    public void ReadKeys(bool[] held)
    {
        ReadKeyboard(held);
        // Before ReadMouse, which asks for these counts. With the pointer elsewhere they are
        // dropped, so a click there is not made up for here.
        mouse?.Read(ours: Raylib.IsCursorOnScreen());
        ReadMouse(held);
        ReadPad(held);
    }

    private void ReadKeyboard(bool[] held)
    {
        Array.Clear(tapped);
        for (int tap = Raylib.GetKeyPressed(); tap != 0; tap = Raylib.GetKeyPressed())
            if (ByRaylib.TryGetValue((KeyboardKey)tap, out var key)) tapped[(int)key]++;
        // Asked in each frame, held or not, as ShortPresses compares frames. A tap already over is
        // counted 1 with nothing down, which leaves 1 owed, and the next frame reports it held.
        // Or-ing keeps what was injected.
        foreach (var (raylib, key) in Keys) held[(int)key] |= shortPresses[(int)key].IsHeld(Raylib.IsKeyDown(raylib), tapped[(int)key]);
    }

    private void ReadMouse(bool[] held)
    {
        bool left = IsHeld(Key.MouseLeft, MouseButton.Left, 1), right = IsHeld(Key.MouseRight, MouseButton.Right, 3);
        // Before the writes below, or a button used as a finger would be held as a mouse button as
        // well.
        if (HostProfile.IsPhone) fingers.Take(ref left, ref right, MousePoint);
        held[(int)Key.MouseLeft] |= left;
        held[(int)Key.MouseRight] |= right;
        held[(int)Key.MouseMiddle] |= IsHeld(Key.MouseMiddle, MouseButton.Middle, 2);
    }

    /// <param name="number">The counter's for the button.</param>
    private bool IsHeld(Key key, MouseButton button, int number) => shortPresses[(int)key].IsHeld(Raylib.IsMouseButtonDown(button), mouse?.Pressed(number) ?? 0);

    private void ReadPad(bool[] held)
    {
        FindPadInHand();
        if (!HearsPad) return;
        foreach (var (raylib, key) in Buttons) if (Raylib.IsGamepadButtonDown(pad, raylib)) held[(int)key] = true;
        if (IsPulled(GamepadAxis.LeftTrigger, GamepadButton.LeftTrigger2)) held[(int)Key.PadLT] = true;
        if (IsPulled(GamepadAxis.RightTrigger, GamepadButton.RightTrigger2)) held[(int)Key.PadRT] = true;
    }

    /// <summary>The first one used after a rest: some helpers show one pad as two, the second a little later and with its buttons exchanged.</summary>
    private void FindPadInHand()
    {
        // The current pad wins while used, else the lowest one used, or -1. If pad 0 is let go
        // while 1 is held, used is 1 but padsRest is still false, so 0 stays until a frame finds
        // no pad in use.
        int used = IsUsed(pad) ? pad : Array.FindIndex(Pads, IsUsed);
        if (padsRest && used >= 0) pad = used;
        padsRest = used < 0;
    }

    private static bool IsUsed(int pad)
    {
        if (!Raylib.IsGamepadAvailable(pad)) return false;
        foreach (var (raylib, _) in Buttons) if (Raylib.IsGamepadButtonDown(pad, raylib)) return true;
        // Settle drops a worn stick's drift, which would otherwise keep the pads from coming to
        // rest.
        return Input.Settle(Stick(pad, GamepadAxis.LeftX, GamepadAxis.LeftY)) != default || Input.Settle(Stick(pad, GamepadAxis.RightX, GamepadAxis.RightY)) != default;
    }

    // Triggers rest at -1, but some pads report 0 until they are first pulled.
    private bool IsPulled(GamepadAxis axis, GamepadButton button) =>
        Raylib.IsGamepadButtonDown(pad, button) || Raylib.GetGamepadAxisMovement(pad, axis) > TriggerHeld;

    /// <summary>A desktop has no fingers of its own; the phone profile makes them of the mouse.</summary>
    public void ReadTouches(List<Touch> touches)
    {
        if (HostProfile.IsPhone) fingers.Read(touches);
    }

    public void Vibrate(float strength, float seconds)
    {
        if (HearsPad) Raylib.SetGamepadVibration(pad, strength, strength, seconds);
    }

    /// <summary>
    /// Raylib counts a stick pushed down as positive, while Input has y up.
    /// </summary>
    private static Vector2 Stick(int pad, GamepadAxis x, GamepadAxis y) => new(Raylib.GetGamepadAxisMovement(pad, x), -Raylib.GetGamepadAxisMovement(pad, y));

    private static Vector2 FromTop(Vector2 point) => new(point.X, Screen.Height - point.Y);

    /// <summary>Both enumerations name most keys alike.</summary>
    private static IEnumerable<(KeyboardKey, Key)> KeyPairs()
    {
        // GetValues repeats a value that has two names, and ByRaylib could not be built with the
        // same key twice.
        foreach (var raylib in Enum.GetValues<KeyboardKey>().Distinct())
            if (Find(raylib) is { } key) yield return (raylib, key);
    }

    /// <summary>
    /// Digits go by distance: Five lies 5 after Zero and becomes Alpha0 + 5, so both enumerations
    /// need them in a row. Names that differ are listed, the rest are matched by name, and null
    /// leaves a key out.
    /// </summary>
    private static Key? Find(KeyboardKey raylib) => raylib switch
    {
        KeyboardKey.Null or KeyboardKey.Back or KeyboardKey.Menu => null,
        >= KeyboardKey.Zero and <= KeyboardKey.Nine => Key.Alpha0 + (raylib - KeyboardKey.Zero),
        >= KeyboardKey.Kp0 and <= KeyboardKey.Kp9 => Key.Keypad0 + (raylib - KeyboardKey.Kp0),
        KeyboardKey.Apostrophe => Key.Quote,
        KeyboardKey.Equal => Key.Equals,
        KeyboardKey.Grave => Key.BackQuote,
        KeyboardKey.Enter => Key.Return,
        KeyboardKey.Up => Key.UpArrow,
        KeyboardKey.Down => Key.DownArrow,
        KeyboardKey.Left => Key.LeftArrow,
        KeyboardKey.Right => Key.RightArrow,
        KeyboardKey.KpDecimal => Key.KeypadPeriod,
        KeyboardKey.KpDivide => Key.KeypadDivide,
        KeyboardKey.KpMultiply => Key.KeypadMultiply,
        KeyboardKey.KpSubtract => Key.KeypadMinus,
        KeyboardKey.KpAdd => Key.KeypadPlus,
        KeyboardKey.KpEnter => Key.KeypadEnter,
        KeyboardKey.KpEqual => Key.KeypadEquals,
        KeyboardKey.KeyboardMenu => Key.Menu,
        _ => Enum.TryParse<Key>(raylib.ToString(), out var same) ? same : null,
    };
}
