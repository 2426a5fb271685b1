using System.Reflection;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The registry of all windows: everybody reaches a window as <c>GUIElements.me.dialog</c>. It stands at the top of the
/// GUI scene and initialises each window once, in a fixed order. A new window needs nothing here: it is initialised after
/// these and found by its class.
/// </summary>
public partial class GUIElements : Behaviour
{
    /// <summary>Later windows find the earlier ones ready. A name without a field is a window that is not built yet.</summary>
    private static readonly string[] _init_order =
    [
        "text_window", "cinematic_text", "sleep_gui", "waiting_gui", "craft", "global_craft_control_gui", "resource_based_craft",
        "pray_craft", "mixed_craft", "body_craft", "inventory", "equip_to_toolbar", "vendor", "chest", "item_count",
        "effect_bubbles", "buffs", "hud", "drop_collect",
        "autopsy", "soul_extractor_gui", "soul_container_gui", "soul_healer_gui", "organ_enhancer_gui",
        "tech_tree", "build_mode_gui", "quest_list", "tutorial_arrow", "body_arrived_gui", "game_saved", "drop_res_hint", "body_storage", "mixed_craft_tabbed",
        "bubble_widgets_container", "tooltip_bubble", "context_menu_bubble", "interaction_bubble", "speech_bubble", "multi_answer",
        "corner_talk", "relation", "relation_additional", "game_gui", "main_menu", "ingame_menu", "options", "controls", "saves", "grave",
        "resource_picker", "live_streaming", "dialog", "tech_dialog", "tutorial", "loading", "pray_report", "tavern_event_report",
        "builds", "buffs_bar", "fishing", "map", "porter_station", "resurrection_gui", "rat_cell_gui", "illustrations_gui",
        "tutorial_windows_gui", "npcs_list", "time_machine_gui", "dungeon_window",
    ];

    private static GUIElements? _instance;

    /// <summary>The screen's size in units; what belongs to the screen's edges is tied to it.</summary>
    public Widget? screen_size_widget;
    public Label? time_label;
    public Panel? black_background;
    public DiskIndicatorGUI? disk_indicator;

    public MainMenuGUI main_menu = null!;
    public InGameMenuGUI ingame_menu = null!;
    public OptionsMenuGUI options = null!;
    public LiveStreamingGUI live_streaming = null!;
    public ControlsWindowGUI controls = null!;
    public SaveSlotsMenuGUI saves = null!;
    public SleepGUI sleep_gui = null!;
    public WaitingGUI waiting_gui = null!;
    public BuildModeGUI build_mode_gui = null!;
    public BuildsGUI builds = null!;
    public DialogGUI dialog = null!;
    public LoadingGUI loading = null!;
    public CreditsGUI credits = null!;
    public HUD hud = null!;
    public TextWindowGUI text_window = null!;
    public CinematicTextGUI cinematic_text = null!;
    public CornerTalkGUI corner_talk = null!;
    public SpeechBubbleGUI speech_bubble = null!;
    public MultiAnswerGUI multi_answer = null!;
    public BubbleWidgetsContainer bubble_widgets_container = null!;
    public InteractionBubbleGUI interaction_bubble = null!;
    public GraveGUI grave = null!;
    public TutorialGUI tutorial = null!;
    public QuestListGUI quest_list = null!;
    public CraftResourcesSelectGUI resource_picker = null!;
    public TooltipBubbleGUI tooltip_bubble = null!;
    public ContextMenuBubbleGUI context_menu_bubble = null!;
    public InventoryGUI inventory = null!;
    public EquipToToolbarGUI equip_to_toolbar = null!;
    public ItemCountGUI item_count = null!;
    public ChestGUI? chest;
    public VendorGUI vendor = null!;
    public DungeonWindowGUI dungeon_window = null!;
    public GameGUI? game_gui;
    public DropCollectGUI? drop_collect;
    public EffectBubblesManager effect_bubbles = null!;

    public NPCsListGUI? npcs_list;
    public MapGUI? map;
    public GlobalCraftControlGUI? global_craft_control_gui;
    public IllustrationsGUI illustrations_gui = null!;
    public TutorialWindowsGUI tutorial_windows_gui = null!;
    public RelationGUI relation = null!;
    public TutorialArrowGUI tutorial_arrow = null!;
    public NewBodyArrivedGUI body_arrived_gui = null!;
    public GameSavedGUI game_saved = null!;

    /// <summary>For somebody else, whose errands have just changed.</summary>
    public RelationGUI relation_additional = null!;

    /// <summary>The player's own bar.</summary>
    public OverheadGUI? overhead;
    public FlyingObject? flying_buff_prefab;
    public Panel? buffs_panel;
    public BuffsGUI buffs = null!;
    public BuffsBarGUI buffs_bar = null!;

    /// <summary>Hangs over bodies on the ground.</summary>
    public DropResHint? drop_res_hint;
    public CraftGUI? craft;
    public ResourceBasedCraftGUI? resource_based_craft;
    public MixedCraftGUI? mixed_craft;

    /// <summary>The same as a tab of the craft window.</summary>
    public MixedCraftGUI? mixed_craft_tabbed;
    public PrayCraftGUI? pray_craft;
    public BodyCraftGUI? body_craft;
    public BodyStorageGUI? body_storage;
    public AutopsyGUI? autopsy;
    public RatCellGUI? rat_cell_gui;
    public ResurrectionGUI? resurrection_gui;
    public OrganEnhancerGUI? organ_enhancer_gui;
    public TechTreeGUI tech_tree = null!;
    public TechUnlockDialogGUI tech_dialog = null!;

    [Runtime] public bool hud_enabled = true;

    private bool _initialized;

    /// <summary>What phones add to the interface, and where it gives way to their controls.</summary>
    public static Action<Node>? AddPhoneElements { get; set; }

    /// <summary>No window sounds meanwhile.</summary>
    public static bool gui_is_initializing { get; private set; }

    /// <summary>There is none before the GUI scene is loaded.</summary>
    public static GUIElements me => _instance.Alive() ?? (_instance = Scenes.Find<GUIElements>(true))!;

    /// <summary>Another device would change how the open windows look. The main menu alone can follow it.</summary>
    public static bool dont_allow_change_input_method =>
        BaseGUI.opened_windows.Count > 1 || (BaseGUI.opened_windows.Count == 1 && BaseGUI.opened_windows[0] is not MainMenuGUI);

    /// <summary>Prepares all windows. Calling it again only sets the elements that never change their state.</summary>
    public void Init()
    {
        UpdateAlwaysActive();
        if (_initialized) return;
        _initialized = true;
        _instance = this;
        Link();
        RecalcScreenResolution(-1, -1);
        disk_indicator.Alive()?.Node.SetActive(false);
        gui_is_initializing = Sounds.are_muted = true;
        AddPhoneElements?.Invoke(Node);
        SnorvInput.on_input_changed += BaseGUI.UpdateSourceType;
        InitWindows();
        hud.Open();
        UpdateGUISizeSettings();
        if (MainGame.loaded_from_scene_main) main_menu.Open(true);
        UITextStyles.me.Alive()?.Node.SetActive(false);
        black_background.Alive()?.Node.SetActive(false);
        gui_is_initializing = Sounds.are_muted = false;
        UpdateLanguageChangeForAllBaseGUI();
    }

    public void InitAtGameStart()
    {
    }

    /// <summary>A window's field that the scene leaves open takes the first behaviour of its class.</summary>
    private void Link()
    {
        var all = Node.GetAllBelow<Behaviour>(true);
        foreach (var field in typeof(GUIElements).GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            if (!typeof(Behaviour).IsAssignableFrom(field.FieldType) || field.FieldType.Assembly != typeof(GUIElements).Assembly || field.GetValue(this) is Behaviour { IsDestroyed: false }) continue;
            field.SetValue(this, all.Find(b => b.GetType() == field.FieldType));
        }
    }

    private void InitWindows()
    {
        foreach (var name in _init_order)
        {
            if (typeof(GUIElements).GetField(name)?.GetValue(this) is not Behaviour { IsDestroyed: false } element) continue;
            if (element is IGUIElement window) window.Init();
            else Log.Error($"{name} cannot be initialised: it is no {nameof(IGUIElement)}");
        }
        foreach (var window in Node.GetAllBelow<BaseGUI>(true))
            if (!window.is_ready) window.Init();
    }

    public T? Find<T>() where T : Behaviour => Node.GetBelow<T>(true);

    /// <summary>By the name of its class, as the balance says it.</summary>
    private IStationWindow? Find(string window) => Node.GetAllBelow<IStationWindow>(true).Find(one => one.GetType().Name == window);

    private void UpdateAlwaysActive()
    {
        foreach (var element in Node.GetAllBelow<AlwaysActiveOrInactive>(true)) element.UpdateState();
    }

    protected override void OnWake()
    {
        InlineIcons.Current = Resources.Load<InlineIcons>("interface/inline_icons");
        BitmapFont.Lenders = [.. NQL.CUSTOM_FONTS.Values.Select(static font => font.filename).Distinct()];
    }

    protected override void OnEnable()
    {
        _instance ??= this;
        Listen();
        UpdateAlwaysActive();
    }

    protected override void OnDisable() => StopListening();

    protected override void OnDestroy()
    {
        SnorvInput.on_input_changed -= BaseGUI.UpdateSourceType;
        if (ReferenceEquals(_instance, this)) _instance = null;
    }
}
