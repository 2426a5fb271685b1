namespace Hollowmere;

/// <summary>Which weapon the player's character holds in the pictures of its animations.</summary>
public sealed class CharacterSkin
{
    private const string NOTHING = "transparent_2x2";

    public int weapon = 1;
    public int head = 1;
    public int body = 1;
    public int legs = 1;

    public string ReplaceSpriteName(string s)
    {
        if (s.Length <= 6 || weapon == -1 || s.AsSpan(4, 3) is not "wpn") return s;
        return weapon == 0 ? NOTHING : $"{weapon:000}{s[3..]}";
    }
}
