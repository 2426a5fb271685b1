/*
 * Turns the movement into plain data for the save and back. The path becomes JSON text made of
 * points, while the other values are stored as they are. Loading fills the fields first and calls
 * RestoreState last, which sets the state and may throw away a path just restored.
 */
using System.Numerics;
using System.Text.Json;
using Hollowmere.Engine;

namespace Hollowmere;

// The way into the save and back. Nobody remembers callbacks, so after loading only the event tells of an arrival.
public abstract partial class MovementComponent
{
    private sealed class PathText
    {
        public List<PointText> list = [];
    }

    private sealed class PointText
    {
        public float x;
        public float y;
        public float z;
    }

    public SerializableWGO.SerializebleMovementComponent GetSerializedMovementComponent() => new()
    {
        avaliable = enabled,
        cur_astar_path = PathToText(cur_astar_path),
        path_waypoint = path_waypoint,
        state = state,
        event_on_complete = event_on_complete,
        anchor_gd_tag = components.character.anchor_obj_gd_point_tag,
        anchor_custom_tag = components.character.anchor_obj_wgo_custom_tag,
        anchor_is_wgo = components.character.anchor_is_wgo,
        using_gd_path = _using_gd_graph,
        idle_animation = idle_animation,
        target_gd_point_tag = _target_gd_point_tag,
        astar_dest = _astar?.destination ?? Vector2.Zero,
        current_point_pos = current_point_pos,
        current_pos = current_pos,
        stored_speed = _stored_speed,
        in_stored_speed_mode = _in_stored_speed_mode,
    };

    public void DeserializeMovementComponent(SerializableWGO.SerializebleMovementComponent data)
    {
        enabled = data.avaliable;
        cur_astar_path = TextToPath(data.cur_astar_path);
        // A negative index from the save would be no place in the path.
        path_waypoint = Math.Max(0, data.path_waypoint);
        // Null becomes empty, because Complete fires whatever isn't the empty string.
        event_on_complete = data.event_on_complete ?? "";
        components.character.anchor_obj_gd_point_tag = data.anchor_gd_tag ?? "";
        components.character.anchor_obj_wgo_custom_tag = data.anchor_custom_tag ?? "";
        components.character.anchor_is_wgo = data.anchor_is_wgo;
        _using_gd_graph = data.using_gd_path;
        idle_animation = data.idle_animation;
        _target_gd_point_tag = data.target_gd_point_tag ?? "";
        // Zero stands for no destination, which is what saving writes when there is no searcher;
        // so none is made here for nothing.
        if (data.astar_dest != Vector2.Zero) astar.RestoreSerialized(data.astar_dest);
        current_point_pos = data.current_point_pos;
        current_pos = data.current_pos;
        _stored_speed = data.stored_speed;
        _in_stored_speed_mode = data.in_stored_speed_mode;
        // Has to stay last: a path or destination restored after it would bring back what it had
        // dropped.
        RestoreState(data.state);
    }

    /// <summary>
    /// A walk goes on. What followed a living target or an animation can't: it counts as a walk of which nothing is left,
    /// so it ends in the first step and its event comes.
    /// </summary>
    private void RestoreState(MovementState saved)
    {
        if (saved == MovementState.None) return;
        Log.Info($"Deserializing moving object: {saved}");
        // Set directly: ChangeMovementState, leaving None, would drop the path restored above.
        state = MovementState.GoTo;
        if (saved == MovementState.GoTo) return;
        // A saved Following, for example, comes back as GoTo without a path.
        cur_astar_path = null;
        _astar?.Clear();
    }

    /// <summary>
    /// A missing path is written as an empty list, and TextToPath turns an empty list into null, so
    /// both come back as no path.
    /// </summary>
    private static string PathToText(List<Vector3>? path) => PlainJson.Write(new PathText
    {
        list = path?.ConvertAll(static point => new PointText { x = point.X, y = point.Y, z = point.Z }) ?? [],
    });

    private static List<Vector3>? TextToPath(string? text)
    {
        // Broken text costs only the path: the error is logged and loading goes on with the fields
        // after it.
        try
        {
            return PlainJson.Read<PathText>(text ?? "") is { list.Count: > 0 } path ? path.list.ConvertAll(static point => new Vector3(point.x, point.y, point.z)) : null;
        }
        catch (JsonException error)
        {
            Log.Error($"A saved path is damaged, so a new one is looked for: {error.Message}");
            return null;
        }
    }
}
