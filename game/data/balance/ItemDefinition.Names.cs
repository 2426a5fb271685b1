using System.Globalization;
using Hollowmere.Engine;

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
        if (NQL.L(key) == key && GetNameWithoutQualitySuffix() is var kind && NQL.L(kind) != kind) key = kind;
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

    public Sprite? TryGetQualitySprite()
    {
        var name = GetQualityIconName();
        return string.IsNullOrEmpty(name) ? null : Sprites.Get(name);
    }

    /// <summary>Shows the stars, or nothing.</summary>
    public void TryDrawQualityOrDisableGameObject(Picture ui_sprite)
    {
        ui_sprite.Sprite = TryGetQualitySprite();
        ui_sprite.SetActive(ui_sprite.Sprite != null);
    }

    /// <summary>The quality of one, and for a worn item what is left of it.</summary>
    public string GetQualityString(Item? real_item)
    {
        var full = Write(quality);
        if (real_item is not { value: 1 } || real_item.id != id) return full;          // a heap, or what a recipe asks for
        var actual = real_item.GetItemQuality();
        return actual.EqualsTo(quality) ? full : NQL.L("n_of", Write(actual), full);

        static string Write(float value) => value.ToString("0.#", CultureInfo.InvariantCulture);
    }
}
