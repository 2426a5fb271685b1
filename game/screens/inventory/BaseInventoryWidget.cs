/*
 * Keeps what inventory widgets have in common: the inventory shown, the input mode, the type and
 * the frame of opening. Open calls Init while initialized is false, stores these four and writes
 * the inventory's name on the header if there is one. Init and Redraw do nothing here and are left
 * to subclasses.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shows one inventory under its name. A panel has one for each.</summary>
public abstract class BaseInventoryWidget : Behaviour
{
    public enum InventoryType
    {
        None = 0,
        Custom = 1,
        Main = 2,
    }

    public Node? header_container;
    public Label? header_label;

    /// <summary>
    /// -2 keeps just_opened false in frame 0 before the first Open: 0 + 2 isn't below 2.
    /// </summary>
    private int _opened_at_frame = -2;

    public Inventory? inventory { get; private set; }
    public Item? inventory_data => inventory?.data;
    public bool initialized { get; protected set; }
    public bool for_gamepad { get; private set; }
    public InventoryType type { get; private set; }
    /// <summary>
    /// True in the frame of Open and in the next: opened in frame 100, it holds for 100 and 101 and
    /// ends at 102.
    /// </summary>
    public bool just_opened => Time.Frame - _opened_at_frame < 2;

    public virtual void Init()
    {
    }

    public virtual void Open(Inventory shown, bool gamepad, InventoryType widget_type)
    {
        if (!initialized) Init();
        (inventory, for_gamepad, type, _opened_at_frame) = (shown, gamepad, widget_type, Time.Frame);
        if (header_label == null) return;
        header_label.Text = shown.name;
        NQL.EnsureLabelHasCorrectFont(header_label, true);
    }

    public virtual void Redraw()
    {
    }

    /// <summary>The focus goes to another widget beyond the edge.</summary>
    public virtual void SetCustomNavigationTarget(BaseInventoryWidget widget, Direction direction)
    {
    }

    public virtual GamepadNavigationItem? GetFirstNavigationItem(Direction dir) => Node.GetBelow<GamepadNavigationItem>();

    public void SetMain() => type = InventoryType.Main;
    public bool IsMain() => type == InventoryType.Main;
    public bool IsCustom() => type == InventoryType.Custom;
}
