using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What the player always sees of the running game: health, strength, the time, the place, what he has at hand. It hides
/// under windows. It looks at the game each frame and only touches what has changed.
/// </summary>
public sealed partial class HUD : Behaviour, IGUIElement
{
    public ProgressBar bar_hp = null!;
    public ProgressBar bar_energy = null!;

    /// <summary>Only shown while something has shaken the player.</summary>
    public ProgressBar? bar_sanity;

    /// <summary>Holds what is said about the place.</summary>
    public Table zone = null!;
    public Label zone_name = null!;
    public Label zone_descr = null!;

    public HUDTechPointsBar tech_points_bar = null!;

    private bool _inited;

    public ToolbarGUI toolbar { get; private set; } = null!;

    private bool is_playing => _inited && MainGame.game_started && MainGame.me.Alive()?.player != null;

    public Node zone_descr_object => zone_descr.Node;

    public void Init()
    {
        toolbar = Node.GetBelow<ToolbarGUI>(true)!;
        toolbar.Init();
        toolbar.keyboard.SetClickCallback(static slot => MainGame.me.player_char?.UseItemFromToolbar(slot));
        BaseGUI.on_window_opened += OnAnyWindowOpened;
        BaseGUI.on_window_closed += OnAnyWindowClosed;
        SnorvInput.on_input_changed += OnInputChanged;
        PlayerComponent.place_changed += UpdateZoneInfo;
        EnvironmentEngine.day_ended += OnEndOfDay;
        Item.used += Redraw;
        _inited = true;
        Node.SetActive(false);
    }

    public void Open()
    {
        Log.Info("HUD show");
        Node.SetActive(MainGame.game_started && GUIElements.me.hud_enabled);
        Redraw();
        GUIElements.me.quest_list.ShowLines();          // its last line names a key
    }

    public void Hide()
    {
        Log.Info("HUD hide");
        Node.SetActive(false);
    }

    public void Redraw()
    {
        if (!Node.ActiveSelf || !is_playing) return;
        _shown_day = -1;                    // the language may have changed
        toolbar.Redraw();
        RedrawSinsIcons();
        Refresh();
    }

    /// <summary>Where the player is, and what the place is worth.</summary>
    public void UpdateZoneInfo(string name, string? description)
    {
        zone.Node.SetActive(name != PlayerComponent.NOWHERE);
        zone_name.Text = name;
        zone_descr.Text = description ?? "";
        zone_descr_object.SetActive(!string.IsNullOrEmpty(description));
        zone.RepositionLater();
    }

    public void ToolbarSetEnabled(bool enabled) => toolbar.Node.SetActive(enabled);

    protected override void OnUpdate() => Refresh();

    protected override void OnDestroy()
    {
        BaseGUI.on_window_opened -= OnAnyWindowOpened;
        BaseGUI.on_window_closed -= OnAnyWindowClosed;
        SnorvInput.on_input_changed -= OnInputChanged;
        PlayerComponent.place_changed -= UpdateZoneInfo;
        EnvironmentEngine.day_ended -= OnEndOfDay;
        Item.used -= Redraw;
    }

    /// <summary>All hints name the keys of the device in hand.</summary>
    private void OnInputChanged()
    {
        Redraw();
        if (!is_playing) return;
        MainGame.me.player_char?.RedrawCurrentInteractiveHint();
        GUIElements.me.quest_list.ShowLines();
    }

    private void OnAnyWindowOpened(BaseGUI window)
    {
        if (BaseGUI.all_guis_closed) return;
        WidgetExtensions.TryFinishAlphaTween(Node);
        if (Node.ActiveSelf) Hide();
    }

    private void OnAnyWindowClosed(BaseGUI window)
    {
        if (BaseGUI.all_guis_closed && MainGame.game_started) Open();
    }

    private void Refresh()
    {
        if (!is_playing) return;
        var player = MainGame.me.player;
        var save = MainGame.me.save;
        bar_hp.Value = save.GetHPPercentage();
        bar_energy.Value = player.energy / save.max_energy;
        if (bar_sanity != null)
        {
            bar_sanity.Value = player.GetParam("sanity") / save.max_sanity;
            bar_sanity.Node.SetActive(bar_sanity.Value < 1);
        }
        tech_points_bar.RedrawPoints();
        toolbar.Refresh();
        RedrawTime(TimeOfDay.GetTimeK());
    }
}
