/*
 * Builds the tree of technologies from GameBalance and the state of the save. Open links the
 * techs, then Draw makes the tabs and DrawBranch the cards, connectors and points of _cur_branch,
 * and PlaceContent lays the result out in the scroll view. Choosing a tab or closing the purchase
 * dialog runs DrawBranch again, which discards all cards and lines, so references to cards do not
 * outlast it. _cur_branch is shared by the tabs, the keys and the drawing.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The technologies, a branch at a time: cards with what they bring and cost, and lines from each to what follows it.
/// A card that can be had now is bought in the <see cref="TechUnlockDialogGUI"/>. TechTreeGUI.Focus.cs has the keys.
/// </summary>
public sealed partial class TechTreeGUI : BaseGameGUI
{
    private const int MARGIN = 2;
    /// <summary>
    /// Up to three visible branches all show their names; from the fourth on, only the chosen one
    /// does.
    /// </summary>
    private const int BRANCHES_WITH_NAMES = 3;

    /// <summary>From one card to the next.</summary>
    public Vector2 step = new(157, -74);

    public TechTreeGUIItem _item_prefab = null!;
    public TechBranchGUIItem _branch_item_prefab = null!;
    public TechConnector tech_connector_prefab = null!;
    public Node content = null!;

    /// <summary>What can be scrolled over: never smaller than the window.</summary>
    public Widget room = null!;
    public Table branches_grid = null!;
    public Label txt_tech_points = null!;
    public ScrollView _scroll_view = null!;

    private readonly List<TechTreeGUIItem> _items = [];
    private readonly List<TechConnector> _connectors = [];
    private readonly List<TechBranchGUIItem> _branches = [];
    private int _cur_branch = 1;

    public int current_branch => _cur_branch;
    public bool has_many_branches { get; private set; }

    /// <summary>
    /// Max throws on an empty list, hence the 0. Draw counts from 0 up to and including this
    /// number.
    /// </summary>
    private static int max_branch => GameBalance.me.techs_data.Count == 0 ? 0 : GameBalance.me.techs_data.Max(static tech => tech.branch_type);

    public override void Init()
    {
        _item_prefab.InitPrefab();
        _branch_item_prefab.Node.SetActive(false);
        tech_connector_prefab.Node.SetActive(false);
        base.Init();
    }

    public override void Open()
    {
        base.Open();
        // Comes before Draw, because Connect follows the children of each tech.
        TechDefinition.LinkTechs();
        Draw();
        FocusFirst();
    }

    public void OpenTech(string tech_id)
    {
        // The branch is set before the tab opens, since Open draws _cur_branch. An unknown id
        // keeps the current branch and still opens the tab.
        if (GameBalance.me.GetDataOrNull<TechDefinition>(tech_id) is { } tech) _cur_branch = tech.branch_type;
        GUIElements.me.game_gui?.OpenOrSelectTab(GameGUI.TabType.Techs);
    }

    public void Draw()
    {
        _branches.RemoveAndClear();
        var visible = Enumerable.Range(0, max_branch + 1).Where(MainGame.me.save.IsTechBranchVisible).ToList();
        // Set before the tabs are drawn, because each decides by it whether to show its name.
        has_many_branches = visible.Count > BRANCHES_WITH_NAMES;
        foreach (var branch in visible)
        {
            var tab = _branch_item_prefab.Node.Copy(_branch_item_prefab.Node.Parent, active: true).Get<TechBranchGUIItem>()!;
            tab.Draw(branch, this);
            _branches.Add(tab);
        }
        branches_grid.Reposition();
        DrawBranch(_cur_branch);
    }

    public void RedrawTechs() => DrawBranch(_cur_branch);

    public void DrawBranch(int branch)
    {
        _items.RemoveAndClear();
        _connectors.RemoveAndClear();
        content.LocalPosition = default;
        content.LocalScale = Vector2.One;
        foreach (var tech in GameBalance.me.techs_data)
            if (tech.branch_type == branch && tech.GetState() != TechDefinition.TechState.Invisible) _items.Add(CreateItem(tech));
        // Lines come after all the cards, because Connect needs the card at the other end to
        // exist.
        foreach (var card in _items) Connect(card);
        txt_tech_points.Text = PlayerComponent.GetTechPointsString("  ");
        PlaceContent();
    }

    public TechTreeGUIItem? GetTechByID(string id)
    {
        if (_items.Find(card => card.tech_id == id) is { } found) return found;
        Log.Error($"Can't find tech with id = {id}");
        return null;
    }

    public void SelectTechBranch(int branch_id)
    {
        Log.Info($"Select tech branch = {branch_id}");
        // Must come before the tabs are redrawn, as they compare themselves with it.
        _cur_branch = branch_id;
        foreach (var tab in _branches) tab.Redraw();
        branches_grid.Reposition();
        DrawBranch(branch_id);
        CollectFocusable();
    }

    public void OnClickTech(TechDefinition tech)
    {
        Log.Info($"On Click tech {tech.id}");
        var state = tech.GetState();
        if (state == TechDefinition.TechState.Purchased) return;
        Sounds.OnGUIClick();
        // The order decides: a hidden tech gets its own message whatever its price, and only a
        // visible one with a price reaches the purchase dialog.
        if (state == TechDefinition.TechState.Hidden) GUIElements.me.dialog.OpenOK("tech_is_hidden", () => RestoreGamepadOnTech(tech.id));
        else if (tech.price.IsEmpty()) GUIElements.me.dialog.OpenOK("tech_cant_be_unlocked", () => RestoreGamepadOnTech(tech.id));
        else GUIElements.me.tech_dialog.Open(tech, () =>
        {
            // Redrawing first replaces the cards, so the focus has to be restored afterwards, on
            // the new card.
            RedrawTechs();
            RestoreGamepadOnTech(tech.id);
        });
    }

    private TechTreeGUIItem CreateItem(TechDefinition tech)
    {
        var card = _item_prefab.Node.Copy(content, active: true).Get<TechTreeGUIItem>()!;
        card.Node.Name = tech.id;
        NQL.EnsureChildLabelsHasCorrectFont(card.Node, false);
        card.Draw(tech, this);
        // With the default step, a tech at x 2, y 1 lies at (314, -74): y grows downwards in the
        // data and upwards on the screen.
        card.Node.LocalPosition = new(tech.x * step.X, tech.y * step.Y);
        return card;
    }

    private void Connect(TechTreeGUIItem card)
    {
        foreach (var child in card.tech.children)
        {
            // Children without a card here are skipped before GetTechByID is asked, since it logs
            // an error for each id it can't find.
            if (child.GetState() == TechDefinition.TechState.Invisible || child.branch_type != card.tech.branch_type || GetTechByID(child.id) is not { } other) continue;
            var line = tech_connector_prefab.Node.Copy(content, active: true).Get<TechConnector>()!;
            line.Connect(card, other);
            // The colour follows the tech the line starts from, not the one it leads to.
            line.SetState(card.tech.GetState());
            line.Node.SiblingIndex = 0;
            _connectors.Add(line);
        }
    }

    /// <summary>A small branch lies in the middle, a large one begins at the left upper corner.</summary>
    private void PlaceContent()
    {
        // Without anything to measure, the room and the scroll position stay as they are.
        if (Bounds.Below(content, content) is not { } size) return;
        var region = _scroll_view.Panel.Area;
        var softness = _scroll_view.Panel.Softness;
        // In a region 600 wide with a softness of 10, content 400 wide gets a room of 580, the
        // window's inner width; content 900 wide gets 904, its own width and two margins.
        room.Resize((int)Math.Max(region.Width - (2 * softness.X), size.Width + (2 * MARGIN)), (int)Math.Max(region.Height - (2 * softness.Y), size.Height + (2 * MARGIN)));
        room.Node.LocalPosition = new(region.X + softness.X, region.Top - softness.Y);
        // Half of the spare room goes before the content: (580 - 400) / 2 = 90 for the small
        // branch, (904 - 900) / 2 = 2 for the large one, which is just the margin. Subtracting
        // size.X and size.Top allows for cards that don't begin at the content's origin.
        content.LocalPosition = new(
            room.Node.LocalPosition.X + MathF.Round((room.Width - size.Width) / 2) - size.X,
            room.Node.LocalPosition.Y - MathF.Round((room.Height - size.Height) / 2) - size.Top);
        _scroll_view.ResetPosition();
    }
}
