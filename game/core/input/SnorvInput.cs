using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Where the whole game reads its input, as game keys: the merge of gamepad, keyboard with mouse, and touch controls.
/// It runs before everybody who reads it. See SnorvInput.Keys.cs for how presses repeat and are consumed.
/// </summary>
[UpdateOrder(-1000)]
public sealed partial class SnorvInput : Behaviour
{
    private static SnorvInput? _me;
    private static GamePadController _gamepad = null!;
    private static KeyboardController _keyboard = null!;
    private static bool _gamepad_active = true;

    /// <summary>Added as held in every frame.</summary>
    public GameKey simulate_hold_key;

    /// <summary>Replaces the main direction in every frame.</summary>
    public Vector2 simulate_direction;

    private Vector2 _direction;
    private Vector2 _direction2;

    /// <summary>Keyboard and mouse are in hand.</summary>
    private bool _physical_pointer_active;

    /// <summary>The player took up another device, so hints have to be drawn anew.</summary>
    public static event Action? on_input_changed;

    public static SnorvInput me
    {
        get
        {
            if (_me != null) return _me;
            _gamepad = new();
            _keyboard = new();
            _gamepad_active = GamePadController.active_at_start;
            return _me = SingletonGameObjects.FindOrCreate<SnorvInput>();
        }
    }

    public static IPhoneInput? phone { get; set; }

    public static bool gamepad_active => _gamepad_active;

    public static bool touch_controls_active => !_gamepad_active && HostProfile.IsPhone && !(_me.Alive()?._physical_pointer_active ?? false);

    /// <summary>A phone's own way back comes as this key, and is no keyboard.</summary>
    private static bool is_phone_going_back => HostProfile.IsPhone && Input.IsHeld(Key.Escape);

    public static void Init() => Log.Info($"{me.Node.Name} started");

    public static Vector2 GetDirection() => me._direction;
    public static Vector2 GetDirection2() => me._direction2;

    public static void Vibrate(float value, float duration) => GamePadController.Vibrate(value, duration);

    protected override void OnEnable() => Host.FocusChanged += OnFocusChanged;
    protected override void OnDisable() => Host.FocusChanged -= OnFocusChanged;

    /// <summary>Whoever listened goes with the same world.</summary>
    protected override void OnDestroy() => on_input_changed = null;

    protected override void OnUpdate()
    {
        _gamepad.BeginAndroidFrame();
        ClearFrame();
        if (phone?.RouteCapture(_gamepad) == true)
        {
            _direction2 = default;
            return;
        }
        var touched = Input.Touches.Count > 0;
        phone?.ReadFrame(touched || touch_controls_active);
        _gamepad.Update();
        _keyboard.Update(!touched && phone is not { CapturedTouch: true });
        ChooseDevice(touched);
        TakeKeys();
        UpdateHeldKeys(Time.Delta);
    }

    private void ChooseDevice(bool touched)
    {
        var before = (_gamepad_active, _physical_pointer_active);
        if (touched) (_gamepad_active, _physical_pointer_active) = (false, false);
        else if (_gamepad.IsActive()) _gamepad_active = true;
        else if (_keyboard.IsActive() && !is_phone_going_back) (_gamepad_active, _physical_pointer_active) = (false, true);
        else if (_gamepad.NativeDisconnected) _gamepad_active = false;
        if (before != (_gamepad_active, _physical_pointer_active)) on_input_changed?.Invoke();
    }

    private void TakeKeys()
    {
        BaseInputController current = _gamepad_active ? _gamepad : _keyboard;
        foreach (var key in current.pressed_keys) AddPressed(key);
        foreach (var key in current.holded_keys) AddHolded(key);
        AddHolded(simulate_hold_key);
        _direction = simulate_direction != default ? simulate_direction : current.direction;
        _direction2 = current.direction2;

        if (phone is null) return;
        foreach (var key in phone.Pressed) AddPressed(key);
        foreach (var key in phone.Held) AddHolded(key);
        if (phone.CapturedTouch) _direction = phone.Direction;
    }

    private void ClearFrame()
    {
        _pressed_keys.Clear();
        _holded_keys.Clear();
        _direction = default;
    }

    private void OnFocusChanged(bool focus)
    {
        if (focus) return;
        phone?.Reset();
        ClearFrame();
    }
}
