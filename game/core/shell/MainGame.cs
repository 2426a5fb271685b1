using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The running game: it loads everything, owns the save, the player and the cameras, and answers whole-game events.
/// It lives on the main camera of the GUI scene. The world scene has a second one that only carries its player.
/// </summary>
public partial class MainGame : Behaviour
{
    /// <summary>The instance. There is none before the GUI scene has woken.</summary>
    public static MainGame me = null!;

    /// <summary>A game is being played.</summary>
    public static bool game_started;

    /// <summary>Still loading: several engines wait until this is over.</summary>
    public static bool game_starting;

    /// <summary>The world stands still while some windows are open. Timers run on.</summary>
    public static bool paused;

    public WorldGameObject? player;

    /// <summary>The game being played; an empty one before the first.</summary>
    [Runtime] public GameSave save = new();

    public static void SetPausedMode(bool is_paused)
    {
        if (paused == is_paused) return;
        Log.Info($"SetPausedMode: {is_paused}");
        paused = is_paused;
    }
}
