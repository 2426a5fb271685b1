/*
 * Lets the player choose a picture, tries it out and then keeps or reverts it. The rows only
 * change index fields, which SetupVideo first fills from GameSettings. When the window closes with
 * video_changed true, ShowVideoOptionsConfirmationWindow applies the choice and opens a question
 * with a countdown. ApplyVideo then stores and saves the choice, while RevertVideo, called by the
 * button or by CountDown, brings the old picture back and reopens the options.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The picture's settings. A change is tried out for some seconds: whoever cannot see it any more gets the old one back.
public sealed partial class OptionsMenuGUI
{
    private const float REVERT_SETTINGS_TIME = 10;

    /// <summary>Part of the display's height; the rest is for the window's frame.</summary>
    private const float LARGEST_WINDOW = 0.9f;

    /// <summary>
    /// The position is the stored value: the index goes into screen_mode and is cast to ScreenMode,
    /// so this order must match that enum.
    /// </summary>
    private static readonly string[] _screen_modes = ["Borderless", "Fullscreen", "Windowed"];
    private static readonly string[] _cursor_modes = ["Default", "Software"];
    private static readonly string[] _vsync_modes = ["vsync_off", "vsync_on"];

    public MenuItemGUI resolution_switcher = null!;
    public MenuItemGUI screen_mode_switcher = null!;
    public MenuItemGUI vsync_mode_switcher = null!;
    public MenuItemGUI cursor_mode_switcher = null!;

    private string[] _resolutions = [];
    private int _screen_mode_index;
    private int _cursor_mode_index;
    private int _vsync_mode_index;
    private int _screen_res_index;
    /// <summary>
    /// The index as it was when the row was filled; a differing _screen_res_index counts as a
    /// change.
    /// </summary>
    private int _cur_screen_res_index;
    private double _revert_time_start;
    /// <summary>
    /// Ends the countdown. It is set by the dialog's callback or when the time runs out.
    /// </summary>
    private bool _revert_dialog_closed_with_button;
    private bool _from_pause;
    /// <summary>
    /// Whether the row was last filled with a list. Null forces SetupResolution to fill it anew.
    /// </summary>
    private bool? _offers_resolutions;
    private (int mode, int x, int y) _old_picture;

    private bool video_changed => phone is null && (
        _screen_mode_index != GameSettings.me.screen_mode || _cursor_mode_index != IndexOf(GameSettings.me.cursor_mode)
        || _vsync_mode_index != GameSettings.me.vsync_mode || _screen_res_index != _cur_screen_res_index);

    private GameSettings.CursorMode chosen_cursor => _cursor_mode_index == 0 ? GameSettings.CursorMode.Default : GameSettings.CursorMode.Software;

    private static int IndexOf(GameSettings.CursorMode cursor) => cursor == GameSettings.CursorMode.Default ? 0 : 1;

    private void SetupVideo()
    {
        _screen_mode_index = GameSettings.me.screen_mode;
        _cursor_mode_index = IndexOf(GameSettings.me.cursor_mode);
        _vsync_mode_index = GameSettings.me.vsync_mode;
        _offers_resolutions = null;
        ShowVideoChoices();
    }

    /// <summary>In the current language, with what is chosen so far.</summary>
    private void ShowVideoChoices()
    {
        // After a change of language _offers_resolutions is still set, so the resolution row is
        // not refilled and keeps the player's choice.
        SetupChoice(screen_mode_switcher, _screen_modes, _screen_mode_index, index =>
        {
            _screen_mode_index = index;
            SetupResolution();
        });
        SetupChoice(vsync_mode_switcher, _vsync_modes, _vsync_mode_index, index => _vsync_mode_index = index);
        SetupChoice(cursor_mode_switcher, _cursor_modes, _cursor_mode_index, index => _cursor_mode_index = index);
    }

    /// <summary>Without borders the picture always fills the display, so there is nothing to choose.</summary>
    private void SetupResolution()
    {
        var offers = _screen_mode_index != (int)GameSettings.ScreenMode.Borderless;
        if (_offers_resolutions != offers)
        {
            _offers_resolutions = offers;
            if (resolution_switcher.options_switcher?.Get<Widget>() is { } choice) choice.Alpha = offers ? 1 : 0.5f;
            if (offers) OfferResolutions();
            else ShowDisplaySize();
        }
        // Only a switch to a window needs fitting; if the stored mode is already windowed, the
        // size is left alone.
        if (_screen_mode_index == (int)GameSettings.ScreenMode.Windowed && GameSettings.me.screen_mode != _screen_mode_index) FitWindow();
    }

    /// <summary>A window as large as the display would be no window.</summary>
    private void FitWindow()
    {
        // On a display 1080 high the limit is 972, so a choice of 1080 steps down the list to the
        // first entry no higher than that, or to entry 0 if none fits.
        var highest = Window.Display.Height * LARGEST_WINDOW;
        var fitting = _screen_res_index;
        while (fitting > 0 && ResolutionConfig.GetResolutionByIndex(fitting).y > highest) fitting--;
        // An empty list leaves the index at 0, so this returns before _resolutions is read.
        if (fitting == _screen_res_index) return;
        _screen_res_index = fitting;
        ShowResolutions(_resolutions[fitting]);
    }

    /// <summary>
    /// Both indexes become equal, so the resolution alone cannot make video_changed true while the
    /// row offers no choice.
    /// </summary>
    private void ShowDisplaySize()
    {
        (_screen_res_index, _cur_screen_res_index) = (0, 0);
        resolution_switcher.SetupOptions(0, 0, $"{Window.Display.Width}x{Window.Display.Height}", null);
    }

    private void OfferResolutions()
    {
        _resolutions = ResolutionConfig.GetResolutionsStringArray();
        var current = GameSettings.current_resolution?.GetResolutionName() ?? "";
        Log.Info($"Current resolution name = {current}, {GameSettings.current_resolution}");
        // A size that is not listed gives -1, raised to 0. Both indexes get the same value, so
        // nothing counts as changed until the player picks another entry.
        _screen_res_index = _cur_screen_res_index = Math.Max(0, Array.IndexOf(_resolutions, current));
        // A window that the player pulled to a size of his own has none of the listed ones.
        if (_resolutions.Length > 0) ShowResolutions(current != "" ? current : _resolutions[0]);
    }

    private void ShowResolutions(string chosen) => resolution_switcher.SetupOptions(_screen_res_index, _resolutions.Length - 1, chosen, (index, label) =>
    {
        label.Text = _resolutions[index];
        _screen_res_index = index;
    });

    /// <summary>
    /// The callback also runs during setup. That writes the first label, given here as empty text,
    /// and for the screen mode it leads straight on to SetupResolution.
    /// </summary>
    private static void SetupChoice(MenuItemGUI row, string[] texts, int current, Action<int> choose) =>
        row.SetupOptions(current, texts.Length - 1, "", (index, label) =>
        {
            label.Text = NQL.L(texts[index]);
            choose(index);
        }, call_onchanged_on_init: true);

    public void ShowVideoOptionsConfirmationWindow(Action on_closed)
    {
        // With an untouched index the current resolution is kept, even one missing from the list;
        // entry 0 would otherwise replace it.
        var resolution = _screen_res_index == _cur_screen_res_index && GameSettings.current_resolution is { } current
            ? current : ResolutionConfig.GetResolutionByIndex(_screen_res_index);
        GameSettings.ApplyCustomScreenParameters((GameSettings.ScreenMode)_screen_mode_index, chosen_cursor,
            resolution.x, resolution.y, _vsync_mode_index);
        _old_picture = (GameSettings.me.screen_mode, GameSettings.me.res_x, GameSettings.me.res_y);
        // Unscaled time, so that the countdown goes on while the game is paused.
        _revert_time_start = Time.UnscaledNow;
        _revert_dialog_closed_with_button = false;
        // Must be read before the pause menu is hidden below; both answers use it to find the way
        // back.
        _from_pause = GUIElements.me.ingame_menu.is_shown;
        if (_from_pause)
        {
            GUIElements.me.ingame_menu.Hide(false);
            MainGame.SetPausedMode(true);           // the pause menu comes back after the question
        }
        GUIElements.me.dialog.Open("video_changed", "apply", () => ApplyVideo(resolution, on_closed), "revert", RevertVideo,
            () => _revert_dialog_closed_with_button = true, GameKey.Select, GameKey.Back);
        GUIElements.me.dialog.FocusOn(1);
        UpdateTimerInVideoSettingsDialog(REVERT_SETTINGS_TIME);
        NQTimer.AddConditionalChecker(() => _revert_dialog_closed_with_button, CountDown, null);
    }

    /// <summary>
    /// Rounded up: 6.8 seconds left reads 7, and 0 appears only when the time is over.
    /// </summary>
    public void UpdateTimerInVideoSettingsDialog(float time_left)
    {
        if (GUIElements.me.dialog.label_1 is { } label)
            label.Text = LocalizedLabel.ColorizeTags(NQL.L("video_changed", $"<{(int)MathF.Ceiling(time_left)}>"), LocalizedLabel.TextColor.Tutorial);
    }

    private void CountDown()
    {
        // A call after the answer must do nothing, or a picture already accepted would be reverted
        // when the time ran out.
        if (_revert_dialog_closed_with_button) return;
        var time_left = (float)(_revert_time_start - Time.UnscaledNow) + REVERT_SETTINGS_TIME;
        UpdateTimerInVideoSettingsDialog(time_left);
        if (time_left > 0) return;
        // Set before the options reopen, so that no later call can revert a second time.
        _revert_dialog_closed_with_button = true;
        GUIElements.me.dialog.Hide(true);
        RevertVideo();
    }

    private void ApplyVideo(ResolutionConfig resolution, Action on_closed)
    {
        var settings = GameSettings.me;
        (settings.screen_mode, settings.cursor_mode, settings.vsync_mode) = (_screen_mode_index, chosen_cursor, _vsync_mode_index);
        (settings.res_x, settings.res_y) = (resolution.x, resolution.y);
        GameSettings.Save();
        // The menu's shift depends on the screen's size, which may just have changed.
        GUIElements.me.main_menu.ShiftMenuElementsForSmallResolution();
        // From a running game the pause menu is opened directly and on_closed is not called.
        if (_from_pause) GUIElements.me.ingame_menu.Open();
        else on_closed();
    }

    /// <summary>Back to the choice, with the old picture.</summary>
    private void RevertVideo()
    {
        (GameSettings.me.screen_mode, GameSettings.me.res_x, GameSettings.me.res_y) = _old_picture;
        GameSettings.me.ApplyScreenMode();
        if (!_from_pause)
        {
            // Open runs SetupVideo, which sets the mode indexes back to the stored settings and
            // drops the rejected choice.
            Open();
            return;
        }
        // The options are entered through the pause menu, by the same handler as its own entry.
        GUIElements.me.ingame_menu.Open();
        GUIElements.me.ingame_menu.OnPressedOptions();
    }
}
