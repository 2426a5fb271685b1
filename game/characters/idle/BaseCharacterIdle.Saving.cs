/*
 * Carries the loitering state across a save, with the spawner kept as its position and looked up
 * again by it.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public abstract partial class BaseCharacterIdle
{
    public SerializableCharacterIdle Serialize()
    {
        var spawner = character.spawner.Alive();
        return new()
        {
            has_spawner = spawner is not null,
            spawner_coords = spawner?.Node.Position ?? Vector2.Zero,
            start_pos = start_pos,
            state = state,
            delay = delay,
        };
    }

    /// <summary>Who was on his way waits where he is, and goes on from there.</summary>
    public void Deserialize(SerializableCharacterIdle data)
    {
        // Begin normally sets this, but StartComponent skips Begin once the restored state isn't
        // None, which also keeps start_pos from being overwritten.
        ch = character;
        ch.idle_used = true;
        start_pos = data.start_pos;
        state = data.state == IdleState.Moving ? IdleState.Waiting : data.state;
        delay = data.delay;
        if (data.has_spawner) ch.spawner = WorldMap.GetSpawnerByCoords(data.spawner_coords);
    }
}
