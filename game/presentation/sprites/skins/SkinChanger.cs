using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Dresses a character: whatever frame the animation shows ("001_bdy_down_3"), the same frame of another skin takes its
/// place ("005_bdy_down_3"). Each answer is remembered, so that a frame costs one look-up a part.
/// </summary>
public sealed class SkinChanger
{
    private const int PART = 4;
    private const int PART_LENGTH = 3;

    private readonly WorldGameObject _wgo;
    private readonly List<SpriteView> _sprites = [];
    private readonly Dictionary<Sprite, Sprite?> _replacements = [];
    private SkinPreset? _skin;

    public SkinChanger(WorldGameObject wgo)
    {
        _wgo = wgo;
        OnWGOChanged();
    }

    public void ApplySkin(SkinPreset? skin)
    {
        _skin = skin;
        _replacements.Clear();
    }

    /// <summary>The object has other pictures now.</summary>
    public void OnWGOChanged()
    {
        _sprites.Clear();
        _wgo.Node.GetAllBelow(_sprites, inactiveToo: true);
    }

    public void CustomLateUpdate()
    {
        if (_skin is null) return;
        foreach (var view in _sprites)
        {
            if (view == null || view.Sprite is not { } shown) continue;
            if (!_replacements.TryGetValue(shown, out var other)) _replacements[shown] = other = Replace(shown, _skin);
            if (ReferenceEquals(other, shown)) continue;
            view.Sprite = other;
            if (other is not null) _replacements.TryAdd(other, other);      // until the animation shows its next frame
        }
    }

    /// <summary>The number that a name begins with: -1 leaves it, 0 gives none.</summary>
    public static string ReplaceSkinId(string old_skin_id, int skin_id) => skin_id switch
    {
        -1 => old_skin_id,
        0 => "",
        _ => skin_id.ToString("000"),
    };

    public static bool IsValidSprite(Sprite? sprite) =>
        sprite is { Name: { Length: > PART + PART_LENGTH } name } && char.IsAsciiDigit(name[0]) && char.IsAsciiDigit(name[1]) && char.IsAsciiDigit(name[2]);

    private static Sprite? Replace(Sprite shown, SkinPreset skin)
    {
        if (!IsValidSprite(shown)) return shown;
        return skin[shown.Name.AsSpan(PART, PART_LENGTH)] switch
        {
            -1 => shown,
            0 => null,
            var number => EasySpritesCollection.GetSprite($"{number % 1000:000}{shown.Name[3..]}"),
        };
    }
}
