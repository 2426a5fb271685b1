namespace Hollowmere;

public sealed partial class BuffDefinition
{
    public string GetIconName() => custom_icon != "" ? custom_icon : "b_" + id;

    public string GetLocalizedName() => NQL.L(id);

    public string GetDescriptionIfExists() => DescribeIfKnown(id);

    /// <summary>The text beside a name; empty when nobody has written one.</summary>
    internal static string DescribeIfKnown(string id) => NQL.L(id + "_d") is var text && text != id + "_d" ? text : "";
}
