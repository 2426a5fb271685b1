/*
 * Starts the work on a grave. Pressing a filled slot opens the craft window for that part;
 * pressing an empty one opens the resource picker, and OnPartPicked turns the choice into a put
 * craft that the grave runs. Digging up goes through a dialog first, and its confirmation leads to
 * Exhume. All these paths act on the _grave_wgo that Open has stored.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Setting up a marker or a fence, and digging somebody up. The grave does the work as a craft, with the player's tools.
public sealed partial class GraveGUI
{
    [Names(Target.Craft)] private const string EXHUME = "gr_exhume";

    /// <summary>The craft that puts this thing on a grave.</summary>
    public CraftDefinition? FindGravePartPutCraft(Item item) => GameBalance.me.craft_data.Find(craft =>
        craft is { craft_type: CraftDefinition.CraftType.ResourcesBasedCraft, transfer_needs_to_wgo: true, needs: [{ } first, ..] }
        && first.id == item.id && craft.craft_in.Contains(_grave_wgo!.obj_id));

    public CraftDefinition? FindBodyExhumeCraft() => GameBalance.me.GetDataOrNull<CraftDefinition>(EXHUME);

    public void OnBodyExtractPressed()
    {
        // The first need is what the dialog shows as the price, so a craft without needs opens no
        // dialog.
        if (!btn_body_extract.Usable || _grave_wgo == null || FindBodyExhumeCraft() is not { needs: [{ } price, ..] } craft) return;
        var things = MainGame.me.player.GetMultiInventoryForInteraction();
        var dialog = GUIElements.me.dialog;
        // When the goods don't suffice, the dialog still opens to show the price, but offers
        // nothing except cancel.
        if (things.IsEnoughItems(craft.needs, MultiInventory.DestinationType.AllFromFirst))
            dialog.Open("exhume_confirmation", "exhume", () => Exhume(craft), "cancel", key_1: GameKey.Select, key_2: GameKey.Back, text2: "exhume_confirmation_bot", item: price, ingredient_inventory: things);
        else dialog.Open("exhume_confirmation", "cancel", null, key_1: GameKey.Back, item: price, ingredient_inventory: things);
    }

    /// <summary>Much may have changed while the player thought about it.</summary>
    private void Exhume(CraftDefinition craft)
    {
        // CraftAsPlayer stands last because it begins the work: before that the grave must be
        // alive, idle, without queued crafts and still holding a body. If the call itself refuses,
        // the player gets the same message as for a failed check.
        if (_grave_wgo.Alive() is { components.craft: { is_crafting: false } work } grave && work.IsCraftQueueEmpty() && grave.GetBodyFromInventory() is not null && work.CraftAsPlayer(craft)) Hide(true);
        else GUIElements.me.dialog.OpenOK("cant_exhume");
    }

    private void OnGravePartPressed(Item? item, ItemDefinition.ItemType type)
    {
        Log.Info($"OnGravePartPressed: {type}");
        if (!is_shown_and_top) return;
        if (item is not null)
        {
            GUIElements.me.craft?.OpenAsGrave(_grave_wgo!, item, type);
            return;
        }
        // Under global control the picker offers the grave's goods instead of the player's.
        var owner = GlobalCraftControlGUI.is_global_control_active ? _grave_wgo! : MainGame.me.player;
        GUIElements.me.resource_picker.Open(owner, (thing, _) => Judge(thing, type), OnPartPicked, what_would_fit: NQL.L("grave_would_fit", ListFitting(type)));
    }

    /// <summary>What the player could make for it. Taking a stone off another grave makes none, and needs nothing.</summary>
    private static string ListFitting(ItemDefinition.ItemType type) => NQL.List(GameBalance.me.craft_data
        .Where(craft => craft is { craft_type: CraftDefinition.CraftType.None, needs.Count: > 0, output: [{ } product, ..] } && product.definition?.type == type && MainGame.me.save.IsCraftVisible(craft))
        .Select(static craft => craft.output[0].GetItemName()).Distinct());

    /// <summary>
    /// Entries without a definition are hidden, while things of another type stay in view but
    /// inactive.
    /// </summary>
    private static InventoryWidget.ItemFilterResult Judge(Item? thing, ItemDefinition.ItemType type) =>
        thing?.definition is not { } definition ? InventoryWidget.ItemFilterResult.Hide
        : definition.type == type ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive;

    private void OnPartPicked(Item? item)
    {
        if (item is null || _grave_wgo.Alive() is not { } grave) return;
        // The put craft is recognised by its first need, which must have the picked item's id. The
        // window closes even when none is found.
        if (FindGravePartPutCraft(item) is { } craft) grave.components.craft.CraftAsPlayer(craft, item);
        else Log.Error($"Couldn't find a put craft for item: {item.id}");
        Hide(true);
    }
}
