/*
 * Draws one perk or buff as an icon with a tooltip. DrawPerk and DrawBuff look up the definition
 * and choose picture and opacity, and Draw puts them in place.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A skill or a state that makes the product better. A skill still to be learnt is pale.</summary>
public sealed class CraftItemPerkGUI : Behaviour
{
    private const float STILL_TO_LEARN = 0.25f;

    public Picture icon = null!;
    public Tooltip? tooltip;

    public void DrawPerk(string perk_id)
    {
        // An empty id hides the slot, so a caller can clear one that was used before.
        Node.SetActive(perk_id != "");
        if (perk_id == "" || GameBalance.me.GetDataOrNull<PerkDefinition>(perk_id) is not { } perk) return;
        Draw(perk.GetIcon(), MainGame.me.save.unlocked_perks.Contains(perk_id) ? 1 : STILL_TO_LEARN, perk_id);
    }

    public void DrawBuff(string buff_id)
    {
        // An unknown buff is logged and leaves the slot as it was, since it is shown only after
        // the lookup.
        if (GameBalance.me.GetDataOrNull<BuffDefinition>(buff_id) is not { } buff)
        {
            Log.Error($"Couldn't draw a null buff: {buff_id}");
            return;
        }
        Node.SetActive(true);
        // Without an icon of its own, a buff "x" uses the sprite "b_x".
        Draw(buff.custom_icon != "" ? buff.custom_icon : "b_" + buff_id, 1, buff_id);
    }

    private void Draw(string sprite, float alpha, string id)
    {
        icon.Sprite = EasySpritesCollection.GetSprite(sprite);
        icon.Alpha = alpha;
        var lines = new List<BubbleWidgetData> { new BubbleWidgetTextData(NQL.L(id)) };
        // The name is always there; the description adds a second line only when there is one.
        if (NQL.Describe(id) is { Length: > 0 } description) lines.Add(new BubbleWidgetTextData(description));
        tooltip.Alive()?.SetData(lines);
    }
}
