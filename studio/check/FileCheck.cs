using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>
/// Loads every file of the rooms whose content is only read when the player gets there: a misspelt sprite, field or
/// template is logged with its line, and whoever runs the check listens.
/// </summary>
internal static class FileCheck
{
    /// <summary>Its files are read together, as one.</summary>
    private const string BalanceFolder = "game_data/";

    private static readonly string[] Rooms = ["templates", "animations", "data"];

    public static void Run()
    {
        foreach (string room in Rooms)
            foreach (var file in Resources.InRoom(room))
                if (!file.Name.StartsWith(BalanceFolder, StringComparison.Ordinal)) Resources.Load(file.Name);
        foreach (var scene in Resources.InRoom("scenes")) Scenes.TryOut(scene.Name);
    }
}
