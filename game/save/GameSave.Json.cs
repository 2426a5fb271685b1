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

    /// <summary>The world as text, for a guest who joins. It is left in the working folder, too, if that can be written.</summary>
    public string QuickSave()
    {
        map.SaveSceneToMe();
        var text = PlainJson.Write(map);
        try
        {
            File.WriteAllText(MAP_FILE, text);
            Log.Info("Map saved");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Exception(error, MAP_FILE);
        }
        return text;
    }
}
