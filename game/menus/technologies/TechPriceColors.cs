using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How the price of a technology is written: what is missing stands out.</summary>
public sealed class TechPriceColors
{
    public Color normal = Color.White;
    public Color not_enough = Color.White;
    public Color disabled = Color.White;

    public void Write(Label label, TechDefinition tech)
    {
        var color = tech.GetState() == TechDefinition.TechState.Unavailable ? disabled : normal;
        var is_enough = MainGame.me.player.IsEnough(tech.price);
        label.Color = is_enough ? color : Color.White;
        label.Text = is_enough ? tech.price.ToPrintableString() : tech.price.ToPrintableString(true, color, not_enough);
    }
}
