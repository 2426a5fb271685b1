/*
 * Ends one repetition of the running craft once its progress is full. ProcessFinishedCraft rolls
 * the products and checks that they fit; if not, Hold sets the progress back a hair and nothing is
 * consumed. Otherwise the front entry of _reserves is used up, HandOut gives out products and
 * leftovers, ChangeStation alters or replaces the station, and End begins the next repetition or
 * clears the craft. HandOut has to come before ChangeStation, which may run scripts and put
 * another object in the station's place.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The work is done: products, changes of the station, and what follows.
public sealed partial class CraftComponent
{
    private const float ALMOST = 0.999999f;

    private void FinishCurrentCraft()
    {
        wgo.progress = 1;
        // A study opens its window here instead of handing anything out; the other crafts are
        // finished at once.
        if (current_craft!.IsStudy()) ShowSurveyCompleteWindow(current_craft);
        else ProcessFinishedCraft();
    }

    /// <summary>Without room for the products the craft waits, and is done once there is some.</summary>
    public void ProcessFinishedCraft()
    {
        if (!is_crafting || current_craft is not { } craft || wgo.progress < 1) return;
        wgo.OnBeganObjectModifications();
        var has_products = craft.flag != CraftDefinition.DONT_REALLY_CRAFT_OUTPUT;
        // Products are rolled anew at each attempt, so a craft that was held may give something
        // else later. With the flag set the list is empty, which HasRoomFor accepts.
        var products = has_products ? RollProducts(craft) : [];
        if (!HasRoomFor(craft, products) || GrowsAroundPlayer(craft))
        {
            Hold();
            return;
        }
        // Each repetition has its own reserve, the oldest first. It leaves the list before End
        // runs, since End looks at what remains there to decide whether to go on, and gives the
        // rest back. A craft without reserves gets an empty one.
        var used = _reserves.Count > 0 ? _reserves[0] : new CraftReserve();
        if (_reserves.Count > 0) _reserves.RemoveAt(0);
        if (has_products) HandOut(craft, products, used);
        ChangeStation(craft);
        MainGame.me.save.OnFinishedCraft(craft);
        // The scripts, events and replacement in ChangeStation can take the station away, and so
        // can what End sets going; hence the same check after both.
        if (wgo == null || wgo.is_removed) return;
        if (wgo.obj_def is { anim_on_craft_finish: not "" } definition) wgo.TriggerSmartAnimation(definition.anim_on_craft_finish);
        End();
        if (wgo == null || wgo.is_removed) return;
        wgo.Redraw(force_redraw: true);
        MainGame.me.save.quests.CheckQuestsState();             // what it is worth now may be what somebody waits for
    }

    /// <summary>Nothing solid grows where he stands: it could shut him in. A harvest leaves bare earth, and he may wait for it.</summary>
    private bool GrowsAroundPlayer(CraftDefinition craft) =>
        craft.is_auto && craft.change_wgo != "" && craft.output.Count == 0 && MainGame.me.player.Alive() is { } player
        && Vector2.DistanceSquared(player.pos, wgo.pos) < SnorvConsts.GRID_SIZE * SnorvConsts.GRID_SIZE
        && wgo.Node.GetBelow<Collider>() is not { IsTrigger: false };

    private void HandOut(CraftDefinition craft, List<Item> products, CraftReserve used)
    {
        // Negative amounts are what the craft takes out of the station: -2 removes two. This goes
        // before TakeReal, which reads the same from_station list.
        foreach (var item in craft.output_to_wgo) if (item.value < 0) wgo.data.RemoveItemNoCheck(item, -item.value, "", used.from_station);
        TakeReal(products, used.from_station);
        foreach (var expression in craft.out_items_expressions) expression.Evaluate(products);
        // Follows the expressions, so that tech points are struck from the complete list when this
        // guest has had the same cut before.
        if (craft.IsBodyPartExtractionCraft()) TeachOnce(craft, products);
        if (used.subject is null && craft.IsOrganEnhancement(out _)) used.subject = used.ingredients.Find(OrganGrades.IsOrgan);     // out of a stack, such as flesh
        if (used.subject is { } part)
        {
            if (craft.IsBodyPartExtractionCraft()) products.Add(part);
            else if (craft.IsOrganEnhancement(out var is_white)) products.Add(OrganGrades.Enhance(part, is_white));
            else if (craft.IsBodyPartInsertionCraft()) PutBack(part, wgo.data.inventory is [{ } body, ..] ? body : null);
        }
        if (craft.IsBodyPartInsertionCraft()) foreach (var item in used.ingredients) PutBack(item, wgo.data.inventory is [{ } body, ..] ? body : null);
        // The stars are stored on the station before ChangeStation starts the craft that follows,
        // which has no ingredients to read them from.
        if (craft.craft_after_finish != "") KeepStars(used.ingredients);
        Deliver(craft, products);
        wgo.data.AddToParams(craft.output_res_wgo);
        foreach (var item in craft.output_to_wgo) if (item.value > 0) PutBack(new Item(item), wgo.data);
        if (craft.transfer_needs_to_wgo) foreach (var item in used.ingredients) PutBack(item, wgo.data);
        if (craft.IsStudy() && (used.subject ?? used.ingredients.Find(static item => item.IsNotEmpty())) is { } studied) Return(studied, to_player: true);
        // From here on it is only about the worn tool or item: it loses durability and goes back
        // to its owner, unless it is now broken and its definition doesn't spare it.
        if (used.worn is not { } worn) return;
        worn.durability -= craft.dur_needs_item;
        if (worn.definition is { dont_break_on_zero_dur: true } || worn.durability_state != Item.DurabilityState.Broken) Return(worn, craft.craft_type == CraftDefinition.CraftType.Survey);
    }

    private void ChangeStation(CraftDefinition craft)
    {
        if (!craft.set_out_wgo_params_on_start) wgo.SetParam(craft.output_set_res_wgo);
        if (wgo.has_linked_worker) wgo.linked_worker!.components.character.SetNoWorkerTool();
        if (wgo.data.inventory is [{ } contents, ..])
        {
            contents.AddToParams(craft.itempars_add);
            contents.SetParam(craft.itempars_set);
            if (craft.item_output.Count > 0) LeaveInside(craft, contents);
        }
        if (craft.end_script != "") wgo.RunEndScript(craft.end_script);
        if (craft.end_event != "") wgo.FireEvent(craft.end_event, 0);
        // A variation of -1 is passed when the craft doesn't choose one.
        if (craft.change_wgo != "") wgo.ReplaceWithObject(craft.change_wgo, craft.puff_when_replaced, craft.use_variations ? craft.variation_index : -1);
        wgo.TryStartCraft(craft.craft_after_finish);
    }

    private void Hold()
    {
        // Just under 1, so that ProcessFinishedCraft turns back at its progress check until the
        // progress is raised to 1 again.
        wgo.progress = ALMOST;
        SetWorkerPausedMode(true);
        if (wgo.has_linked_worker) wgo.linked_worker!.components.character.SetNoWorkerTool();
    }
}
