namespace Hollowmere;

/// <summary>What the player learns from a kind of work.</summary>
public sealed class WorkDefinition : BalanceBaseObject
{
    public GameRes reward = new();
}
