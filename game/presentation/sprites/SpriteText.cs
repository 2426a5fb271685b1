using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A short number in the world, such as how many things lie in a heap. It ends at the letter template's place.</summary>
public sealed class SpriteText : Behaviour
{
    /// <summary>The picture that each letter copies.</summary>
    public SpriteView? prefab;

    /// <summary>From letter to letter, in tiles.</summary>
    public float padding = 10 / 96f;

    public string sprite_prefix = "sprfont_";

    private readonly List<SpriteView> _letters = [];

    public void SetText(string txt)
    {
        prefab!.Node.SetActive(false);
        foreach (var letter in _letters) letter.Node.Destroy();
        _letters.Clear();
        for (var i = 0; i < txt.Length; i++) Add(txt[^(i + 1)], -i * padding);
    }

    private void Add(char letter, float x)
    {
        var view = prefab!.Node.Copy(prefab.Node.Parent, active: true).Get<SpriteView>()!;
        view.Node.LocalPosition3 = new(x, 0, 0);
        view.Sprite = EasySpritesCollection.GetSprite(sprite_prefix + letter);
        _letters.Add(view);
    }
}
