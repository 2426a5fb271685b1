/*
 * Texts are looked up by id; the icon is custom_icon or "b_" plus id.
 */
namespace Hollowmere;

public sealed partial class BuffDefinition
{
    public string GetIconName() => custom_icon != "" ? custom_icon : "b_" + id;

    public string GetLocalizedName() => NQL.L(id);

    public string GetDescriptionIfExists() => NQL.Describe(id);
}
