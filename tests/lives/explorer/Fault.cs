namespace Hollowmere.Tests.Exploration;

/// <summary>What no player should meet.</summary>
internal sealed class Fault(string question, string found) : Exception(found)
{
    public override string ToString() => $"{question}: {Message}";

    /// <summary>The numbers may differ when fewer deeds have led to it.</summary>
    public bool IsLike(Fault? other) => other is not null && Words(other) == Words(this);

    private static string Words(Fault fault) => string.Concat(fault.ToString().Split('\n')[0].Where(static letter => !char.IsDigit(letter)));
}
