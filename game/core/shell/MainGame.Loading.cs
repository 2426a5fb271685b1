/*
 * OnWake lets the first MainGame through to StartGameLoading, which sets up settings and platform
 * and hands over to GameLoader. Once the world scene is there, GameLoader calls InitGUIScene,
 * which takes the player and runs GeneralInit. That wakes the engines, interface and player in
 * turn, clears game_starting and leaves the music and preloading to a later tick.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// From the GUI scene's waking to the main menu. GameLoader brings the world scene in between.
public partial class MainGame
{
    /// <summary>What every new game can build.</summary>
    private static readonly string[] _first_object_crafts = ["p:grave_place", "p:working_table"];

    /// <summary>
    /// Shared by all instances, so that a second MainGame, such as the one in the world scene, only
    /// logs its waking.
    /// </summary>
    private static bool _initial_preparations_done;
    private static double _start_time;

    private float _session_start;

    protected override void OnWake()
    {
        if (_initial_preparations_done)
        {
            Log.Info("Second MainGame scene awake");
            return;
        }
        _initial_preparations_done = true;
        game_starting = true;
        StartGameLoading();
    }

    protected override void OnDestroy()
    {
        // The world scene's MainGame is destroyed during loading. It is not me, so it leaves the
        // flag set; only the running instance clears it and lets a later one start afresh.
        if (ReferenceEquals(me, this)) _initial_preparations_done = false;
    }

    public void StartGameLoading()
    {
        disable_all_game = false;
        _start_time = Time.Real;
        Log.Info($"StartGameLoading, time = {Time.Now}");
        me = this;
        PlatformSpecific.Init();
        SmartResourceHelper.me.max_simultaneous_loading_files = PlatformSpecific.SIMULTANEOUS_ASYNC_RESOURCE_LOADING_THREADS;
        GameSettings.me.ApplyLanguageChange();
        camera_z = Node.Depth;
        GameSettings.Init();
        Time.FixedStep = SnorvConsts.FIXED_DELTA_TIME;
        Log.Info($"Starting scene: {Node.Scene!.Name}");
        loaded_from_scene_main = true;
        // Only sets a timer, so the rooms below are filled before any of its scenes is requested.
        GameLoader.InitGameFromGUIScene();
        DungeonRoomsContainer.FillRoomsDict();
    }

    /// <summary>Stories and the looks of things are read while the menu is looked at, so that neither the start nor the game waits for them.</summary>
    public static void PreloadResources()
    {
        Log.Info("SmartResourceHelper.PreloadResources");
        // A missing list is skipped. The kind given here decides the pool in which the resources
        // can be found later.
        if (Resources.Load<ResourceFileList>("res_scripts") is { } scripts) SmartResourceHelper.me.LoadListAsync<FlowGraph>(scripts.names);
        if (Resources.Load<ResourceFileList>("res_wops") is { } parts) SmartResourceHelper.me.LoadListAsync<WorldObjectPart>(parts.names);
    }

    /// <summary>Takes over the world scene: its player, but not its camera.</summary>
    public void InitGUIScene(SceneDescription? world_scene)
    {
        // Both early returns skip GeneralInit, so game_starting stays true.
        if (world_scene == null)
        {
            Log.Error("world_scene is null");
            return;
        }
        if (world_scene.main_camera == null)
        {
            Log.Error("world_scene.main_camera is null");
            return;
        }
        Log.Info($"InitGUIScene, this: {Node.Name}, world: {world_scene.main_camera.Node.Name}");
        me = this;
        // Must be read before the next line destroys the root above the world's camera.
        player = world_scene.main_camera.player;
        world_scene.main_camera.Node.Root.Destroy();
        World.InitWorldOnApplicationStart();
        GeneralInit();
    }

    /// <summary>Wakes all engines. The order counts: later ones find the earlier ones ready.</summary>
    private void GeneralInit()
    {
        Log.Info($"GeneralInit, time = {Time.Now}");
        SnorvEngine.Init(world_root, new EngineCallbacks());
        InitEngines();
        // Stays null if the world brought no player, as InitPlayer and the camera move below also
        // allow for.
        player_char = player.Alive()?.components.character!;
        InitInterface();
        InitPlayer();
        TechDefinition.LinkTechs();
        CameraTools.ReCache();
        _session_start = game_time;
        // −1 stands for the present size. It comes after InitEngines and InitInterface because it
        // passes the size on to ChunkManager and GUIElements.
        OnScreenSizeChanged(-1, -1);
        // Ends what OnWake began; the steps below already run with the flag cleared.
        game_starting = false;
        if (player != null) CameraTools.MoveToPos(player.Node.Position);
        CustomUpdateManager.Init();
        CustomNetworkManager.Begin();
        ChunkManager.RescanAllObjects();
        MixerLightIntegration.Init();
        Log.Info($"GeneralInit - Done, time = {Time.Now}");
        NQTimer.AddTimer(0, StartMenuMusic);
    }

    private static void InitEngines()
    {
        ChunkManager.Init();
        GameAwakenerEngine.Init();
        SnorvInput.Init();
        Sounds.Init();
        GameSettings.me.ApplyVolume();
        // The preloader has applied the mode if it ran, so this serves a start straight from the
        // GUI scene.
        if (!Preloader.awake_was_done) GameSettings.me.ApplyScreenMode();
    }

    private void InitInterface()
    {
        GUIElements.me.Alive()?.Init();
        GameBalance.LoadGameBalance();
        // Goes into the save that exists before any game is begun or loaded.
        foreach (var craft in _first_object_crafts) save.obj_crafts.AddCraft(craft);
    }

    private void InitPlayer()
    {
        if (player == null) return;
        // Keeps the player active whatever the chunks around him do.
        if (player.Get<ChunkedGameObject>() is { } chunked) chunked.always_active = true;
        player.Node.SetActive(true);
    }

    private static void StartMenuMusic()
    {
        EasySpritesCollection.LoadAllAtlasesAsync();
        PreloadResources();
        SmartAudioEngine.PlayOnlyPlaylist("menu", "menu");
    }
}
