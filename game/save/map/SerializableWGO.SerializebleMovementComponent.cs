using System.Numerics;

namespace Hollowmere;

public partial struct SerializableWGO
{
    /// <summary>Where a character was going. Callbacks are not saved: only its event reports the arrival after loading.</summary>
    public struct SerializebleMovementComponent
    {
        public bool avaliable;

        /// <summary>The path's points as JSON text.</summary>
        public string? cur_astar_path;

        public int path_waypoint;
        public MovementComponent.MovementState state;
        public string? event_on_complete;
        public string? anchor_gd_tag;
        public string? anchor_custom_tag;
        public bool anchor_is_wgo;
        public bool using_gd_path;
        public int idle_animation;
        public string? target_gd_point_tag;
        public Vector2 astar_dest;
        public Vector2 current_point_pos;
        public Vector3 current_pos;
        public float stored_speed;
        public bool in_stored_speed_mode;
    }
}
