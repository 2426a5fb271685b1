/*
 * Shows health as a bar in two ways. For an object, LinkToObj comes first, then UpdateForLinkedObj
 * fills and places the bar until IsNotNeededAnymore says that the object is gone, dead or back at
 * full health. For the player, CustomUpdate does it all from the save and needs no link.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Somebody's health, as a bar over the head.</summary>
public sealed class OverheadGUI : Behaviour
{
    private const float NEAR_ZERO = 0.00001f;

    public ProgressBar bar = null!;

    private WorldGameObject? _linked_obj;
    private float _linked_obj_max_hp;

    public long linked_obj_id { get; private set; }

    public void LinkToObj(WorldGameObject obj)
    {
        (_linked_obj, linked_obj_id) = (obj, obj.unique_id);
        // Worked out once, at linking: a maximum that changes later is not seen until the next
        // LinkToObj. With 40 here, 30 hp fill 0.75 of the bar.
        _linked_obj_max_hp = obj.obj_def?.hp.EvaluateFloat(obj, MainGame.me.player) ?? 1;
    }

    public bool IsNotNeededAnymore() => _linked_obj == null || _linked_obj!.is_dead || _linked_obj.hp.EqualsTo(_linked_obj_max_hp, NEAR_ZERO);

    public void UpdateForLinkedObj()
    {
        if (_linked_obj.Alive() is not { } obj) return;
        bar.Value = obj.hp / _linked_obj_max_hp;
        Node.PlaceOverWorld(obj.Node.Position);
    }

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
