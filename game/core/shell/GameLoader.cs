/*
 * InitGameFromGUIScene starts three additive loads after a short delay: title, intro and world.
 * OnSceneLoaded hears of each scene, but only the world's name leads on to TakeOverWorld, which
 * hands the world to MainGame and keeps its binary form for new games. Short timers then lead to
 * OnBothMainScenesLoaded, which waits for the title and intro before it hides the preloader. A
 * missing main or world description ends in ProgramStart.Fail instead.
 */
using System.Diagnostics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Brings the title, the intro and the world in beside the GUI scene, which stays for the whole run. The preloader
/// covers the picture until all are there.
/// </summary>
public static class GameLoader
{
    private const string WORLD_SCENE = "scene_dizezoviv";
    private const string TITLE_SCENE = "title_screen";
    private const string INTRO_SCENE = "intro";
    private const float START_DELAY = 0.01f;
    private const float FINISH_DELAY = 0.02f;
    private const float CHECK_PERIOD = 0.05f;

    /// <summary>
    /// Holds the title and intro only; the world is followed through OnSceneLoaded.
    /// </summary>
    private static readonly List<SceneLoad> _additional_loaders = [];
    private static string _cur_loading_scene = "";
    private static SceneDescription? _sd_world;
    private static SceneDescription? _sd_main;

    /// <summary>The untouched world, from which every new game begins.</summary>
    public static byte[]? initial_map_bin
    {
        get => SerializableGameMap.initial_map_bin;
        private set => SerializableGameMap.initial_map_bin = value;
    }

    /// <summary>Loading is over, so the camera may be tied to its bounds.</summary>
    public static bool camera_initialized { get; private set; }

    public static string GetWorldSceneName() => WORLD_SCENE;

    public static void InitGameFromGUIScene()
    {
        Log.Info($"Init game from GUI scene. Loading world scene: {WORLD_SCENE}");
        camera_initialized = false;
        _additional_loaders.Clear();
        NQTimer.AddTimer(START_DELAY, () =>
        {
            _additional_loaders.Add(Scenes.LoadAdditive(TITLE_SCENE));
            _additional_loaders.Add(Scenes.LoadAdditive(INTRO_SCENE));
            StartLoadingScene(WORLD_SCENE);
        });
    }

    /// <summary>
    /// Also true for an empty list, as it is between InitGameFromGUIScene and its timer.
    /// </summary>
    public static bool IsAdditionalLoadersFinished() => _additional_loaders.TrueForAll(load => load.Done);

    private static void StartLoadingScene(string scene_name)
    {
        Log.Info($"StartLoadingScene {scene_name}");
        _cur_loading_scene = scene_name;
        // Removing the handler first keeps it subscribed just once, however often loading starts.
        // Removing one that is not there does nothing.
        Scenes.SceneLoaded -= OnSceneLoaded;
        Scenes.SceneLoaded += OnSceneLoaded;
        Scenes.LoadAdditive(scene_name);
    }

    private static void OnSceneLoaded(Scene scene)
    {
        Log.Info($"OnSceneLoaded: {scene.Name}");
        Journal.Mark("scene", scene.Name);
        // The divisor counts the world as well: with one of two additional loads done the bar
        // stands at 1/3, with both at 2/3.
        if (!camera_initialized) ShowProgress();
        // The title and intro arrive here too and must not set up the world.
        if (scene.Name != _cur_loading_scene)
        {
            Log.Info("Skipping wrong scene");
            return;
        }
        World.InitWorldOnApplicationStart();
        FindDescriptions();
        if (_sd_main == null) ProgramStart.Fail("scenes/scene_main");
        else if (_sd_world == null) ProgramStart.Fail($"scenes/{WORLD_SCENE}");
        else TakeOverWorld(_sd_main!.main_camera!);
    }

    /// <summary>The world comes last and fills the rest of the bar.</summary>
    private static void ShowProgress() =>
        Preloader.SetProgressBar(_additional_loaders.Count(load => load.Done) / (_additional_loaders.Count + 1f));

    private static void FindDescriptions()
    {
        (_sd_main, _sd_world) = (null, null);
        // Whatever is not the main scene counts as the world, and of several the last one found is
        // kept.
        foreach (var description in Scenes.FindAll<SceneDescription>())
        {
            if (description.scene_type == SceneDescription.SceneType.MainScene) _sd_main = description;
            else _sd_world = description;
        }
    }

    /// <summary>
    /// The order matters: the player prefab goes first, InitGUIScene then readies the world, and
    /// only after that is the map written out. What the map holds at that moment is what new games
    /// begin with.
    /// </summary>
    private static void TakeOverWorld(MainGame game)
    {
        World.FindAndRemovePlayerPrefab();
        game.InitGUIScene(_sd_world);
        initial_map_bin = game.save.map.ToBinary(at_game_start: true);
        // The points are stored on a later tick, and the finish follows after a further short
        // delay.
        NQTimer.AddTimer(0, () =>
        {
            GDPoint.StoreGDPointsState();
            NQTimer.AddTimer(FINISH_DELAY, OnBothMainScenesLoaded);
        });
        Log.Info("OnSceneLoaded: Done");
    }

    private static void OnBothMainScenesLoaded()
    {
        // Asks again every 0.05 s until both loads are done, so the menu is not uncovered without
        // its title.
        if (!IsAdditionalLoadersFinished())
        {
            NQTimer.AddTimer(CHECK_PERIOD, OnBothMainScenesLoaded);
            return;
        }
        camera_initialized = true;
        // Alive turns a destroyed object into null, so a missing GUI and a missing menu both end
        // here.
        if (GUIElements.me.Alive()?.main_menu.Alive() is null) ProgramStart.Fail("scenes/scene_main");
        if (Preloader.is_shown) Preloader.Hide();
        if (FindDamage() is { } trouble) GUIElements.me.dialog.OpenOK(trouble);
        Log.Info($"The menu is ready, {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s after the start");
    }

    private static string? FindDamage() => GameBalance.trouble is { } damage ? NQL.L("game_is_damaged", Path.GetRelativePath(Resources.Root, damage)) : null;
}
