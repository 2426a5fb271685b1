/*
 * Base of a list entry that leads gamepad focus, mouse presses and an optional slider or options
 * switcher to one Choose. FindParts has to run first, because it fills the navigation item that
 * gamepad_active and OnMouseOvered use unchecked. SetupSlider and SetupOptions then give the
 * controls their ranges, and only log an error when the control is missing.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A line of a list that can be chosen: a caption, and perhaps a slider or a choice beside it.</summary>
public abstract class MenuEntryGUI : Behaviour, IMenuEntry
{
    public Widget? gamepad_frame;

    /// <summary>Text id of the caption.</summary>
    public string locale_token = "";
    public Call? on_pressed;

    private GamepadNavigationItem _gamepad_item = null!;
    private SmartSlider? _slider;
    private SimpleOptionsSwitcher? _options_switcher;
    private bool _gamepad_active = true;

    public GamepadNavigationItem gamepad_item => _gamepad_item;
    public SmartSlider? slider => _slider;
    public SimpleOptionsSwitcher? options_switcher => _options_switcher;

    public bool gamepad_active
    {
        get => _gamepad_active;
        // Writes the kept flag and the navigation item together, so that the getter agrees with
        // what was last set here.
        set => _gamepad_item.active = _gamepad_active = value;
    }

    public abstract void Show();
    public abstract void OnOut(bool animate);

    public void OnMouseOvered() => _gamepad_item.OnMouseOvered();

    public void OnMousePressed()
    {
        // These conditions hold for the mouse only; the navigation item is given Choose itself and
        // passes them by.
        if (!BaseGUI.for_gamepad && BaseGUI.accepts_choices && !BaseGUI.IsLastClickRightButton()) Choose();
    }

    public void SetupSlider(int value, int min, int max, Action<int>? on_value_changed, int game_key_step = 1, int number_of_steps = 0)
    {
        if (_slider == null)
        {
            Log.Error("Cannot setup slider because slider doesn't exist");
            return;
        }
        // Opens with its game keys off; SetGameKeysEnabled turns them on later, so entries in one
        // list don't all react to the same key.
        _slider.Open(value, min, max, on_value_changed, false, false, game_key_step);
        // Open writes the step count itself, so this has to come after it.
        _slider.number_of_steps = number_of_steps;
    }

    public void SetupOptions(int current_option_index, int max_option_index, string current_option_name, Action<int, Label>? on_changed, bool call_onchanged_on_init = false)
    {
        if (_options_switcher == null) Log.Error("Cannot setup slider because slider doesn't exist");
        else _options_switcher.Init(current_option_index, max_option_index, current_option_name, on_changed, call_onchanged_on_init);
    }

    protected abstract void Choose();

    protected void FindParts(Action on_over)
    {
        _gamepad_item = Node.GetOrAdd<GamepadNavigationItem>();
        _gamepad_item.SetCallbacks(on_over, () => OnOut(true), Choose);
        _slider = Node.GetBelow<SmartSlider>(true);
        _slider?.Init();
        _options_switcher = Node.GetBelow<SimpleOptionsSwitcher>(true);
        // An empty token leaves the caption's present text alone.
        if (locale_token == "" || Node.GetBelow<LocalizedLabel>(true) is not { } caption) return;
        caption.token = locale_token;
        caption.Localize();
    }

    /// <summary>Only the entry in focus hears the keys of its slider or choice.</summary>
    protected void SetGameKeysEnabled(bool enabled)
    {
        if (_slider != null) _slider.game_keys_enabled = enabled;
        if (_options_switcher != null) _options_switcher.game_keys_enabled = enabled;
    }
}
