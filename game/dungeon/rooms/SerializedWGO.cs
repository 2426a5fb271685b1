using System.Numerics;

namespace Hollowmere;

/// <summary>A thing in a room's interior.</summary>
public sealed class SerializedWGO
{
    /// <summary>The object's definition, or the template of a simple one.</summary>
    public string id = "";

    /// <summary>In cells, from the middle of the room's lower left one.</summary>
    public Vector2 coordinates;

    public int divider = 1;
    public float floor_line;
    public Vector3 local_scale;
    public WorldObjectType obj_type = WorldObjectType.Unknown;
    public List<string> s_params = [];
    public List<float> f_params = [];
    public int variation;
    public int variation_2;
    public DungeonObjectChance dungeon_object_chance = new();
    public Item? data;

    public enum WorldObjectType
    {
        Unknown = 0,
        WGO = 1,
        WSO = 2,
        MobSpawner = 3,
    }
}

/// <summary>How likely a thing is there.</summary>
public sealed class DungeonObjectChance
{
    public float chance = 1;
}
