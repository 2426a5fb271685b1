using Hollowmere.Engine;

namespace Hollowmere;

// The same record as readable text. The files of the slots are binary.
public partial class GameSave
{
    private const string MAP_FILE = "map.json";

    public string ToJSON()
    {
        Log.Info("GameSave.ToJSON");
        map.SaveSceneToMe();
        return PlainJson.Write(this, indented: true);
    }

    public static GameSave? FromJSON(string? text)
    {
        if (!string.IsNullOrEmpty(text)) return PlainJson.Read<GameSave>(text);
        Log.Error("Error loading an empty save file");
        return null;
    }

    /// <summary>Leaves the world as text in the working folder, for a guest who joins.</summary>
    public void QuickSave()
    {
        map.SaveSceneToMe();
        File.WriteAllText(MAP_FILE, PlainJson.Write(map));
        Log.Info("Map saved");
    }
}
