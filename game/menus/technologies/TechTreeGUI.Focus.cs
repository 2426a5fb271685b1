/*
 * Handles keys, focus and key tips for the technology tree. Focus moves between the branch tabs
 * and the cards in _items, and both are rebuilt on redraw, so the focusable items are collected
 * again before a card is focused by its id. StepBranch changes the branch through SelectTechBranch
 * and then lets FocusCard choose a card.
 */
namespace Hollowmere;

public sealed partial class TechTreeGUI
{
    public override bool OnPressedPrevSubTab() => StepBranch(-1);
    public override bool OnPressedNextSubTab() => StepBranch(1);

    /// <summary>Whoever has chosen a branch with the mouse goes on to its cards.</summary>
    public override bool OnPressedSelect()
    {
        if (gamepad_controller is not { is_enabled: true } controller) return base.OnPressedSelect();
        // A focused card has no TechBranchGUIItem, so null differs from the branch and the press
        // goes to the base, as it does on the tab of another branch. Only the current tab, or no
        // focus at all, leads on to the cards.
        if (controller.focused_item is { } focus && focus.Get<TechBranchGUIItem>()?.branch_id != _cur_branch) return base.OnPressedSelect();
        FocusCard();
        return true;
    }

    public override bool OnPressedBack()
    {
        // As a tab of the game window, the tree closes the whole window; alone, it closes itself.
        if (GUIElements.me.game_gui is { IsDestroyed: false, is_shown: true } around) around.Hide(true);
        else Hide(true);
        return true;
    }

    public override void CloseFromGameGUI() => Hide(true);

    public override void OnAboveWindowClosed()
    {
        InitPlatformDependentStuff();
        CollectFocusable();
    }

    public void RestoreGamepadOnTech(string tech_id)
    {
        CollectFocusable();
        // Searched by id, because a redraw has replaced the card that was focused before.
        if (shows_focus && _items.Find(card => card.tech_id == tech_id) is { } card) gamepad_controller!.SetFocusedItem(card.navigation_item);
    }

    internal void ShowTips(TechDefinition? tech)
    {
        if (tech is null || tech.GetState() == TechDefinition.TechState.Purchased) PrintTips();
        else PrintTips(GameKeyTip.Select("buy", MainGame.me.save.CanBuyTech(tech.id), gamepad_only: false));
    }

    internal void ShowBranchTips() => PrintTips(GameKeyTip.Select(gamepad_only: !shows_focus));

    private void PrintTips(params ReadOnlySpan<GameKeyTip> own) =>
        button_tips?.Print([.. own, new GameKeyTip(GameKey.NextSubTub, "tech_branches", _branches.Count > 1, gamepad_only: false), GameKeyTip.Close(gamepad_only: false)]);

    /// <summary>First what can be had now, if there is anything.</summary>
    private void FocusFirst()
    {
        CollectFocusable();
        ShowTips(null);
        if (shows_focus) FocusCard();
    }

    private void FocusCard()
    {
        // With nothing to buy, the leftmost card is taken, and of those the one with the smallest
        // y. An empty branch gives null and leaves the focus alone.
        var first = _items.Find(static card => card.tech.GetState() == TechDefinition.TechState.AvailableForPurchase) ?? _items.MinBy(static card => (card.tech.x, card.tech.y));
        if (first != null) gamepad_controller!.SetFocusedItem(first.navigation_item, false);
    }

    /// <summary>To the next branch that can be seen.</summary>
    private bool StepBranch(int by)
    {
        var index = _branches.FindIndex(tab => tab.branch_id == _cur_branch);
        if (_branches.Count < 2) return false;
        // Adding the count keeps the index from going negative: of three tabs, one step back from
        // index 0 gives (0 - 1 + 3) % 3 = 2. If the current branch has no tab, index is -1 and a
        // step forward lands on the first.
        SelectTechBranch(_branches[(index + by + _branches.Count) % _branches.Count].branch_id);
        Sounds.OnGUITabClick();
        if (shows_focus) FocusCard();
        return true;
    }
}
