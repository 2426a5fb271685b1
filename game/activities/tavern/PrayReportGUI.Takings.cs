/*
 * Shows what a box has gathered through sales, hands the money over through Pay and sets the box
 * back to zero, so that the same sales aren't paid twice. One entry serves crates and the other
 * drinks; both log an error and stop without a box. Counters are reset while their rows are drawn,
 * so the drawing callback changes the box and may run only once for each payout.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What the pallet and the inn have brought. To read it is to be paid.
public sealed partial class PrayReportGUI : ReportGUI
{
    private const float SMALLEST_BONUS = 0.01f;

    /// <summary>With how many of what, and which counter keeps it.</summary>
    private static readonly (string Counter, string Crate)[] _crates =
    [
        ("carrot_crates_sold", "crate_carrots"), ("silver_crates_sold", "box_vegetables_silver"), ("gold_crates_sold", "box_vegetables_gold"), ("goods_crates_sold", "box_goods"),
    ];

    /// <summary>
    /// Searches the table that the crate report walks through, so whatever passes here also has a
    /// counter that is drawn and reset.
    /// </summary>
    public static bool IsSoldFromPallet(string item_id) => Array.Exists(_crates, sold => sold.Crate == item_id);

    public void OpenMerchantTraidingResult(WorldGameObject? cashbox_wgo)
    {
        if (cashbox_wgo.Alive() is not { } box)
        {
            Log.Error("Can not OpenMerchantTraidingResult: cashbox_wgo is NULL!");
            return;
        }
        OpenReport("traiding_report_header", () =>
        {
            // The rows read the totals from the box itself, so they must be drawn before the
            // resets at the end, or they would show 0.
            DrawResultRow(NQL.L("total_crates_sold"), box.GetParamInt("total_crates_sold").ToString());
            foreach (var (counter, crate) in _crates)
            {
                var (count, kind) = (box.GetParamInt(counter), GameBalance.me.GetDataOrNull<ItemDefinition>(crate));
                DrawResultRow(NQL.L(counter), kind is null ? count.ToString() : Times(count, kind.base_price));
                box.SetParam(counter, 0);
            }
            DrawResultRow(NQL.L("total_money"), Trading.FormatMoney(box.GetParam("total_money"), print_zero: true));
        });
        Pay(box.GetParam("total_money"));
        box.SetParam("total_crates_sold", 0);
        box.SetParam("total_money", 0);
    }

    public void OpenTavernCashbox(WorldGameObject? tavern_cashbox)
    {
        if (tavern_cashbox.Alive() is not { } box)
        {
            Log.Error("Can not OpenTavernCashbox: tavern_cashbox is NULL!");
            return;
        }
        // Both amounts are copied before the box is cleared, because the rows and the payment work
        // from the copies.
        var (money, reputation) = (box.data.money, box.data.GetParam("reputation"));
        box.data.money = 0;
        box.data.SetParam("reputation", 0);
        OpenReport("traiding_report_header", () =>
        {
            foreach (var drink in MainGame.me.save.players_tavern_engine.ITEMS_SELLING_IN_TAVERN) DrawDrink(box, drink);
            // The money already includes the bonus: at a rate of 0.2, takings of 120 split into
            // 100 and a bonus of 20.
            var bonus = PlayersTavernEngine.GetContainedBonus(money);
            if (MathF.Abs(bonus) > SMALLEST_BONUS) DrawResultRow(NQL.L("tavern_upgrade_bonus"), Trading.FormatMoney(bonus, print_zero: true));
            DrawResultRow(NQL.L("total_money"), Trading.FormatMoney(money, print_zero: true));
            if (reputation > 0) DrawResultRow(NQL.L("total_reputation"), DescribeReputation(reputation));
        });
        Pay(money);
    }

    private void DrawDrink(WorldGameObject box, string id)
    {
        // Counters have an underscore where item ids have a colon: cup_beer:1 is counted under
        // cup_beer_1.
        var counter = id.Replace(':', '_');
        if (box.GetParamInt(counter) is not 0 and var count && GameBalance.me.GetDataOrNull<ItemDefinition>(id) is { } drink) DrawResultRow(NameOf(drink), Times(count, drink.base_price));
        box.SetParam(counter, 0);
    }

    /// <summary>A horseshoe for each whole point, and the last one with how much of it there is.</summary>
    private static string DescribeReputation(float reputation)
    {
        const string sign = "(tavern_reputation)";
        if (reputation >= 3) return $"{sign} {sign} {sign}";
        // An exact whole number stays on the lower step: 2 gives two signs and 100%, 2.25 gives
        // three and 25%.
        var whole = reputation > 2 ? 2 : reputation > 1 ? 1 : 0;
        return string.Concat(Enumerable.Repeat($" {sign}", whole + 1)) + $"{MathF.Round((reputation - whole) * 100)}%";
    }
}
