using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The window with tabs that the player opens in the running game. Each tab has a page, a window of its own that lies in
/// this one. A page that isn't built yet has no tab. The world waits meanwhile.
/// </summary>
public sealed class GameGUI : BaseGUI
{
    public enum TabType
    {
        Inventory = 0,
        Techs = 1,
        NPCs = 2,
        Bodies = 3,
        Map = 4,
    }

    /// <summary>The keys that change tabs.</summary>
    public Label? prev_tab_key;
    public Label? next_tab_key;

    private static readonly (TabType Tab, string Page)[] TABS = [(TabType.Inventory, "inventory"), (TabType.Techs, "tech_tree"), (TabType.NPCs, "npcs_list"), (TabType.Map, "map")];

    /// <summary>Each opens the window at a tab, and leads there from the others.</summary>
    public static readonly (GameKey Key, TabType Tab)[] TAB_KEYS =
    [
        (GameKey.Inventory, TabType.Inventory), (GameKey.KnownNPCs, TabType.NPCs), (GameKey.Techs, TabType.Techs), (GameKey.Map, TabType.Map),
    ];

    /// <summary>Makes a phone's tabs of the pages, or says that it can't.</summary>
    public static Func<GameGUI, IReadOnlyDictionary<TabType, BaseGameGUI>, List<GameTabItemGUI>, bool>? make_phone_tabs { get; set; }

    private readonly List<GameTabItemGUI> _tabs = [];
    private Table? _tabs_grid;
    private TabType _current_tab_type = TabType.Inventory;

    public override void Init()
    {
        var pages = new Dictionary<TabType, BaseGameGUI>();
        foreach (var (tab, page) in TABS)
            if (typeof(GUIElements).GetField(page)?.GetValue(GUIElements.me) is BaseGameGUI { IsDestroyed: false } gui) pages.Add(tab, gui);
        if (make_phone_tabs?.Invoke(this, pages, _tabs) != true) MakeTabs(pages);
        base.Init();
    }

    private void MakeTabs(Dictionary<TabType, BaseGameGUI> pages)
    {
        var template = Node.GetBelow<GameTabItemGUI>(true)!;
        foreach (var (tab, page) in pages)
        {
            var item = template.Node.Copy(template.Node.Parent, active: true).Get<GameTabItemGUI>()!;
            item.Init(tab, page);
            _tabs.Add(item);
        }
        template.Node.SetActive(false);
        _tabs_grid = Node.GetBelow<Table>(true);
    }

    public override void Open()
    {
        base.Open();
        _tabs_grid?.Reposition();
        SelectTab(_current_tab_type);
        MainGame.SetPausedMode(true);
        ShowTabKeys();
    }

    protected override void OnEnable() => SnorvInput.on_input_changed += NameKeysAnew;
    protected override void OnDisable() => SnorvInput.on_input_changed -= NameKeysAnew;

    private void NameKeysAnew()
    {
        ShowTabKeys();
        if (active_gui is BaseGameGUI page) page.button_tips?.PrintAnew();
    }

    /// <summary>As the device in hand has them.</summary>
    private void ShowTabKeys()
    {
        if (prev_tab_key != null) prev_tab_key.Text = _tabs.Count > 1 ? GameKeyTip.GetIcon(GameKey.PrevTab) : "";
        if (next_tab_key != null) next_tab_key.Text = _tabs.Count > 1 ? GameKeyTip.GetIcon(GameKey.NextTab) : "";
    }

    public void OpenAtTab(TabType tab)
    {
        if (FindTab(tab) == null) return;
        _current_tab_type = tab;
        Open();
    }

    public void OpenOrSelectTab(TabType tab)
    {
        if (is_shown) SelectTab(tab);
        else OpenAtTab(tab);
    }

    /// <summary>The key that opened a page closes it as well.</summary>
    public void OnTabKey(GameKey key, TabType tab)
    {
        if (AsksSomething()) return;
        if (tab != _current_tab_type)
        {
            SelectTab(tab);
            return;
        }
        if (is_just_opened) return;
        SnorvInput.ClearKeyDown(key);
        Hide(true);
    }

    public void SelectTab(TabType tab_type)
    {
        if (FindTab(tab_type) is not { } selected) return;
        PutBack();
        foreach (var tab in _tabs) if (tab != selected) tab.Unselect();
        _current_tab_type = tab_type;
        selected.Select();
    }

    public void NextTab(int step)
    {
        var index = _tabs.FindIndex(tab => tab.tab_type == _current_tab_type) + step;
        _tabs[(index + _tabs.Count) % _tabs.Count].OnPressed();
    }

    public override void Hide(bool play_hide_sound = true)
    {
        var was_open = is_shown;
        PutBack();
        foreach (var tab in _tabs) tab.Unselect();
        base.Hide(play_hide_sound);
        if (!was_open) return;
        MainGame.me.player_char?.components.interaction.UpdateNearestHint();
        MainGame.SetPausedMode(false);
    }

    public override bool OnPressedBack()
    {
        Hide(true);
        return true;
    }

    /// <summary>The page lies above this window and hears its own keys; those of the tabs are heard here.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!is_shown || is_just_opened || AsksSomething()) return;
        if (SnorvInput.GetKeyDown(GameKey.GameGUI))
        {
            SnorvInput.ClearKeyDown(GameKey.GameGUI);
            Hide(true);
            return;
        }
        if (_tabs.Count < 2) return;
        if (TakeKey(GameKey.PrevTab)) NextTab(-1);
        else if (TakeKey(GameKey.NextTab)) NextTab(1);
    }

    /// <summary>What he was about to keep at hand.</summary>
    private static void PutBack()
    {
        if (GUIElements.me.equip_to_toolbar is { IsDestroyed: false, is_shown: true } chooser) chooser.Hide(false);
    }

    /// <summary>The page stays where it is until he has answered, or read the note or lesson that lies over it.</summary>
    private static bool AsksSomething() =>
        GUIElements.me.item_count.is_shown || GUIElements.me.dialog.is_shown || GUIElements.me.tech_dialog.is_shown || active_gui is PageGUI;

    private static bool TakeKey(GameKey key)
    {
        if (!SnorvInput.GetKeyDown(key)) return false;
        SnorvInput.ClearKeyDown(key);
        return true;
    }

    private GameTabItemGUI? FindTab(TabType tab_type) => _tabs.Find(tab => tab.tab_type == tab_type);
}
