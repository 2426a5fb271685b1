using System.Globalization;

namespace Hollowmere.Tests;

/// <summary>What he got his silver for, and what it went for, since it was last read.</summary>
internal sealed class Ledger
{
    private const float A_TRIFLE = 0.05f;

    private readonly Dictionary<string, float> _sums = [];
    private float _money = Senses.Keeper.data.money;

    public void Enter(string deed)
    {
        var change = Senses.Keeper.data.money - _money;
        _money += change;
        if (MathF.Abs(change) > A_TRIFLE) _sums[deed] = _sums.GetValueOrDefault(deed) + change;
    }

    public string Close()
    {
        var text = string.Join(", ", _sums.OrderByDescending(static sum => MathF.Abs(sum.Value)).Select(static sum => string.Create(CultureInfo.InvariantCulture, $"{sum.Key} {sum.Value:+0.0;-0.0}")));
        _sums.Clear();
        return text;
    }
}
