/*
 * Keeps the station, its craft component and the recipes on offer, and takes an order from check
 * to start. CommonOpen sets the station and fills the list, CanCraft weighs one recipe, and
 * OnCraft checks again before it hands the work to the component. Ordering from afar runs through
 * all of it: it decides which stores are counted, can add a cost in gratitude, and brings the
 * station list back when the window closes.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A window in which the player picks a recipe at a workstation.</summary>
public abstract class BaseCraftGUI : BaseGUI, IAtHand
{
    /// <summary>What is offered now.</summary>
    [Runtime] public readonly List<CraftDefinition> crafts = [];

    [Runtime] public WorldGameObject? craftery_wgo;
    [Runtime] public CraftComponent? craft_component;

    /// <summary>Replaces the station's own list.</summary>
    [Runtime] public CraftsInventory? crafts_inventory;

    public UniversalObjectInfoGUI? object_info;

    /// <summary>Orders from the map use what lies near the station, all others also the player's pockets.</summary>
    public MultiInventory multi_inventory => is_afar
        ? craftery_wgo!.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.DontChange)
        : craftery_wgo.Alive()?.GetMultiInventory(include_toolbelt: true) ?? MainGame.me.player.GetMultiInventoryForInteraction();

    /// <summary>
    /// Active control is not enough: a player who stands in the station's own zone is not afar. A
    /// station that is gone or has no zone also counts as near.
    /// </summary>
    protected bool is_afar => GlobalCraftControlGUI.is_global_control_active && craftery_wgo.Alive()?.GetMyWorldZone() is { } zone
        && WorldZone.GetZoneOfPoint(MainGame.me.player.pos) != zone;

    /// <summary>
    /// There is no station to show without a parameter; CommonOpen goes through Open(true) instead.
    /// </summary>
    public override void Open() => throw new InvalidOperationException("Can't call Open() for a craft gui without any parameter.");

    /// <summary>
    /// The station is set before Open(true), but the list is refilled after it. Whatever runs
    /// inside Open(true) still sees the former recipes, so code that needs the new ones must wait
    /// until this method returns.
    /// </summary>
    public void CommonOpen(WorldGameObject o, CraftDefinition.CraftType allowed_type)
    {
        Log.Info($"Open craft: {o.obj_id}");
        craftery_wgo = o;
        object_info.Alive()?.Draw(o.GetUniversalObjectInfo());
        Open(true);
        crafts.Clear();
        craft_component = o.components.craft;
        var save = MainGame.me.save;
        foreach (var craft in FindOffered(craft_component))
        {
            if (!save.IsCraftVisible(craft) || craft.craft_type != allowed_type) continue;
            // The first need is the thing to be taken apart, and the recipe stays hidden until the
            // alchemy survey of that thing is complete.
            if (craft is { craft_type: CraftDefinition.CraftType.AlchemyDecompose, needs: [{ } taken_apart, ..] }
                && !save.IsSurveyComplete(CraftDefinition.CraftSubType.Alchemy, taken_apart.id)) continue;
            crafts.Add(craft);
        }
    }

    /// <summary>
    /// The order of the tests matters: a missing recipe or station fails first, then
    /// can_craft_always skips all that follows, even cost and condition. With amount 3, needs and
    /// needs_from_wgo must suffice for three, while item_needs are sought once, inside the first
    /// item the station holds.
    /// </summary>
    public virtual bool CanCraft(CraftDefinition? craft, List<string>? multiquality_ids = null, int amount = 1, List<Item>? override_needs = null)
    {
        if (craft is null || craftery_wgo.Alive() is not { } station) return false;
        if (craft.can_craft_always) return true;
        if (craft is ObjectCraftDefinition { enabled: false }) return false;
        if (GlobalCraftControlGUI.is_global_control_active && craft.gratitude_points_craft_cost.has_expression
            && !CraftComponent.CanSpendPlayerGratitudePoints(craft.gratitude_points_craft_cost.EvaluateFloat(MainGame.me.player))) return false;
        if (!multi_inventory.IsEnoughItems(override_needs ?? craft.needs, MultiInventory.DestinationType.AllFromFirst, multiquality_ids, amount)) return false;
        if (!station.data.IsEnoughItems(craft.needs_from_wgo, amount)) return false;
        if (craft.item_needs.Count > 0 && (station.data.inventory is not [{ } contents, ..] || !contents.IsEnoughItems(craft.item_needs, 1))) return false;
        return craft.condition.EvaluateBoolean(station, MainGame.me.player);
    }

    /// <summary>True when the work has begun.</summary>
    public virtual bool OnCraft(CraftDefinition craft, Item? try_use_particular_item = null, List<string>? multiquality_ids = null, int amount = 1,
        List<Item>? override_needs = null, WorldGameObject? other_obj_override = null)
    {
        Log.Info($"OnCraft {craft.id}");
        // Checked for one piece, although the full amount goes on to the component: an order for 5
        // passes here with goods for 1.
        if (!CanCraft(craft, multiquality_ids, 1, override_needs))
        {
            Log.Error($"Can't start a craft: {craft.id}");
            return false;
        }
        // A missing component yields null, which counts as a failed start just as false does, and
        // the window stays open.
        if (craft_component?.CraftAsPlayer(craft, try_use_particular_item, multiquality_ids, override_needs, false, amount, other_obj_override) != true)
        {
            Log.Error("Craft not started");
            return false;
        }
        if (craft.dont_close_window_on_craft) Redraw();
        else
        {
            if (GlobalCraftControlGUI.is_global_control_active) GlobalCraftControlGUI.Reopen();
            Hide(true);
        }
        if (GUIElements.me.rat_cell_gui is { IsDestroyed: false, is_shown: true } rats) rats.Hide(false);
        return true;
    }

    /// <summary>
    /// OnCraft calls this when the recipe keeps the window open; nothing is drawn anew unless a
    /// derived window overrides it.
    /// </summary>
    public virtual void Redraw()
    {
    }

    public virtual ButtonTipsStr? GetButtonTips() => button_tips;
    public virtual GamepadNavigationController? GetGamepadController() => gamepad_controller;
    public virtual WorldGameObject? GetCrafteryWGO() => craftery_wgo;

    public override void OnClosePressed()
    {
        Hide(true);
        if (GlobalCraftControlGUI.is_global_control_active) GlobalCraftControlGUI.Reopen();
    }

    /// <summary>
    /// A replacing list wins over the station's recipes. For a building list the object crafts come
    /// first, and CommonOpen keeps that order.
    /// </summary>
    private IEnumerable<CraftDefinition> FindOffered(CraftComponent component) => crafts_inventory switch
    {
        null => component.crafts,
        { is_building: true } list => list.GetObjectCraftsList().Concat(list.GetCraftsList()),
        { } list => list.GetCraftsList(),
    };
}
