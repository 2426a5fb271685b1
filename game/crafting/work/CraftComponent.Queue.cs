using Hollowmere.Engine;

namespace Hollowmere;

// Crafts that wait for their turn. They are paid when they begin.
public sealed partial class CraftComponent
{
    /// <summary>The player orders from another place, and pays with thanks.</summary>
    public static bool is_ordered_from_afar;

    private const int MOST_STARTS_AT_ONCE = 501;

    /// <summary>In the order in which they are tried.</summary>
    public List<CraftQueueItem> craft_queue = [];

    private bool _is_starting;

    public void EnqueueCraft(CraftDefinition? craft, List<string>? multiquality_ids = null, int amount = 1, bool can_use_player_inventory = true)
    {
        if (craft is null)
        {
            Log.Error("Trying to enqueue a null craft");
            return;
        }
        Log.Info($"EnqueueCraft {craft.id}, amount={amount}");
        var is_from_afar = is_ordered_from_afar;
        var order = new CraftQueueItem { id = craft.id, n = amount, is_gratitude_points_craft = is_from_afar, qualities = ListChosen(multiquality_ids) };
        if (craft_queue.Find(order.IsLike) is { } known) known.n += amount;
        else craft_queue.Add(order);
        Register();
        TryStartCraftFromQueue(can_use_player_inventory, !is_from_afar);
        wgo.RedrawBubble();
    }

    /// <summary>Nothing was paid for it yet.</summary>
    public void RemoveFromQueue(CraftQueueItem entry)
    {
        craft_queue.Remove(entry);
        wgo.RedrawBubble();
    }

    public bool IsCraftQueueEmpty()
    {
        if (craft_queue.Count > 0) craft_queue.RemoveAll(static entry => entry is null || (entry.n <= 0 && !entry.infinite) || entry.craft is null);
        return craft_queue.Count == 0;
    }

    /// <summary>What is being made, as if it waited: who wants more of it wants it made of the same things.</summary>
    public CraftQueueItem? GetCurrentOrder() =>
        is_crafting && current_craft is { } craft ? new() { id = craft.id, is_gratitude_points_craft = wgo.is_current_craft_gratitude, qualities = _qualities } : null;

    private static List<string> ListChosen(List<string>? multiquality_ids) => multiquality_ids?.Exists(static id => id != "") == true ? [.. multiquality_ids] : [];

    public bool HasGratitudeCraftInQueue() => craft_queue.Exists(static entry => entry.is_gratitude_points_craft);

    /// <summary>Begins the first craft for which everything is there. One that takes no time lets the next begin.</summary>
    public void TryStartCraftFromQueue(bool can_use_player_inventory, bool start_by_player = true)
    {
        if (_is_starting) return;
        _is_starting = true;
        try
        {
            for (var starts = 0; !is_crafting && !IsCraftQueueEmpty(); starts++)
            {
                var stores = wgo.GetMultiInventory(player_mi: CanReachPlayer(can_use_player_inventory) ? MultiInventory.PlayerMultiInventory.IncludePlayer : MultiInventory.PlayerMultiInventory.ExcludePlayer);
                if (craft_queue.Find(waiting => CanStart(waiting, stores, start_by_player)) is not { } entry) return;
                if (starts == MOST_STARTS_AT_ONCE)
                {
                    Log.Error($"TryStartCraftFromQueue iterator is too big, wgo: {wgo.Node.Name}, craft: {entry.id}");
                    return;
                }
                var craft = entry.craft!;
                if (!Start(new Order(craft, craft.needs, entry.qualities), stores, entry.is_gratitude_points_craft)) return;
                if (!entry.infinite && --entry.n <= 0) craft_queue.Remove(entry);
                wgo.RedrawBubble();                         // one fewer waits
                FinishIfInstant();
                if (craft.craft_after_finish != "") return;
            }
        }
        finally
        {
            _is_starting = false;
        }
    }

    private bool CanStart(CraftQueueItem entry, MultiInventory stores, bool start_by_player)
    {
        var craft = entry.craft!;
        if (!Offers(craft)) return false;
        if (!start_by_player && entry.is_gratitude_points_craft && !CanSpendPlayerGratitudePoints(craft.gratitude_points_craft_cost.EvaluateFloat(MainGame.me.player))) return false;
        return CanBegin(new Order(craft, craft.needs, entry.qualities), stores);
    }

    /// <summary>What the first order in the queue still waits for.</summary>
    public string ListMissing() =>
        IsCraftQueueEmpty() ? "" : ListMissing(craft_queue[0].craft!, wgo.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.IncludePlayer), craft_queue[0].qualities);

    /// <summary>The planks for the next cross may still fly into the pockets.</summary>
    public bool IsSomethingNeededOnItsWay() => DropsList.me.drops.Exists(drop =>
        drop is { is_collected: false, dist_sqr_to_player: < SnorvConsts.INTERACTIVE_DROPS_RADUIS_SQR } && MainGame.me.player.CanCollectDrop(drop) > 0
        && craft_queue.Exists(entry => entry.craft!.needs.Exists(need => need.id == drop.res.id)));

    /// <summary>A furnace may also lack its fire.</summary>
    public string ListMissing(CraftDefinition craft, MultiInventory stores, List<string>? multiquality_ids = null) =>
        NQL.List(new[] { stores.ListMissing(craft.needs, multiquality_ids), new MultiInventory(new Inventory(wgo.data)).ListMissing(craft.needs_from_wgo) }.Where(static names => names != ""));

    /// <summary>Orders from the map use the player's pockets only where he stands.</summary>
    private bool CanReachPlayer(bool can_use_player_inventory) =>
        can_use_player_inventory && (!is_ordered_from_afar || IsPlayerInZone());

    /// <summary>Who stands before a station at its zone's edge may have his feet outside.</summary>
    private bool IsPlayerThere() => IsPlayerInZone() || ReferenceEquals(MainGame.me.player.components.interaction.nearest, wgo);

    private bool IsPlayerInZone() => wgo.GetMyWorldZone() is { } zone && WorldZone.GetZoneOfPoint(MainGame.me.player.pos) == zone;
}
