using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An entry of the list of lessons: a page to open again, or something of its own.</summary>
public sealed class TutorialItemGUI : Behaviour, IMenuEntry
{
    public Widget? gamepad_frame;
    public string locale_token = "";

    /// <summary>The page that it opens, by its node's name.</summary>
    public Node? tutorial_window_obj;
    public Call? on_pressed;

    private BaseTutorialGUI? _menu;
    private GamepadNavigationItem _gamepad_item = null!;
    private SmartSlider? _slider;
    private SimpleOptionsSwitcher? _options_switcher;
    private bool _gamepad_active = true;

    public GamepadNavigationItem gamepad_item => _gamepad_item;

    public bool gamepad_active
    {
        get => _gamepad_active;
        set => _gamepad_item.active = _gamepad_active = value;
    }

    public void Init(BaseTutorialGUI menu)
    {
        _menu = menu;
        _gamepad_item = Node.GetOrAdd<GamepadNavigationItem>();
        _gamepad_item.SetCallbacks(OnOver, () => OnOut(true), OnTutorialItemSelect);
        _slider = Node.GetBelow<SmartSlider>(true);
        _slider?.Init();
        _options_switcher = Node.GetBelow<SimpleOptionsSwitcher>(true);
        if (Node.GetBelow<LocalizedLabel>(true) is { } caption)
        {
            caption.token = locale_token;
            caption.Localize();
        }
        WidgetExtensions.InitEventTriggers(this, OnMouseOvered, null, OnMousePressed, clear_previous: true);
    }

    public void Show() => OnOut(false);

    public void OnMouseOvered() => _gamepad_item.OnMouseOvered();

    public void OnMousePressed()
    {
        if (!BaseGUI.for_gamepad && BaseGUI.accepts_choices && !BaseGUI.IsLastClickRightButton()) OnTutorialItemSelect();
    }

    public void OnOver()
    {
        gamepad_frame?.Node.SetActive(true);
        _menu?.UpdatTip(true);
        SetGameKeysEnabled(true);
        if (!Sounds.WasAnySoundPlayedThisFrame()) Sounds.OnGUIHover(Sounds.ElementType.Button);
    }

    public void OnOut(bool animate)
    {
        gamepad_frame?.Node.SetActive(false);
        SetGameKeysEnabled(false);
    }

    public void OnTutorialItemSelect()
    {
        on_pressed?.Run(Node);
        if (tutorial_window_obj is { } page)
        {
            GUIElements.me.tutorial_windows_gui.OnPressedTutorialWindowOpen();
            GUIElements.me.tutorial.Open(page.Name);
        }
        Sounds.OnGUIClick();
    }

    public void SetupSlider(int value, int min, int max, Action<int>? on_value_changed, int game_key_step = 1, int number_of_steps = 0)
    {
        if (_slider == null)
        {
            Log.Error("Cannot setup slider because slider doesn't exist");
            return;
        }
        _slider.Open(value, min, max, on_value_changed, false, false, game_key_step);
        _slider.number_of_steps = number_of_steps;
    }

    public void SetupOptions(int current_option_index, int max_option_index, string current_option_name, Action<int, Label>? on_changed, bool call_onchanged_on_init = false)
    {
        if (_options_switcher == null) Log.Error("Cannot setup slider because slider doesn't exist");
        else _options_switcher.Init(current_option_index, max_option_index, current_option_name, on_changed, call_onchanged_on_init);
    }

    private void SetGameKeysEnabled(bool enabled)
    {
        if (_slider != null) _slider.game_keys_enabled = enabled;
        if (_options_switcher != null) _options_switcher.game_keys_enabled = enabled;
    }
}
