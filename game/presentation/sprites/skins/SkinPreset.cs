using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How a character is dressed: a skin's number for each part. -1 leaves the part as it is, 0 takes it away.</summary>
[Shared]
public sealed class SkinPreset
{
    public int head = -1;
    public int body = 300;
    public int mid;
    public int bot;
    public int backpack;

    public static SkinPreset? Load(string? id)
    {
        if (string.IsNullOrEmpty(id)) return null;
        var preset = Resources.Load<SkinPreset>(id);
        if (preset is null) Log.Error($"Couldn't load skin preset = {id}");
        return preset;
    }

    /// <summary>By the three letters that stand for the part in a sprite's name.</summary>
    public int this[ReadOnlySpan<char> part] => part switch
    {
        "hed" => head,
        "bdy" => body,
        "mid" => mid,
        "bot" => bot,
        "bkp" => backpack,
        _ => -1,
    };
}
