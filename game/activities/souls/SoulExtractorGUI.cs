/*
 * Shows the body on an extraction table, lists what can be taken out of it next, and starts the
 * craft for that. Open binds the table and its body, then FindParts fills _parts, which the cells,
 * the labels, the buttons and StartExtractionCraft rely on. The last entry of _parts is what will
 * be extracted, so its order matters. SoulExtractorInfoWidget, at the end, prints the range of
 * damage that the table's definition gives.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The table that lets somebody out of his body: who lies there, what is still in him, and what it may cost.</summary>
public sealed class SoulExtractorGUI : StationGUI
{
    private const int CELLS = 3;
    [Names(Target.Item)] private const string SHARD = "sin_shard_body_part";

    [Content] private BodyPanelGUI _body_panel_gui = null!;
    [Content] private InventoryWidget _inventory_widget = null!;
    [Content] private Node? _no_body_label;
    [Content] private Node? _finished_label;
    [Content] private Button _remove_body_button = null!;
    [Content] private Button _extract_soul_button = null!;
    [Content] private UniversalObjectInfoGUI? _universal_object_info;
    public SoulExtractorInfoWidget soul_info_widget = null!;

    private Item _parts = new();
    private Item? _body;

    /// <summary>
    /// False while the table is crafting, whatever the base class allows.
    /// </summary>
    protected override bool can_stay_open => base.can_stay_open && !station!.components.craft.is_crafting;

    public override void Init()
    {
        _inventory_widget.Init();
        _inventory_widget.interaction_enabled = false;
        Prepare(_remove_body_button, DropBody);
        Prepare(_extract_soul_button, StartExtractionCraft);
        base.Init();
    }

    public override void Open(WorldGameObject craft_obj)
    {
        if (is_shown) return;
        Open();
        _universal_object_info.Alive()?.Draw(craft_obj.GetUniversalObjectInfo());
        (station, _parts, _body) = (craft_obj, new Item { inventory_size = CELLS }, craft_obj.GetBodyFromInventory());
        _body_panel_gui.Draw(_body);
        // Has to run before the cells open on _parts, and before the label and the focus below,
        // which read the count of parts and whether the extract button is usable.
        FindParts();
        _inventory_widget.Hide();
        _inventory_widget.Open(new Inventory(_parts), for_gamepad, 1, 0, false, CELLS);
        foreach (var cell in _inventory_widget.items) cell.interaction_enabled = cell.gamepad_item!.active = !cell.id_empty;        // to be read, not to be pressed
        _no_body_label?.SetActive(_body is null);
        // Shown for a body in which FindParts found neither a shard nor a soul; without a body the
        // other label is shown instead.
        _finished_label?.SetActive(_body is not null && _parts.inventory.Count == 0);
        _remove_body_button.Node.SetActive(_body is not null);
        // Under global control the button stays visible but can't be used.
        _remove_body_button.Usable = _body is not null && !GlobalCraftControlGUI.is_global_control_active;
        // Focus goes to extraction when there is something to extract, otherwise to removing the
        // body.
        if (FocusWhenDrawn()) gamepad_controller!.SetFocusedItem((_extract_soul_button.Usable ? _extract_soul_button : _remove_body_button).Get<GamepadNavigationItem>()!, false);
        button_tips?.Print(GameKeyTip.Select(_body is not null, gamepad_only: !shows_focus), GameKeyTip.Close(gamepad_only: false));
    }

    public override void Hide(bool play_hide_sound = true)
    {
        // For a window that isn't shown only the base part runs; otherwise closing it would bring
        // up the global control window out of nowhere.
        if (is_shown)
        {
            if (GlobalCraftControlGUI.is_global_control_active) GlobalCraftControlGUI.Reopen();
            _inventory_widget.Hide();
        }
        base.Hide(play_hide_sound);
    }

    /// <summary>A better table hurts less.</summary>
    public static float GetDamageChance(WorldGameObject craftery_wgo, bool is_min_chance) =>
        craftery_wgo.obj_def is not { } table ? 0 : is_min_chance ? table.least_damage_chance : table.most_damage_chance;

    /// <summary>
    /// Joins the table's id and the item's: table "a" and item "b" look up "a:b". Null when the
    /// balance data has no such craft.
    /// </summary>
    public CraftDefinition? GetCraftDefinition(Item soul_item) => GameBalance.me.GetDataOrNull<CraftDefinition>($"{station!.obj_id}:{soul_item.id}");

    /// <summary>A refusal leaves the window open, and everything as it was.</summary>
    public void StartExtractionCraft()
    {
        // Takes the last part: the soul from [shard, soul], the second shard from [shard, shard].
        // An empty list ends the call.
        if (_parts.inventory is not [.., var soul]) return;           // a shard comes out when no soul is left
        if (GetCraftDefinition(soul) is not { } craft)
        {
            Log.Error($"Not found extraction craft for item {soul.id}");
            return;
        }
        // Must precede the next line, which asks about the current craft. The craft gets a new
        // Item made from the soul, not the object that still lies in the body.
        if (!station!.components.craft.CraftAsPlayer(craft, new Item(soul))) return;
        if (station.is_current_craft_gratitude) station.SetParam("craft_started_from_gc", 1);
        Hide(true);
    }

    /// <summary>One of a kind, from the body or from something in it.</summary>
    public static void RemoveBodyPartFromBody(Item body, Item item)
    {
        // The return right after a removal keeps it to one item, and it also ends the loop before
        // the changed list could make foreach throw.
        foreach (var part in body.inventory)
        {
            if (part.id == item.id)
            {
                body.RemoveItem(item.id, 1);
                return;
            }
            // Looks one level deep only. Parts are tried in order, so a match inside an earlier
            // part wins over a later part that has the id itself.
            if (!part.inventory.Exists(inner => inner.id == item.id)) continue;
            part.RemoveItem(item.id, 1);
            return;
        }
    }

    private static void Prepare(Button button, Action pressed)
    {
        var focusable = button.Get<GamepadSelectableButton>();
        focusable?.Init();
        focusable?.SetCallbacks(pressed, null);
    }

    /// <summary>The shards before the soul, and the soul.</summary>
    private void FindParts()
    {
        var has_soul = false;
        foreach (var part in _body?.inventory ?? [])
        {
            // Set anew for each part, but the loop breaks at the first soul, so after it the value
            // is true only if a soul was found. Whatever lies behind the soul isn't listed.
            has_soul = part.definition is { type: ItemDefinition.ItemType.SoulBodyPart };
            if (!has_soul && part.id != SHARD) continue;
            part.ReplaceItemIfNeeded();
            // The body's own object is listed here, not moved: the body still holds it.
            _parts.inventory.Add(part);
            if (has_soul) break;
        }
        _extract_soul_button.Usable = _parts.inventory.Count > 0;
        // Only shards give "extract". A soul gives "let_soul_out", and so does an empty list,
        // where the button can't be used anyway.
        _extract_soul_button.Node.GetBelow<Label>()!.Text = NQL.L(_extract_soul_button.Usable && !has_soul ? "extract" : "let_soul_out");
        soul_info_widget.Node.SetActive(has_soul);
        if (!has_soul) return;
        soul_info_widget.SetData(GetDamageChance(station!, true), GetDamageChance(station!, false));
        soul_info_widget.Redraw();
    }
}

/// <summary>Says what the table may cost a soul.</summary>
public sealed class SoulExtractorInfoWidget : Behaviour
{
    public Label label = null!;

    [Runtime] public float min_corruption_chance, max_corruption_chance;

    public void SetData(float min_corruption_chance, float max_corruption_chance) =>
        (this.min_corruption_chance, this.max_corruption_chance) = (min_corruption_chance, max_corruption_chance);

    public void Redraw()
    {
        // Two zeros print as "0%" instead of "0-0%"; 0.05 and 0.2 print as "5-20%".
        var is_harmless = min_corruption_chance.EqualsTo(0) && max_corruption_chance.EqualsTo(0);
        label.Text = NQL.Labelled(NQL.L("possible_damage"), $"{(is_harmless ? "0" : $"{ToPercent(min_corruption_chance)}-{ToPercent(max_corruption_chance)}")}%");
    }

    /// <summary>
    /// The cast cuts off decimals, so a product that rounding left at 28.9999 would show as 28; the
    /// small addition lifts it to 29.
    /// </summary>
    private static int ToPercent(float share) => (int)((share * 100) + 0.001f);
}
