using System.Numerics;

namespace Hollowmere;

public partial class BaseCharacterIdle
{
    public enum IdleState
    {
        None = 0,
        Waiting = 1,
        Moving = 2,
    }

    /// <summary>What an idling character was doing when the game was saved.</summary>
    public class SerializableCharacterIdle
    {
        public Vector2 spawner_coords;
        public Vector2 start_pos;
        public bool has_spawner;
        public IdleState state;

        /// <summary>Seconds left to wait.</summary>
        public float delay;
    }
}
