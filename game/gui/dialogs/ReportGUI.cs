/*
 * Builds a one-button dialog with a table of copied rows under its heading. A derived report calls
 * OpenReport with a callback that fills the table through DrawResultRow, and can use NameOf, Times
 * and Pay for item names, sums and the player's money.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One line of a report.</summary>
public sealed class PrayReportItemGUI : Behaviour
{
    public Label? txt;
    public Label? value;
}

/// <summary>What something has brought: a heading, and below it lines of words and numbers.</summary>
public abstract class ReportGUI : DialogGUI
{
    /// <summary>The line that all others are copied from.</summary>
    public PrayReportItemGUI row_prefab = null!;
    public UITableOrGrid rows_table = null!;

    public override bool OnPressedSelect() => CloseByKey();

    public override bool OnPressedBack() => CloseByKey();

    protected void OpenReport(string header, Action draw_rows) => TakeTurn(() =>
    {
        OpenOK(header);
        row_prefab.Node.SetActive(false);
        // Rows of an earlier report go first; the template is passed along because DrawResultRow
        // still copies from it.
        rows_table.DestroyChildren(row_prefab.Node);
        draw_rows();
        // OpenOK laid the window out before there were rows, so this is done again, from the inner
        // table outwards.
        rows_table.Reposition();
        table?.Reposition();
        UpdateAllAnchors();
    });

    protected PrayReportItemGUI DrawResultRow(string txt, string value)
    {
        var row = row_prefab.Node.Copy(rows_table.Node, active: true).Get<PrayReportItemGUI>()!;
        if (row.txt != null) row.txt.Text = txt + NQL.L(":");
        if (row.value != null) row.value.Text = value;
        NQL.EnsureChildLabelsHasCorrectFont(row.Node, true);
        return row;
    }

    /// <summary>The name with its stars.</summary>
    protected static string NameOf(ItemDefinition item)
    {
        // Halves round to the even number: a quality of 2.5 gives " (s2)", while 0.5 gives 0 and
        // no suffix.
        var stars = item.quality_type == ItemDefinition.QualityType.Stars ? (int)MathF.Round(item.quality) : 0;
        return item.GetItemName() + (stars is >= 1 and <= 3 ? $" (s{stars})" : "");
    }

    protected static string Times(int count, float price) => $"{count} x {Trading.FormatMoney(price)}";

    protected static void Pay(float money) => MainGame.me.player.data.money += money;
}
