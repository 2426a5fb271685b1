/*
 * Holds the reasons that keep a thing switched on out of the camera's sight, one lasting and three
 * passing. A passing reason goes through SetBusy, which wakes the thing at once; going back to
 * sleep is left to a later pass of ChunkManager, which skips whatever can_go_inactive rules out.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Reasons to stay awake out of sight.
public sealed partial class ChunkedGameObject
{
    public bool always_active;

    private bool _active_now_because_of_movement;
    private bool _active_now_because_of_events;
    private bool _active_now_because_of_work;

    public bool can_go_inactive =>
        !(always_active || _active_now_because_of_movement || _active_now_because_of_events || _active_now_because_of_work);

    public bool active_now_because_of_movement { get => _active_now_because_of_movement; set => SetBusy(ref _active_now_because_of_movement, value); }
    public bool active_now_because_of_events { get => _active_now_because_of_events; set => SetBusy(ref _active_now_because_of_events, value); }
    public bool active_now_because_of_work { get => _active_now_because_of_work; set => SetBusy(ref _active_now_because_of_work, value); }

    public SerializableWGO.SerializableChunk SerializeChunk() => new()
    {
        always_active = always_active,
        active_now_because_of_movement = _active_now_because_of_movement,
        active_now_because_of_events = _active_now_because_of_events,
        active_now_because_of_work = _active_now_because_of_work,
    };

    public void DeserializeChunk(in SerializableWGO data)
    {
        // Set through the properties, so a thing saved while busy wakes here; always_active is a
        // plain field and wakes nothing by itself.
        active_now_because_of_movement = data.chunk.active_now_because_of_movement;
        active_now_because_of_events = data.chunk.active_now_because_of_events;
        active_now_because_of_work = data.chunk.active_now_because_of_work;
        always_active = data.chunk.always_active;
    }

    /// <summary>The busy wake at once. They count as shown, so that they can rest again once they are done.</summary>
    private void SetBusy(ref bool reason, bool busy)
    {
        if (reason == busy) return;
        reason = busy;
        // Needed when a reason ends too: while the camera stays in its chunk, no pass starts
        // without a request.
        ChunkManager.RequestScan();
        if (!busy || Node.Active || Get<WorldGameObject>() is { is_switched_off: true }) return;
        // If obj_visible stayed false out of sight, a later pass would compare false with false,
        // see no change and leave the thing on.
        obj_visible = _obj_really_visible = true;
        Node.SetActive(true);
    }
}
