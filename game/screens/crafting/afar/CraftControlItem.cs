/*
 * Draws a station's row with its icon, name, current product and worker, and hands a press on to
 * the list that owns it. Draw binds the row to a station and forces a full drawing; from then on
 * OnUpdate calls DrawCraft, which does the costly part again when the state differs from _shown.
 * Whether the row can be used is worked out anew each time it is asked for, so colour, tips and
 * presses follow the station as it changes.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One station in the list of those that take orders from afar.</summary>
public sealed class CraftControlItem : Behaviour
{
    public Picture object_icon = null!;
    public Label object_label = null!;

    /// <summary>Shown with the labourer who works there.</summary>
    public Node? zombie_icon;
    public Label? zombie_eff;
    public BaseItemCellGUI item_cell = null!;
    public ProgressBar progress_bar = null!;
    public GamepadNavigationItem navigation_item = null!;
    public Color c_normal = Color.White;
    public Color c_not_enough = new(0.66f, 0.23f, 0.23f);

    private GlobalCraftControlGUI _owner = null!;
    /// <summary>
    /// What the row shows at present; DrawCraft compares against it to tell whether a new drawing
    /// is needed.
    /// </summary>
    private (CraftDefinition? Craft, bool IsPaid, bool IsPaused) _shown;
    private bool _has_totem;

    public WorldGameObject? linked_wgo { get; private set; }

    /// <summary>Somebody must be there for a station that has no labourer and is at work already.</summary>
    private bool interactable => _has_totem && linked_wgo is { IsDestroyed: false, obj_def: { } definition } station
        && (definition.interaction_type == ObjectDefinition.InteractionType.Craft || definition.GetValidInteraction(station) is not null)
        && !(station.components.craft.is_crafting && !definition.can_insert_zombie);

    public void Draw(WorldGameObject station, bool has_totem, GlobalCraftControlGUI owner)
    {
        (linked_wgo, _has_totem, _owner) = (station, has_totem, owner);
        // What can't be built has no plan, and shows what it makes.
        var icons = new[] { "i_b_" + station.obj_id, station.GetUniversalObjectInfo().icon, station.components.craft.crafts.FirstOrDefault()?.GetCraftIcon() ?? "" };
        // The names are tried in order and the first with a sprite wins: for an obj_id "x" that is
        // "i_b_x", then the icon of its object info, then that of its first recipe.
        object_icon.Sprite = icons.Select(static icon => EasySpritesCollection.GetSprite(icon, not_found_is_valid: true)).FirstOrDefault(static sprite => sprite is not null);
        object_icon.FitSprite();
        object_label.Text = NQL.L(station.obj_id);
        navigation_item.SetCallbacks(() => _owner.PrintTips(interactable), null, OnItemAction);
        DrawCraft(force: true);
    }

    public void OnItemAction()
    {
        if (interactable) _owner.Choose(linked_wgo!);
    }

    public void OnMouseOvered() => navigation_item.OnMouseOvered();
    public void OnMouseOuted() => navigation_item.OnMouseOuted();

    protected override void OnUpdate() => DrawCraft(force: false);

    private void DrawCraft(bool force)
    {
        // Colour and progress stand before the early return because they can change while the
        // compared state does not. An idle station that is destroyed leaves that state as it was,
        // yet its name must change colour.
        object_label.Color = interactable ? c_normal : c_not_enough;
        var work = linked_wgo.Alive()?.components.craft;
        var craft = work is { is_crafting: true } ? work.current_craft : null;
        if (craft is not null) progress_bar.Value = linked_wgo!.progress;
        var state = (craft, work?.is_gratitude_points_spent_for_craft == true, work?.worker_is_paused == true);
        if (!force && state == _shown) return;
        _shown = state;
        // A craft that begins or ends can change whether the row is usable, so the tips of a
        // focused row are printed again.
        if (navigation_item.is_focused) _owner.PrintTips(interactable);
        progress_bar.Node.SetActive(craft is not null);
        // When a body part is being inserted, the part itself is shown in place of an output.
        var product = craft?.IsBodyPartInsertionCraft() == true ? work!.current_item : craft?.GetFirstRealOutput();
        item_cell.Node.SetActive(product is not null);
        if (product is not null) item_cell.DrawItem(product);
        item_cell.DrawGratitudeIcon(linked_wgo!.is_current_craft_gratitude, _shown.IsPaid);
        item_cell.DrawCapIcon(_shown.IsPaused);
        var worker = linked_wgo is { IsDestroyed: false, has_linked_worker: true } ? linked_wgo.linked_worker : null;
        zombie_icon?.SetActive(worker?.worker is not null);
        if (worker?.worker is { } hands && zombie_eff != null) zombie_eff.Text = hands.GetWorkerEfficiencyTextOnlyPercent();
    }
}
