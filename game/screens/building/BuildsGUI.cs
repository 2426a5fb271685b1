/*
 * Shows what a build desk offers as a grid of cells and hands the picked one to BuildModeLogics.
 * MainGame.OpenBuildObjectGUI names the desk and its zone first, then calls Open and pauses the
 * game. That order counts, because CanBuild looks at the zone and stores which SetCurrentBuildZone
 * has just gathered. Describe fills in the text for one cell, and OnItemSelected hides the window
 * before the logics act on the choice. A cancelled mode comes back through OpenBuildObjectGUI as
 * long as the desk still stands.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The catalogue of a build desk: what can be put up in its zone, what that needs, and the two entries for moving and
/// taking down. The game stands still while it is open.
/// </summary>
public sealed class BuildsGUI : BaseGameGUI
{
    private const int ROW_HEIGHT = 50;
    private const int WHOLE_WIDTH = 342;
    private const int BESIDE_NEEDS = 200;

    /// <summary>
    /// Neither entry is a plan of any desk. BuildModeLogics.Choose knows them by id, but
    /// WhatToLearn compares references, so these same two objects have to go into the cells.
    /// </summary>
    private static readonly ObjectCraftDefinition _move = new() { id = BuildModeLogics.MOVE_STRUCTURE, icon = "i_b_desk", custom_name = "move_structure" };
    private static readonly ObjectCraftDefinition _remove = new() { id = CraftDefinition.REMOVE, icon = "i_b_remove", custom_name = "remove_structure" };

    public Widget frame = null!;
    public UniversalObjectInfoGUI object_info = null!;
    public Label item_name = null!;
    public Label description = null!;
    public Grid cells = null!;
    public BuildItemGUI cell = null!;
    public List<BaseItemCellGUI> needs = [];
    public int frame_height = 144;

    private readonly List<BuildItemGUI> _build_items = [];
    private WorldGameObject? _build_desk;
    private string _last_choice = "";

    public IReadOnlyList<BuildItemGUI> items => _build_items;

    private static BuildModeLogics logics => MainGame.me.build_mode_logics;

    public override void Init()
    {
        // The cell is only the pattern that Add copies.
        cell.Node.SetActive(false);
        base.Init();
    }

    public void Open(CraftsInventory crafts_inventory, WorldGameObject build_desk)
    {
        Open();
        // Coming back to the same desk finds the entry picked last; another desk begins at its
        // first.
        if (_build_desk != build_desk) _last_choice = "";
        _build_desk = build_desk;
        object_info.Draw(build_desk.GetUniversalObjectInfo());
        _build_items.RemoveAndClear();
        // A plan that cannot be paid for still gets its cell, only with can_craft false, which is
        // worked out here once for each opening.
        foreach (var craft in crafts_inventory.GetObjectCraftsList()) if (craft.enabled && MainGame.me.save.IsCraftVisible(craft)) Add(craft, logics.CanBuild(craft));
        if (BuildModeLogics.CanMoveAnything(build_desk)) Add(_move, true);
        // Added for every desk, so the list is never empty and the fallback to _build_items[0]
        // below has something to take.
        Add(_remove, true);
        cells.Reposition();
        // Rounds up to whole rows: 11 entries at a Limit of 5 give (11 + 4) / 5 = 3 rows, so 150
        // is added to frame_height.
        frame.Height = frame_height + (_build_items.Count + cells.Limit - 1) / cells.Limit * ROW_HEIGHT;
        UpdateAllAnchors();
        CollectFocusable();
        var chosen = _build_items.Find(item => item.definition!.id == _last_choice) ?? _build_items[0];
        if (shows_focus) gamepad_controller!.SetFocusedItem(chosen.Get<GamepadNavigationItem>()!, false);
        else if (SnorvInput.touch_controls_active) chosen.OnMouseOvered();
        else Describe(chosen);
    }

    public override void OpenFromGameGUI()
    {
        // Goes the long way through MainGame, so that zone, stores, plans and pause are all set
        // anew.
        if (_build_desk.Alive() is { } desk) MainGame.me.OpenBuildObjectGUI(desk);
    }

    public void Describe(BuildItemGUI item)
    {
        var craft = item.definition!;
        var name = craft.GetNameNonLocalized();
        item_name.Text = NQL.L(name);
        // What follows the mark is the worth: "Oak, (*)5" gives "Oak" and "5". With no mark, or
        // with more than one, the text stays whole. The worth is shown only where the zone has an
        // icon for it.
        var (text, worth) = craft.GetDescription().Split(", (*)") is [var before, var quality] ? (before, quality) : (craft.GetDescription(), "");
        if (worth != "" && _build_desk.Alive()?.GetMyWorldZone()?.definition is { quality_icon: { Length: > 0 } icon }) text += $"\n{icon} {worth}";
        if (logics.IsSecondShrine(craft)) text += $"\n{NQL.L(BuildModeLogics.ONE_IS_ENOUGH)}";
        description.Width = craft.needs.Count == 0 ? WHOLE_WIDTH : BESIDE_NEEDS;
        description.Text = text + WhatToLearn();
        BaseItemCellGUI.DrawIngredients(needs, craft.needs, logics.multi_inventory);
        UpdateTip(item.can_craft);
    }

    /// <summary>A desk that offers nothing to build says who would change that.</summary>
    private string WhatToLearn()
    {
        if (_build_items.Exists(static item => item.definition != _move && item.definition != _remove) || _build_desk.Alive() is not { } desk) return "";
        // Takes the first tech in the data's order that is not yet learned and unlocks a plan for
        // this desk. A craft id without an ObjectCraftDefinition yields null, which is not true,
        // and so does not match.
        var lesson = GameBalance.me.techs_data.Find(tech =>
            tech.GetState() is TechDefinition.TechState.AvailableForPurchase or TechDefinition.TechState.Unavailable
            && tech.crafts.Exists(craft => GameBalance.me.GetDataOrNull<ObjectCraftDefinition>(craft)?.builder_ids.Contains(desk.obj_id) == true));
        return lesson is null ? "" : "\n\n" + NQL.L("build_to_learn", NQL.L(lesson.id), GameKeyTip.GetIcon(GameKey.Techs));
    }

    public void UpdateTip(bool can_craft)
    {
        if (shows_focus || SnorvInput.touch_controls_active) button_tips?.Print(new GameKeyTip(GameKey.Select, "select", can_craft, gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
        else button_tips?.Clear();
    }

    public void OnItemSelected(BuildItemGUI item)
    {
        if (!item.can_craft)
        {
            Sounds.PlaySound("failure");
            return;
        }
        _last_choice = item.definition!.id;
        logics.LeadByKeys(shows_focus);
        // Hiding ends the pause, so the mode that Choose starts finds the game running.
        Hide();
        logics.Choose(item.definition);
    }

    public override void OnClosePressed()
    {
        Hide();
        // Nothing was chosen, so camera and HUD go back to normal. OnItemSelected leaves the zone
        // set, because the modes work in it.
        logics.SetCurrentBuildZone("", "");
    }

    public override bool CanCloseWithRightClick() => true;

    public override void Hide(bool play_hide_sound = true)
    {
        _build_items.RemoveAndClear();
        // Only an open window lifts the pause; hiding a closed one must not end a pause that
        // belongs to something else.
        if (is_shown) MainGame.SetPausedMode(false);
        base.Hide(play_hide_sound);
    }

    private void Add(ObjectCraftDefinition craft, bool can_craft)
    {
        var item = cell.Node.Copy(cells.Node).Get<BuildItemGUI>()!;
        item.Node.Name = craft.id;
        item.Show(this, craft, can_craft);
        _build_items.Add(item);
    }
}
