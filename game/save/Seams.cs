namespace Hollowmere;

// Seam: the world's way into the save and back.
public partial class SerializableGameMap
{
    public byte[] ToBinary(bool at_game_start) => SmartSerializer.Serialize(this);

    public void RestoreScene()
    {
    }
}

// Seam: what the player has unlocked.
public partial class GameSave
{
    public bool IsCraftVisible(CraftDefinition craft) => !craft.hidden;
}
