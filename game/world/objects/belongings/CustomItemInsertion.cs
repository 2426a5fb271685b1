namespace Hollowmere;

/// <summary>An item that does something of its own when it is put into an object.</summary>
public sealed class CustomItemInsertion
{
    public enum InsertionType
    {
        None,
        OnUse,
    }

    [Names(Target.Item)] public string item_id = "";
    public InsertionType insertion_type;
}
