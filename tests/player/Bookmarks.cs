using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// A long life needn't begin anew for each look at its end: a folder keeps the game of every morning, and one can go on from any.
/// </summary>
internal static class Bookmarks
{
    public static string? Folder { get; set; }
    public static string? Begin { get; set; }

    /// <summary>Nobody saves on a floor below: its things would stand in the world for ever.</summary>
    public static void Keep()
    {
        if (Folder is null || MainGame.me.dungeon_root is { dungeon_is_loaded_now: true }) return;
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, static _ => { });
        Headless.Frames(5);
        Copy(UserData.Folder, Path.Combine(Folder, $"day-{Senses.Day:00}"));
    }

    /// <summary>Only when there is a morning to go on from.</summary>
    public static void Open()
    {
        if (Begin is null) return;
        GUIElements.me.saves.StopPlayingGame();
        Copy(Begin, UserData.Folder);
        NewGame.OpenLast();
    }

    public static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from, "1.*")) File.Copy(file, Path.Combine(to, Path.GetFileName(file)), true);
    }
}
