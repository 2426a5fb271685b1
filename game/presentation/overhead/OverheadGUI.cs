using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Somebody's health, as a bar over the head.</summary>
public sealed class OverheadGUI : Behaviour
{
    private const float NEAR_ZERO = 0.00001f;

    /// <summary>Who stands so little before the player would bear the bar on the player's face.</summary>
    private const float IN_FRONT = 1.5f * SnorvConsts.GRID_SIZE;

    private const float OVER_HEAD = 0.1f;

    /// <summary>Wings may be folded just now.</summary>
    private const float LOWEST = 0.7f;
    private const float SINK_SPEED = 6;

    private static readonly Vector2 _under_feet = new(0, -12);

    public ProgressBar bar = null!;

    private WorldGameObject? _linked_obj;
    private float _linked_obj_max_hp;
    private Vector2 _over_head;

    /// <summary>0 over the head, 1 under the feet.</summary>
    private float _sunk;

    public long linked_obj_id { get; private set; }

    public void LinkToObj(WorldGameObject obj)
    {
        (_linked_obj, linked_obj_id) = (obj, obj.unique_id);
        _linked_obj_max_hp = obj.obj_def?.hp.EvaluateFloat(obj, MainGame.me.player) ?? 1;
        _over_head = new(0, (Math.Max(obj.MeasureHeight(), LOWEST) + OVER_HEAD) * SnorvConsts.GRID_SIZE);
    }

    public bool IsNotNeededAnymore() => _linked_obj == null || _linked_obj!.is_dead || _linked_obj.hp.EqualsTo(_linked_obj_max_hp, NEAR_ZERO);

    public void UpdateForLinkedObj()
    {
        if (_linked_obj.Alive() is not { } obj) return;
        bar.Value = obj.hp / _linked_obj_max_hp;
        var step = SINK_SPEED * Time.Delta;
        _sunk += Math.Clamp((StandsBeforePlayer(obj) ? 1 : 0) - _sunk, -step, step);
        Node.PlaceOverWorld(obj.pos + _over_head * (1 - _sunk), _under_feet * _sunk);
    }

    private static bool StandsBeforePlayer(WorldGameObject obj) =>
        MainGame.me.player.Alive() is { } player && player.pos.Y - obj.pos.Y is > 0 and < IN_FRONT && Math.Abs(player.pos.X - obj.pos.X) < IN_FRONT;

    /// <summary>The player's own bar: only while he is hurt.</summary>
    public void CustomUpdate()
    {
        if (!MainGame.game_started || MainGame.me.player.Alive() is not { } player) return;
        bar.Value = MainGame.me.save.GetHPPercentage();
        SetActive(bar.Value < 1 && BaseGUI.all_guis_closed && player.components.character.control_enabled);
        if (Node.ActiveSelf) Node.PlaceOverWorld(player.Node.Position);
    }

    public void SetActive(bool is_active) => Node.SetActive(is_active);
}
