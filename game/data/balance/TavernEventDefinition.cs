/*
 * Holds the figures for one tavern event as plain fields. Expressions and lists start as fresh
 * objects, so they can be read before data fills them.
 */
namespace Hollowmere;

public sealed partial class TavernEventDefinition : BalanceBaseObject
{
    public enum TavernEventType
    {
        Aclofest,
        Standup,
        Sharmel_song,
        RatRace,
    }

    public SmartExpression visitors_count = new();
    public SmartExpression viewers_count = new();
    public SmartExpression max_food_sold = new();
    public List<string> idle_points_blacklist = [];
    public List<string> idle_points_whitelist = [];
    public List<string> viewers_points = [];
    /// <summary>
    /// Stays Aclofest, value 0, until set.
    /// </summary>
    public TavernEventType type;

    /// <summary>Earned whatever is sold.</summary>
    public float unconditional_income;
}
