using Hollowmere.Engine;

namespace Hollowmere;

// Seam: the world's way into the save and back.
public partial class SerializableGameMap
{
    public void DeserializeTechPoints()
    {
    }

    /// <summary>Takes the live world into the records.</summary>
    public void SaveSceneToMe(bool at_game_start = false)
    {
    }

    public byte[] ToBinary(bool at_game_start)
    {
        SaveSceneToMe(at_game_start);
        return SmartSerializer.Serialize(this);
    }

    public void RestoreScene()
    {
    }

    /// <summary>Puts the world back as it was before any game.</summary>
    public void RestoreSceneToInitialState()
    {
        Log.Info("RestoreSceneToInitialState");
        if (GameLoader.initial_map_bin is { } initial_map) FromBinary(initial_map);
        RestoreScene();
    }
}

// Seam: what the player has unlocked.
public partial class GameSave
{
    public void LateSaveFixer()
    {
    }

    public void GlobalEventsCheck()
    {
    }

    public bool IsCraftVisible(CraftDefinition craft) => !craft.hidden;
}

/// <summary>Seam: frees restored characters that were stuck on their way.</summary>
public static partial class SaveGameFixer
{
    public static void OnAfterAllInits()
    {
    }
}
