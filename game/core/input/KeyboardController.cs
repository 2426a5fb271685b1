/*
 * Reads the keyboard and mouse of a frame into pressed_keys, holded_keys and dir. Keys go through
 * KeyBindings.keyboard_bindings, while the arrows in windows, Enter and the mouse clicks have
 * fixed meanings of their own. An open window changes how arrows and Enter are read, so ReadKeys
 * and ReadArrows share that work between them. The direction is taken last, from the held game
 * keys and not from the keys themselves.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keyboard and mouse.</summary>
public sealed class KeyboardController : BaseInputController
{
    private const float DOUBLE_CLICK_DELAY = 0.5f;

    /// <summary>Squared pixels. A hand resting on the table moves the mouse less.</summary>
    private const float MIN_POINTER_MOVE = 4;

    /// <summary>
    /// Left and right stand here twice, because one arrow both moves the focus and shifts a slider.
    /// </summary>
    private static readonly (Key, GameKey)[] _arrows =
    [
        (Key.UpArrow, GameKey.Up), (Key.DownArrow, GameKey.Down), (Key.LeftArrow, GameKey.Left), (Key.RightArrow, GameKey.Right),
        (Key.LeftArrow, GameKey.SliderDec), (Key.RightArrow, GameKey.SliderInc),
    ];

    private double _last_click_time = double.NegativeInfinity;
    private Vector2 _last_pointer_position;
    private bool _pointer_sampled;

    /// <summary>The mouse did something in this frame.</summary>
    public bool PointerActive { get; private set; }

    public override void Update() => Update(true);

    /// <summary>The mouse is left out while fingers are on the screen: they move it too.</summary>
    public void Update(bool allow_mouse)
    {
        base.Update();
        ReadPointer(allow_mouse);
        ReadKeys();
        ReadArrows();
        ReadEnter();
        if (allow_mouse) ReadButtons();
        dir = new(Axis(GameKey.Left, GameKey.Right), Axis(GameKey.Down, GameKey.Up));
    }

    public override bool IsActive() => PointerActive || pressed_keys.Count > 0 || base.IsActive();

    private void ReadPointer(bool allow_mouse)
    {
        var position = Input.Pointer;
        // Measured from the last frame only: a step of (2, 0) gives 4 and counts, (1, 1) gives 2
        // and does not.
        var moved = _pointer_sampled && Vector2.DistanceSquared(position, _last_pointer_position) >= MIN_POINTER_MOVE;
        // The left and right buttons reach IsActive through pressed_keys. The middle one has no
        // entry in mouse_bindings by default, so it is counted here.
        PointerActive = allow_mouse && (moved || Input.Scroll != default || Input.IsHeld(Key.MouseMiddle));
        _last_pointer_position = position;
        // After a frame without the mouse the old position is worthless, so the next frame only
        // takes a new one and the jump is no movement.
        _pointer_sampled = allow_mouse;
    }

    private void ReadKeys()
    {
        var in_windows = !OpenWindows.none;
        foreach (var (game_key, keys) in KeyBindings.keyboard_bindings)
        {
            foreach (var key in keys)
            {
                // ReadArrows gives the arrows their meaning in windows. Enter already selects
                // there, so if it were also the key for the inventory, one press would do both;
                // outside windows it keeps that meaning.
                if (in_windows && (IsArrow(key) || (IsEnter(key) && KeyBindings.IsHeardInWindows(game_key)))) continue;
                if (Input.WasPressed(key)) AddOnce(pressed_keys, game_key);
                if (Input.IsHeld(key)) AddOnce(holded_keys, game_key);
            }
        }
    }

    /// <summary>Whatever the keys were changed to, the arrows steer every window, and do nothing else there.</summary>
    private void ReadArrows()
    {
        if (OpenWindows.none) return;
        foreach (var (arrow, game_key) in _arrows)
        {
            if (Input.WasPressed(arrow)) AddOnce(pressed_keys, game_key);
            if (Input.IsHeld(arrow)) AddOnce(holded_keys, game_key);
        }
    }

    private static bool IsArrow(Key key) => key is Key.UpArrow or Key.DownArrow or Key.LeftArrow or Key.RightArrow;
    private static bool IsEnter(Key key) => key is Key.Return or Key.KeypadEnter;

    /// <summary>Enter chooses in every menu, whatever it was given to. It stands in no table, so that it cannot be lost.</summary>
    private void ReadEnter()
    {
        // Only the press is passed on; holding Enter does not hold Select.
        if (Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter)) AddOnce(pressed_keys, GameKey.Select);
    }

    private void ReadButtons()
    {
        if (Input.WasPressed(Key.MouseLeft))
        {
            pressed_keys.Add(GameKey.LeftClick);
            CheckDoubleClick();
        }
        if (Input.WasPressed(Key.MouseRight)) pressed_keys.Add(GameKey.RightClick);
        if (Input.IsHeld(Key.MouseLeft)) holded_keys.Add(GameKey.LeftClick);
        if (Input.IsHeld(Key.MouseRight)) holded_keys.Add(GameKey.RightClick);

        var clicked = Input.WasPressed(Key.MouseLeft) || Input.WasPressed(Key.MouseRight);
        // This asks for the left shift key itself, so giving Dash another key changes nothing
        // here.
        if (clicked && Input.IsHeld(Key.LeftShift)) pressed_keys.Add(GameKey.MoveAllStack);

        AddBound(GameKey.LeftClick, Key.MouseLeft);
        AddBound(GameKey.RightClick, Key.MouseRight);
        AddBound(GameKey.None, Key.MouseMiddle);
    }

    /// <summary>A third click begins a new pair.</summary>
    private void CheckDoubleClick()
    {
        // Clicks at 1.0, 1.3 and 1.5 seconds: the first is stored, the second makes the pair and
        // sets the time back to minus infinity, so the third is stored as a first one again.
        // Unscaled time keeps this working while the game's time stands still.
        if (Time.UnscaledNow - _last_click_time > DOUBLE_CLICK_DELAY)
        {
            _last_click_time = Time.UnscaledNow;
            return;
        }
        pressed_keys.Add(GameKey.DoubleClick);
        _last_click_time = double.NegativeInfinity;
    }

    private void AddBound(GameKey click, Key button)
    {
        if (!KeyBindings.mouse_bindings.TryGetValue(click, out var bound)) return;
        foreach (var game_key in bound)
        {
            if (Input.WasPressed(button)) pressed_keys.Add(game_key);
            if (Input.IsHeld(button)) holded_keys.Add(game_key);
        }
    }

    /// <summary>
    /// Opposite keys held together cancel out to 0. A diagonal is (1, 1), which is longer than 1
    /// and is not shortened here.
    /// </summary>
    private int Axis(GameKey less, GameKey more) => (holded_keys.Contains(more) ? 1 : 0) - (holded_keys.Contains(less) ? 1 : 0);
}
