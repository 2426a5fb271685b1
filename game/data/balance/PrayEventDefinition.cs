namespace Hollowmere;

/// <summary>Who comes to a sermon and what they leave.</summary>
public sealed class PrayEventDefinition : BalanceBaseObject
{
    public SmartExpression people = new();
    public SmartExpression faith = new();
    public SmartExpression money = new();
}
