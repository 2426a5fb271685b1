using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The clock by which items age. Every tenth frame all that lies about or is carried ages at once, and a pass over the
/// containers of the world begins that is spread over the next frames.
/// </summary>
public sealed class ItemsDurabilityManager : Behaviour
{
    public const int FRAMES_PERIOD = 10;
    public const int BREAK_WGOS_CYCLE_INTO_FRAMES = 4;
    private const string COOLDOWN = "_cooldown_";

    private static List<WorldGameObject>? _objs;
    private static List<Item> _drop_items = [];
    private static bool _inited;
    private static float _delta_time;
    private static int _frames;
    private static ItemsDurabilityManager? _me;

    private bool _pass_is_active;
    private float _time_since_last_pass_start;
    private float _pass_time;
    private int _slice_length;
    private int _next;

    /// <summary>Reads the world map's own lists from now on.</summary>
    public static void Init(List<WorldGameObject> wgos_list, List<Item> drops_list)
    {
        if (_me == null)
        {
            var node = Node.Create("Items Durability Manager");
            Scenes.Keep(node);
            _me = node.Add<ItemsDurabilityManager>();
        }
        (_objs, _drop_items, _inited, _delta_time, _frames) = (wgos_list, drops_list, true, 0, 0);
    }

    public static void Stop() => _inited = false;

    public static void EveryFrameUpdate(float delta_time)
    {
        if (!_inited) return;
        _delta_time += delta_time;
        if (++_frames < FRAMES_PERIOD) return;
        _me.Alive()?.DoRecalc(_delta_time);
        (_delta_time, _frames) = (0, 0);
    }

    protected override void OnEnable() => StartRoutine(AgeAtEndsOfFrames());

    private void DoRecalc(float dt)
    {
        if (!_inited) return;
        var player = MainGame.me.player.Alive();
        player?.components.character.GetOverheadItem()?.UpdateDurability(dt);
        foreach (var item in _drop_items) item.UpdateDurability(dt);

        _time_since_last_pass_start += dt;
        if (!_pass_is_active) BeginPass();
        if (player is not null) CountDown(player.data, dt);
    }

    private static void CountDown(Item data, float dt)
    {
        var names = data.GetParams().Types;
        for (var i = names.Count - 1; i >= 0; i--)
        {
            if (names[i].StartsWith(COOLDOWN, StringComparison.Ordinal)) data.SubFromParams(names[i], dt);
        }
    }

    private void BeginPass()
    {
        (_pass_time, _time_since_last_pass_start) = (_time_since_last_pass_start, 0);
        _slice_length = _objs!.Count / BREAK_WGOS_CYCLE_INTO_FRAMES;
        _next = 0;
        _pass_is_active = true;
        AgeSlice();
    }

    /// <summary>The player stands among the objects, but ages once and last, by a factor of his own.</summary>
    private void AgeSlice()
    {
        var end = _slice_length == 0 ? int.MaxValue : _next + _slice_length;
        for (; _next < end && _next < _objs!.Count; _next++)
        {
            var wgo = _objs[_next];
            if (wgo == null || wgo.is_removed || wgo.is_player || wgo.data.inventory.Count == 0) continue;
            wgo.data.AgeContents(_pass_time, wgo.obj_def?.durability_modificator ?? 1);
        }
        if (_next >= end) return;
        if (MainGame.me.player.Alive() is { } player) player.data.AgeContents(_pass_time, 1);
        _pass_is_active = false;
    }

    /// <summary>The slices after the first come at the ends of the frames.</summary>
    private IEnumerator<Wait> AgeAtEndsOfFrames()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (_pass_is_active) AgeSlice();
        }
    }
}
