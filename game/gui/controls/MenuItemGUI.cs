using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An entry of a menu: a caption, what happens when it is chosen, and perhaps a slider or a choice beside it.</summary>
public sealed class MenuItemGUI : Behaviour, IMenuEntry
{
    private const float GAMEPAD_SELECTION_ANIM_TIME = 0;
    private const int SINK_DEPTH = 2;

    public Widget? gamepad_frame;

    /// <summary>Shown in the frame while the mouse holds the entry down.</summary>
    public Sprite? pressed_sprite;

    /// <summary>Text id of the caption.</summary>
    public string locale_token = "";
    public Call? on_pressed;

    /// <summary>For the window that owns the entry.</summary>
    public Node? additional_go;

    private BaseMenuGUI? _menu;
    private GamepadNavigationItem _gamepad_item = null!;
    private SmartSlider? _slider;
    private SimpleOptionsSwitcher? _options_switcher;
    private bool _gamepad_active = true;
    private bool _overed;
    private Sprite? _raised_sprite;

    private Action? mobileAction;
    private HitArea? mobileValueCollider;
    private EventTrigger? mobileValueTrigger;

    public GamepadNavigationItem gamepad_item => _gamepad_item;
    public SmartSlider? slider => _slider;
    public SimpleOptionsSwitcher? options_switcher => _options_switcher;

    public bool gamepad_active
    {
        get => _gamepad_active;
        set => _gamepad_item.active = _gamepad_active = value;
    }

    public void Init(BaseMenuGUI menu)
    {
        _menu = menu;
        _gamepad_item = Node.GetOrAdd<GamepadNavigationItem>();
        _gamepad_item.SetCallbacks(OnOver, () => OnOut(true), OnMenuItemSelect);
        _slider = Node.GetBelow<SmartSlider>(true);
        _slider?.Init();
        _options_switcher = Node.GetBelow<SimpleOptionsSwitcher>(true);
        if (Node.GetBelow<LocalizedLabel>(true) is { } caption && locale_token != "")
        {
            caption.token = locale_token;
            caption.Localize();
        }
        if (Get<EventTrigger>() is not { Clicked.Count: > 0 })
            ListenToMouse();
    }

    public void Show()
    {
        _overed = false;
        Rise();
        HideFrame();
    }

    public void OnMousePressed()
    {
        if (!BaseGUI.for_gamepad && BaseGUI.accepts_choices && !BaseGUI.IsLastClickRightButton()) OnMenuItemSelect();
    }

    public void OnMenuItemSelect()
    {
        if (mobileAction != null) mobileAction();
        else on_pressed?.Run(Node);
        Sounds.OnGUIClick();
    }

    public void OnMouseOvered() => _gamepad_item.OnMouseOvered();

    public void OnOver()
    {
        if (gamepad_frame != null)
        {
            gamepad_frame.Node.SetActive(true);
            WidgetExtensions.ChangeAlpha(gamepad_frame, 0, 1, GAMEPAD_SELECTION_ANIM_TIME);
        }
        _overed = true;
        _menu?.UpdatTip(true);
        SetGameKeysEnabled(true);
        if (!Sounds.WasAnySoundPlayedThisFrame()) Sounds.OnGUIHover(Sounds.ElementType.Button);
    }

    public void OnOut(bool animate)
    {
        _overed = false;
        if (!animate || gamepad_frame == null) HideFrame();
        else
            WidgetExtensions.ChangeAlpha(gamepad_frame, 1, 0, GAMEPAD_SELECTION_ANIM_TIME, () =>
            {
                if (!_overed) HideFrame();
            });
        SetGameKeysEnabled(false);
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

    /// <summary>On a touch screen the entry's value becomes a button (null: a choice with arrows again).</summary>
    public void SetMobileAction(Action? action)
    {
        mobileAction = action;
        if (_options_switcher?.label is not { } label) return;
        _options_switcher.SetMobileActionMode(action != null);
        if (action != null && mobileValueTrigger == null)
        {
            mobileValueTrigger = label.Node.GetOrAdd<EventTrigger>();
            mobileValueTrigger.Clicked.Add(OnMenuItemSelect);
            mobileValueCollider = label.Node.GetOrAdd<HitArea>();
        }
        if (mobileValueCollider != null) mobileValueCollider.Enabled = action != null;
    }

    /// <summary>It sinks when it is pressed and acts when it is let go, so that the mouse can still leave it.</summary>
    private void ListenToMouse()
    {
        WidgetExtensions.InitEventTriggers(this, OnMouseOvered, null, Sink, clear_previous: true);
        var trigger = Get<EventTrigger>()!;
        trigger.Released.Set(Rise);
        trigger.Clicked.Set(OnMousePressed);
    }

    private void Sink()
    {
        if (_raised_sprite != null || pressed_sprite == null || BaseGUI.for_gamepad || gamepad_frame is not Picture frame) return;
        (_raised_sprite, frame.Sprite) = (frame.Sprite, pressed_sprite);
        MoveCaption(-SINK_DEPTH);
    }

    private void Rise()
    {
        if (_raised_sprite == null) return;
        ((Picture)gamepad_frame!).Sprite = _raised_sprite;
        _raised_sprite = null;
        MoveCaption(SINK_DEPTH);
    }

    private void MoveCaption(int by)
    {
        if (Node.GetBelow<LocalizedLabel>(true) is { } caption) caption.Node.LocalPosition += new System.Numerics.Vector2(0, by);
    }

    private void HideFrame()
    {
        if (gamepad_frame == null) return;
        gamepad_frame.Alpha = 0;
        gamepad_frame.Node.SetActive(false);
    }

    private void SetGameKeysEnabled(bool enabled)
    {
        if (_slider != null) _slider.game_keys_enabled = enabled;
        if (_options_switcher != null) _options_switcher.game_keys_enabled = enabled;
    }
}
