/*
 * Draws an item, or a bare picture, into the cell. The DrawItem overloads, DrawEmpty, DrawUnknown
 * and RedrawItem lead to one DrawItem, which stores the item, finds its definition, picks the set
 * of parts and then fills these. The order matters: the drawing steps read _item_definition and
 * container, which belong to the former item until FindDefinition and ChooseElements have run.
 * DrawIcon with a name goes round all this and leaves the stored item as it was.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class BaseItemCellGUI
{
    private const string EMPTY = "empty";
    private const string INFINITE = "∞";

    /// <summary>
    /// What DrawItem was last asked for, compared by value, so a new Item with the same id, count
    /// and durability counts as the same. Null makes the next call draw in full.
    /// </summary>
    private (string Id, int Count, float Durability, string Quality, bool Tooltip, bool Infinite)? _last_draw;

    /// <summary>The focus stays in sight when its cell is drawn anew, also when the last thing has left it.</summary>
    private bool shows_focus => BaseGUI.shows_focus && gamepad_item is { is_focused: true };

    public void DrawItem(string id, int value, bool init_tooltip = true, bool try_optimize_redraw = false, bool infinity_counter = false) =>
        DrawItem(new Item(id, value), init_tooltip, "", try_optimize_redraw, infinity_counter);

    public void DrawEmpty() => DrawItem(Item.empty);

    public void DrawUnknown() => DrawItem("unknown", 1);

    public void RedrawItem() => DrawItem(_item);

    /// <summary>An item that can be of several qualities is shown as one of them.</summary>
    public void DrawItem(Item? i, bool init_tooltip = true, string multiquality_id = "", bool try_optimize_redraw = false, bool infinity_counter = false)
    {
        i ??= Item.empty;
        var draw = (i.id, i.value, i.durability, multiquality_id, init_tooltip, infinity_counter);
        // Skips the reset of price and marks too, so those set after the last drawing stay.
        if (try_optimize_redraw && _last_draw == draw) return;
        _last_draw = draw;
        _item = i;
        // With qualities [a, b], asking for "" gives a and asking for b gives b. An item without
        // such a list gives "" whatever was asked, and item_id falls back to its own id.
        _multiquality_id = i.multiquality_items is not { Count: > 0 } qualities ? "" : multiquality_id != "" ? multiquality_id : qualities[0];
        Node.SetActive(true);
        // item_id is made from _item and _multiquality_id, so both have to be set by now.
        _item_definition = FindDefinition(item_id);
        if (!ChooseElements()) return;
        // The set just chosen may have another hit area than the last one, and needs the
        // interaction flag applied to it.
        UpdateCollider();
        DrawIcon(i);
        DrawTexts(i, infinity_counter);
        DrawTooltip(i, init_tooltip);
        DrawDurability(i);
        container.selection?.SetActive(false);
        container.gamepad_frame?.SetActive(shows_focus);
        // The marks start hidden with each drawing; who wants the worn sign, the cap or the
        // gratitude label turns it on afterwards.
        additional_icon.Alive()?.Node.SetActive(false);
        DrawQualityIcon();
        RedrawCooldown();
        DrawCapIcon(false);
        DrawGratitudeIcon(false, true);
    }

    /// <summary>Shows a picture by its name instead of an item.</summary>
    public void DrawIcon(string icon, bool draw_back = true, bool hide_quality_icon = true)
    {
        if (x1.container == null)
        {
            Log.Error("Container is null");
            return;
        }
        Use(x1);
        // The cell no longer looks like the last item, so an optimized DrawItem of that same item
        // must not be skipped.
        _last_draw = null;
        DrawCapIcon(false);
        DrawGratitudeIcon(false, true);
        ShowIcon(icon == "" ? null : EasySpritesCollection.GetSprite(icon));
        x1.empty_item_gfx?.SetActive(icon == "");
        x1.gamepad_frame?.SetActive(shows_focus);
        x1.back.Alive()?.Node.SetActive(draw_back);
        ClearPrice();
        if (hide_quality_icon) additional_icon.Alive()?.Node.SetActive(false);
        if (x1.counter != null) x1.counter.Text = "";
    }

    public void HideBack() => container.back.Alive()?.Node.SetActive(false);

    public void ResizeIconByContent()
    {
        if (container.icon != null) WidgetExtensions.ResizeByContent(container.icon);
    }

    /// <summary>Technology points have no definition, and are drawn as nothing.</summary>
    private static ItemDefinition? FindDefinition(string id)
    {
        if (id is "" or EMPTY || TechDefinition.TECH_POINTS.Contains(id)) return null;
        // The exact id wins; otherwise the first item that shares the base name stands in. With
        // neither, the cell is drawn as empty.
        return GameBalance.me.GetDataOrNull<ItemDefinition>(id)
            ?? (GameBalance.me.GetItemsOfBaseName(id) is [var first, ..] ? GameBalance.me.GetDataOrNull<ItemDefinition>(first) : null);
    }

    private bool ChooseElements()
    {
        if (x1.container == null)
        {
            Log.Error($"No container for item {Node.Name}");
            return false;
        }
        // Large parts need a definition that isn't small and a second set with a container. An
        // empty cell has no definition and so uses x1.
        Use(_item_definition is { is_small: false } && x2?.container != null ? x2 : x1);
        return true;
    }

    private void Use(BaseItemCellElements elements)
    {
        // Only one set may be seen at a time. Callers have checked the container of x1, while x2
        // may be missing altogether.
        if (!ReferenceEquals(elements, x1)) x1.container!.SetActive(false);
        else x2?.container?.SetActive(false);
        elements.container!.SetActive(true);
        _container = elements;
    }

    private void DrawIcon(Item i)
    {
        // The picture comes from the definition found, not from the item passed in, so a chosen
        // quality shows its own icon. Only the tint follows the wear of the item.
        var icon = _item_definition is null ? null : Sprites.Get(new Item(_item_definition.id).GetIcon());
        ShowIcon(icon);
        container.empty_item_gfx?.SetActive(_item_definition is null);
        if (container.icon != null) container.icon.Color = i.durability_state == Item.DurabilityState.Broken ? colors.broken : colors.normal;
    }

    /// <summary>In its own size, or made to fit when it is larger than the cell.</summary>
    private void ShowIcon(Sprite? sprite)
    {
        if (container.icon is not { IsDestroyed: false } icon) return;
        icon.Sprite = sprite;
        if (container.back.Alive() is { } back) IconFit.in_cell(icon, back, container.empty_item_gfx is not null);
        else icon.FitSprite();
    }

    private void DrawTexts(Item i, bool infinity_counter)
    {
        if (item_name != null) item_name.Text = _item_definition?.GetItemName() ?? "";
        if (item_description != null) item_description.Text = _item_definition?.GetItemDescription(i) ?? "";
        // A count of 1 stays blank and 2 is the first to be written. The sign for infinite goes
        // before both, even without a definition.
        if (container.counter != null)
            container.counter.Text = infinity_counter ? INFINITE : _item_definition != null && i.value >= 2 ? i.value.ToString(CultureInfo.InvariantCulture) : "";
        // A price has to be set after the drawing, since it is wiped here.
        ClearPrice();
    }

    private void DrawTooltip(Item i, bool init_tooltip)
    {
        if (container.tooltip is not { IsDestroyed: false } tooltip) return;
        // The lines are built when the tooltip is first asked for, and tell the state of the item
        // at that moment. The cast picks the overload that takes a list.
        if (init_tooltip && _item_definition is { } definition) tooltip.SetSource(() => Describe(definition, i));
        else tooltip.SetData((List<BubbleWidgetData>?)null);
    }

    private List<BubbleWidgetData> Describe(ItemDefinition definition, Item i)
    {
        var lines = definition.GetTooltipData(i, true);
        // Actions are offered only while the inventory is the top window at the time the lines are
        // built.
        if (GUIElements.me.Alive()?.inventory is { IsDestroyed: false, is_shown_and_top: true }) lines.Add(new BubbleWidgetActionsData { cell = this });
        return lines;
    }

    private void DrawDurability(Item i)
    {
        if (progress == null) return;
        // A full item shows no bar, even if its kind can wear out.
        var is_worn = _item_definition is { has_durability: true } && i.durability_state != Item.DurabilityState.Full;
        progress.Node.SetActive(is_worn);
        if (is_worn) progress.FillAmount = i.durability;
    }
}
