/*
 * Lists the stations of one zone at a time, with a tab for each zone of the group that qualifies,
 * and sends the player to a station's window and back. Open with a group stores it and switches
 * the control on; the plain Open then builds the tabs, and SwitchTab builds the rows. Choose hides
 * the list but leaves the control on, so the station's window can return through Reopen.
 * OnClosePressed ends the control and goes back to the map. The plain Open relies on the group
 * stored earlier, and on an empty one it finds no tabs.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// All stations of a group of zones, ordered about from the map. The control goes on while a station's own window is open:
/// it knows then that the keeper isn't there, and returns here when it closes.
/// </summary>
public sealed class GlobalCraftControlGUI : BaseGUI, IAtHand
{
    [Names(Target.Item)] private const string GRATITUDE_AS_ITEM = "gratitude_as_item";
    private const string GRATITUDE_POINTS = "gratitude_points";

    /// <summary>From the map's sign until the list is left. What is ordered meanwhile uses the stores there.</summary>
    public static bool is_global_control_active
    {
        // The value lives in CraftComponent, so windows and crafting read the same one. It is
        // static and outlives this window, which is why OrdersFromAfarPart resets it between
        // games.
        get => CraftComponent.is_ordered_from_afar;
        set => CraftComponent.is_ordered_from_afar = value;
    }

    public CraftControlItem craft_control_item_prefab = null!;
    public ScrollView scroll_view = null!;
    public SimpleUITable list_grid = null!;
    public UniversalObjectInfoGUI? object_info;
    public Table tabs_table = null!;
    public CraftTabGUI craft_tab_prefab = null!;
    public Label? prev_tab_key;
    public Label? next_tab_key;
    public Node? no_totem_go;
    public Node? no_crafts;

    private readonly List<CraftControlItem> _list_items = [];
    private readonly List<CraftTabGUI> _tabs = [];
    private string _zone_group = "";
    /// <summary>
    /// Kept when the list hides, so that the next opening returns to this tab if it still exists.
    /// </summary>
    private string _cur_tab_id = "";
    private WorldGameObject? _last_selected;
    private WorldZone? _zone;
    private bool _has_totem;
    private int _shown_thanks;

    private static int thanks => MainGame.me.player.GetParamInt(GRATITUDE_POINTS);

    public override bool CanCloseWithRightClick() => true;

    /// <summary>The player is done with one station and goes on with the list.</summary>
    public static void Reopen()
    {
        // Goes through the plain Open, which keeps the group and the tab. A list that is missing
        // or already shown is left alone.
        if (GUIElements.me.global_craft_control_gui is { IsDestroyed: false, is_shown: false } list) list.Open();
    }

    /// <summary>Where nothing could be ordered there is no tab, and nobody is asked to build a shrine.</summary>
    public static bool HasStations(WorldZone zone) => zone.GetZoneWGOs().Any(IsListed);

    public override void Init()
    {
        // Both prefabs serve as patterns to copy and stay hidden themselves; the copies are made
        // active one by one.
        craft_control_item_prefab.Node.SetActive(false);
        craft_tab_prefab.Node.SetActive(false);
        base.Init();
    }

    /// <summary>
    /// Group and control are set before the plain Open, because DrawTabs reads the group. While the
    /// list is shown a call changes neither.
    /// </summary>
    public void Open(string zone_group)
    {
        if (is_shown) return;
        (_zone_group, is_global_control_active) = (zone_group, true);
        Open();
    }

    public override void Open()
    {
        object_info.Alive()?.Draw(new UniversalObjectInfo { header = NQL.L("order_work") });
        base.Open();
        DrawTabs();
        if (_tabs.Count == 0) Log.Info($"#GLOBAL CONTROL# No tabs for group:[{_zone_group}]");
        else SwitchTab(_tabs.Exists(tab => tab.tab_id == _cur_tab_id) ? _cur_tab_id : _tabs[0].tab_id);
    }

    /// <summary>
    /// The order counts: the totem is looked up before the rows, as each row is given the answer,
    /// and the old rows go before new ones come. Layout, scrolling and focus follow once the rows
    /// exist.
    /// </summary>
    public void SwitchTab(string tab_id)
    {
        _cur_tab_id = tab_id;
        foreach (var tab in _tabs) tab.SetSelectedState(tab.tab_id == tab_id);
        _zone = WorldZone.GetZoneByID(tab_id);
        _has_totem = _zone?.HasSoulsTotemInZone() == true;
        _list_items.RemoveAndClear();
        foreach (var station in _zone?.GetZoneWGOs() ?? []) if (IsListed(station)) AddRow(station);
        no_crafts?.SetActive(_list_items.Count == 0);
        no_totem_go?.SetActive(!_has_totem);
        DrawInfo();
        list_grid.Reposition();
        RecalcAllAnchors();
        scroll_view.ResetPosition();
        Sounds.OnGUITabClick();
        FocusOnLast();
    }

    public override bool OnPressedPrevTab() => StepTab(-1);
    public override bool OnPressedNextTab() => StepTab(1);

    /// <summary>
    /// Here the control ends, unlike the Hide in Choose, after which the player is still ordering
    /// from afar.
    /// </summary>
    public override void OnClosePressed()
    {
        is_global_control_active = false;
        Hide(true);
        GUIElements.me.game_gui!.OpenAtTab(GameGUI.TabType.Map);
    }

    public override void OnAboveWindowClosed() => FocusOnLast();

    /// <summary>The stations go on working, and are paid meanwhile.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (is_shown && _shown_thanks != thanks) DrawInfo();
    }

    internal void Choose(WorldGameObject station)
    {
        if (!is_shown_and_top) return;
        // Remembered so that FocusOnLast finds the same row when the list comes back.
        _last_selected = station;
        Hide(false);
        GUIElements.me.OpenCraftGUI(station);
        // If the station opened no window, the list returns; otherwise the player would be left
        // without a window while the control is still on.
        if (all_guis_closed) Open();
    }

    /// <summary>
    /// The definition's access setting overrules its kind: ForceAdd lists a station that is no
    /// craft station, Ignore drops one that is. A station without a definition is not listed.
    /// </summary>
    private static bool IsListed(WorldGameObject station) => station.obj_def is { } definition && (definition.global_craft_control_access switch
    {
        ObjectDefinition.GlobalControlAccess.ForceAdd => true,
        ObjectDefinition.GlobalControlAccess.Ignore => false,
        _ => definition.interaction_type == ObjectDefinition.InteractionType.Craft,
    });

    private void AddRow(WorldGameObject station)
    {
        var row = craft_control_item_prefab.Node.Copy(list_grid.Node, active: true).Get<CraftControlItem>()!;
        NQL.EnsureChildLabelsHasCorrectFont(row.Node, false);
        row.Draw(station, _has_totem, this);
        _list_items.Add(row);
    }

    private void DrawInfo()
    {
        // Stored before the early return. Otherwise OnUpdate would find a difference and call this
        // again and again while there is no zone or no place to draw.
        _shown_thanks = thanks;
        if (object_info == null || _zone == null) return;
        var info = new UniversalObjectInfo { header = NQL.L("zone_" + _zone.id) };
        // The amount appears just in a zone with a totem; elsewhere the header stands alone.
        if (_has_totem) info.right_items[GRATITUDE_AS_ITEM] = _shown_thanks;
        object_info.Draw(info);
    }

    /// <summary>
    /// A zone gets a tab if it belongs to the group, is known to the player, can be found, has a
    /// station to list and has a builder. The tabs follow the order of the balance data, and the
    /// first is the one Open falls back to.
    /// </summary>
    private void DrawTabs()
    {
        _tabs.RemoveAndClear();
        foreach (var definition in GameBalance.me.world_zones_data)
        {
            if (definition.zone_group == "" || definition.zone_group != _zone_group || !MainGame.me.save.IsWorldZoneKnown(definition.id)) continue;
            if (WorldZone.GetZoneByID(definition.id, false) is not { } zone || !HasStations(zone)) continue;
            if (!zone.HasBuilder())
            {
                Log.Info($"#GLOBAL CONTROL# Null builder for zone:[{zone.id}]");
                continue;
            }
            var tab = craft_tab_prefab.Node.Copy(craft_tab_prefab.Node.Parent, active: true).Get<CraftTabGUI>()!;
            tab.Draw(zone.id, SwitchTab);
            tab.Name("zone_" + zone.id);
            _tabs.Add(tab);
        }
        // A lone tab offers no choice and is hidden, together with the key hints; its zone is
        // still listed.
        foreach (var tab in _tabs) tab.Node.SetActive(_tabs.Count > 1);
        tabs_table.Reposition();
        if (prev_tab_key != null) prev_tab_key.Text = _tabs.Count > 1 ? GameKeyTip.GetIcon(GameKey.PrevTab) : "";
        if (next_tab_key != null) next_tab_key.Text = _tabs.Count > 1 ? GameKeyTip.GetIcon(GameKey.NextTab) : "";
    }

    private bool StepTab(int step)
    {
        if (_tabs.Count < 2) return false;
        // Adding the count before the remainder keeps the index from going negative. With three
        // tabs, a step back from 0 gives -1, then 2; a step on from 2 gives 3, then 0.
        var index = _tabs.FindIndex(tab => tab.tab_id == _cur_tab_id) + step;
        SwitchTab(_tabs[(index + _tabs.Count) % _tabs.Count].tab_id);
        return true;
    }

    private void FocusOnLast()
    {
        if (!is_shown_and_top) return;
        CollectFocusable();
        // Without a visible focus just the tips are printed. Otherwise the focus goes to the last
        // chosen station, or to the first row if that one is not in this tab; an empty list gets
        // none.
        if (!shows_focus) PrintTips(false);
        else if ((_list_items.Find(row => row.linked_wgo == _last_selected) ?? _list_items.FirstOrDefault()) is { } row) gamepad_controller!.SetFocusedItem(row.navigation_item);
    }
}

/// <summary>Who leaves the game in the middle of an order is back in his own boots in the next.</summary>
internal sealed class OrdersFromAfarPart : GamePart
{
    /// <summary>
    /// Cleared both before a game and at its end, since the static value would otherwise carry
    /// over.
    /// </summary>
    public override void Prepare(GameSave save) => GlobalCraftControlGUI.is_global_control_active = false;
    public override void Stop() => GlobalCraftControlGUI.is_global_control_active = false;
}
