namespace Hollowmere;

public partial struct SerializableWGO
{
    /// <summary>What keeps an object switched on while it is out of sight.</summary>
    public struct SerializableChunk
    {
        public bool always_active;
        public bool active_now_because_of_movement;
        public bool active_now_because_of_events;
        public bool active_now_because_of_work;
    }
}
