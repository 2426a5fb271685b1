/*
 * Rounds an amount of silver to whole bronze coins, splits that count by division and remainder,
 * and writes the coins that aren't zero.
 */
using System.Text;

namespace Hollowmere;

public partial class Trading
{
    private const int BRONZE_IN_SILVER = 100;
    private const int BRONZE_IN_GOLD = 10000;

    /// <summary>An amount of silver as gold, silver and bronze coins, for example "(gld)12 (slv)34 (brz)56".</summary>
    public static string FormatMoney(float value, bool print_zero = false, bool use_spaces = true)
    {
        // 12.34 gives 1234 bronze: no gold, 12 silver, 34 bronze.
        var bronze = (long)MathF.Round(MathF.Abs(value) * BRONZE_IN_SILVER);
        // -0.001 rounds to 0 bronze, so it gets no lone minus.
        var text = new StringBuilder(value < 0 && bronze > 0 ? "-" : "");
        var separator = "";
        AddCoins("(gld)", bronze / BRONZE_IN_GOLD);
        AddCoins("(slv)", bronze % BRONZE_IN_GOLD / BRONZE_IN_SILVER);
        AddCoins("(brz)", bronze % BRONZE_IN_SILVER);
        return bronze == 0 && print_zero ? "(brz)0" : text.ToString();

        void AddCoins(string coin, long count)
        {
            if (count == 0) return;
            text.Append(separator).Append(coin).Append(count);
            separator = use_spaces ? " " : "";
        }
    }
}
