using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Lets places put an object down in one line: "use: wgo/working_table". It is an object like any other; only its id is
/// already set, and the line may say more about it.
/// </summary>
internal static class PlacedObjects
{
    private const string FOLDER = "wgo/";

    /// <summary>Nothing when no definition has this id: the place's file then gets the complaint.</summary>
    public static Node? Make(string name)
    {
        if (!name.StartsWith(FOLDER, StringComparison.Ordinal)) return null;
        var id = name[FOLDER.Length..];
        if (GameBalance.me.GetDataOrNull<ObjectDefinition>(id) is null || Resources.Load("wgo prefab") is not Node template) return null;
        var placed = template.CopyDetached();
        placed.SetActive(true);
        placed.Get<WorldGameObject>()!.obj_id = id;
        return placed;
    }
}
