/*
 * Draws the small signs over an item: stars, cooldown, cap, gratitude and worn. Each method leaves
 * the cell alone if it lacks that part. DrawItem resets them all, so calls that turn one on come
 * after it.
 */
namespace Hollowmere;

public sealed partial class BaseItemCellGUI
{
    private const string GRATITUDE = "techpoint_drop_smile";

    public void DrawQualityIcon(bool force_disable = false)
    {
        if (quality_icon == null) return;
        // Cleared first, so that an item of default quality doesn't keep the stars of the one
        // before.
        quality_icon.Sprite = null;
        quality_icon.Node.SetActive(false);
        if (!force_disable && _item_definition is { quality_type: not ItemDefinition.QualityType.Default } definition) definition.TryDrawQualityOrDisableGameObject(quality_icon);
    }

    /// <summary>The stars of something else: what the item is made of.</summary>
    public void DrawQualityOf(string id)
    {
        if (quality_icon != null) GameBalance.me.GetData<ItemDefinition>(id)?.TryDrawQualityOrDisableGameObject(quality_icon);
    }

    public void RedrawCooldown()
    {
        if (radial_dim == null) return;
        // Without an item, a usable definition with a cooldown and a started game, the cover is
        // hidden.
        var cools = _item is { } && _item_definition is { can_be_used: true, cooldown.has_expression: true } && MainGame.game_started;
        radial_dim.Node.SetActive(cools);
        // The percentage becomes a fraction: 25 fills 0.25.
        if (cools) radial_dim.FillAmount = _item!.GetGrayedCooldownPercent() / 100f;
    }

    public void DrawCapIcon(bool vis) => container.icon_cap_limit?.SetActive(vis);

    public void DrawGratitudeIcon(bool vis, bool enough = true)
    {
        if (container.gratitude_craft_label is not { IsDestroyed: false } label) return;
        label.Node.SetActive(vis);
        if (vis) label.Sprite = EasySpritesCollection.GetSprite(enough ? GRATITUDE : GRATITUDE + "_not_enough");
    }

    /// <summary>Marks what is worn in the pockets of old saves.</summary>
    public void DrawEquippedIcons()
    {
        if (additional_icon == null) return;
        // id_empty is true for a null item, so past that check _item can be read.
        var worn = !id_empty && _item_definition != null && _item!.equipped_as != ItemDefinition.EquipmentType.None;
        additional_icon.Sprite = worn ? EasySpritesCollection.GetSprite($"icon_{_item!.equipped_as.ToString().ToLowerInvariant()}_equipped") : null;
        // Unworn items get no sprite, and that hides the sign.
        additional_icon.Node.SetActive(additional_icon.Sprite != null);
    }
}
