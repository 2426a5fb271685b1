using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A window. Its node is active exactly while it is shown. The opened windows stand on a stack, and only the top one
/// hears game keys (BaseGUI.Keys.cs); BaseGUI.Layout.cs brings it into shape. Windows are made with the GUI scene,
/// initialised once by <see cref="GUIElements"/> and never destroyed.
/// </summary>
public abstract partial class BaseGUI : Behaviour, IGUIElement
{
    public delegate void OnAnyWindowStateChanged(BaseGUI window_obj);

    /// <summary>The opened windows, the top one last.</summary>
    public static readonly List<BaseGUI> opened_windows = [];

    /// <summary>Called after the last window was hidden.</summary>
    public static Action? on_all_closed;

    /// <summary>Off for what only lies over the game, such as the HUD's bars: it takes no part in the stack.</summary>
    public bool add_to_opened_stack = true;

    /// <summary>While it is open, nobody's words can be read.</summary>
    public virtual bool covers_speech => add_to_opened_stack;

    private const double REST_AFTER_OPENING = 0.3;

    static BaseGUI() => OpenWindows.stack = opened_windows;

    private double _open_time;
    private int _open_frame = -2;
    private int _hide_frame = -2;
    private GamepadNavigationItem? _covered_focus;
    private Action? _on_hide;
    private bool _call_on_hide_only_one_time;

    public static event OnAnyWindowStateChanged? on_window_opened;
    public static event OnAnyWindowStateChanged? on_window_closed;

    /// <summary>
    /// Windows are driven by the gamepad's focus, not by the pointer. This holds from the first window's opening until
    /// all are closed, whatever device the player touches meanwhile.
    /// </summary>
    public static bool for_gamepad { get; set; }

    public static BaseGUI? active_gui { get; private set; }

    /// <summary>A double click or a double Enter must not press what the first one has just brought under it.</summary>
    public static bool accepts_choices => active_gui is not { } top || Time.UnscaledNow - top._open_time > REST_AFTER_OPENING;

    public static bool all_guis_closed => opened_windows.Count == 0;

    /// <summary>Has been initialised.</summary>
    public bool is_ready { get; private set; }
    public bool is_shown { get; private set; }
    public bool is_just_opened => Math.Abs(_open_frame - Time.Frame) < 2;
    public bool is_just_hided => Math.Abs(_hide_frame - Time.Frame) < 2;
    public bool is_shown_and_top => is_shown && opened_windows.Count > 0 && ReferenceEquals(opened_windows[^1], this);
    public string window_type_name => GetType().Name;

    public GamepadNavigationController? gamepad_controller { get; private set; }
    public ButtonTipsStr? button_tips { get; private set; }

    /// <summary>Prepares the window once and leaves it hidden.</summary>
    public virtual void Init()
    {
        gamepad_controller = Get<GamepadNavigationController>() ?? MakeController();
        var tips = Node.GetAllBelow<ButtonTipsStr>(true);
        button_tips = tips.Find(static t => t.Node.ActiveSelf) ?? tips.FirstOrDefault();
        button_tips?.Clear();
        foreach (var tooltip in Node.GetAllBelow<Tooltip>(true)) tooltip.Init();
        Hide(true);
        FillKeyTable();
        is_ready = true;
    }

    /// <summary>Whoever says nothing about the focus of his parts gets the usual one.</summary>
    private GamepadNavigationController? MakeController()
    {
        if (!Node.GetAllBelow<GamepadNavigationItem>(true).Exists(item => item.Node.GetAbove<BaseGUI>() == this)) return null;
        var controller = Node.Add<GamepadNavigationController>();
        controller.auto_select = true;
        return controller;
    }

    public virtual void Open() => Open(true);

    public void Open(bool play_open_sound)
    {
        Log.Info($"<color=green>Open GUI:</color> {window_type_name}");
        if (is_shown && Node.ActiveSelf) Log.Warning($"window {Node.Name} is already opened");         // one that stepped aside only comes back
        UpdateSourceType(false);
        _open_frame = Time.Frame;
        RestFromChoices();
        is_shown = _just_drawn = true;
        Node.SetActive(true);
        SnorvInput.WaitForReleaseNavigationKeys();
        InitPlatformDependentStuff();
        UpdateLocalizedLabels();
        UpdatePixelPerfect();
        if (add_to_opened_stack) Push(play_open_sound);
        on_window_opened?.Invoke(this);
        CollectKeyboardScrolls();
    }

    /// <summary>The window shows something new to choose from.</summary>
    public void RestFromChoices() => _open_time = Time.UnscaledNow;

    /// <summary>A covered window that opens again comes to the top; it never stands on the stack twice.</summary>
    private void Push(bool play_open_sound)
    {
        if (play_open_sound) Sounds.OnWindowOpened();
        Pointer.SpoilTaps();
        if (opened_windows.LastOrDefault() is { } top && !ReferenceEquals(top, this))
        {
            top.button_tips?.SetVisible(false);
            top.OnHiddenByAnotherGUI();
        }
        button_tips?.SetVisible(true);
        opened_windows.Remove(this);
        opened_windows.Add(this);
        active_gui = this;
    }

    public virtual void Hide(bool play_hide_sound = true)
    {
        if (MainGame.game_started) Log.Info($"<color=green>Hide GUI:</color> {window_type_name}");
        _hide_frame = Time.Frame;
        Node.SetActive(false);
        is_shown = false;
        SnorvInput.ClearAllKeysDown();
        SnorvInput.WaitForReleaseMouseKeys();
        gamepad_controller?.Disable();
        opened_windows.Remove(this);
        active_gui = opened_windows.LastOrDefault();
        if (add_to_opened_stack) TellOfHiding(play_hide_sound);
        RunOnHide();
        LetNextOneIn();
        MainGame.me.Alive()?.player_char?.RedrawCurrentInteractiveHint();
        BuffsLogics.CheckBuffsGiveConditions();
    }

    private void TellOfHiding(bool play_hide_sound)
    {
        on_window_closed?.Invoke(this);
        if (play_hide_sound && MainGame.game_started) Sounds.OnClosePressed();
        if (opened_windows.Count == 0)
        {
            on_all_closed?.Invoke();
            return;
        }
        opened_windows[^1].button_tips?.SetVisible(true);
        opened_windows[^1].OnAboveWindowClosed();
    }

    private void RunOnHide()
    {
        var on_hide = _on_hide;
        if (_call_on_hide_only_one_time) _on_hide = null;
        on_hide?.Invoke();
    }

    public void SetOnHide(Action? on_hide, bool call_only_one_time) => (_on_hide, _call_on_hide_only_one_time) = (on_hide, call_only_one_time);

    /// <summary>What close buttons, the Back key, a right click and a tap beside the window end in.</summary>
    public virtual void OnClosePressed() => Hide(true);

    protected override void OnDestroy()
    {
        opened_windows.Remove(this);
        if (ReferenceEquals(active_gui, this)) active_gui = opened_windows.LastOrDefault();
        (for_gamepad, _keyboard_in_hand, on_all_closed) = (false, false, null);       // the interface goes, and the next one begins anew
        ForgetWaiting();
    }

    /// <summary>The keys go on from where they were when the window was covered.</summary>
    public virtual void OnAboveWindowClosed()
    {
        if (gamepad_controller is not { is_enabled: false }) return;
        CollectFocusable();
        if (_covered_focus is { available: true }) gamepad_controller.SetFocusedItem(_covered_focus, false);
        else if (shows_focus) gamepad_controller.FocusOnFirstIfAny();
    }

    public virtual void OnHiddenByAnotherGUI()
    {
        _covered_focus = gamepad_controller?.focused_item;
        gamepad_controller?.Disable();
    }

    public virtual void OnInputSourceChanged()
    {
    }

    public static void UpdateSourceType()
    {
        if (all_guis_closed) for_gamepad = SnorvInput.gamepad_active;
    }

    public void UpdateSourceType(bool force)
    {
        if (!force && !(add_to_opened_stack && all_guis_closed)) return;
        for_gamepad = SnorvInput.gamepad_active;
        NoteKeyThatOpens();
    }

    public void OnAndroidCloseButtonClicked()
    {
        if (is_shown_and_top) OnClosePressed();
    }

    /// <summary>A tap beside the window closes it, unless it has something of its own to leave first.</summary>
    public void DismissFromOutsideTouch()
    {
        if (is_shown_and_top && !OnPressedBack()) OnClosePressed();
    }

    public static bool IsLastClickRightButton() => Pointer.Current.Id == Pointer.RightButton;

    public void SoundOnMouseOverCloseButton() => Sounds.OnGUIHover(Sounds.ElementType.ItemCell);
    public void SoundOnMouseOverButton() => Sounds.OnGUIHover(Sounds.ElementType.Unknown);
}
