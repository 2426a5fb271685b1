/*
 * Draws one tab of the technology tree and passes its presses on to the tree. The tree copies the
 * tab, calls Draw once to bind it to a branch number, and calls Redraw whenever the chosen branch
 * changes. The tab keeps no selected state of its own but compares its branch_id with the tree's
 * current_branch.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A tab of the technologies: a branch of what can be learnt.</summary>
public sealed class TechBranchGUIItem : Behaviour
{
    private const int NAMED_WIDTH = 110;
    private const int ICON_WIDTH = 28;

    public Picture back = null!;
    public Label txt_name = null!;
    public Picture icon = null!;
    public Node go_selected = null!;
    public Node go_over = null!;

    private TechTreeGUI _tech_tree = null!;

    public int branch_id { get; private set; }

    public void Draw(int branch, TechTreeGUI tree)
    {
        (branch_id, _tech_tree) = (branch, tree);
        // The number is the key to everything shown: branch 2 takes the sprite "i_tbranch_2" and
        // the text "tbranch_2".
        var number = branch.ToString(CultureInfo.InvariantCulture);
        Node.Name = number;
        icon.Sprite = EasySpritesCollection.GetSprite("i_tbranch_" + number);
        txt_name.Text = NQL.L("tbranch_" + number);
        Get<Tooltip>()!.SetText(txt_name.Text);
        go_over.SetActive(false);
        Get<GamepadNavigationItem>()?.SetCallbacks(OnOver, OnOut, SelectCurrentTechBranch);
        Redraw();
    }

    /// <summary>Where many branches share the row, only the chosen one has room for its name; the others tell it when asked.</summary>
    public void Redraw()
    {
        // Reads the tree's state, so the tree has to set its current branch before it calls this.
        var is_selected = _tech_tree.current_branch == branch_id;
        var is_named = is_selected || !_tech_tree.has_many_branches;
        go_selected.SetActive(is_selected);
        txt_name.Node.SetActive(is_named);
        Get<Tooltip>()!.available = !is_named;
        // The width changes with the choice, so the tree repositions its grid after redrawing the
        // tabs.
        back.Width = is_named ? NAMED_WIDTH : ICON_WIDTH;
        back.UpdateAllAnchors();
    }

    public void SelectCurrentTechBranch()
    {
        // The right button chooses nothing, but the last click has no say while a gamepad is in
        // use.
        if (BaseGUI.IsLastClickRightButton() && !BaseGUI.for_gamepad) return;
        _tech_tree.SelectTechBranch(branch_id);
        if (!Sounds.WasAnySoundPlayedThisFrame()) Sounds.OnGUIClick();
    }

    public void OnMouseOvered() => Get<GamepadNavigationItem>()?.OnMouseOvered();
    public void OnMouseOuted() => Get<GamepadNavigationItem>()?.OnMouseOuted();

    private void OnOver()
    {
        go_over.SetActive(true);
        _tech_tree.ShowBranchTips();
        if (!Sounds.WasAnySoundPlayedThisFrame()) Sounds.OnGUIHover(Sounds.ElementType.Unknown);
    }

    private void OnOut() => go_over.SetActive(false);
}
