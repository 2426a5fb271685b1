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

    public bool driven_by_anim_event => flag == Flag.None;
}
