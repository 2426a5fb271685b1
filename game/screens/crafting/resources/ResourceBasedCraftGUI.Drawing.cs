/*
 * Shows the chosen thing, the other needs of its craft, the texts and the craft button. FindNeeds
 * turns the current craft into a list whose first entry goes to main_ingredient and whose others
 * go to ingredients. Dress readies the cells on opening and adds copies, which RemoveCopiedCells
 * takes away on closing, so the two belong together. The choice itself lives in _state,
 * _current_craft_definition, _selected_item and _specific_item, which the choosing half of the
 * class sets.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public partial class ResourceBasedCraftGUI
{
    [Names(Target.Item)] private const string GRATITUDE_AS_ITEM = "gratitude_as_item";
    /// <summary>
    /// A layout with at least one such cell is filled up to this number. Together with the main
    /// cell that makes room for four needs.
    /// </summary>
    private const int MAX_INGREDIENTS = 3;

    public Table craft_list_table = null!;
    public Node? back_for_inactive_stuff;

    /// <summary>Stands between the thing and what else the craft needs.</summary>
    public Node? plus;
    public BaseItemCellGUI main_ingredient = null!;

    /// <summary>The first is the layout's own, the others are copies for as long as the window is open.</summary>
    public List<BaseItemCellGUI> ingredients = [];
    public Picture? decoration;
    public Label? header;
    public Label? label_craft_btn;
    public Label? label_resourse_hint;

    [Runtime] public GamepadSelectableButton craft_button = null!;

    public override void Redraw()
    {
        if (craftery_wgo == null) return;
        Redraw(_specific_item);
        DrawText();
        object_info.Alive()?.Draw(craftery_wgo.GetUniversalObjectInfo());
    }

    public void Redraw(ItemDefinition? specific_item)
    {
        back_for_inactive_stuff.Alive()?.SetActive(false);
        craft_button.SetCallbacks(OnCraftButtonPressed, OnCraftButtonOver);
        var needs = _state == State.Empty ? [] : FindNeeds(specific_item);
        // A first need with neither a definition nor qualities to choose from can't be shown as a
        // thing. The whole choice is dropped then, and the window is drawn as if nothing had been
        // picked.
        if (needs is [{ definition: null, multiquality_items: not { Count: > 0 } }, ..])
        {
            Forget();
            needs.Clear();
        }
        if (needs.Count > 0) main_ingredient.DrawIngredient(needs[0], multi_inventory);
        else DrawNothingChosen();
        plus.Alive()?.SetActive(needs.Count > 1);
        // Need 0 is in the main cell, so cell i takes need i + 1. With two needs the first cell
        // shows needs[1] and the others get null.
        for (var i = 0; i < ingredients.Count; i++)
            ingredients[i].DrawIngredient(i + 1 < needs.Count ? needs[i + 1] : null, multi_inventory, additional_inventory: craftery_wgo!.data);
        craft_list_table.Reposition();
        // CanCraft is asked only when there is a need to show, as the choice may just have been
        // forgotten above.
        craft_button.SetEnabled(needs.Count > 0 && CanCraft());
    }

    /// <summary>The station takes things apart. Only what has been studied will do there, and the player has to be told so.</summary>
    private bool takes_apart => craftery_wgo?.obj_def?.filter_craft_subtype == (int)CraftDefinition.CraftSubType.Alchemy;

    public void DrawText()
    {
        // A station with the inventory preset x reads btn_craft_x and craft_pick_res_hint_x;
        // without a preset the plain keys serve.
        var suffix = craftery_wgo?.obj_def is { inventory_preset: { Length: > 0 } preset } ? "_" + preset : "";
        var (button, hint) = (NQL.L("btn_craft" + suffix), NQL.L(takes_apart ? "alembic_pick_hint" : "craft_pick_res_hint" + suffix));
        if (_current_craft_definition is { } craft)
        {
            var pays_science = craft.sub_type == CraftDefinition.CraftSubType.SurveySciencePoints && _selected_item is not null;
            // The points are the value of the first entry in output_to_wgo, or 0 without one: a
            // value of 5 reads +(sci)5. For other crafts the hint to pick something gives way to
            // DescribeInsight, even where that returns an empty text.
            hint = pays_science ? NQL.L("science_decompose", $"+{SIENCE_FONT_TOKEN}{(craft.output_to_wgo is [{ } pages, ..] ? pages.value : 0)}") : DescribeInsight(craft);
            if (pays_science) button = NQL.L("btn_science_decompose");
        }
        if (label_craft_btn != null) label_craft_btn.Text = button;
        if (label_resourse_hint != null) label_resourse_hint.Text = hint;
    }

    /// <summary>
    /// An output with the id r and value 3 reads +(r)3 if r is among TECH_POINTS. Other outputs are
    /// left out.
    /// </summary>
    private static string DescribeInsight(CraftDefinition craft) =>
        string.Join("  ", craft.output.Where(static item => TechDefinition.TECH_POINTS.Contains(item.id)).Select(static item => $"+({item.id}){item.value}"));

    /// <summary>Not for a sermon, which brings its own.</summary>
    public bool UseCustomDecorations() => sermon is null;

    public void OnItemOver() => PrintTips(true);

    public void OnIngredientOver(BaseItemCellGUI cell)
    {
        // The cells can't be pressed, so under a mouse the hover look is taken off again; with
        // focus the tips are printed instead.
        if (shows_focus) PrintTips(false);
        else cell.SetVisualyOveredState(false, false);
    }

    public void OnCraftButtonOver() => PrintTips(craft_button.ui_button is { Usable: true });

    protected void ShowDefaultTips() => button_tips?.Print(GameKeyTip.Close(gamepad_only: false));

    /// <summary>An empty cell that asks to be pressed.</summary>
    private void DrawNothingChosen()
    {
        main_ingredient.DrawEmpty();
        main_ingredient.DrawIcon("i_additem");
        main_ingredient.interaction_enabled = true;
        main_ingredient.SetInactiveState(false);
    }

    /// <summary>
    /// Collects what is shown, in order: the craft's needs, those needs from the station that it
    /// lists in its header, then the price in gratitude. The list and its items are new, so
    /// changing them leaves the craft definition as it was.
    /// </summary>
    private List<Item> FindNeeds(ItemDefinition? specific_item)
    {
        if (_current_craft_definition is not { } craft) return [];
        var needs = craft.needs.ConvertAll(static need => new Item(need));
        var shown_of_station = craftery_wgo!.obj_def?.additional_header_items ?? [];
        foreach (var need in craft.needs_from_wgo) if (shown_of_station.Contains(need.id)) needs.Add(new Item(need));
        // The price appears only under global control and above zero. Its fraction is cut off, so
        // 2.7 is shown as 2.
        if (GlobalCraftControlGUI.is_global_control_active && craft.gratitude_points_craft_cost is { has_expression: true } cost && cost.EvaluateFloat() is > 0 and var price)
            needs.Add(new Item(GRATITUDE_AS_ITEM, (int)price));
        // The amount stays and the id becomes that of the picked quality: 2 of a with a:3 picked
        // is shown as 2 of a:3.
        if (specific_item is not null && needs.Count > 0) needs[0] = new Item(specific_item.id, needs[0].value);
        return needs;
    }

    private void Dress()
    {
        if (header != null) header.Text = NQL.L(craftery_wgo!.obj_id);
        if (decoration != null && UseCustomDecorations())
        {
            var preset = craftery_wgo!.obj_def?.craft_preset ?? "";
            decoration.Sprite = preset == "" ? null : EasySpritesCollection.GetSprite(preset, not_found_is_valid: true);
            // The doubling starts from the current size, so the fitting has to come first; else it
            // would build on the size left by the last opening.
            decoration.FitSprite();
            decoration.Resize(decoration.Width * 2, decoration.Height * 2);        // plans are small, and here is room
        }
        main_ingredient.InitInputBehaviour();
        if (ingredients is not [{ } first, ..]) return;
        while (ingredients.Count < MAX_INGREDIENTS) ingredients.Add(first.Node.Copy(first.Node.Parent, active: true).Get<BaseItemCellGUI>()!);
        // Copies are made anew for each opening, so tooltips, input and callbacks have to be set
        // here and not once in Init.
        foreach (var cell in ingredients)
        {
            cell.InitTooltips();
            cell.InitInputBehaviour();
            cell.SetCallbacks(OnIngredientOver, null, null);
        }
    }

    private void RemoveCopiedCells()
    {
        // Runs backwards because RemoveAt shifts the later indexes, and stops above 0 to keep the
        // layout's own cell.
        for (var i = ingredients.Count - 1; i > 0; i--)
        {
            ingredients[i].Node.Remove();
            ingredients.RemoveAt(i);
        }
    }

    /// <summary>On the button when the work can begin, else on the thing.</summary>
    protected void FocusOnChoice()
    {
        // With another window on top the focus is left alone; OnAboveWindowClosed calls this again
        // later.
        if (!is_shown_and_top) return;
        CollectFocusable();
        if (!shows_focus) ShowDefaultTips();
        else if ((craft_button.ui_button is { Usable: true } ? craft_button.navigation_item : main_ingredient.gamepad_item) is { } focus) gamepad_controller!.SetFocusedItem(focus);
    }
}
