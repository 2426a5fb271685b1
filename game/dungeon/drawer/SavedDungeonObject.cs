using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A mob or an object of a saved dungeon level.</summary>
public class SavedDungeonObject
{
    /// <summary>The name of a mob's world object, or the definition id of an object.</summary>
    public string name = "";

    /// <summary>Seen from the dungeon's root. For a mob, where its spawner stands.</summary>
    public Vector2 local_position = new(-1, -1);

    public SavedDungeonObjectType type = SavedDungeonObjectType.Unknown;

    [Content] private bool _mob_is_alive = true;

    public enum SavedDungeonObjectType
    {
        Unknown = -1,
        Mob = 0,
        WGO = 1,
    }

    public bool mob_is_alive
    {
        get => IsMob() && _mob_is_alive;
        set
        {
            if (IsMob()) _mob_is_alive = value;
        }
    }

    private bool IsMob()
    {
        if (type == SavedDungeonObjectType.Mob) return true;
        Log.Error($" [{local_position}] {name}Only Mob can be alive!");
        return false;
    }
}
