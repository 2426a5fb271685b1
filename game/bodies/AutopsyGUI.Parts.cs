/*
 * Fills the grid from the body and carries out what a pressed cell asks for. The insertion cell
 * opens a picker filtered by Judge and ends in Insert; a part with an extraction craft raises a
 * question and ends in Extract. Both hand the work to the station's CraftAsPlayer and hide the
 * window only if it accepts. FindCraft decides for both directions what is possible.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What lies in a body, what can be done with it, and how it begins. The table takes the part; only then the body loses it.
public sealed partial class AutopsyGUI
{
    [Names(Target.Item)] private const string INSERTION = "insertion_button_pseudoitem";
    [Names(Target.Item)] private const string UNKNOWN = "unknown_body_part";
    [Names(Target.Item)] private const string MISTAKE = "surgeon_mistake";

    public CraftDefinition? GetExtractCraftDefinition(Item? item) => FindCraft("ex", item);
    public CraftDefinition? GetInsertCraftDefinition(Item? item) => FindCraft("insert", item);
    public bool CanInsertInsideBody() => true;

    private CraftDefinition? FindCraft(string kind, Item? item)
    {
        if (item is null || item.IsEmpty() || station == null) return null;
        // The key joins direction, station and part: item "heart:2" at a station with obj_id
        // "table" gives "ex:table:heart".
        var craft = GameBalance.me.GetDataOrNull<CraftDefinition>($"{kind}:{station!.obj_id}:{KeyOf(item)}");
        // A craft the save does not show counts as none, so its part can be neither taken out nor
        // put in.
        return craft is not null && MainGame.me.save.IsCraftVisible(craft) ? craft : null;
    }

    /// <summary>
    /// Drops everything from the first colon on, so variants of a part share one craft.
    /// </summary>
    private static string KeyOf(Item item) => item.id.Split(':')[0];

    private void ListParts()
    {
        _parts = new Item { inventory_size = CELLS };
        if (_body is null) return;
        // Added before the parts, so that it takes the first cell.
        if (Unburied.IsGuest(_body)) _parts.inventory.Add(new Item(INSERTION, 1));          // a household stays as it was found
        foreach (var part in PartsInside(_body))
        {
            part.ReplaceItemIfNeeded();
            // A recognised part goes in as the body's own item, not a copy, because Extract later
            // looks for it in the body. An unrecognised one is covered by a new item.
            _parts.inventory.Add(GetExtractCraftDefinition(part) is null && !CameFromTheKeeper(part) ? new Item(UNKNOWN, 1) : part);
        }
        // Never fewer than CELLS: 7 entries give 20 cells, 23 give 23.
        _parts.inventory_size = Math.Max(CELLS, _parts.inventory.Count);
    }

    /// <summary>He knows his own slips, and what he has rubbed in at the balming table.</summary>
    private static bool CameFromTheKeeper(Item part) =>
        part.id == MISTAKE || GameBalance.me.GetDataOrNull<CraftDefinition>($"balm:{part.id}") is not null;

    /// <summary>Also those that lie in other parts.</summary>
    private static IEnumerable<Item> PartsInside(Item body)
    {
        // Goes one level down and no further: a part in a part is found, a part within that one is
        // not.
        foreach (var outer in body.inventory)
        {
            if (IsPart(outer)) yield return outer;
            foreach (var inner in outer.inventory) if (IsPart(inner)) yield return inner;
        }
    }

    private static bool IsPart(Item item)
    {
        if (item.id.Contains('\n'))
        {
            Log.Error($"Item {item.id} contains \\n in id. This should never happen.");
            // Changes the item itself, so the trimmed id stays with it.
            item.SetItemID(item.id.Trim('\n'));
        }
        return item.definition?.type == ItemDefinition.ItemType.BodyUniversalPart;
    }

    private void OnPartPressed(BaseItemCellGUI cell)
    {
        if (!is_shown_and_top || cell.item is not { } part) return;
        if (part.id == INSERTION)
        {
            // Under global control the picker is opened for the station instead of the player.
            var owner = GlobalCraftControlGUI.is_global_control_active ? station! : MainGame.me.player;
            GUIElements.me.resource_picker.Open(owner, (item, _) => Judge(item), Insert);
        }
        else if (GetExtractCraftDefinition(part) is { } craft)
            GUIElements.me.dialog.OpenYesNo(NQL.L("extract_question", part.GetItemName()), () => Extract(craft, part));
    }

    /// <summary>
    /// Empty entries are hidden. A thing can be chosen only if it is a body part, has no like in
    /// the body and has a visible insertion craft; the rest is shown but inactive.
    /// </summary>
    private InventoryWidget.ItemFilterResult Judge(Item? item) =>
        item is null || item.IsEmpty() ? InventoryWidget.ItemFilterResult.Hide
        : IsPart(item) && !HasAlike(item) && GetInsertCraftDefinition(item) is not null ? InventoryWidget.ItemFilterResult.Active
        : InventoryWidget.ItemFilterResult.Inactive;

    /// <summary>Nobody has two hearts, whatever the grid can tell of them.</summary>
    private bool HasAlike(Item item)
    {
        // Both sides lose their suffixes before comparing: "heart_dark:1" and "heart:3" both
        // become "heart" and exclude each other.
        var key = KeyOf(item).Replace("_dark", "");
        return _body is { } body && PartsInside(body).Any(part => KeyOf(part).Replace("_dark", "") == key);
    }

    private void Extract(CraftDefinition craft, Item part)
    {
        // Checked again because time passes while the question is open: body, station or part may
        // be gone.
        if (_body is not { } body || station.Alive() is not { } table || !PartsInside(body).Contains(part)) return;
        // From a stack of 3 the table gets a copy with value 1, and TakeOut leaves 2 in the body.
        var piece = part.value > 1 ? new Item(part) { value = 1 } : part;
        if (!table.components.craft.CraftAsPlayer(craft, piece)) return;
        TakeOut(body, part);
        Hide(true);
    }

    private static void TakeOut(Item body, Item part)
    {
        // The part lies either in the body itself or in one of its outer items, the same two
        // levels PartsInside walks.
        var holder = body.inventory.Contains(part) ? body : body.inventory.Find(outer => outer.inventory.Contains(part));
        if (part.value > 1) part.value--;
        else holder?.inventory.Remove(part);
    }

    private void Insert(Item? item)
    {
        if (item is null || station.Alive() is not { } table) return;
        if (GetInsertCraftDefinition(item) is not { } craft) Log.Error($"Not found insertion CraftDefinition for item \"{item.id}\"");
        else if (table.components.craft.CraftAsPlayer(craft, item, override_needs: [new Item(item.id, 1)])) Hide(true);
    }
}
