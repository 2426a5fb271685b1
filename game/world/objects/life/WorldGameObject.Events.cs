using Hollowmere.Engine;

namespace Hollowmere;

// Named events for the object's script, now or after some seconds. Those that wait are saved and keep the object switched on.
public partial class WorldGameObject
{
    private const float WAKING_TIME = 0.1f;
    private const string PORTER_ARRIVED = "porter_on_came_to_destination";
    private const string PORTER_RETURNED = "porter_on_came_to_source";

    private SerializableEvents? _events;

    public void FireEvent(string event_id, float delay) => FireEvent(event_id, delay, null);

    /// <summary>Only an event without delay brings its text along.</summary>
    public void FireEvent(string event_id, float delay, string? param)
    {
        TellPorterStation(event_id);
        if (is_removed) return;
        var is_now = delay.EqualsTo(0);
        if (is_now && Node.Active) SendToScript(event_id, param);
        else Queue(event_id, is_now ? WAKING_TIME : delay);
    }

    public bool ContainsSerializedEvent(string event_id) => _events?.event_ids.Contains(event_id) == true;

    /// <summary>Only the events that wait when the frame begins: what they set off waits for the next one.</summary>
    public void UpdateDelayedEvents(float delta_time)
    {
        if (_events is not { event_ids.Count: > 0 } events) return;
        for (int i = 0, left = events.event_ids.Count; left > 0; left--)
        {
            events.event_delays[i] -= delta_time;
            if (events.event_delays[i] > 0)
            {
                i++;
                continue;
            }
            FireEvent(events.event_ids[i], 0);
            events.event_ids.RemoveAt(i);
            events.event_delays.RemoveAt(i);
        }
        if (events.event_ids.Count == 0) chunk.active_now_because_of_events = false;
    }

    public void AdditionalSerialize(ref SerializableWGO d) => d.events_as_class = _events ??= new();

    public void AdditionalDeserialize(in SerializableWGO d) => _events = d.events_as_class ?? new();

    private void Queue(string event_id, float delay)
    {
        _events ??= new();
        _events.event_delays.Add(delay);
        _events.event_ids.Add(event_id);
        chunk.active_now_because_of_events = true;
    }

    private void TellPorterStation(string event_id)
    {
        if (linked_workbench.Alive()?.porter_station is not { } station) return;
        if (event_id == PORTER_ARRIVED) station.OnCameToDestination();
        else if (event_id == PORTER_RETURNED) station.OnCameToSource();
    }
}
