/*
 * Lists the visible buffs and perks of the save in one table. RedrawBuffsAndPerks removes the old
 * rows and builds the list from top to bottom: header, rows with separators between them, a text
 * for an empty part, first for buffs and then for perks. InitBuffsAndPerks hides the templates
 * from which AddRow makes its active copies.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What works on the player: passing states first, then what he has learnt.
public sealed partial class InventoryGUI
{
    public PerkBuffItemGUI perk_buff_item_prefab = null!;
    public Node perk_buff_separator_prefab = null!;
    public Node go_no_buffs = null!;
    public Node go_no_perks = null!;
    public Node go_hdr_buffs = null!;
    public Node go_hdr_perks = null!;
    public Table table_perks_buffs = null!;

    /// <summary>An open bag takes the place of the whole list.</summary>
    public Node? buffs_and_perks;

    private readonly List<Node> _rows = [];
    private ScrollView? _list;

    private ScrollView? list => _list ??= table_perks_buffs.Node.GetAbove<ScrollView>();
    /// <summary>
    /// Without a scroll view the comparison is with null and gives false, so no scroll hint is
    /// shown.
    /// </summary>
    private bool list_goes_on => buffs_and_perks is { Active: true } && list?.Position(vertical: true).Part < 1;

    public void RedrawBuffsAndPerks()
    {
        _rows.RemoveAndClear();
        var save = MainGame.me.save;
        // Going last among the siblings puts the header below what is placed so far; the steps
        // must therefore stay in the order of the list.
        go_hdr_buffs.SiblingIndex = int.MaxValue;
        var buffs = save.buffs.FindAll(static buff => buff.definition is { is_hidden: false });
        // No separator before the first row: three buffs make three rows and two separators.
        for (var i = 0; i < buffs.Count; i++) AddRow(i > 0).Draw(buffs[i]);
        ShowNone(go_no_buffs, buffs.Count == 0);
        go_hdr_perks.SiblingIndex = int.MaxValue;
        // Ids without a definition give null, which the pattern drops together with perks not
        // meant to show.
        var perks = save.unlocked_perks.Select(static id => GameBalance.me.GetDataOrNull<PerkDefinition>(id)).Where(static perk => perk is { show: true }).ToList();
        for (var i = 0; i < perks.Count; i++) AddRow(i > 0).Draw(perks[i]!);
        ShowNone(go_no_perks, perks.Count == 0);
        table_perks_buffs.Reposition();
        table_perks_buffs.RepositionLater();
    }

    private void InitBuffsAndPerks()
    {
        foreach (var part in (Node[])[perk_buff_item_prefab.Node, perk_buff_separator_prefab, go_no_buffs, go_no_perks]) part.SetActive(false);
    }

    private PerkBuffItemGUI AddRow(bool with_separator)
    {
        if (with_separator) _rows.Add(perk_buff_separator_prefab.Copy(table_perks_buffs.Node, active: true));
        var row = perk_buff_item_prefab.Node.Copy(table_perks_buffs.Node, active: true);
        _rows.Add(row);
        return row.Get<PerkBuffItemGUI>()!;
    }

    private static void ShowNone(Node text, bool nothing)
    {
        text.SiblingIndex = int.MaxValue;
        text.SetActive(nothing);
    }
}
