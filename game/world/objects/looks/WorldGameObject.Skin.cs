namespace Hollowmere;

// What a character wears.
public partial class WorldGameObject
{
    private SkinChanger? _skin_changer;

    /// <summary>Dresses the object as its look says. Most have no skin and pay nothing for it.</summary>
    public void ApplyCurrentSkin()
    {
        var skin = SkinPreset.Load(GetWOP()?.skin_id);
        if (skin is null && _skin_changer is null) return;
        _skin_changer ??= new(this);
        _skin_changer.OnWGOChanged();
        _skin_changer.ApplySkin(skin);
    }
}
