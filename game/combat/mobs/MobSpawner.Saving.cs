/*
 * Turns a spawner into its save record and back. Loading takes two steps: FromSerializable
 * restores the fields and only notes the mobs' ids, then DelayedDeserialize looks the mobs up once
 * they exist in the world.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// A spawner in the save knows its mobs by their numbers. They come back later than it does.
public partial class MobSpawner
{
    public SerializableSpawner ToSerializable()
    {
        // -1 means that no id was given yet; the spawner gets one when it is first saved.
        if (unique_id == -1) unique_id = UniqueID.GetUniqueID();
        var mobs = new List<long>();
        foreach (var mob in spawned_mobs)
        {
            if (mob == null) continue;
            // Such a mob is left out of the record, so mobs need their ids before this runs.
            if (mob.unique_id == -1) Log.Error("Mob doesn't have a unique ID (has to be created before spawner serialize)");
            else mobs.Add(mob.unique_id);
        }
        return new()
        {
            unique_id = unique_id,
            custom_tag = custom_tag,
            spawner_id = spawner_id,
            chance_to_spawn = chance_to_spawn,
            mobs = mobs,
            coords = new IntVector2(Node.Position),
        };
    }

    public void FromSerializable(in SerializableSpawner data)
    {
        unique_id = data.unique_id;
        chance_to_spawn = data.chance_to_spawn;
        custom_tag = data.custom_tag ?? "";
        spawner_id = data.spawner_id ?? "";
        spawned_mobs = [];
        _delayed_list = data.mobs ?? [];
    }

    /// <summary>Once the world's objects are known again.</summary>
    public void DelayedDeserialize()
    {
        // Null means nothing is waiting, so a second call doesn't empty the list of mobs.
        if (_delayed_list is null) return;
        spawned_mobs = [];
        foreach (var id in _delayed_list) if (WorldMap.GetWorldGameObjectByUniqueId(id) is { } mob) spawned_mobs.Add(mob);
        _delayed_list = null;
    }
}
