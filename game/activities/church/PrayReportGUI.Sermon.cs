/*
 * Fills the sermon report with rows from a PrayResult. Open hands OpenReport a callback that draws
 * the outcome and the chance for each sermon, and the bonuses only after a success.
 */
namespace Hollowmere;

public sealed partial class PrayReportGUI
{
    /// <summary>Who came, what they left, and whether they had listened.</summary>
    public void Open(PrayLogics.PrayResult pray_result) => OpenReport("sermon_report_header", () =>
    {
        DrawResultRow(NQL.L("serm_res_people"), $"{pray_result.people}");
        DrawResultRow(NQL.L("serm_res_faith"), $"{pray_result.faith}");
        DrawResultRow(NQL.L("serm_res_money"), MoneyOr(pray_result.money, "-"));
        DrawResultRow(NQL.L("serm_res_success"), NQL.L(pray_result.success ? "serm_res_1" : "serm_res_0"));
        // The label is made with an empty value, then stripped of trailing blanks and colons:
        // "Chance: " becomes "Chance".
        DrawResultRow(NQL.L("sermon_success_chance", "").TrimEnd(' ', '\u00a0', ':', '：'), $"{pray_result.success_percent}%");
        if (!pray_result.success) return;
        if (pray_result.faith_bonus > 0) DrawResultRow(NQL.L("serm_res_faith_bonus"), $"{pray_result.faith_bonus}");
        if (!pray_result.money_bonus.EqualsTo(0)) DrawResultRow(NQL.L("serm_res_money_bonus"), MoneyOr(pray_result.money_bonus, ""));
    });

    /// <summary>
    /// When the formatted amount is empty, the row shows the substitute.
    /// </summary>
    private static string MoneyOr(float money, string nothing) => Trading.FormatMoney(money) is { Length: > 0 } text ? text : nothing;
}
