/*
 * Shows one entry in a zone of the distance bar; the zone works out sprite and percentage and may
 * refill the same entry later.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A fish and its chance to bite.</summary>
public sealed class FishingDistanceChoosingBarItemGUI : Behaviour
{
    public Picture icon = null!;
    public Label label = null!;

    public void SetFishItem(string sprite_name, int chance)
    {
        icon.Sprite = EasySpritesCollection.GetSprite(sprite_name);
        label.Text = $"{chance}%";
    }
}
