using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Finds the sprites that the game picks by name. Capital letters make no difference.</summary>
public static class EasySpritesCollection
{
    private static readonly Dictionary<string, string> hash_lower_case = [];

    private static bool _all_atlases_started_loading;

    /// <summary>The sprite, or the one to show instead. A missing one is an error unless the caller only wants to know.</summary>
    public static Sprite? GetSprite(string? sprite_name, bool not_found_is_valid = false, string sprite_if_not_found = "")
    {
        var key = ToKey(sprite_name);
        if (key != "" && Sprites.Get(key) is { } sprite) return sprite;
        if (not_found_is_valid) return string.IsNullOrEmpty(sprite_if_not_found) ? null : GetSprite(sprite_if_not_found);
        Log.Error($"Sprite '{key}({sprite_name})' is not found in collections! (total size: {Sprites.All.Count()})");
        return null;
    }

    /// <summary>Hides the picture when there is nothing to show.</summary>
    public static bool SetSpriteOrDisableGameObject(this Picture picture, string? sprite_name)
    {
        var has_sprite = !string.IsNullOrEmpty(sprite_name);
        picture.Node.SetActive(has_sprite);
        if (has_sprite) picture.Sprite = GetSprite(sprite_name);
        return has_sprite;
    }

    /// <summary>Brings the pictures of all atlases to the graphics card, so that none of them stops the game when first drawn.</summary>
    public static void LoadAllAtlasesAsync()
    {
        if (_all_atlases_started_loading) return;
        _all_atlases_started_loading = true;
        Log.Info("LoadAllAtlasesAsync");
        foreach (var atlas in Sprites.All.Select(static sprite => sprite.Texture).Distinct()) EasySpriteCollectionManager.me.Load(atlas);
    }

    /// <summary>Remembered, as the same names are asked for in each frame.</summary>
    private static string ToKey(string? name)
    {
        if (string.IsNullOrEmpty(name)) return "";
        if (!hash_lower_case.TryGetValue(name, out var key)) hash_lower_case[name] = key = name.ToLowerInvariant();
        return key;
    }
}
