/*
 * Checks that the scenes, resource rooms and balance data the game needs are present, and loads
 * the first scene only if they are. Begin joins what FindMissing returns into one message for
 * Fail, and an empty list lets the start go on. A scene that fails to load later ends in the same
 * kind of message.
 */
using System.Reflection;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>Looks whether all is there before the first scene, and says in the window what isn't.</summary>
public static class ProgramStart
{
    private const string TROUBLE = "Hollowmere cannot start. Please install it again.\nHollowmere kann nicht starten. Bitte installiere es neu.\n\nMissing or damaged / Es fehlt oder ist beschaedigt:\n\n";

    /// <summary>
    /// The order counts at the front: Begin loads the first entry as the opening scene.
    /// </summary>
    private static readonly string[] _needed = ["logo_scene", "preloader", "scene_main", "title_screen", "intro", GameLoader.GetWorldSceneName()];

    public static void Begin()
    {
        Host.MayClose = RunningGame.MayClose;
        var missing = FindMissing();
        if (missing.Count > 0)
        {
            Fail(string.Join('\n', missing));
            return;
        }
        if (HostProfile.IsPhone) PhonePort.Begin();
        // Subscribed before the first load, so that a failure of that very scene is shown too.
        Scenes.LoadFailed += static load => Fail($"scenes/{load.Name}: {load.Error!.Message}");
        Scenes.Load(_needed[0]);
    }

    public static void Fail(string missing) => Host.Fail(TROUBLE + missing);

    private static List<string> FindMissing()
    {
        // Without the root nothing below it can be found, so the root alone is named.
        if (!Directory.Exists(Resources.Root)) return [Resources.Root];
        List<string> missing = [.. _needed.Where(static name => Resources.InRoom("scenes").All(file => file.Name != name)).Select(static name => $"scenes/{name}")];
        foreach (var room in new[] { "sprites", "templates", "fonts", "texts" })
            if (!Resources.InRoom(room).Any()) missing.Add(room);
        // The expected balance names come from the assembly's own metadata, separated by single
        // spaces: "a b" asks for two assets, a and b.
        var balance = typeof(ProgramStart).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(static known => known.Key == "Balance").Value!;
        foreach (var name in balance.Split(' ').Select(static name => $"{GameBalance.ASSET}/{name}").Except(Resources.Names(GameBalance.ASSET))) missing.Add($"data/{name}");
        return missing;
    }
}
