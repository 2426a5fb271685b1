using System.Numerics;

namespace Hollowmere;

/// <summary>A world object in the save. The field names are the file's: never rename one.</summary>
public partial struct SerializableWGO
{
    public Vector3 position;
    public string? obj_id;
    public Quaternion rotation;
    public Vector3 scale;
    public string? custom_tag;

    /// <summary>The state as text, as templates and old saves have it; used instead of <see cref="item"/> when there is one.</summary>
    [SmartDontSerialize] public string? item_data;

    /// <summary>The object's parameters and contents: the live item itself, not a copy.</summary>
    [SmartSerialize] public Item? item;

    public int variation;
    public int variation_2;
    public float auto_craft_time_spent;
    public SerializableCraft craft;
    public SerializebleMovementComponent movement_component;
    public string? wop_skin_id;
    public long unique_id;
    public long linked_worker_unique_id;
    public long worker_unique_id;
    public SerializableChunk chunk;

    /// <summary>Ids joined by commas.</summary>
    public string? interaction_events;

    public string? events_json;
    public WorldGameObject.SerializableEvents? events_as_class;
    public string? cur_gd_point;
    public string? cur_zone;
    public float floor_line;
    public int fine_tune_z;

    /// <summary>A character's animation parameters as text.</summary>
    public string? anim_state_json;

    /// <summary>Tag of the point that the object hangs under.</summary>
    public string? parent_gd_point;

    public string? last_opened_tab;
    public bool idle_serialized;
    public BaseCharacterIdle.SerializableCharacterIdle? idle;
    public bool has_spawner;
    public Vector2 spawner_coords;
    public SerializeblePorterStation porter_station;

    /// <summary>The running craft is paid with gratitude.</summary>
    public bool is_current_craft_gratitude;
}
