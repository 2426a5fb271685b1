namespace Hollowmere;

public sealed class AuraDefinition : BalanceBaseObject
{
    /// <summary>In tiles.</summary>
    public float radius;

    /// <summary>Seconds between ticks.</summary>
    public float time_tick;
    public GameRes res = new();
}
