using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The first thing to see after the logos: it prepares the picture, then loads the GUI scene behind its bar.</summary>
public sealed class Preloader : Behaviour
{
    private const string MAIN_SCENE = "scene_main";
    private const string TIME_ZONE_ERROR =
        "Error initializing TimeZone!\n\nPlease, check your current TIME ZONE in your OS settings -- seems that something is wrong with it.\n\nRestart the game after that.";

    private const float FADE_TIME = 0.5f;
    private const float START_OF_FADING = 0.05f;

    private static Preloader? _me;

    /// <summary>Stands where the main menu will have its own, so that the menu only grows around it.</summary>
    public Node? logo;

    public Picture? progress_bar;
    public Node? error_go;
    public Label? error_txt;

    public static bool is_shown => _me != null;

    /// <summary>The picture is already as the player wants it.</summary>
    public static bool awake_was_done { get; private set; }

    public static void SetProgressBar(float progress)
    {
        if (is_shown && _me?.progress_bar is { } bar) bar.FillAmount = progress;
    }

    public static void Hide()
    {
        if (_me == null) return;
        var gone = _me;
        _me = null;
        if (gone.Get<Camera>() is { } camera) camera.Background = Color.Clear;         // the menu shows through from now on
        gone.progress_bar?.Node.Parent?.SetActive(false);
        // The first frames after the loading are long ones; the fading waits for them.
        NQTimer.AddTimer(START_OF_FADING, () =>
        {
            if (gone.Node.GetBelow<Panel>() is { } panel) WidgetExtensions.ChangeAlpha(panel, 1, 0, FADE_TIME, () => gone.Node.Destroy());
            else gone.Node.Destroy();
        });
    }

    protected override void OnWake()
    {
        LogBanner();
        error_go.Alive()?.SetActive(false);
        ResolutionConfig.InitResolutions();
        GameSettings.me.ApplyScreenMode();
        if (logo != null) logo.LocalPosition += new System.Numerics.Vector2(0, MainMenuGUI.ShiftForScreen());
        Stats.DesignEvent("Initialize", SnorvConsts.VERSION);
        _me = this;
        awake_was_done = true;
        SetProgressBar(0);
        Node.Create("Resolution Helper").Add<ResolutionHelper>();
        Node.Create("MouseCursorAutoHide").Add<MouseCursorAutoHide>();
        var time_zone_is_fine = CheckTimezoneBug();
        PlatformSpecific.SetDefaultCultureInfo();
        if (time_zone_is_fine) LoadMainScene();
    }

    private static void LogBanner()
    {
        Log.Info($"****************************************\n*** Starting Hollowmere, ver. {SnorvConsts.VERSION}");
        Log.Info($"Init: device name : {Device.GraphicsName}, type: {Device.GraphicsVendor}, model: {Device.Model}, ver: {Device.GraphicsVersion}, screen: {Screen.Width}x{Screen.Height}");
        Log.Info($"Preloader.Awake, time = {Time.Now}");
        Log.Info($"Current system language: {Device.Language}");
    }

    /// <summary>The bar appears when the loading has begun.</summary>
    private void LoadMainScene()
    {
        var ui = Node.GetBelow<InterfaceRoot>(inactiveToo: true).Alive()?.Node;
        ui?.SetActive(false);
        NQTimer.AddTimer(0, () =>
        {
            Scenes.LoadAdditive(MAIN_SCENE);
            NQTimer.AddTimer(0, () => ui?.SetActive(true));
        });
    }

    /// <summary>A system whose time zone is broken cannot tell the time, and saves need it.</summary>
    private bool CheckTimezoneBug()
    {
        Log.Info("CheckTimezoneBug...");
        try
        {
            Log.Info($"time now = {DateTime.Now}");
            return true;
        }
        catch (Exception error)
        {
            Log.Warning($"Timezone bug detected: {error.Message}");
            error_go.Alive()?.SetActive(true);
            if (error_txt != null) error_txt.Text = TIME_ZONE_ERROR;
            return false;
        }
    }
}
