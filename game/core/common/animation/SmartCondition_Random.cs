using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

public sealed class SmartCondition_Random : SmartCondition
{
    /// <summary>Percent; 99 and more is always, 1 and less is never.</summary>
    public float chance = 50;

    public override bool CheckCondition() => chance > Chance.Range(1, 100);

    public override string GetName() => $"Random ({chance.ToString(CultureInfo.InvariantCulture)})";
}
