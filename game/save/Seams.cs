namespace Hollowmere;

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
    /// <summary>Moves an object out of what it stands in.</summary>
    public static void UnstuckWGO(WorldGameObject wgo)
    {
    }

    public static void OnAfterAllInits()
    {
    }
}
