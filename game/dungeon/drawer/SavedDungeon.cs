namespace Hollowmere;

/// <summary>What the save keeps of one dungeon level.</summary>
public class SavedDungeon
{
    /// <summary>Nothing of the level has been saved yet.</summary>
    public bool is_empty = true;

    public string dungeon_preset_name = "";
    public int seed = -1;

    /// <summary>How many random numbers had been drawn when the successful attempt at building the level began.</summary>
    public int random_calls_count;

    public List<SavedDungeonObject> objects = [];
    public bool is_completed;
}
