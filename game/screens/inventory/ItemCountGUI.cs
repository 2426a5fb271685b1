/*
 * Lets the player pick a number with a slider and hands it to a callback. Init finds the parts,
 * Open sets them up for one item, and OnConfirm, run by the first dialog button, reports the
 * number and hides the window. An optional price delegate decides the height, the starting value
 * and whether a total is shown; the total is worked out again when the slider calls back.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Asks how many of a stack, perhaps with what they cost.</summary>
public sealed class ItemCountGUI : BaseGUI, IAtHand
{
    public delegate float PriceCalculateDelegate(int count);

    public Label header_label = null!;
    public Label price = null!;

    /// <summary>The frame.</summary>
    public Widget window = null!;
    public int height_with_price = 144;
    public int height_without_price = 116;

    private DialogButtonsGUI _dialog_buttons = null!;
    private BaseItemCellGUI _item_gui = null!;
    private SmartSlider _slider = null!;
    private Action<int>? _on_confirm;
    private PriceCalculateDelegate? _price_calculate_delegate;

    public int count => _slider.value;

    public override void Init()
    {
        _dialog_buttons = Node.GetBelow<DialogButtonsGUI>(true)!;
        _dialog_buttons.Init();
        _item_gui = Node.GetBelow<BaseItemCellGUI>(true)!;
        _slider = Node.GetBelow<SmartSlider>(true)!;
        _slider.Init();
        base.Init();
    }

    public void Open(string item_id, int min, int max, Action<int>? on_confirm, int slider_step_for_keyboard = 1, PriceCalculateDelegate? price_calculate_delegate = null)
    {
        _price_calculate_delegate = price_calculate_delegate;
        // An unknown id ends the call before the window is shown, and on_confirm is then never
        // called.
        if (GameBalance.me.GetDataOrNull<ItemDefinition>(item_id) is not { } definition)
        {
            Log.Error("Cannot open ItemCountGUI because of null definition");
            return;
        }
        Open();
        _item_gui.DrawItem(item_id, 1, init_tooltip: false);
        _item_gui.interaction_enabled = false;
        header_label.Text = definition.GetItemName();
        var has_price = price_calculate_delegate is not null;
        window.Height = has_price ? height_with_price : height_without_price;
        _on_confirm = on_confirm;
        _dialog_buttons.Set("ok", OnConfirm, for_gamepad ? "back" : "", () => OnPressedBack(), key_1: GameKey.Select, key_2: GameKey.Back);
        // With a price the slider starts at min, so the total starts with the smallest count;
        // without one it starts at max, the whole amount.
        _slider.Open(has_price ? min : max, min, max, _ => RedrawPrice(), with_input_field: true, with_game_keys: true, slider_step_for_keyboard);
        RecalcAllAnchors();
        // Reads the slider's value, so it has to come after the slider is opened.
        RedrawPrice();
    }

    public void SetCount(int wanted) => _slider.SetValue(wanted, true);

    public void RedrawPrice() => price.Text = _price_calculate_delegate is not { } calculate ? "" : $"{NQL.L("price_dialog_total")}\n{Trading.FormatMoney(calculate(_slider.value))}";

    public void OnConfirm()
    {
        // A confirm that arrives when the window is already hidden does nothing.
        if (!is_shown) return;
        var (chosen, confirm) = (_slider.value, _on_confirm);
        // Forgotten before it is invoked, so it can't run twice even if it leads back here. The
        // window is hidden only after the callback returns.
        _on_confirm = null;
        confirm?.Invoke(chosen);
        Hide(true);
    }

    /// <summary>The mouse alone can change its mind, too.</summary>
    public override bool CanCloseWithRightClick() => true;

    /// <summary>The buttons know their keys.</summary>
    public override bool OnPressedSelect() => false;
}
