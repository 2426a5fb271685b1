using System.Globalization;

namespace Hollowmere;

public sealed partial class ItemDefinition
{
    private const float SMALLEST_QUALITY = 0.1f;

    /// <summary>Items with stars are named by the text of their base name, if it has one.</summary>
    public string GetItemName(bool localized = true)
    {
        var has_stars = quality_type == QualityType.Stars && id.Contains(':') && quality > SMALLEST_QUALITY;
        var key = has_stars ? GetNameWithoutQualitySuffix() : id;
        if (NQL.L(key) == key) key = id;
        return localized ? NQL.L(key) : key;
    }

    public string GetNameWithoutQualitySuffix() => StaticGetNameWithoutQualitySuffix(id);

    public static string StaticGetNameWithoutQualitySuffix(string id)
    {
        var colon = id.LastIndexOf(':');
        return colon < 0 ? id : id[..colon];
    }

    public string GetIcon() => icon != "" ? icon : $"i_{id}";

    public string GetOverheadIcon() => custom_ovr_icon != "" ? custom_ovr_icon : GetIcon();

    public string? GetQualityIconName()
    {
        if (quality_type == QualityType.Default) return null;
        return quality >= 1 ? string.Create(CultureInfo.InvariantCulture, $"item_star_{quality}") : "";
    }
}
