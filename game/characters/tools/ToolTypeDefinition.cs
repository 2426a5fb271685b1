using System.Globalization;

namespace Hollowmere;

/// <summary>How a type of tool strikes; the id is the type's number.</summary>
public sealed class ToolTypeDefinition : BalanceBaseObject
{
    public enum Flag
    {
        None,
        Collider,
        Work,
    }

    public Flag flag;

    /// <summary>Works once a swing, when the tool strikes.</summary>
    public bool driven_by_anim_event => flag == Flag.None;

    public static ToolTypeDefinition? Get(int item_type) => GameBalance.me.GetDataOrNull<ToolTypeDefinition>(item_type.ToString(CultureInfo.InvariantCulture));
}
