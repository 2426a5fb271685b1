using Hollowmere;
using Hollowmere.Engine;
using Kestrune.Port;

/// <summary>The way from the logos into a new game, in a folder of its own. HOLLOWMERE_PHONE=1280x720 makes it a phone's.</summary>
internal static class NewGame
{
    private static bool hasPhone;

    public static void Begin()
    {
        UserData.Folder = Directory.CreateTempSubdirectory("hollowmere-benchmark-").FullName;
        GlobalEventBase.Today = static () => GlobalEventBase.PlainDay;
        if (HostProfile.IsPhone && !hasPhone) PhonePort.Begin();
        hasPhone = HostProfile.IsPhone;
        Scenes.Load("logo_scene");
        Headless.Until(() => GUIElements.me != null && GameLoader.camera_initialized, 10);
        GUIElements.me!.saves.OnSelectSlotPressed(null);
        Headless.Until(() => MainGame.game_started, 120);
    }
}
