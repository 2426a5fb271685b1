using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The one window for messages and questions: <c>GUIElements.me.dialog.OpenYesNo("delete_slot", Delete, loses: true)</c>.
/// Its focus can always be seen, and begins on the harmless answer where something would be lost.
/// </summary>
public class DialogGUI : BaseGUI
{
    public override bool OnPressedBack() => false;

    public Label? label_1;
    public Label? label_2;
    public Label? label_3;

    /// <summary>Stand between the texts.</summary>
    public Label? stars_1;
    public Label? stars_2;
    public Table? table;
    public Node? item_container;
    public Node? button_separator;
    public Node? ingredients_go;

    /// <summary>Over the text, for what is better seen than said.</summary>
    public Picture? picture;

    /// <summary>Hears each question before it is laid out.</summary>
    public static Action<DialogGUI, string>? on_asked { get; set; }

    private DialogButtonsGUI _dialog_buttons = null!;
    private int _first_focus;

    public override void Init()
    {
        _dialog_buttons = Node.GetBelow<DialogButtonsGUI>(true)!;
        _dialog_buttons.Init();
        base.Init();
    }

    /// <param name="subject">The kind of thing that it is about.</param>
    public void OpenOK(string text, Action? on_hide = null, string text2 = "", bool separate_with_stars = false, string text3 = "", string subject = "") => TakeTurn(() =>
    {
        Open(text, "ok", null, "", null, on_hide, GameKey.Select, GameKey.Back, text2, separate_with_stars, text3);
        if (subject != "") ShowSubject(subject);
    });

    public void OpenTale(string sprite, string text, Action? on_hide) => TakeTurn(() =>
    {
        OpenOK(text, on_hide);
        if (picture == null) return;
        picture.Sprite = Sprites.Get(sprite);
        picture.FitSprite();
        picture.Node.SetActive(true);
        LayOut();
    });

    public void OpenYesNo(string text, Action? delegate_1, Action? delegate_2 = null, Action? on_hide = null, bool loses = false) => TakeTurn(() =>
    {
        Open(text, "yes", delegate_1, "no", delegate_2, on_hide, GameKey.Select, GameKey.Back);
        if (loses) FocusOn(1);
    });

    public void Open(string text, string option_1, Action? delegate_1, string option_2 = "", Action? delegate_2 = null, Action? on_hide = null,
        GameKey key_1 = GameKey.None, GameKey key_2 = GameKey.None, string text2 = "", bool separate_with_stars = false, string text3 = "",
        Item? item = null, MultiInventory? ingredient_inventory = null) => TakeTurn(() =>
    {
        Open();
        Write(label_1, text);
        Write(label_2, text2);
        Write(label_3, text3);
        stars_1.Alive()?.Node.SetActive(separate_with_stars && text2 != "");
        stars_2.Alive()?.Node.SetActive(separate_with_stars && text3 != "");
        button_separator.Alive()?.SetActive(text2 != "");
        picture.Alive()?.Node.SetActive(false);
        ShowItem(item, ingredient_inventory);
        on_asked?.Invoke(this, text);
        _dialog_buttons.Set(option_1, () => Choose(on_hide, delegate_1), option_2, () => Choose(on_hide, delegate_2), key_1: key_1, key_2: key_2);
        LayOut();
        CollectFocusable();
        FocusOn(0);
    });

    public void FocusOn(int button)
    {
        _first_focus = button;
        _dialog_buttons.Focus(button);
    }

    /// <summary>A mouse may have led the focus away.</summary>
    public override bool OnPressedSelect()
    {
        if (gamepad_controller is { focused_item: null }) FocusOn(_first_focus);
        else base.OnPressedSelect();
        return true;
    }

    /// <summary>What needs no answer is put away with the key that has brought it.</summary>
    protected override bool OnPressedInteraction() => _dialog_buttons.has_one_answer && CloseWhenSeen();

    /// <summary>Whoever asked must hear of every end, so leaving by any other way takes the option that means no.</summary>
    public override void OnClosePressed() => _dialog_buttons.Dismiss();

    /// <summary>No number, no stars, nothing to pay.</summary>
    private void ShowSubject(string item_id)
    {
        if (item_container.Alive()?.GetBelow<BaseItemCellGUI>(true) is not { } cell) return;
        item_container!.SetActive(true);
        cell.DrawItem(item_id, 1, init_tooltip: false);
        cell.DrawQualityIcon(force_disable: true);
        LayOut();
    }

    private void Choose(Action? on_hide, Action? chosen)
    {
        if (!is_shown_and_top) return;
        Hide(true);
        on_hide?.Invoke();
        chosen?.Invoke();
    }

    /// <summary>What the answer costs, with what there is of it. Something that holds other things is a recipe, and these are shown.</summary>
    private void ShowItem(Item? item, MultiInventory? inventory)
    {
        var is_recipe = item is { inventory.Count: > 0 };
        item_container.Alive()?.SetActive(item is not null && !is_recipe);
        ingredients_go.Alive()?.SetActive(is_recipe);
        if (item is null) return;
        inventory ??= MainGame.me.player.GetMultiInventory(sort_wgos: true);
        if (!is_recipe) item_container.Alive()?.GetBelow<BaseItemCellGUI>(true)?.DrawIngredient(item, inventory);
        else if (ingredients_go.Alive() is { } row)
        {
            BaseItemCellGUI.DrawIngredients(row.GetAllBelow<BaseItemCellGUI>(true), item.inventory, inventory);
            row.Get<Grid>()?.Reposition();
        }
    }

    private static void Write(Label? label, string text)
    {
        if (label == null) return;
        label.Node.SetActive(text != "");
        label.Text = LocalizedLabel.ColorizeTags(NQL.L(text), LocalizedLabel.TextColor.Tutorial);
        NQL.EnsureLabelHasCorrectFont(label, true);
    }

    private void LayOut()
    {
        table?.Reposition();
        UpdateAllAnchors();
        foreach (var button in Node.GetAllBelow<DialogButtonGUI>(true)) button.RestoreHeight();
    }
}
