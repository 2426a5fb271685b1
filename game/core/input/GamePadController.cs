/*
 * Turns a gamepad into game keys and directions, once for each Update. The sticks are read into
 * dir and dir2, then the buttons go through KeyBindings.gamepad_bindings into pressed_keys and
 * holded_keys. After that dir goes to two NavigationSticks, which call back AddPressed and
 * AddHolded when a tilt is to move the focus. Emulated presses join the real ones on the way, but
 * the cheat combination and the search for a button to rebind ask the physical buttons alone.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A gamepad: the phone's own while it reports one, otherwise that of the window.</summary>
public sealed partial class GamePadController : BaseInputController
{
    private enum GuiNavigationAxis
    {
        None = 0,
        Vertical = 1,
        Horizontal = 2,
    }

    private const float AXIS_CHANGE_DELAY = 0.11f;

    /// <summary>
    /// Also the list of buttons that rebinding looks through. A button used in gamepad_bindings
    /// needs an entry here, or reading it from the window throws.
    /// </summary>
    private static readonly Dictionary<GamePadButton, Key> _pad_keys = new()
    {
        [GamePadButton.A] = Key.PadA,
        [GamePadButton.B] = Key.PadB,
        [GamePadButton.X] = Key.PadX,
        [GamePadButton.Y] = Key.PadY,
        [GamePadButton.LB] = Key.PadLB,
        [GamePadButton.RB] = Key.PadRB,
        [GamePadButton.Back] = Key.PadBack,
        [GamePadButton.Start] = Key.PadStart,
        [GamePadButton.DUp] = Key.PadUp,
        [GamePadButton.DDown] = Key.PadDown,
        [GamePadButton.DLeft] = Key.PadLeft,
        [GamePadButton.DRight] = Key.PadRight,
        [GamePadButton.RT] = Key.PadRT,
        [GamePadButton.LT] = Key.PadLT,
    };

    private static readonly GamePadButton[] _shoulders = [GamePadButton.LB, GamePadButton.LT, GamePadButton.RB, GamePadButton.RT];

    private readonly Stick _stick = new();
    private readonly Stick _stick2 = new();
    private readonly NavigationStick vertical_navigation;
    private readonly NavigationStick horizontal_navigation;
    private GuiNavigationAxis _last_gui_navigation_axis;
    private float _gui_navigation_delay;

    public GamePadController()
    {
        // Made here and not beside the fields, because a field initializer cannot hand over this.
        vertical_navigation = new(true, this);
        horizontal_navigation = new(false, this);
    }

    /// <summary>All four shoulder buttons were completed in this frame.</summary>
    public static bool cheat_combination_pressed { get; private set; }

    public static bool active_at_start => false;

    public static IPhonePad? phone_pad { get; set; }

    private static IPhonePad? _available_pad => phone_pad is { Available: true } pad ? pad : null;

    public bool NativeDisconnected => phone_pad is { Disconnected: true };

    public void BeginAndroidFrame() => phone_pad?.BeginFrame();

    /// <summary>
    /// The order matters: ReadButtons may clear the dir that ReadSticks has set, and Navigate needs
    /// the result. CountEmulation comes last, so an emulated button is still held in the frame in
    /// which its time runs out.
    /// </summary>
    public override void Update()
    {
        base.Update();
        ReadSticks();
        ReadButtons();
        // ReadButtons has seen the press by now; left standing, it would be a new press in the
        // next frame too.
        _emulated_key_just_pressed = false;
        Navigate();
        cheat_combination_pressed = IsCheatCombinationPressed();
        CountEmulation();
    }

    public override bool IsActive() => (_available_pad is not null && pressed_keys.Count > 0) || _emulated_key != GamePadButton.None || base.IsActive();

    /// <summary>
    /// The result is null only when no phone pad is available, so a plain false from the phone does
    /// not fall through to the window.
    /// </summary>
    public bool PhysicalPressed(GamePadButton button) => _available_pad?.Pressed(button) ?? Input.WasPressed(_pad_keys[button]);

    public bool PhysicalHeld(GamePadButton button) => _available_pad?.Held(button) ?? Input.IsHeld(_pad_keys[button]);

    /// <summary>The first button that went down in this frame, for rebinding.</summary>
    public bool TryGetPhysicalButtonDown(out GamePadButton button)
    {
        foreach (var candidate in _pad_keys.Keys)
        {
            if (!PhysicalPressed(candidate)) continue;
            button = candidate;
            return true;
        }
        button = GamePadButton.None;
        return false;
    }

    public void AddPressed(GameKey key)
    {
        pressed_keys.Add(key);
        if (SliderKey(key) is { } slider) pressed_keys.Add(slider);
    }

    public void AddHolded(GameKey key)
    {
        AddOnce(holded_keys, key);
        if (SliderKey(key) is { } slider) AddOnce(holded_keys, slider);
    }

    public static void Vibrate(float value, float duration) => Input.Vibrate(value, duration);

    private static GameKey? SliderKey(GameKey key) => key switch
    {
        GameKey.Right => GameKey.SliderInc,
        GameKey.Left => GameKey.SliderDec,
        _ => null,
    };

    /// <summary>
    /// True only in the frame that completes the four: with three held, RT going down gives true,
    /// and holding all of them on gives false, since none was pressed anew.
    /// </summary>
    private bool IsCheatCombinationPressed()
    {
        var just_completed = false;
        foreach (var button in _shoulders)
        {
            if (!PhysicalHeld(button)) return false;
            just_completed |= PhysicalPressed(button);
        }
        return just_completed;
    }

    private void ReadSticks()
    {
        if (_available_pad is { } pad)
        {
            (dir, dir2) = (pad.Left, pad.Right);
            return;
        }
        _stick.Update(Input.LeftStick);
        _stick2.Update(Input.RightStick);
        (dir, dir2) = (_stick.direction, _stick2.direction);
    }

    private void ReadButtons()
    {
        foreach (var (game_key, button) in KeyBindings.gamepad_bindings)
        {
            if (PhysicalPressed(button) || IsEmulatedPress(button)) AddPressed(game_key);
            if (!PhysicalHeld(button) && !IsEmulatedHold(button)) continue;
            AddHolded(game_key);
            // With dir at zero, Navigate sends no stick keys beside the ones the D-pad gives
            // through the table.
            if (IsOnDPad(button)) dir = default;        // for walking, the D-pad goes before the stick
        }
    }

    private static bool IsOnDPad(GamePadButton button) =>
        button is GamePadButton.DUp or GamePadButton.DDown or GamePadButton.DLeft or GamePadButton.DRight;

    private void Navigate()
    {
        if (_emulated_key == GamePadButton.None)
        {
            UpdateStickNavigation(dir);
            return;
        }
        // An emulated direction replaces the real stick for everyone who reads dir. It skips the
        // choice of axis and the rest between axes, as it lies on one axis anyway.
        dir = EmulatedStick() ?? dir;
        UpdateNavigationSticks(dir);
    }

    /// <summary>Lets only the stronger axis move the focus, and rests a moment when the stick changes from one to the other.</summary>
    private void UpdateStickNavigation(Vector2 stick)
    {
        if (stick == default)
        {
            // After a return to the middle, either axis may come next without a rest.
            _last_gui_navigation_axis = GuiNavigationAxis.None;
            UpdateNavigationSticks(default);
            return;
        }
        var axis = Math.Abs(stick.X) > Math.Abs(stick.Y) ? GuiNavigationAxis.Horizontal : GuiNavigationAxis.Vertical;
        // Going from (0.9, 0.3) to (0.3, 0.9) sets the delay to 0.11. With frames of 0.05 the
        // sticks then get zero at 0.11, 0.06 and 0.01, and the fourth frame lets the vertical tilt
        // through. The zeros also reset both NavigationSticks, so that tilt counts as a fresh
        // press.
        if (_last_gui_navigation_axis != GuiNavigationAxis.None && _last_gui_navigation_axis != axis) _gui_navigation_delay = AXIS_CHANGE_DELAY;
        _last_gui_navigation_axis = axis;
        if (_gui_navigation_delay > 0) stick = default;
        _gui_navigation_delay -= Time.Delta;
        UpdateNavigationSticks(axis == GuiNavigationAxis.Horizontal ? stick with { Y = 0 } : stick with { X = 0 });
    }

    private void UpdateNavigationSticks(Vector2 stick)
    {
        vertical_navigation.Update(stick);
        horizontal_navigation.Update(stick);
    }
}
