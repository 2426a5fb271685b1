using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The cells of a bag, as many in a line as the bag is wide, and a sign of what it is for.</summary>
public sealed class BagInventoryWidget : InventoryWidget
{
    public Picture? bag_type_sprite;

    public override void Open(Inventory? shown, bool gamepad, int navigation_group, int navigation_sub_group, bool hide_empty_rows, int custom_line_length)
    {
        base.Open(shown, gamepad, navigation_group, navigation_sub_group, hide_empty_rows, custom_line_length);
        if (inventory_item?.definition is { } bag) SetBagTypeSprite(bag.bag_type);
        else Log.Error("Bag definition is null!");
    }

    public void SetBagTypeSprite(ItemDefinition.BagType bag_type)
    {
        if (bag_type_sprite == null) return;
        bag_type_sprite.Sprite = bag_type is ItemDefinition.BagType.None or ItemDefinition.BagType.Universal ? null : Sprites.Get($"ui_bag_{bag_type.ToString().ToLowerInvariant()}");
        bag_type_sprite.FitSprite();
    }

    public override void Redraw()
    {
        if (items_table is { } grid && inventory_item?.definition is { bag_size_x: > 0 } bag) grid.Limit = bag.bag_size_x;
        base.Redraw();
    }
}

/// <summary>Where souls are kept; it can look different.</summary>
public sealed class SoulContainerInventoryWidget : InventoryWidget;
