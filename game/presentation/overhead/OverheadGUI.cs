using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Somebody's health, as a bar over the head.</summary>
public sealed class OverheadGUI : Behaviour
{
    private const float NEAR_ZERO = 0.00001f;

    private const float OVER_HEAD = 0.1f;

    /// <summary>Tiles above the feet. No bar hangs lower: what is measured may just have folded its wings.</summary>
    private const float LOWEST = 0.7f;

    /// <summary>Between one bar and the next above it.</summary>
    private const float ROW = 7;
    private const float RISE_SPEED = 60;

    /// <summary>Between what the player carries and the key that lays it down.</summary>
    private static readonly Vector2 _over_his_load = new(0, 14);

    /// <summary>World units above the player's feet: his bar touches it, however near one sees the world.</summary>
    private static readonly Vector2 _hat = new(0, 92);

    public ProgressBar bar = null!;

    private WorldGameObject? _linked_obj;
    private float _linked_obj_max_hp;
    private Vector2 _over_head;

    private float _risen;

    public long linked_obj_id { get; private set; }

    /// <summary>On the screen.</summary>
    public Rect place => bar.Get<Widget>()!.PlaceOnScreen();

    public void LinkToObj(WorldGameObject obj)
    {
        (_linked_obj, linked_obj_id) = (obj, obj.unique_id);
        _linked_obj_max_hp = obj.obj_def?.hp.EvaluateFloat(obj, MainGame.me.player) ?? 1;
        _over_head = new(0, (Math.Max(obj.MeasureHeight(), LOWEST) + OVER_HEAD) * SnorvConsts.GRID_SIZE);
    }

    public bool IsNotNeededAnymore() => _linked_obj == null || _linked_obj.is_dead || _linked_obj.hp.EqualsTo(_linked_obj_max_hp, NEAR_ZERO);

    public void UpdateForLinkedObj()
    {
        if (_linked_obj.Alive() is not { } obj) return;
        bar.Value = obj.hp / _linked_obj_max_hp;
        Node.PlaceOverWorld(obj.pos + _over_head);
    }

    /// <summary>Where several creatures stand on one spot, their bars lie over each other like the lines of a list.</summary>
    public void StandClearOf(List<OverheadGUI> bars, int first)
    {
        var own = Node.LocalPosition;
        var rise = 0f;
        for (var i = bars.Count - 1; i >= first; i--)
        {
            var apart = bars[i].Node.LocalPosition - own;
            if (Math.Abs(apart.X) < bar.Get<Widget>()!.Width && Math.Abs(apart.Y - rise) < ROW) rise = apart.Y + ROW;
        }
        var step = RISE_SPEED * Time.Delta;
        _risen += Math.Clamp(rise - _risen, -step, step);
        Node.LocalPosition = (own + new Vector2(0, _risen)).Round(1);
    }

    /// <summary>The player's own bar: only while he is hurt.</summary>
    public void CustomUpdate()
    {
        if (!MainGame.game_started || MainGame.me.player.Alive() is not { } player) return;
        bar.Value = MainGame.me.save.GetHPPercentage();
        SetActive(bar.Value < 1 && OpenWindows.none && player.components.character.control_enabled);
        if (Node.ActiveSelf) Node.PlaceOverWorld(player.Node.Position + _hat, player.components.character.has_overhead ? _over_his_load : default);
    }

    public void SetActive(bool is_active) => Node.SetActive(is_active);
}
