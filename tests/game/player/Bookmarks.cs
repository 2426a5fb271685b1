using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// A long life needn't begin anew for each look at its end: HOLLOWMERE_BOOKMARKS names a folder that keeps the game of every
/// morning, HOLLOWMERE_FROM one of those mornings to go on from.
/// </summary>
internal static class Bookmarks
{
    private static readonly string? kept = Environment.GetEnvironmentVariable("HOLLOWMERE_BOOKMARKS");
    private static readonly string? begin = Environment.GetEnvironmentVariable("HOLLOWMERE_FROM");

    public static void Keep()
    {
        if (kept is null) return;
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, static _ => { });
        Headless.Frames(5);
        Copy(UserData.Folder, Path.Combine(kept, $"day-{Senses.Day:00}"));
    }

    /// <summary>True when there is a morning to go on from.</summary>
    public static bool Open()
    {
        if (begin is null) return false;
        GUIElements.me.saves.StopPlayingGame();
        MainGame.me.save = new();
        Copy(begin, UserData.Folder);
        GUIElements.me.saves.OnSelectSlotPressed(MainGame.me.save_slot);
        return true;
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from, "1.*")) File.Copy(file, Path.Combine(to, Path.GetFileName(file)), true);
    }
}
