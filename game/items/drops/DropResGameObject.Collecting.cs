/*
 * Ends a drop either by pickup or by merging, and both set is_collected, which the movement code
 * and the pickup checks read before they touch the drop again. CollectDrop hands the item to its
 * taker, while a failed pickup only releases the drop from its flight. Merging is started by
 * UpdateMe after a delay and moves units between drops of the same id that lie close together.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// How a drop ends: in a fuller one beside it, or with whoever takes it.
public sealed partial class DropResGameObject
{
    private const float NOT_MERGING_DROPS_TIME = 3;
    private const float MERGE_RADIUS = 1;
    private const int LIFTED_SIZE = 2;
    [Names(Target.Item)] internal const string HAPPINESS = "refugee_happiness_item";
    private const string CAMP_MOOD = "refugee_camp_progress_obj";

    /// <summary>
    /// Refilled by each merge query, so nothing called inside the merge loop may query into it
    /// again.
    /// </summary>
    private static readonly List<Collider> _neighbours = [];

    private bool _do_merge_done;
    private float _try_do_merge_after;

    /// <summary>Somebody has just picked it up.</summary>
    public static event Action<Item>? taken;

    /// <summary>The whole drop goes to the collector.</summary>
    public void CollectDrop(WorldGameObject player)
    {
        Log.Info($"<color=yellow>Collect drop</color> {res}");
        // Set before the item is handed over, so that a second pickup attempt meanwhile is refused
        // and nothing is given twice.
        is_collected = true;
        if (res.is_tech_point)
        {
            Audio.Play("pickup", clip: "pickup1");
            // The points go to the game's player, whoever the collector is.
            MainGame.me.player.AddToParams(res.id, res.value);
        }
        else GiveItem(player);
        DestroyLinkedHint();
        if (res.id == HAPPINESS) WorldMap.GetWorldGameObjectByCustomTag(CAMP_MOOD, ignore_not_found_error: true)?.AddToInventory(res);
        taken?.Invoke(res);
    }

    /// <summary>The collector could take nothing: the drop lies down again.</summary>
    public void UnsuccessfullPickup(WorldGameObject obj)
    {
        // Only the collector it flies to can release it; a failed pickup by another must not stop
        // the flight.
        if (!ReferenceEquals(_target_obj, obj)) return;
        _target_obj = null;
        SetDropCollectingState(false);
        ChangeKickableState(kick_component, true);
    }

    public bool CanPickupWithInteraction(BaseCharacterComponent inventory_owner)
    {
        if (is_collected) return false;
        return res.definition is { item_size: LIFTED_SIZE } || inventory_owner.wgo.data.CanAddItem(res, true, true);
    }

    public bool TryPickupWithInteraction(BaseCharacterComponent inventory_owner)
    {
        if (is_collected || !inventory_owner.wgo.data.CanAddItem(res, true, true)) return false;
        CollectDrop(inventory_owner.wgo);
        return true;
    }

    private void GiveItem(WorldGameObject player)
    {
        WorldMap.OnDropItemRemoved(res);
        // The collector gets nothing of this one: CollectDrop puts it into the camp object's
        // inventory.
        if (res.id == HAPPINESS) return;
        res.drop_zone_id = "";
        player.AddToInventory(res);
        if (is_big) return;
        Audio.Play("pickup", clip: res.id == "coins" ? "pickup_coin" : "pickup1");
        player.TryEquipPickupedDrop(res, true);
    }

    /// <summary>Once in its life a drop looks for its like around it; the fuller one takes what fits.</summary>
    private void DoTryMerging()
    {
        // These states leave _do_merge_done unset, so UpdateMe asks again in the next frame.
        if (is_collected || _is_moving || has_target || _performing_drop_and_fly) return;
        _do_merge_done = true;
        if (res.definition is not { stack_count: not 1, is_big: false } kind || res.value >= kind.stack_count) return;

        Physics.OverlapCircle(Node.Position, MERGE_RADIUS * K, _neighbours, SnorvConsts.DROPS_MASK);
        foreach (var neighbour in _neighbours)
        {
            if (neighbour.Get<DropResGameObject>() is not { } other || !CanMergeWith(other)) continue;
            // With equal counts the neighbour takes. In stacks of 10, a drop of 7 beside one of 5
            // asks for 3 units.
            if (res.value > other.res.value) Absorb(other, kind.stack_count);
            else other.Absorb(this, kind.stack_count);
            // If this drop was the one used up, it has nothing left to merge.
            if (is_collected) return;
        }
    }

    private bool CanMergeWith(DropResGameObject other) =>
        !ReferenceEquals(other, this) && !other.is_collected && !other._is_moving && !other.has_target && other.res.IsNotEmpty() && other.res.id == res.id;

    private void Absorb(DropResGameObject other, int stack_count)
    {
        res.TakeUnits(other.res, stack_count - res.value);
        if (other.res.value <= 0)
        {
            // An emptied drop leaves the map as a collected one does, but taken is not raised,
            // since nobody picked it up.
            WorldMap.OnDropItemRemoved(other.res);
            other.is_collected = true;
            other.DestroyLinkedHint();
        }
        else other.RedrawStackCounter();
        RedrawStackCounter();
    }
}
