using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The first window of the game, and the one to which every way out of a game leads back.</summary>
public sealed class MainMenuGUI : BaseMenuGUI
{
    public override bool OnPressedBack() => false;

    /// <summary>In units.</summary>
    private const int LOW_SCREEN = 400;

    /// <summary>Where players talk about the game.</summary>
    public string feedback_url = "";
    public SimpleUITable? buttons_table;
    public MenuItemGUI? mm_profiles;
    public MenuItemGUI? mm_exit;

    /// <summary>Offered only where they lead somewhere.</summary>
    public MenuItemGUI? mm_streaming, mm_feedback;
    public Label? version_txt;

    /// <summary>Move together with the menu on wide screens.</summary>
    public Node[] logos_dlc = [];

    private NewsGUI? _news_gui;
    private MainMenuLogoController? _logo_controller;
    private GamepadNavigationItem? _last_focused_item;
    private float shift;

    private MainMenuLogoController? _main_menu_logo_controller => _logo_controller ??= Node.GetBelow<MainMenuLogoController>(true);

    public override void Init()
    {
        _news_gui = Node.GetBelow<NewsGUI>(true);
        _news_gui?.Init();
        ShiftMenuElementsForSmallResolution();
        base.Init();
    }

    public override void Open() => Open(switch_music: false);

    /// <summary>The menu's music begins anew only for who comes from somewhere else.</summary>
    public new void Open(bool switch_music)
    {
        Log.Info($"Open main menu, switch_music = {switch_music}");
        GameSettings.me.ApplyVolume();
        MainGame.game_started = false;
        ShowVersion();
        base.Open();
        MainGame.me.Alive()?.world_root.Alive()?.SetActive(false);
        _main_menu_logo_controller?.ShowLogos();
        mm_profiles.Alive()?.Node.SetActive(false);
        mm_exit.Alive()?.Node.SetActive(true);
        mm_streaming.Alive()?.Node.SetActive(MixerLightIntegration.IsAvailable());
        mm_feedback.Alive()?.Node.SetActive(SystemBrowser.Read(feedback_url) is not null);
        RefreshMenuNavigation();
        if (_last_focused_item is { available: true } last) gamepad_controller?.SetFocusedItem(last);
        if (switch_music) SmartAudioEngine.PlayOnlyPlaylist("menu", "menu");
        _news_gui?.Open();
        TitleScreen.Show();
        PlatformSpecific.SetGameStatus(GameEvents.GameStatus.InMenu);
        GUIElements.CloseAllInGameWindows();
    }

    protected override void OnEnable() => SnorvInput.on_input_changed += OnInputSourceChanged;
    protected override void OnDisable() => SnorvInput.on_input_changed -= OnInputSourceChanged;

    public override void Hide(bool play_hide_sound = true)
    {
        _news_gui?.Hide();
        if (play_hide_sound) _last_focused_item = gamepad_controller?.focused_item;
        base.Hide(play_hide_sound);
    }

    /// <summary>Here alone the player may change the device with the window open. The focus stays, so the first press already counts.</summary>
    public override void OnInputSourceChanged()
    {
        if (!is_shown_and_top || for_gamepad == SnorvInput.gamepad_active) return;      // from the mouse to the keyboard nothing changes
        var focused = gamepad_controller?.focused_item;
        UpdateSourceType(force: true);
        InitPlatformDependentStuff();
        RefreshMenuNavigation();
        if (focused != null) gamepad_controller!.SetFocusedItem(focused);
    }

    public override void UpdatTip(bool select_active)
    {
    }

    public void OnPressedPlay() => GUIElements.me.saves.Open();
    public void OnPressedContinue() => GUIElements.me.saves.Open();

    public void OnPressedOptions()
    {
        Hide(true);
        GUIElements.me.options.Open();
    }

    public void OnPressedLiveStreaming()
    {
        Hide(true);
        GUIElements.me.live_streaming.Open();
    }

    public void OnPressedCredits()
    {
        Hide(true);
        GUIElements.me.credits.Open();
        GUIElements.me.hud.Hide();
    }

    public void OnBackFromCredits()
    {
        Open(switch_music: false);
        GUIElements.me.credits.Hide(true);
    }

    public void OnPressedExit() => Host.Quit();

    public void OnLeaveFeedbackButtonPressed() => SystemBrowser.Open(feedback_url);

    /// <summary>A wide picture is low: the menu moves down, so that the logo is not cut off. A phone lays it out anew.</summary>
    public void ShiftMenuElementsForSmallResolution()
    {
        if (HostProfile.IsPhone) return;
        var wanted = ShiftForScreen();
        var by = wanted - shift;
        shift = wanted;
        Node?[] moved = [buttons_table.Alive()?.Node, version_txt.Alive()?.Node, _main_menu_logo_controller.Alive()?.Node, .. logos_dlc];
        foreach (var node in moved) if (node != null) node.LocalPosition += new System.Numerics.Vector2(0, by);
    }

    public static int ShiftForScreen()
    {
        var wide = Screen.Width > 1.5f * Screen.Height;
        var low = InterfaceRoot.ScreenSize.Y < LOW_SCREEN;
        return !wide ? 0 : Screen.Width <= 1366 ? -55 : Screen.Width <= 1920 || low ? -50 : 0;
    }

    private void ShowVersion()
    {
        if (version_txt == null) return;
        var version = SnorvConsts.VERSION.ToString("0.000#", CultureInfo.InvariantCulture);
        version_txt.Text = $"ver. {version} · {(HostProfile.IsPhone ? "Android " : "")}{ProjectTools.ApplicationVersion}";
    }
}
