/*
 * Fills the rows from GameSettings on opening and writes changes of volume and language straight
 * back. Open sets up the sliders, the language and then either the picture's rows or the phone's
 * main page; navigation is rebuilt last, once the rows are in place. Closing goes back a page on a
 * phone first, and otherwise hides the window and returns to the menu, with the picture's question
 * in between if something there changed.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The settings. All hold at once, except the picture's, which are asked about when the window closes (OptionsMenuGUI.Video.cs).</summary>
public sealed partial class OptionsMenuGUI : BaseMenuGUI
{
    private const int VOLUME_STEP = 10;
    /// <summary>
    /// Both ends count: 100 / 10 + 1 = 11.
    /// </summary>
    private const int VOLUME_PLACES = 11;

    public MenuItemGUI slider_master = null!;
    public MenuItemGUI slider_music = null!;
    public MenuItemGUI slider_sfx = null!;
    public MenuItemGUI slider_speech = null!;
    public MenuItemGUI language_switcher = null!;

    public override void Open()
    {
        base.Open();
        SetupVolume(slider_master, GameSettings.me.volume_master, static v => GameSettings.me.volume_master = v);
        SetupVolume(slider_music, GameSettings.me.volume_music, static v => GameSettings.me.volume_music = v);
        SetupVolume(slider_sfx, GameSettings.me.volume_sfx, static v => GameSettings.me.volume_sfx = v);
        SetupVolume(slider_speech, GameSettings.me.volume_speech, static v => GameSettings.me.volume_speech = v);
        SetupLanguage();
        if (phone is null) SetupVideo();
        else phone.ShowMainPage();
        RefreshMenuNavigation();
    }

    public override void OnClosePressed()
    {
        // True means that a page was left and the window stays open. Without a phone the
        // comparison is false and closing goes on.
        if (phone?.GoBack() == true) return;
        Hide(true);
        // The way back is handed over as a callback, because it must wait for the player's answer.
        if (!video_changed) BackToMenu();
        else ShowVideoOptionsConfirmationWindow(BackToMenu);
    }

    public void OnBackBtnClicked() => OnClosePressed();

    /// <summary>In a running game the pause menu below comes back by itself.</summary>
    private static void BackToMenu()
    {
        if (!MainGame.game_started) GUIElements.me.main_menu.Open(switch_music: false);
    }

    /// <summary>
    /// The value is stored before ApplyVolume reads the settings, so the player hears each step at
    /// once.
    /// </summary>
    private static void SetupVolume(MenuItemGUI row, int volume, Action<int> store) => row.SetupSlider(volume, 0, 100, value =>
    {
        store(value);
        GameSettings.me.ApplyVolume();
    }, VOLUME_STEP, VOLUME_PLACES);

    private void SetupLanguage()
    {
        var names = NQL.LANGUAGES.Select(GetLanguageName).ToArray();
        // A language that is not in the list selects the first one.
        var current = Math.Max(0, Array.IndexOf(NQL.LANGUAGES, GameSettings.me.language));
        Log.Info($"cur_lng_index = {current}");
        language_switcher.SetupOptions(current, names.Length - 1, names[current], (index, label) =>
        {
            GameSettings.me.language = NQL.LANGUAGES[index];
            GameSettings.me.ApplyLanguageChange();
            GameSettings.Save();
            label.Text = names[index];
            // The picture's rows hold translated texts. ShowVideoChoices redraws them with the
            // pending choices, which SetupVideo would reset to the stored ones.
            if (phone is null) ShowVideoChoices();
            else phone.Translate();
            UpdatTip(select_active: true);
        });
    }

    /// <summary>Sliders and choices hear only left and right.</summary>
    public override void UpdatTip(bool select_active)
    {
        // The focused row's own tip is replaced only while the focus is shown and the row is
        // adjusted. One tip names one key, so the icon for increasing leads its text, which is
        // therefore translated here and not by the tip.
        if (!shows_focus || gamepad_controller?.focused_item?.Get<MenuItemGUI>() is not { is_adjusted: true }) base.UpdatTip(select_active);
        else button_tips?.Print(new GameKeyTip(GameKey.SliderDec, $"{GameKeyTip.GetIcon(GameKey.SliderInc)}{NQL.L("adjust")}", gamepad_only: false, translate: false), GameKeyTip.Back(back_btn_text, gamepad_only: false));
    }

    /// <summary>
    /// The two locale arrays run in parallel, so the index of the code finds its name. An unknown
    /// code is logged and shown as it is.
    /// </summary>
    private static string GetLanguageName(string code)
    {
        var index = Array.IndexOf(NQL.AVAILABLE_LOCALES, code);
        if (index >= 0) return NQL.AVAILABLE_LOCALE_NAMES[index];
        Log.Error($"Can't find a language name for: {code}");
        return code;
    }
}
