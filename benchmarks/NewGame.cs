using Hollowmere;
using Hollowmere.Engine;

/// <summary>The way from the logos into a new game, in a folder of its own.</summary>
internal static class NewGame
{
    public static void Begin()
    {
        UserData.Folder = Directory.CreateTempSubdirectory("hollowmere-benchmark-").FullName;
        Scenes.Load("logo_scene");
        Headless.Until(() => GUIElements.me != null && GameLoader.camera_initialized, 10);
        GUIElements.me!.saves.OnSelectSlotPressed(null);
        Headless.Until(() => MainGame.game_started, 120);
    }
}
