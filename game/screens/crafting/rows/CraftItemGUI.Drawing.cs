/*
 * Repaints one recipe row from the chosen recipe, the chosen qualities and the amount. Redraw goes
 * through the product, the texts, the ingredients with their arrows and, when open, the details.
 * Only then does Resize run, because it measures the labels and asks which arrows are visible.
 * RedrawButtons ends the pass and also runs alone when the pointer or focus enters or leaves the
 * row. ShowTips is separate and fills the window's key hints.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class CraftItemGUI
{
    public BaseItemCellGUI item_gui = null!;
    public BaseItemCellGUI[] ingredients = [];
    public CraftIngredientButtonsPair[] ingredient_buttons = [];
    public Node selection_frame = null!;
    public Label label_name = null!;
    public Label label_descr = null!;
    public SimpleUITable texts = null!;
    public Label txt_spend = null!;
    public Node amount_buttons = null!;
    public Label amount_label = null!;
    public Node btn_craft = null!;
    public Label btn_craft_text = null!;
    public Color c_normal = Color.White;
    public Color c_not_enough = Color.White;

    /// <summary>As high as its texts need, and at least this, with arrows at its ingredients this, and with details this more.</summary>
    public int lowest_height = 40;
    public int height_with_choices = 62;
    public int height_of_details = 76;

    private const int NEED_WIDTH = 34;
    private const int FIRST_NEED = -20;
    private const int TEXT_WIDTH = 122;
    private const int MIDDLE_OF_TEXTS = -103;

    public void Redraw()
    {
        if (current_craft is not { } craft) return;
        // Stepping to another recipe can land on one that is made singly, so the amount falls back
        // to 1 before the counter, the needs and the spend text read it.
        if (!craft.CanCraftMultiple()) _amount = 1;
        DrawProduct(craft);
        DrawTexts(craft);
        BaseItemCellGUI.DrawIngredients(ingredients, craft.needs, FindStores(), _multiquality_ids, _amount);
        RedrawIngredientsButtons();
        full_detailed_go.Alive()?.SetActive(full_detailed_view);
        if (full_detailed_view) RedrawPerksAndValues();
        Resize();
        RedrawButtons();
    }

    private void DrawProduct(CraftDefinition craft)
    {
        item_gui.DrawItem(craft.GetFirstRealOutput(), init_tooltip: false);
        // A custom icon goes over the item just drawn, so DrawItem has to come first. Without one,
        // the quality mark is switched off where the quality is still open or the recipe hides it.
        if (craft.icon != "") item_gui.DrawIcon(craft.icon, hide_quality_icon: craft.hide_quality_icon);
        else if (craft.IsMultiqualityOutput() || craft.hide_quality_icon) item_gui.DrawQualityIcon(force_disable: true);
        if (item_gui.container.counter is { IsDestroyed: false } counter) counter.Text = station?.GetCraftAmountCounter(craft, _amount) ?? "";
    }

    /// <summary>The ingredients stand at the right, and the words have all the room before them.</summary>
    private void ShareRoom(int needs)
    {
        // With four cells and two needs, free is 2 * 34 = 68, so the used cells stand at 48 and
        // 82, the places the last two have when all four are needed.
        var free = Math.Max(0, ingredients.Length - needs) * NEED_WIDTH;
        for (var i = 0; i < ingredients.Length; i++) PlaceAt(ingredients[i].Node, FIRST_NEED + free + (i * NEED_WIDTH));
        // The middle moves by half of what the width gains, so the left edge stays: -103 - 61 and
        // -69 - 95 are both -164 when 68 is free.
        PlaceAt(texts.Node, MIDDLE_OF_TEXTS + (free / 2));
        label_name.Width = label_descr.Width = TEXT_WIDTH + free;
    }

    private static void PlaceAt(Node node, float x) => node.LocalPosition = node.LocalPosition with { X = x };

    private void DrawTexts(CraftDefinition craft)
    {
        ShareRoom(craft.needs.Count);
        label_name.Text = NQL.L(craft.GetNameNonLocalized());
        // CanCraft counts the whole chosen amount, so the name can change colour while the player
        // raises it.
        label_name.Color = CanCraft() ? c_normal : c_not_enough;
        var description = craft.GetDescription();
        // The mark "(*)" becomes the icon of the zone the station stands in. Without a station, a
        // zone or an icon it stays in the text.
        if (description.Contains("(*)") && station?.GetMyWorldZone()?.definition is { quality_icon: { Length: > 0 } icon }) description = description.Replace("(*)", icon);
        label_descr.Text = description;
        // An empty description is switched off, and Resize then leaves out both its height and the
        // gap before it.
        label_descr.Node.SetActive(description != "");
        txt_spend.Text = station is { } wgo ? ToolAndPart().Replace(craft.GetSpendTxt(wgo, _amount), "[/c]") : "";
        texts.Reposition();
    }

    /// <summary>A tool and how well it works share a line.</summary>
    [GeneratedRegex(@"\[/c\]\n(?=\d)")]
    private static partial Regex ToolAndPart();

    /// <summary>
    /// The window's own stores come first. A host that is no BaseCraftGUI, or has none, falls back
    /// to what the player can reach.
    /// </summary>
    private MultiInventory FindStores() => (craft_gui_interface as BaseCraftGUI)?.multi_inventory ?? MainGame.me.player.GetMultiInventoryForInteraction();

    /// <summary>The upper part stays in its place when the details open below it.</summary>
    private void Resize()
    {
        var text_height = label_name.Height + (label_descr.Node.ActiveSelf ? texts.offset + label_descr.Height : 0);
        // Texts of 52 and a spend text of 16 ask for 52 + 8 = 60. That beats the default 40, but
        // with arrows visible the default 62 wins.
        var upper = Math.Max(ingredient_buttons.Any(static pair => pair.Node.ActiveSelf) ? height_with_choices : lowest_height, Math.Max(text_height, txt_spend.Height) + 8);
        upper_part.Height = upper;
        Get<Widget>()!.Height = upper + (full_detailed_view ? height_of_details : 0);
        // Anchors are updated last, when both heights are set.
        Box.UpdateAllAnchors(Node);
    }

    /// <summary>What is taken down isn't made.</summary>
    private string verb => has_to_wait ? "queue_up" : current_craft?.custom_name == CraftDefinition.REMOVE ? "select" : "make";

    /// <summary>Only the row in hand shows what can be pressed in it.</summary>
    private void RedrawButtons()
    {
        var is_overed = current_overed == this;
        // An amount above 1 stays visible after the row is left, so the player still sees what he
        // has set.
        amount_buttons.SetActive(has_amount && (is_overed || _amount > 1));
        amount_label.Text = _amount.ToString(CultureInfo.InvariantCulture);
        // A product whose quality depends on the ingredients gets no button here: pressing such a
        // row expands it. Others show it also when the work can only be queued.
        btn_craft.SetActive(is_overed && current_craft?.IsMultiqualityOutput() != true && (CanCraft() || can_queue));
        btn_craft_text.Text = NQL.L(verb);
    }

    internal void ShowTips()
    {
        if (current_craft is not { } craft || craft_gui_interface.GetButtonTips() is not { } tips) return;
        if (craft.IsMultiqualityOutput())
        {
            // The first press expands the row; inside, it makes the product only on the craft item
            // and otherwise selects an ingredient. Only "make" depends on CanCraft.
            var action = !full_detailed_view ? "expand" : craft_focus is { is_focused: true } ? "make" : "select";
            tips.Print(GameKeyTip.Select(action, action != "make" || CanCraft(), gamepad_only: false),
                full_detailed_view ? GameKeyTip.Back(gamepad_only: false) : GameKeyTip.Close(gamepad_only: false));
            return;
        }
        tips.Print([
            GameKeyTip.Select(verb, CanCraft() || can_queue, gamepad_only: false),
            .. has_other_ingredient ? (GameKeyTip[])[new(GameKey.NextSubTub, "other_ingredient", gamepad_only: false)] : [],
            new(GameKey.Option2, "information", craft.needs.Count > 0, gamepad_only: false),
            new(GameKey.Option1, "queue", craft_window is { queue: { } queue } && !queue.IsEmpty(), gamepad_only: false),
            GameKeyTip.Close(gamepad_only: false),
        ]);
    }
}
