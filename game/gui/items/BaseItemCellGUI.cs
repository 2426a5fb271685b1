using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The square that shows an item, wherever one is seen: in bags, shops, recipes, dialogs. Whoever owns it says what to
/// draw and hears of hovering and presses. BaseItemCellGUI.Drawing.cs draws items, .Ingredients.cs what a recipe needs,
/// .Marks.cs the small signs on top, and .Pointer.cs knows mouse, finger and focus.
/// </summary>
public sealed partial class BaseItemCellGUI : Behaviour
{
    public delegate void OnItemAction(BaseItemCellGUI cell);

    private const float INACTIVE_OVERED = 0.7f;

    public BaseItemCellElements x1 = new();

    /// <summary>For large items; without it they are shown like the small ones.</summary>
    public BaseItemCellElements? x2;
    public ItemCellColors colors = new();
    public Label? item_name;
    public Label? item_description;
    public Label? price;

    /// <summary>Says that the item is worn.</summary>
    public Picture? additional_icon;

    /// <summary>What is left of the item.</summary>
    public Picture? progress;
    public Picture? quality_icon;

    /// <summary>Covers the part of the cooldown that has still to pass.</summary>
    public Picture? radial_dim;

    private BaseItemCellElements? _container;
    private GamepadNavigationItem? _gamepad_item;
    private ItemDefinition? _item_definition;
    private Item? _item;
    private string _multiquality_id = "";
    private bool _interaction_enabled = true;

    /// <summary>The parts in use.</summary>
    public BaseItemCellElements container => _container ?? x1;

    public GamepadNavigationItem? gamepad_item => _gamepad_item ??= Get<GamepadNavigationItem>();
    public Widget? widget => Get<Widget>();
    public Item? item => _item;
    public string item_id => _multiquality_id != "" ? _multiquality_id : _item?.id ?? "";
    public bool id_empty => _item is null || _item.IsEmpty();
    public bool is_inactive_state { get; private set; }

    /// <summary>The cell hears the pointer and the focus.</summary>
    public bool interaction_enabled
    {
        get => _interaction_enabled;
        set
        {
            _interaction_enabled = value;
            UpdateCollider();
        }
    }

    public void InitTooltips()
    {
        x1.tooltip.Alive()?.Init();
        x2?.tooltip.Alive()?.Init();
    }

    public void SetInactiveState(bool flag)
    {
        is_inactive_state = flag;
        Dim(false);
    }

    /// <summary>What can't be chosen is faint, but the frame of the focus must still be seen on it.</summary>
    private void Dim(bool overed)
    {
        if (widget is { } own) own.Alpha = !is_inactive_state ? 1 : overed ? INACTIVE_OVERED : colors.inactive.A;
    }

    public void SetGrayState(bool flag) => SetInactiveState(flag);

    public void SetItemPrice(float item_price)
    {
        if (price == null) Log.Warning("Item has no price field");
        WritePrice(Trading.FormatMoney(item_price));
    }

    public void ClearPrice() => WritePrice("");

    /// <summary>No price takes no room.</summary>
    private void WritePrice(string text)
    {
        if (price == null) return;
        price.Text = text;
        price.Node.SetActive(text != "");
    }

    private void UpdateCollider()
    {
        if (container.collider is { } area) area.Enabled = _interaction_enabled;
    }
}
