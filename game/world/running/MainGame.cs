using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The running game: it loads everything, owns the save, the player and the cameras, and answers whole-game events.
/// It lives on the main camera of the GUI scene. The world scene has a second one that only carries its player.
/// </summary>
public partial class MainGame : Behaviour
{
    public enum GameMode
    {
        Normal = 0,
        Building = 1,
    }

    /// <summary>The instance. There is none before the GUI scene has woken.</summary>
    public static MainGame me = null!;

    /// <summary>A game is being played.</summary>
    public static bool game_started;

    /// <summary>Still loading: several engines wait until this is over.</summary>
    public static bool game_starting;

    /// <summary>The world stands still while some windows are open. Timers run on.</summary>
    public static bool paused;

    /// <summary>The game began with the GUI scene, as players start it.</summary>
    public static bool loaded_from_scene_main;

    /// <summary>Stops the drawing of transparent parts and the streaming of moved objects.</summary>
    public static bool disable_all_game;

    /// <summary>The grain of the picture. It grows with the dark.</summary>
    public static FilmGrain? grain_fx_component;

    /// <summary>The depth at which sounds of the world are heard.</summary>
    public static float camera_z;

    public BuildGrid? build_grid;
    public Node? build_grid_cell;
    public DockPointMarker? dock_point_marker;
    public WorldGameObject player = null!;
    public Camera? world_cam;
    public Camera? gui_cam;

    [Runtime] public World? world;
    [Runtime] public Node world_root = null!;
    [Runtime] public BaseCharacterComponent player_char = null!;
    [Runtime] public GameMode game_mode;

    /// <summary>The game being played; an empty one before the first.</summary>
    [Runtime] public GameSave save = new();
    [Runtime] public SaveSlotData? save_slot = new();

    /// <summary>Where the player stood when the world last moved.</summary>
    [Runtime] public Vector3 player_pos;

    [Runtime] public BuildModeLogics build_mode_logics = new();

    private TextureDrawer? _dungeon_root;
    private bool _dungeon_root_set;

    /// <summary>In days.</summary>
    public static float game_time => me.save.day + TimeOfDay.GetTimeK();

    public static float session_time => game_time - me._session_start;

    public TextureDrawer? dungeon_root
    {
        get
        {
            if (_dungeon_root_set) return _dungeon_root;
            _dungeon_root_set = true;
            return _dungeon_root = Scenes.Find<TextureDrawer>();
        }
    }

    public PlayerComponent? player_component => player.Alive()?.Node.GetBelow<PlayerComponent>();

    public static void SetPausedMode(bool is_paused)
    {
        if (paused == is_paused) return;
        Log.Info($"SetPausedMode: {is_paused}");
        paused = is_paused;
    }

    /// <summary>Puts a copy of a template into the world.</summary>
    public Node? InstantiatePrefab(string name)
    {
        if (Resources.Load(name) is Node template)
        {
            var copy = template.Copy(world_root);
            copy.LocalPosition = default;
            return copy;
        }
        Log.Error($"Error loading prefab: {name}");
        return null;
    }

    public static List<WorldGameObject> GetListOfWorldObjects() => Scenes.FindAll<WorldGameObject>();

    public void OnGameLoaded(GameSave save_data)
    {
        Log.Info("OnGameLoaded");
        save = save_data;
        save.map.RestoreScene();
        Log.Info($"OnGameLoaded: complete, time = {Time.Now}");
    }

    public static void OnGameStartedPlaying() =>
        Log.Info($"<color=green>OnGameStartedPlaying</color>, time elapsed = {Math.Round(Time.Real - _start_time)}");

    public void OnEquippedToolBroken(Item equipped_tool)
    {
        Log.Info($"OnEquippedToolBroken : {equipped_tool.id}");
        player.UnEquipItem(equipped_tool);
    }

    public void SetMainPlayer(PlayerComponent p)
    {
        player = p.wgo;
        player_char = player.components.character;
        player_char.can_be_locally_controlled = true;
        SetCameraPlayerFollow(p.Node);
    }

    public static void SetCameraPlayerFollow(Node t) => CameraTools.AddToCameraTargets(t);

    public static void RescanPathMap() => AStarTools.Rescan();

    /// <summary>Ends the program: a black picture, then the desktop.</summary>
    public void RestartDemoBuild()
    {
        player.Alive()?.Node.SetActive(false);
        Time.Scale = 1;
        Scenes.FindNode("UI Root")?.SetActive(false);         // the world asks for its windows until the last frame
        CameraTools.Fade(() =>
        {
            Time.Scale = 0;
            Host.Quit();
        });
    }
}
