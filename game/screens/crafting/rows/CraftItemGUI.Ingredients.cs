/*
 * Keeps the player's choice of ingredients as two things: the index of the recipe among the
 * alternatives, and one quality id for each need of that recipe. Arrows and keys ask
 * IngredientHasOption and then call OnChangeIngredient, while the picker finds a fitting recipe
 * through FindAlternative. Both ways end in ShowChoice. Whoever changes the recipe index must call
 * ChooseFirstQualities next, since the ids are read by the places of the current needs.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// An ingredient can be of several qualities, and the row can hold several recipes: stepping goes through both.
public sealed partial class CraftItemGUI
{
    /// <summary>The chosen quality of each need; "" where any will do.</summary>
    [Runtime] private List<string> _multiquality_ids = [];

    private int _current_inner_ingredient = -1;

    /// <summary>Up and Down, while an ingredient has the focus.</summary>
    public bool ProcessIngredientStep(int step)
    {
        // False lets the window use Up and Down for ordinary movement instead, as it also does
        // when there is nothing to step to.
        if (!full_detailed_view || _current_inner_ingredient < 0 || ingredients[_current_inner_ingredient].gamepad_item is not { is_focused: true }) return false;
        if (!IngredientHasOption(_current_inner_ingredient, step)) return false;
        OnChangeIngredient(_current_inner_ingredient, step);
        return true;
    }

    internal bool has_other_ingredient => !full_detailed_view && FindExchangeable() >= 0;

    /// <summary>What the small arrows do, for whoever has no mouse. Behind the last choice comes the first.</summary>
    public bool ExchangeIngredient(int step)
    {
        if (!has_other_ingredient) return false;
        var index = FindExchangeable();
        if (IngredientHasOption(index, step)) OnChangeIngredient(index, step);
        else while (IngredientHasOption(index, -step)) OnChangeIngredient(index, -step);
        ShowTips();
        return true;
    }

    private int FindExchangeable()
    {
        // The keys serve only the first ingredient that can change in either direction; the others
        // are changed by their own arrows.
        for (var i = 0; i < ingredient_buttons.Length; i++) if (IngredientHasOption(i, 1) || IngredientHasOption(i, -1)) return i;
        return -1;
    }

    internal bool IngredientHasOption(int index, int step)
    {
        if (current_craft is not { } craft || index >= craft.needs.Count) return false;
        var need = craft.needs[index];
        // "" isn't in the list, so IndexOf gives -1 and a step up reaches quality 0. A step down
        // from quality 0 gives -1, which stands for any quality.
        if (IsOption(need, need.multiquality_items.IndexOf(_multiquality_ids[index]) + step)) return true;
        var other = _current_craft_index + step;
        // A neighbouring recipe counts only if it wants something else in this very place. It must
        // therefore have a need at this index.
        return other >= 0 && other < _possible_crafts.Count && _possible_crafts[other].needs[index].id != need.id;
    }

    internal void OnChangeIngredient(int index, int step)
    {
        if (current_craft is not { } craft || index >= craft.needs.Count) return;
        var need = craft.needs[index];
        var quality = need.multiquality_items.IndexOf(_multiquality_ids[index]) + step;
        if (IsOption(need, quality)) _multiquality_ids[index] = quality < 0 ? "" : need.multiquality_items[quality];
        else
        {
            var other = _current_craft_index + step;
            if (other < 0 || other >= _possible_crafts.Count) return;
            _current_craft_index = other;
            // The ids have to be rebuilt for the new needs before anything reads them by index.
            ChooseFirstQualities();
            // Going backwards enters the earlier recipe at its last quality, so that the walk is
            // continuous: from the first quality of one recipe to the last of the one before, and
            // forward again.
            if (step < 0 && current_craft.needs[index] is { is_multiquality: true } before) _multiquality_ids[index] = before.multiquality_items[^1];
        }
        ShowChoice();
    }

    private void ShowChoice()
    {
        // Redraw can change the row's height, so the list is laid out after it.
        Redraw();
        craft_window?.RepositionList();
        TooltipsManager.Redraw();
    }

    /// <summary>Before the first quality comes any of them, unless the product depends on it.</summary>
    private bool IsOption(Item need, int quality) =>
        need.is_multiquality && quality >= (current_craft!.IsMultiqualityOutput() ? 0 : -1) && quality < need.multiquality_items.Count;

    private void ChooseFirstQualities()
    {
        // Where the product depends on quality, "any" isn't allowed and each need with qualities
        // starts at its first one.
        var is_choice = current_craft!.IsMultiqualityOutput();
        _multiquality_ids = current_craft.needs.ConvertAll(need => is_choice && need.is_multiquality ? need.multiquality_items[0] : "");
    }

    private void RedrawIngredientsButtons()
    {
        for (var i = 0; i < ingredient_buttons.Length; i++)
        {
            // The handler outlives the loop and needs its own copy, or every arrow would use the
            // final value of i.
            var index = i;
            var (up, down) = (IngredientHasOption(i, 1), IngredientHasOption(i, -1));
            ingredient_buttons[i].Init(up || down, step => OnChangeIngredient(index, step));
            ingredient_buttons[i].SetEnabled(up, down);
        }
    }

    /// <summary>The row stays in hand while one of its parts has the focus.</summary>
    private void OnIngredientOver(int index)
    {
        _current_inner_ingredient = index;
        // In a closed row a cell counts as the row itself. In an open one the focus must stay on
        // the cell, so only the frame and the tips are renewed.
        if (!full_detailed_view) OnMouseOvered();
        else StayInHand();
    }

    private void StayInHand()
    {
        current_overed = this;
        selection_frame.SetActive(true);
        ShowTips();
    }

    /// <summary>The player picks one from what he has.</summary>
    private void OnIngredientPressed(int index)
    {
        // Outside of an open row with such a product, a click on a cell is a click on the row.
        // With a gamepad it does nothing.
        if (current_craft?.IsMultiqualityOutput() != true || !full_detailed_view)
        {
            if (!BaseGUI.for_gamepad) OnClicked();
            return;
        }
        // Under global control the picker looks into the station, or into the player's things if
        // there is no station.
        var owner = GlobalCraftControlGUI.is_global_control_active ? station ?? MainGame.me.player : MainGame.me.player;
        GUIElements.me.resource_picker.Open(owner, (item, _) => FindAlternative(index, item) >= 0 ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive,
            item => OnIngredientPicked(index, item), false);
    }

    private void OnIngredientPicked(int index, Item? item)
    {
        // Closing the picker without an item, or with one that no recipe takes here, changes
        // nothing.
        if (item is null || item.IsEmpty() || FindAlternative(index, item) is not (>= 0 and var found)) return;
        // The qualities chosen for the other needs survive as long as the recipe stays the same.
        if (found != _current_craft_index)
        {
            _current_craft_index = found;
            ChooseFirstQualities();
        }
        if (current_craft!.needs[index].multiquality_items.Contains(item.id)) _multiquality_ids[index] = item.id;
        ShowChoice();
    }

    /// <summary>The recipe that takes an item in a place, the current one first; -1 when none does.</summary>
    private int FindAlternative(int index, Item? item)
    {
        if (item is null || item.IsEmpty()) return -1;
        return current_craft is { } craft && Takes(craft) ? _current_craft_index : _possible_crafts.FindIndex(Takes);

        // An item fits by the id of the need or by one of its qualities. Recipes with fewer needs
        // are passed over.
        bool Takes(CraftDefinition other) => index < other.needs.Count && (other.needs[index].id == item.id || other.needs[index].multiquality_items.Contains(item.id));
    }
}
