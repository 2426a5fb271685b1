using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What one test leaves behind in the process must not reach the next: the world, the keys, the game's switches and its luck.</summary>
internal static class FreshGame
{
    public static void Begin()
    {
        Screen.Resize(1280, 720);
        FrameLoop.Reset();
        DropsList.me.drops.Clear();
        Input.Clear();
        Chance.Seed(7);
        BaseGUI.opened_windows.Clear();
        BaseGUI.on_all_closed = null;
        BaseGUI.for_gamepad = false;
        MainGame.game_started = MainGame.game_starting = MainGame.paused = MainGame.loaded_from_scene_main = MainGame.disable_all_game = false;
    }
}
