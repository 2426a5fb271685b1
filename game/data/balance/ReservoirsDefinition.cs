namespace Hollowmere;

/// <summary>A fishing spot; the id is that of its world object.</summary>
public sealed class ReservoirsDefinition : BalanceBaseObject
{
    /// <summary>Whether the near, the middle and the far water can be fished.</summary>
    public bool[] dist_avaliables = new bool[3];
}
