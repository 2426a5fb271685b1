using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: a level of the dungeon, as designed.</summary>
public partial class DungeonPreset
{
    public int dungeon_level;
    public EnvironmentPreset? environment_preset;
}

/// <summary>Seam: draws a level and knows the one that stands.</summary>
public partial class TextureDrawer : Behaviour
{
    public bool dungeon_is_loaded_now;
    public Node? enter_to_dunge;

    public bool TrySaveDungeon() => false;

    public void DestroyTiles()
    {
    }

    public void DrawTexture(DungeonPreset dungeon_preset)
    {
    }
}

/// <summary>Seam: the furnishings of all rooms.</summary>
public static partial class DungeonRoomsContainer
{
    public static void FillRoomsDict()
    {
    }
}
