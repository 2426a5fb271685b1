/*
 * OnWake applies the screen mode, shows the bar, adds the helpers for resolution and cursor and
 * tests the system clock. If that works, LoadMainScene brings in the GUI scene beside this one; if
 * not, the error text stays and nothing more is loaded. GameLoader then moves the bar through
 * SetProgressBar and ends the display with Hide, both of which reach the instance through the
 * static _me.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The first thing to see after the logos: it prepares the picture, then loads the GUI scene behind its bar.</summary>
public sealed class Preloader : Behaviour
{
    private const string MAIN_SCENE = "scene_main";
    private const string TIME_ZONE_ERROR =
        "Error initializing TimeZone!\n\nPlease, check your current TIME ZONE in your OS settings -- seems that something is wrong with it.\n\nRestart the game after that.";

    private static Preloader? _me;

    public Picture? progress_bar;
    public Node? error_go;
    public Label? error_txt;

    public static bool is_shown { get; private set; }

    /// <summary>The picture is already as the player wants it.</summary>
    public static bool awake_was_done { get; private set; }

    public static void SetProgressBar(float progress)
    {
        // Ignored before OnWake and after Hide, so callers need not ask whether the preloader is
        // there.
        if (is_shown && _me?.progress_bar is { } bar) bar.FillAmount = progress;
    }

    public static void Hide()
    {
        if (_me == null) return;
        // Cleared at once, so that no later progress reaches the bar of a node about to go.
        is_shown = false;
        _me!.Node.Destroy();
    }

    protected override void OnWake()
    {
        LogBanner();
        error_go.Alive()?.SetActive(false);
        ResolutionConfig.InitResolutions();
        GameSettings.me.ApplyScreenMode();
        Stats.DesignEvent("Initialize", SnorvConsts.VERSION);
        _me = this;
        is_shown = true;
        awake_was_done = true;
        // Works only because _me and is_shown are set above; before that the call would be
        // ignored.
        SetProgressBar(0);
        Node.Create("Resolution Helper").Add<ResolutionHelper>();
        Node.Create("MouseCursorAutoHide").Add<MouseCursorAutoHide>();
        var time_zone_is_fine = CheckTimezoneBug();
        PlatformSpecific.SetDefaultCultureInfo();
        // With a broken time zone the start ends here, and the player sees the message until he
        // quits.
        if (time_zone_is_fine) LoadMainScene();
    }

    private static void LogBanner()
    {
        Log.Info($"****************************************\n*** Starting Hollowmere, ver. {SnorvConsts.VERSION}");
        Log.Info($"Init: device name : {Device.GraphicsName}, type: {Device.GraphicsVendor}, model: {Device.Model}, ver: {Device.GraphicsVersion}, screen: {Screen.Width}x{Screen.Height}");
        Log.Info($"Preloader.Awake, time = {Time.Now}");
        Log.Info($"Current system language: {NQL.system_language.EnglishName}");
    }

    /// <summary>The bar appears when the loading has begun.</summary>
    private void LoadMainScene()
    {
        // Searches inactive nodes too, and without an interface root the loading goes on all the
        // same.
        var ui = Node.GetBelow<InterfaceRoot>(inactiveToo: true).Alive()?.Node;
        ui?.SetActive(false);
        // Two timers in a row: the first lets a tick pass before the load is requested, the second
        // shows the interface a tick or so later.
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
            // Reading DateTime.Now is the test itself, not just logging: it needs the local time
            // zone and throws if that cannot be worked out.
            Log.Info($"time now = {DateTime.Now}");
            return true;
        }
        catch (Exception error)
        {
            Log.Warning($"Timezone bug detected: {error.Message}");
            error_go.Alive()?.SetActive(true);
            if (error_txt != null) error_txt!.Text = TIME_ZONE_ERROR;
            return false;
        }
    }
}
