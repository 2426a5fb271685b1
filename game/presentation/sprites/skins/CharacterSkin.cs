using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Shows what a character holds as it is: one animation serves all makes of a tool. Its frames are named after the first
/// one ("001_wpn_down_axe_2"); the same frame with another number takes their place ("003_wpn_down_axe_2").
/// </summary>
public sealed class CharacterSkin
{
    private const string WEAPON = "wpn";
    private const string EMPTY_HANDS = "transparent_2x2";
    private const int PART = 4;

    private readonly Dictionary<Sprite, Sprite> _resolved = [];

    /// <summary>-1 leaves the frames as they are, 0 shows nothing.</summary>
    public int weapon
    {
        get;
        set
        {
            if (field != value) _resolved.Clear();
            field = value;
        }
    } = 1;

    public string ReplaceSpriteName(string s)
    {
        if (weapon == -1 || s.Length < PART + WEAPON.Length || !s.AsSpan(PART).StartsWith(WEAPON)) return s;
        return weapon == 0 ? EMPTY_HANDS : $"{weapon:000}{s.AsSpan(PART - 1)}";
    }

    /// <summary>Each frame is looked up once.</summary>
    public void Refresh(SpriteView view)
    {
        if (view.Sprite is not { } shown) return;
        if (!_resolved.TryGetValue(shown, out var other)) _resolved[shown] = other = Resolve(shown);
        view.Sprite = other;
    }

    private Sprite Resolve(Sprite shown)
    {
        var name = ReplaceSpriteName(shown.Name);
        return name == shown.Name ? shown : EasySpritesCollection.GetSprite(name) ?? shown;
    }
}
