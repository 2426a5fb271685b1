namespace Hollowmere;

public partial class MobSpawner
{
    /// <summary>A spawner in the save, found again by the place where it stands.</summary>
    public struct SerializableSpawner
    {
        public long unique_id;
        public string? custom_tag;
        public string? spawner_id;
        public float chance_to_spawn;

        /// <summary>Unique ids of the mobs that it spawned.</summary>
        public List<long>? mobs;

        /// <summary>World position, rounded.</summary>
        public IntVector2? coords;
    }
}
