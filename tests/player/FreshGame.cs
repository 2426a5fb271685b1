using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// What one test leaves behind in the process must not reach the next: the world and all lists of it, what the player
/// holds and has chosen, the game's switches, its luck, its calendar and its language.
/// </summary>
internal static class FreshGame
{
    public static void Begin()
    {
        FrameLoop.Reset();
        Chance.Seed(7);
        GlobalEventBase.Today = static () => GlobalEventBase.PlainDay;
        Device.Language = "en";
        Screen.Resize(1280, 720);
        UserData.Folder = Directory.CreateTempSubdirectory("user-").FullName;
        PlatformSpecific.ReadSaveSlots(_ => { });
        KeyBindings.Reset();
        GameSettings.Forget();
        Kestrune.Port.AndroidControlLayout.Forget();
        Kestrune.Port.AndroidBubbleSettings.Forget();
        MainGame.game_started = MainGame.game_starting = MainGame.paused = MainGame.loaded_from_scene_main = MainGame.disable_all_game = false;
        TimeOfDay.SetTimeK(0.5f);
        RunningGame.Forget();
        RunningGame.ForgetNews();
    }
}
