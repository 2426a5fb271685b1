using Hollowmere.Engine;

namespace Hollowmere;

// A craft begins: first all that it needs is looked for, then all of it is taken.
public sealed partial class CraftComponent
{
    private string _last_craft_id = "";
    private string _last_craft_id_2 = "";
    private int _cur_last_craft_slot;

    /// <summary>What was made here last; the station remembers two.</summary>
    public string last_craft_id => _cur_last_craft_slot == 1 ? _last_craft_id_2 : _last_craft_id;

    /// <summary>For the windows. A busy station refuses: what shall come next belongs into its queue.</summary>
    public bool CraftAsPlayer(CraftDefinition? craft, Item? try_use_particular_item = null, List<string>? multiquality_ids = null,
        List<Item>? override_needs = null, bool ignore_crafts_list = false, int amount = 1, WorldGameObject? other_obj_override = null)
    {
        RememberCraft(craft);
        if (craft is null || is_crafting || !IsCraftQueueEmpty()) return false;
        other_obj = other_obj_override ?? MainGame.me.player;
        return Craft(craft, try_use_particular_item, multiquality_ids, override_needs, ignore_crafts_list, amount);
    }

    /// <summary>False when the station is busy or something is missing; nothing has been taken then.</summary>
    /// <param name="try_use_particular_item">This very thing instead of any of its kind.</param>
    /// <param name="multiquality_ids">The chosen qualities, by the places of the needs.</param>
    public bool Craft(CraftDefinition craft, Item? try_use_particular_item = null, List<string>? multiquality_ids = null,
        List<Item>? override_needs = null, bool ignore_crafts_list = false, int amount = 1)
    {
        Log.Info($"Craft {craft.id}");
        if (!ignore_crafts_list && !Offers(craft))
        {
            Log.Error($"craft {craft.id} not found in the wgo's crafts inventory");
            Log.Error($"Available crafts: {(crafts.Count == 0 ? "[none]" : string.Join(", ", crafts.Select(static offered => offered.id)))}");
            return false;
        }
        var order = new Order(craft, override_needs ?? craft.needs, multiquality_ids, try_use_particular_item, craft.takes_item_durability ? 1 : Math.Max(1, amount));
        if (!Start(order, FindStores(), is_ordered_from_afar)) return false;
        FinishIfInstant();
        return true;
    }

    /// <summary>Asks the balance, too: a station that sleeps has no list yet.</summary>
    private bool Offers(CraftDefinition craft) => crafts.Contains(craft) || GameBalance.me.GetCraftsForObject(wgo.obj_id).Contains(craft);

    private void RememberCraft(CraftDefinition? craft)
    {
        if (_cur_last_craft_slot == 1 && craft is not null) _last_craft_id_2 = craft.id;
        else _last_craft_id = craft?.id ?? "";
        _cur_last_craft_slot = craft?.store_last_craft_slot ?? 0;
    }

    private MultiInventory FindStores()
    {
        other_obj = other_obj.Alive() ?? MainGame.me.player;
        if (other_obj is not { is_player: true }) return wgo.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.ExcludePlayer);
        return MainGame.me.game_mode == MainGame.GameMode.Building ? MainGame.me.build_mode_logics.multi_inventory : wgo.GetMultiInventory(include_toolbelt: true);
    }

    private bool Start(Order order, MultiInventory stores, bool for_gratitude_points)
    {
        if (is_crafting || wgo.is_removing || !TryReserve(order, stores)) return false;
        var craft = order.Craft;
        (current_craft, craft_amount, is_crafting) = (craft, order.Amount, true);
        _qualities = ListChosen(order.Qualities);
        _multiquality_craft_result = craft.GetMultiqualityResult(order.Qualities, wgo.GetParam(SEED_STARS));
        wgo.is_current_craft_gratitude = for_gratitude_points;
        enabled = true;
        BeginRepetition();
        Register();
        if (wgo.obj_def is { } definition)
        {
            if (definition.craft_start_sound != "") Sounds.PlaySound(definition.craft_start_sound);
            if (definition.anim_on_craft_start != "") wgo.TriggerSmartAnimation(definition.anim_on_craft_start);
        }
        wgo.OnCraftStateChanged();
        return true;
    }

    /// <summary>What shows at the station as soon as somebody begins.</summary>
    private void BeginRepetition()
    {
        var (craft, reserve) = (current_craft!, _reserves[0]);
        reserve.is_begun = true;
        wgo.progress = wgo.auto_craft_time_spent = 0;
        is_gratitude_points_spent_for_craft = _is_held = false;
        if (craft.transfer_needs_to_wgo) PutInside(reserve);
        foreach (var item in craft.output_to_wgo_on_start) if (item.value > 0) wgo.AddToInventory(new Item(item));
        if (craft.set_out_wgo_params_on_start) wgo.SetParam(craft.output_set_res_wgo);
        if (craft.transfer_needs_to_wgo || craft.needs_from_wgo.Count + craft.output_to_wgo_on_start.Count > 0) wgo.Redraw(force_redraw: true);
    }

    private void FinishIfInstant()
    {
        if (is_crafting && current_craft is { is_auto: true } craft && !wgo.is_current_craft_gratitude && GetCraftTime(craft).EqualsTo(0)) FinishCurrentCraft();
    }

    /// <summary>What somebody wants to have made.</summary>
    private readonly record struct Order(CraftDefinition Craft, List<Item> Needs, List<string>? Qualities = null, Item? Particular = null, int Amount = 1);
}
