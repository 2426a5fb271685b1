using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What goes from the player's hands into an object, and back. "Overhead" in a name has a meaning: see <see cref="ObjectInteractionDefinition.takes_load"/>.
/// </summary>
internal sealed class CarryingFunctions : FormulaFunctions
{
    private const int BIG = 2;
    private const float PUT_TIME = 2;

    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("PlayerHasFreeHands", static () => !carrier.has_overhead),
        Asks("HasOverheadBody", static () => carrier.GetOverheadItem() is { definition.type: ItemDefinition.ItemType.Body }),
        Asks("HasOverheadCrate", static () => carrier.GetOverheadItem() is { definition.type: ItemDefinition.ItemType.Crate }),
        Asks("PlayerHasOverheadItem", text, static (_, id) => carrier.GetOverheadItem() is { } carried && id != "" && carried.id == id),
        Asks("Pockets", Id(Target.Item), static id => player.data.GetTotalCount(id)),
        Asks("HasTool", text, static kind => player.GetEquippedTool(Enum.Parse<ItemDefinition.ItemType>(kind)) is not null),
        Asks("HasBodyInWGO", static wgo => wgo.GetBodyFromInventory(true) is not null),
        new("HasItemInWGO", HasItem, Id(Target.Item)) { takes_more = true },
        Asks("CanTakeWoodFromWGO", static wgo => CanTake(wgo, "wood")),
        Asks("CanTakeStoneFromWGO", static wgo => CanTake(wgo, "stone", "marble")),
        Asks("CanTakeOreMetalFromWGO", static wgo => CanTake(wgo, "ore_metal")),
        Asks("TakeItemFromWGO", TakeLastItem),
        Asks("CanPutOverheadToWGO", static wgo => CanPut(wgo)),
        Asks("CanPutOverheadToCrematorium", static wgo => wgo.GetParamInt("is_body_inserted") == 0 && CanPut(wgo)),
        Asks("PutOverheadToWGO", static wgo => Put(wgo)),
        Does("GiveAway", Id(Target.Item), GiveAway),
    ];

    /// <summary>Something that there is only one of leaves him, also when he has put it into a chest or let it lie.</summary>
    internal static void GiveAway(string id)
    {
        foreach (var wgo in WorldMap.objs) wgo.Alive()?.data.RemoveItem(id, 1);
        foreach (var drop in DropsList.me.drops.FindAll(drop => drop != null && drop.res.id == id))
        {
            DropsList.me.drops.Remove(drop);
            drop.Node.Destroy();
        }
    }

    internal static bool Holds(WorldGameObject wgo, string id) => wgo.data.GetTotalCount(id, true) > 0;

    /// <summary>The player has it in his pockets or a bag, or can pick it up.</summary>
    internal static bool IsAtHand(ItemDefinition.ItemType kind) => FindAtHand(kind).Any();

    /// <summary>What the best of them is worth; 0 without any.</summary>
    internal static float BestAtHand(ItemDefinition.ItemType kind) => FindAtHand(kind).Select(static item => item.quality).DefaultIfEmpty().Max();

    private static IEnumerable<ItemDefinition> FindAtHand(ItemDefinition.ItemType kind) =>
        player.data.Unpack().Concat(DropsList.me.drops.Where(static drop => drop != null).Select(static drop => drop.res)).Select(static item => item.definition).OfType<ItemDefinition>().Where(item => item.type == kind);

    internal static bool Put(WorldGameObject wgo)
    {
        if (carrier.GetOverheadItem() is not { } carried) return false;
        if (!wgo.CanInsertItem(carried))
        {
            Log.Error($"Coudln't insert overhead item into WGO: {wgo}");
            return false;
        }
        if (wgo.AddToInventory(carried))
        {
            carrier.SetOverheadItem(null);
            if (wgo.obj_def is { has_craft: true } && carried.definition is { type: not ItemDefinition.ItemType.Body })          // a pile is seen to grow, and a table isn't
                EffectBubblesManager.ShowImmediately(wgo.bubble_pos, $"+1 {carried.GetItemName()}", EffectBubblesManager.BubbleColor.White, true, PUT_TIME);
        }
        carrier.FaceSideOf(wgo);            // with free hands a step aside would be too far for the next thing to do there
        Refresh(wgo);
        return true;
    }

    /// <summary>Big things come into the hands, and what those held falls down. All others go into the pockets, or beside them.</summary>
    internal static void GiveToPlayer(Item item)
    {
        if (item.definition is { item_size: BIG })
        {
            if (carrier.has_overhead) carrier.DropOverheadItem(true);
            carrier.SetOverheadItem(item);
        }
        else if (!player.AddToInventory(item)) player.DropItem(item);
    }

    private static bool CanPut(WorldGameObject wgo) => carrier.GetOverheadItem() is { } carried && wgo.CanInsertItem(carried);

    private static bool CanTake(WorldGameObject wgo, params ReadOnlySpan<string> ids)
    {
        if (carrier.has_overhead) return false;
        foreach (var id in ids)
            if (Holds(wgo, id)) return true;
        return false;
    }

    /// <summary>One of them is enough.</summary>
    private static Value HasItem(IExpression[] ids, IDictionary<string, Value>? v)
    {
        if (FindObject() is not { } wgo) return false;
        if (ids.Length == 0) Log.Error("Function \"HasItemInWGO\" need parameters!");
        foreach (var one in ids)
        {
            var id = one.EvaluateAsString(v);
            if (string.IsNullOrEmpty(id))
            {
                Log.Error("Function \"HasItemInWGO\" parameter is null!");
                return false;
            }
            if (Holds(wgo, id)) return true;
        }
        return false;
    }

    private static Value TakeLastItem(WorldGameObject wgo)
    {
        if (wgo.data.inventory.Count == 0)
        {
            Log.Error("Can not take smth from WGO: WGO inventory is empty!");
            return false;
        }
        var taken = new List<Item>();
        wgo.data.RemoveItemNoCheck(wgo.data.inventory[^1], 1, out_really_removed_items: taken);
        foreach (var item in taken) GiveToPlayer(item);
        Refresh(wgo);
        return true;
    }

    private static void Refresh(WorldGameObject wgo)
    {
        wgo.Redraw();
        player.components.interaction.UpdateNearestHint();
    }
}
