/*
 * Decides what the player may do at a station and fills the bubble above it. Interact first tries
 * to hand over what is done, and only then opens the craft window. RefreshComponentBubbleData
 * shows the running craft through DescribeWork or, when nothing runs, the head of the queue
 * through DescribeNext; progress, hints and the work key are added depending on who can act. It
 * all reads the state that the other parts of the component keep, such as current_craft,
 * craft_queue and craft_amount.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What the player can do at a station, and what its bubble tells.
public sealed partial class CraftComponent
{
    private const string REMOVE_ICON = "i_b_remove";
    private const string REMOVAL = ":r:";

    /// <summary>
    /// A running craft closes the station to new orders, except where a zombie can be inserted:
    /// there more can be queued meanwhile.
    /// </summary>
    public bool CanInteractCraft() =>
        !(is_crafting && wgo.obj_def is not { can_insert_zombie: true }) && !wgo.is_removing && has_visible_crafts
        && wgo.obj_def is { interaction_type: ObjectDefinition.InteractionType.Craft };

    public bool PlayerCanWork()
    {
        if (wgo.has_linked_worker || wgo.player_cant_work) return false;
        // A waiting queue counts even while an automatic craft runs, so RefreshComponentBubbleData
        // has to rule that case out itself before it offers the work key.
        return (is_crafting && current_craft is { is_auto: false }) || !IsCraftQueueEmpty();
    }

    /// <summary>First the player takes what is done; then he can order more.</summary>
    public override bool Interact(WorldGameObject other_obj, float delta_time)
    {
        // The order matters: once something is handed over, this use of the key is spent and no
        // window opens.
        if (TryHandOver(other_obj) || !CanInteractCraft()) return false;
        // Remembered as the maker: RollProducts, Deliver and End ask later whether it was the
        // player.
        this.other_obj = other_obj;
        IWindows.me?.OpenCraftGUI(wgo);
        return false;
    }

    /// <summary>An open window stays: the keeper still stands there, though somebody may have stepped between.</summary>
    public override void UnprepareForInteraction() => MainGame.me.player_char?.ForgetWorkAt(wgo);

    /// <summary>
    /// Where zombies can be inserted, the repetitions still to come wait in the queue, and the one
    /// in work is added: a like order with n = 4 shows 5, none shows 1. Elsewhere craft_amount
    /// holds them all, and at least 1 is shown.
    /// </summary>
    public int GetCraftAnmountCounter() => wgo.obj_def is { can_insert_zombie: true }
        ? (FindMore()?.n ?? 0) + 1
        : Math.Max(1, craft_amount);

    public bool IsCraftCounterInfinite() => FindMore() is { infinite: true };

    /// <summary>
    /// Only an order with the same id, payment and qualities counts as more of the same, so one
    /// recipe ordered with other ingredients is not added.
    /// </summary>
    private CraftQueueItem? FindMore() => GetCurrentOrder() is { } current ? craft_queue.Find(current.IsLike) : null;

    public override void RefreshComponentBubbleData(bool show_interaction_buttons)
    {
        if (wgo.obj_def is not { } definition)
        {
            Log.Error($"Object definition is null for object id = {wgo.obj_id}");
            return;
        }
        // Hidden crafts are what a station does by itself, and they leave the bubble untouched
        // unless a visible worker is linked.
        if (is_crafting && current_craft is { hidden: true } && !IsLabourersWork()) return;
        // Work done by hand shows its bar from afar too; automatic work only when the interaction
        // buttons are shown.
        var shows_progress = is_crafting && (show_interaction_buttons || current_craft is { is_auto: false });
        wgo.SetBubbleWidgetData(is_crafting ? DescribeWork() : DescribeNext(), BubbleWidgetData.WidgetID.CraftingItem);
        // The bar gets a function, not a number, so it can read the current progress without this
        // method running again.
        wgo.SetBubbleWidgetData(shows_progress ? new BubbleWidgetProgressData(() => wgo.progress) : null, BubbleWidgetData.WidgetID.CraftingProgress);
        if (!show_interaction_buttons) return;
        if (FindHint(definition) is { Length: > 0 } hint) wgo.SetBubbleWidgetData(GameKeyTip.Get(GameKey.Interaction, hint), BubbleWidgetData.WidgetID.Interaction);
        if (!PlayerCanWork() || (is_crafting && current_craft is { is_auto: true })) return;       // what waits behind it can't be hurried
        MainGame.me.player_char.wgo_hilighted_for_work = wgo;
        wgo.SetBubbleWidgetData(GameKeyTip.Get(GameKey.Work, "work"), BubbleWidgetData.WidgetID.Work);
    }

    /// <summary>Whoever set somebody to work wants to see how far he is.</summary>
    private bool IsLabourersWork() => wgo.linked_worker is { } worker && !worker.IsInvisibleWorker();

    private string FindHint(ObjectDefinition definition)
    {
        // The hints are tried by rank, in the order in which Interact acts: taking products comes
        // before ordering. A running craft that admits no orders gives no hint, and an interaction
        // of the object's own goes before the general craft hint.
        if (HasProductsInside()) return "take_products";
        if (is_crafting && !CanInteractCraft()) return "";
        if (definition.GetValidInteraction(wgo)?.hint is { Length: > 0 } hint) return hint;
        return !CanInteractCraft() ? "" : definition.shows_guest ? "hint_prepare_body" : "craft_hint";
    }

    private BubbleWidgetItemData? DescribeWork()
    {
        if (current_craft is not { } craft) return null;
        var is_plain = craft.craft_type == CraftDefinition.CraftType.None;
        var shown = FindShownItem(craft, out var shows_quality);
        // An empty id means there is no item to show: a removal then gets the remove icon,
        // anything else no widget.
        if (shown == "") return wgo.is_removing || craft.id.Contains(REMOVAL) ? new BubbleWidgetItemData { icon_id = REMOVE_ICON } : null;
        // For the special craft types the first chosen quality, if it isn't empty, replaces the
        // general id.
        if (!is_plain && _qualities is [{ Length: > 0 } chosen, ..]) shown = chosen;
        return new BubbleWidgetItemData(shown, true, shows_quality && !(is_plain && craft.hide_quality_icon), GetCraftAnmountCounter(), IsCraftCounterInfinite())
        {
            icon_id = is_plain ? craft.icon : "",
            cap_limit = _is_held,
            is_gratitude = wgo.is_current_craft_gratitude,
            is_enough_gratitude = is_gratitude_points_spent_for_craft || craft.is_auto,
        };
    }

    private string FindShownItem(CraftDefinition craft, out bool shows_quality)
    {
        shows_quality = true;
        switch (craft.craft_type)
        {
            case CraftDefinition.CraftType.Survey or CraftDefinition.CraftType.RatBuff: return craft.needs is [{ } studied, ..] ? studied.id : "";
            case CraftDefinition.CraftType.MixedCraft:
                // The result of a mixed craft stays "unknown" until the craft has been completed
                // once.
                return MainGame.me.save.completed_one_time_crafts.Contains(craft.id) ? craft.GetFirstRealOutput()?.id ?? "" : "unknown";
            case CraftDefinition.CraftType.None or CraftDefinition.CraftType.ResourcesBasedCraft or CraftDefinition.CraftType.AlchemyDecompose:
                if (wgo.obj_id == "grave_ground" && craft.needs is [{ } part, ..] && craft.id.Contains("set_")) return part.id;
                // The cases go from special to general: the part being inserted, then what is put
                // into the contents when there is no output, then the craft itself, and last its
                // first real product.
                if (craft.IsBodyPartInsertionCraft() && current_item is { } inserted) return inserted.id;
                if (craft is { output.Count: 0, item_output: [{ } rubbed_in, ..] }) return rubbed_in.id;
                // Without a product the craft's own id is shown, but only if it has an icon to go
                // with it.
                if (wgo.is_removing || craft.id.Contains(REMOVAL) || craft.GetFirstRealOutput() is not { } product) return craft.icon == "" ? "" : craft.id;
                shows_quality = !product.is_multiquality;
                // Which quality will come out is not settled yet, so the first variant stands for
                // all of them and shows_quality is off.
                return product.is_multiquality ? product.multiquality_items[0] : product.id;
            default: return "";
        }
    }

    private BubbleWidgetItemData? DescribeNext()
    {
        // Only the head of the queue is described; if its craft is missing or has no output,
        // nothing is shown.
        if (IsCraftQueueEmpty() || craft_queue[0].craft is not { output: [{ } first, ..] } craft) return null;
        return new BubbleWidgetItemData(first.id, true, !craft.hide_quality_icon) { icon_id = craft.icon, is_gratitude = HasGratitudeCraftInQueue() };
    }
}
