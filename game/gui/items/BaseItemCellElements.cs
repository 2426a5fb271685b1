using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The parts of an item cell. A cell has a set for small items and perhaps another for large ones.</summary>
public sealed class BaseItemCellElements
{
    /// <summary>Holds all the others.</summary>
    public Node? container;
    public Picture? icon;
    public Widget? back;

    /// <summary>Shown under the pointer.</summary>
    public Node? selection;

    /// <summary>Shown while the cell has the focus.</summary>
    public Node? gamepad_frame;
    public Label? counter;
    public Tooltip? tooltip;
    public Picture? gratitude_craft_label;
    public Node? empty_item_gfx;
    public Node? icon_cap_limit;

    private HitArea? _collider;

    public HitArea? collider => _collider ??= container?.GetBelow<HitArea>(true);
}
