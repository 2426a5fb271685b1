namespace Hollowmere;

[Flags]
public enum CalcwrightOptions
{
    None = 1,
    /// <summary>Names of functions, operators and variables match in any letter case.</summary>
    IgnoreCase = 2,
    /// <summary>The expression is compiled anew at every evaluation.</summary>
    NoCache = 4,
    /// <summary>Accepted for stored options; rounding is always half to even.</summary>
    RoundAwayFromZero = 8,
    All = IgnoreCase | NoCache | RoundAwayFromZero,
}
