using Hollowmere;
using Hollowmere.Engine;
using Kestrune.Port;

/// <summary>The way from the logos into a new game, in a folder of its own. HOLLOWMERE_PHONE=1280x720 makes it a phone's.</summary>
internal static class NewGame
{
    private static bool hasPhone;

    /// <param name="morning">A folder with a saved game, to go on from that one.</param>
    public static void Begin(string? morning = null)
    {
        UserData.Folder = Directory.CreateTempSubdirectory("hollowmere-benchmark-").FullName;
        foreach (string file in morning is null ? [] : Directory.GetFiles(morning)) File.Copy(file, Path.Combine(UserData.Folder, Path.GetFileName(file)));
        GlobalEventBase.Today = static () => GlobalEventBase.PlainDay;
        if (HostProfile.IsPhone && !hasPhone) PhonePort.Begin();
        hasPhone = HostProfile.IsPhone;
        Scenes.Load("logo_scene");
        Headless.Until(() => GUIElements.me != null && GameLoader.camera_initialized, 10);
        PlatformSpecific.ReadSaveSlots(static slots => GUIElements.me!.saves.OnSelectSlotPressed(slots.FirstOrDefault()));
        Headless.Until(() => MainGame.game_started, 120);
        MainGame.me.player.SetParam("tut_shown_tut_1", 1);          // a lesson would stop the world
    }
}
