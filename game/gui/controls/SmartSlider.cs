/*
 * Maps a sliding fraction to a whole number between two limits and keeps an optional text field in
 * step with it. Init finds the parts and has to run before Open, which sets the limits, callback
 * and starting number. Dragging arrives in OnSliderChanged, typing in OnInputFieldChanged, and
 * keys in OnUpdate; the latter two go through SetValue, which clamps. The number is not stored but
 * worked out from the slider's position, while _prev_value remembers what was last reported.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A slider for whole numbers, with its limits written beside it and perhaps a field to type the number into.</summary>
public sealed class SmartSlider : Behaviour
{
    private const int GAMEPAD_FAST_SLIDER_CHANGE_VALUE = 10;
    /// <summary>
    /// Open puts this into _prev_value so that the starting number counts as a change; it has to
    /// lie outside the limits in use.
    /// </summary>
    private const int NEVER_REPORTED = -9999;

    public Label? min_counter;
    public Label? max_counter;

    /// <summary>One step of the slider a number, instead of gliding.</summary>
    public bool auto_steps;

    private Label? _input_label;
    private TextInput? _input_field;
    private HitArea? _input_collider;
    private Slider _slider = null!;
    private int _min;
    private int _max;
    private int _step_for_game_keys = 1;
    private int _prev_value;
    private bool _input_field_enabled;
    private bool _opening;
    private Action<int>? _on_value_changed;

    public bool game_keys_enabled { get; set; }

    public bool input_field_enabled
    {
        get => _input_field_enabled;
        set
        {
            _input_field_enabled = value;
            if (_input_collider != null) _input_collider.Enabled = value;
        }
    }

    /// <summary>
    /// With limits 10 and 20, a slider at 0.34 gives 10 + round(3.4) = 13.
    /// </summary>
    public int value => _min + (int)MathF.Round(_slider.Value * (_max - _min));

    public int number_of_steps
    {
        get => _slider.Steps;
        set => _slider.Steps = value;
    }

    public void Init()
    {
        _slider = Node.GetBelow<Slider>(true)!;
        _slider.Changed.Set(OnSliderChanged);
        _input_field = Node.GetBelow<TextInput>(true);
        if (_input_field == null) return;
        _input_label = _input_field.Label ?? _input_field.Node.GetBelow<Label>(true);
        _input_collider = _input_field.Node.GetOrAdd<HitArea>();
        _input_field.Changed.Set(OnInputFieldChanged);
        _input_field.Submitted.Set(OnInputFieldSubmit);
    }

    /// <summary>The callback hears the first value at once.</summary>
    public void Open(int start_value, int min, int max, Action<int>? on_value_changed, bool with_input_field, bool with_game_keys, int step_for_game_keys)
    {
        (_min, _max, _prev_value) = (min, max, NEVER_REPORTED);
        // Both limits count as steps: 0 to 5 makes 6. Zero is given for gliding.
        number_of_steps = auto_steps ? _max - _min + 1 : 0;
        if (min_counter != null) min_counter.Text = Text(min);
        if (max_counter != null) max_counter.Text = Text(max);
        _on_value_changed = on_value_changed;
        input_field_enabled = with_input_field;
        game_keys_enabled = with_game_keys;
        // At least 1, so a step of zero or less can't stall or reverse the keys.
        _step_for_game_keys = Math.Max(1, step_for_game_keys);
        // Keeps OnSliderChanged from clicking while the window is only being filled.
        _opening = true;
        SetValue(start_value, false);
        OnSliderChanged();
        _opening = false;
    }

    public void SetValue(int new_value, bool invoke_callback)
    {
        new_value = Math.Clamp(new_value, _min, _max);
        // Equal limits would divide by zero, so the slider rests at 0 then. Otherwise 15 between
        // 10 and 20 becomes 0.5.
        _slider.Value = _max == _min ? 0 : (new_value - _min) / (float)(_max - _min);
        if (invoke_callback) _on_value_changed?.Invoke(value);
    }

    public void ChangeValue(int delta) => SetValue(value + delta, true);

    public void OnSliderChanged()
    {
        // Many positions of a gliding slider round to the same number; it is reported once, until
        // another number comes.
        if (value == _prev_value) return;
        _prev_value = value;
        ShowValue();
        _on_value_changed?.Invoke(value);
        if (!_opening && !Sounds.WasAnySoundPlayedThisFrame()) Sounds.OnGUIClick();
    }

    public void OnInputFieldChanged()
    {
        // Text that is no whole number, such as an emptied field, leaves the slider where it is.
        if (!input_field_enabled || !int.TryParse(_input_field!.Value, CultureInfo.InvariantCulture, out var typed)) return;
        // With limits 0 and 100, a typed 250 counts as 100; OnInputFieldSubmit writes the clamped
        // number back into the field.
        typed = Math.Clamp(typed, _min, _max);
        if (typed != value) SetValue(typed, true);
    }

    public void OnInputFieldSubmit()
    {
        if (!input_field_enabled) return;
        if (_input_field!.IsSelected) Pointer.Selected = null;
        _input_field.Value = Text(value);
        OnSliderChanged();
    }

    protected override void OnUpdate()
    {
        // While the field is selected, keys belong to the typing and must not move the slider too.
        if (!game_keys_enabled || _input_field is { IsSelected: true }) return;
        TypeAtOnce();
        if (SnorvInput.GetKeyDown(GameKey.SliderInc)) ChangeValue(_step_for_game_keys);
        else if (SnorvInput.GetKeyDown(GameKey.SliderDec)) ChangeValue(-_step_for_game_keys);
        else if (SnorvInput.GetKeyDown(GameKey.PrevTab)) ChangeValue(-GAMEPAD_FAST_SLIDER_CHANGE_VALUE);
        else if (SnorvInput.GetKeyDown(GameKey.NextTab)) ChangeValue(GAMEPAD_FAST_SLIDER_CHANGE_VALUE);
    }

    /// <summary>The first digit needs no click into the field before.</summary>
    private void TypeAtOnce()
    {
        if (!input_field_enabled || _input_field == null || Input.Typed is not [>= '0' and <= '9', ..]) return;
        _input_field.Value = "";
        Pointer.Selected = _input_field;
    }

    /// <summary>Writes the number, but not under the hands of somebody who is typing.</summary>
    private void ShowValue()
    {
        if (_input_field is { IsSelected: false }) _input_field.Value = Text(value);
        else if (_input_field == null && _input_label != null) _input_label.Text = Text(value);
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
