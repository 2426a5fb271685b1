/*
 * Sells the barman's food for one evening, draws the result and pays the income. The sale itself
 * happens inside the drawing callback, which takes items out of his inventory, so drawing twice
 * would sell twice. SellBest returns the money and the sum of coefficients; the sum alone decides
 * whether the evening counts as a good one, while the money goes into the income. The doubling
 * flag that RatRace leaves on the player is used up here.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An evening at the inn: what Old Sheaf has sold, how people took it, and what is in the hat.</summary>
public sealed class TavernEventReportGUI : ReportGUI
{
    private const float HAPPY_IF_MORE = 0.85f, UNHAPPY_IF_LESS = 0.65f;
    private const float MONEY_A_GREETER = 5;
    private const string DOUBLED = "rat_race_double_money";

    /// <summary>By the kind of evening: what makes it a good one, and who hears of it.</summary>
    private static readonly (float Sum, string Key)[] _good_evenings =
    [
        (60, "dlc_stories_good_alcoparty"), (80, "dlc_stories_good_stand_up"), (120, "dlc_stories_good_sharmel_song"), (100, "dlc_stories_good_rat_race"),
    ];

    /// <summary>
    /// A missing item or one without a definition fails the pattern, so callers may rely on the
    /// definition of whatever passes.
    /// </summary>
    public static bool IsServed(Item? item) => item is { definition.can_insert_into_barmen: true } && !item.IsEmpty();

    public void OpenPlayersTavernEventResult(WorldGameObject? barmen_wgo, TavernEventDefinition? tavern_event)
    {
        if (barmen_wgo.Alive() is not { } barman) Log.Error("OpenPlayersTavernEventResult error: barmen_wgo is null!");
        else if (tavern_event is null) Log.Error("OpenPlayersTavernEventResult error: tavern_event is null!");
        else OpenReport($"{tavern_event.id}_header", () => DrawEvening(barman, tavern_event));
    }

    private void DrawEvening(WorldGameObject barman, TavernEventDefinition evening)
    {
        var (sales, sum) = SellBest(barman, evening);
        // The type's number is the index into the table, so the rows must keep the order of the
        // enum. The sum has to exceed the limit: exactly 60 is not enough in the first row.
        var (enough, key) = _good_evenings[(int)evening.type];
        Log.Info($"Achievement check: event_type = {evening.type}, by_money = False, total_money = {sales}, sum_of_coeffs = {sum}");
        if (sum > enough) MainGame.me.save.quests.CheckKeyQuests(key);
        var player = MainGame.me.player;
        var is_doubled = evening.id == "rat_race" && player.GetParamInt(DOUBLED) == 1;
        // Cleared after every kind of evening, so an old win can't double a later one.
        player.SetParam(DOUBLED, 0);
        var income = evening.unconditional_income + sales + (MONEY_A_GREETER * player.GetParamInt("zombie_greeter_placed"));
        DrawResultRow(NQL.L("event_income"), Trading.FormatMoney(evening.unconditional_income, print_zero: true));
        // The row shows the income before doubling: for 100 it says the amount with x2, and 200 is
        // paid.
        DrawResultRow(NQL.L("total_money"), Trading.FormatMoney(income, print_zero: true) + (is_doubled ? " x2" : ""));
        Pay(is_doubled ? income * 2 : income);
    }

    /// <summary>What suits the evening best goes first, until nobody can eat any more. Stacks of a kind share a row.</summary>
    private (float Money, float Coefficients) SellBest(WorldGameObject barman, TavernEventDefinition evening)
    {
        var (left, money, sum) = ((int)MathF.Round(evening.max_food_sold.EvaluateFloat(barman, MainGame.me.player)), 0f, 0f);
        var sold = new List<(ItemDefinition Kind, int Count)>();
        // Each pass either empties a stack, which is then removed, or uses up the limit. With a
        // limit of 10, six at coefficient 1 and price 2 bring 12, then four at 0.5 and price 4
        // bring 8: money 20, sum 8.
        while (left > 0 && FindBest(barman, evening) is { definition: { } kind } best)
        {
            var (count, suits) = (Math.Min(best.value, left), GetCoefficient(kind, evening));
            best.value -= count;
            if (best.value == 0) barman.data.inventory.Remove(best);
            if (sold.FindIndex(row => row.Kind == kind) is >= 0 and var same) sold[same] = (kind, sold[same].Count + count);
            else sold.Add((kind, count));
            left -= count;
            sum += suits * count;
            money += suits * kind.base_price * count;
        }
        foreach (var (kind, count) in sold)
        {
            var suits = GetCoefficient(kind, evening);
            DrawResultRow(NameOf(kind), $"{Times(count, suits * kind.base_price)} {Face(suits)}");
        }
        return (money, sum);
    }

    private static Item? FindBest(WorldGameObject barman, TavernEventDefinition evening)
    {
        Item? best = null;
        foreach (var item in barman.data.inventory)
        {
            if (!IsServed(item)) continue;
            // Only the coefficient counts, not the price; on a tie the earlier item in the
            // inventory stays.
            if (best is null || GetCoefficient(item.definition!, evening) > GetCoefficient(best.definition!, evening)) best = item;
        }
        return best;
    }

    /// <summary>
    /// A list too short for this type gives 0: such food still uses up the limit but earns nothing.
    /// </summary>
    private static float GetCoefficient(ItemDefinition item, TavernEventDefinition evening) => item.tavern_event_coeffs.ElementAtOrDefault((int)evening.type);

    /// <summary>
    /// Both bounds are exclusive, so 0.65 and 0.85 themselves are neutral.
    /// </summary>
    private static string Face(float suits) => suits > HAPPY_IF_MORE ? "(positive)" : suits < UNHAPPY_IF_LESS ? "(negative)" : "(neutral)";
}
