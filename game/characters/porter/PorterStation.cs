using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Sends a labourer with goods from its zone to another one, for as long as there is something to carry. The other files
/// of this class hold his route, his load and his trips.
/// </summary>
public partial class PorterStation : Behaviour
{
    private const float SECONDS_BETWEEN_TRIES = 1;

    private List<string> _items_black_list = [];
    private WorldGameObject? _wgo;
    private DockPoint? _waiting_point;
    private float _time_to_next_try;

    public PorterState state { get; private set; }

    /// <summary>What he must leave where it is.</summary>
    public List<string> blacklist
    {
        get => _items_black_list;
        set => _items_black_list = value ?? [];
    }

    private WorldGameObject? porter => _wgo.Alive()?.linked_worker.Alive() is { } worker && worker.IsWorker() ? worker : null;

    public bool HasLinkedWorker() => porter is not null;

    public void Init(WorldGameObject wgo)
    {
        if (_wgo is not null) return;               // also asked again after loading, when it has a state already
        _wgo = wgo;
        Log.Info($"Porter station {wgo.obj_id} is ready");
    }

    /// <summary>A new porter waits for something to carry; one from a save goes on with what he was doing.</summary>
    public void OnWorkerLinked(bool is_linked, DockPoint? waiting_place)
    {
        _waiting_point = waiting_place ?? _waiting_point;
        if (!is_linked) state = PorterState.None;
        else if (state == PorterState.None) state = PorterState.Waiting;
    }

    public SerializableWGO.SerializeblePorterStation SerializeStation() => new() { state = state, items_black_list = _items_black_list };

    public void DeserializeStation(in SerializableWGO.SerializeblePorterStation saved) => (state, blacklist) = (saved.state, saved.items_black_list ?? []);

    protected override void OnUpdate()
    {
        if (state == PorterState.None || !MainGame.game_started || (_time_to_next_try -= Time.Delta) > 0) return;
        _time_to_next_try = SECONDS_BETWEEN_TRIES;
        if (porter is null) return;
        if (state != PorterState.Waiting) LookAfterHim();
        else if (TrySendPorter()) Log.Info($"Porter send to {destination!.id}");
    }
}
