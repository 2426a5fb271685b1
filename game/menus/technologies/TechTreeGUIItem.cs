/*
 * Shows one technology of the tree as a card: name, cost, icons of what it unlocks, and the signs
 * of its state. InitPrefab prepares the template with its full set of unlock rows; Draw then fills
 * a card and can be called again to refresh it. Draw reads the state once and derives the text,
 * colours, rows and tooltip from it, leaving the state signs to RedrawTechState. Hovering and
 * choosing go through the navigation item, whose callbacks lead back to the tree given to Draw.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The card of a technology.</summary>
public sealed class TechTreeGUIItem : Behaviour
{
    public Label txt_name = null!;
    public Label txt_cost = null!;
    public Arrangement unlocks_table = null!;
    public TechTreeGUIUnlockItem unlock_prefab = null!;
    public Node gamepad_frame = null!;
    public Node go_purchased = null!;
    public Node go_locked = null!;
    public Node go_not_purchased = null!;
    public Node go_question_mark = null!;

    /// <summary>Something else has to be learnt before.</summary>
    public Node go_out_of_reach = null!;

    /// <summary>Where the lines end at its left and begin at its right.</summary>
    public Node pos1 = null!;
    public Node pos2 = null!;

    public Color c_name_known = Color.White;
    public Color c_name_open = Color.White;
    public Color c_name_closed = Color.White;
    public TechPriceColors price_colors = new();

    /// <summary>
    /// Gathered from the card's children at the first Draw and reused afterwards, in the order in
    /// which they are filled.
    /// </summary>
    private readonly List<TechTreeGUIUnlockItem> _unlocks = [];
    private TechTreeGUI _tech_tree = null!;
    private GamepadNavigationItem? _navigation_item;

    public TechDefinition tech { get; private set; } = null!;
    public string tech_id => tech.id;
    public GamepadNavigationItem navigation_item => _navigation_item ??= Get<GamepadNavigationItem>()!;

    public void InitPrefab()
    {
        // The template stays hidden. Counting from 1 makes one copy fewer than the maximum, as
        // unlock_prefab itself serves as the first row.
        Node.SetActive(false);
        for (var i = 1; i < TechDefinition.MAX_VISIBLE_UNLOCKS; i++) unlock_prefab.Node.Copy(unlock_prefab.Node.Parent, active: true);
    }

    public void Draw(TechDefinition definition, TechTreeGUI tree)
    {
        (tech, _tech_tree) = (definition, tree);
        if (_unlocks.Count == 0) Node.GetAllBelow(_unlocks, true);
        var state = tech.GetState();
        var is_hidden = state == TechDefinition.TechState.Hidden;
        txt_name.Text = is_hidden ? "" : NQL.L(tech.id);
        txt_name.Color = state switch { TechDefinition.TechState.Purchased => c_name_known, TechDefinition.TechState.AvailableForPurchase => c_name_open, _ => c_name_closed };
        txt_name.Effect = state == TechDefinition.TechState.Purchased ? TextEffect.None : TextEffect.Shadow;
        // A hidden technology gives nothing away: with an empty list each row is hidden and the
        // tooltip gets no entries.
        var visible = is_hidden ? [] : tech.GetVisibleUnlocksList();
        // Rows beyond the list get null and hide: with 2 visible unlocks, rows 0 and 1 are filled.
        // The pictures carry tooltips of their own only when no gamepad is used.
        for (var i = 0; i < _unlocks.Count; i++) _unlocks[i].Draw(i < visible.Count ? visible[i] : null, !BaseGUI.for_gamepad);
        unlocks_table.Reposition();
        InitGamepadTooltip(visible);
        RedrawTechState(state);
        txt_cost.Node.SetActive(state is TechDefinition.TechState.Unavailable or TechDefinition.TechState.AvailableForPurchase);
        price_colors.Write(txt_cost, tech);
        navigation_item.SetCallbacks(OnOver, OnOut, OnClickedTech);
        gamepad_frame.SetActive(false);
    }

    /// <summary>The focus of pad and keys can't come to a single picture, so the card tells of them all.</summary>
    public void InitGamepadTooltip(List<TechUnlock> visible_unlocks)
    {
        if (Get<Tooltip>() is not { } tooltip) return;
        // Draw can run again on the same card, so old entries have to go before new ones are
        // added.
        tooltip.ClearData();
        foreach (var unlock in visible_unlocks)
        {
            // False for the first unlock, so separators stand only between unlocks.
            if (tooltip.has_info) tooltip.AddData(new BubbleWidgetSeparatorData());
            unlock.GetTooltip(tooltip);
        }
    }

    public void RedrawTechState(TechDefinition.TechState state)
    {
        go_purchased.SetActive(state == TechDefinition.TechState.Purchased);
        go_locked.SetActive(state is TechDefinition.TechState.Unavailable or TechDefinition.TechState.Hidden);
        go_not_purchased.SetActive(state == TechDefinition.TechState.AvailableForPurchase);
        go_question_mark.SetActive(state == TechDefinition.TechState.Hidden);
        // Tells two kinds of Unavailable apart: one unpurchased parent is enough to show this
        // sign, while with all parents purchased only the lock remains.
        go_out_of_reach.SetActive(state == TechDefinition.TechState.Unavailable && tech.parents.Exists(static parent => parent.GetState() != TechDefinition.TechState.Purchased));
    }

    public void OnMouseOvered() => navigation_item.OnMouseOvered();
    public void OnMouseOuted() => navigation_item.OnMouseOuted();

    /// <summary>The mouse's way to <see cref="OnClickedTech"/>.</summary>
    public void OnClicked()
    {
        // A choice through the navigation item calls OnClickedTech directly and doesn't pass these
        // checks, which concern the mouse.
        if (BaseGUI.accepts_choices && !BaseGUI.IsLastClickRightButton()) OnClickedTech();
    }

    private void OnClickedTech() => _tech_tree.OnClickTech(tech);

    private void OnOver()
    {
        gamepad_frame.SetActive(true);
        _tech_tree.ShowTips(tech);
        // Keeps the hover sound from playing on top of another one begun in the same frame.
        if (!Sounds.WasAnySoundPlayedThisFrame()) Sounds.OnGUIHover(Sounds.ElementType.ItemCell);
        TooltipsManager.Redraw();
    }

    private void OnOut() => gamepad_frame.SetActive(false);
}
