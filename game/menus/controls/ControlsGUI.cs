using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The keys of the player's main actions, with lines to give the keyboard others.</summary>
public sealed class ControlsGUI : Behaviour
{
    private const int CELL_HEIGHT_FOR_GAMEPAD = 20;
    private const int CELL_HEIGHT_FOR_KEYBOARD = 15;

    public Label? control_move;
    public Label? control_interact;
    public Label? control_work;
    public Label? control_atk;
    public Label? control_dash;
    public Label? control_gmenu;
    public Label? control_pause;
    public Label? control_qslot;
    public Label? control_tab;
    public Label? control_map;
    public Grid? grid;

    /// <summary>Set by the window that shows this page.</summary>
    [Runtime] public bool just_opened;
    [Runtime] public List<ControlKeyLineGUI> redefine_key_item = [];

    private bool _reset;

    public bool is_rebinding => redefine_key_item.Exists(static line => line.is_rebinding);

    protected override void OnEnable()
    {
        foreach (var element in Node.GetAllBelow<PlatformDependentElement>(true)) element.Init(SnorvInput.gamepad_active);
        if (grid != null) ShowMainKeys(grid);
        redefine_key_item = Node.GetAllBelow<ControlKeyLineGUI>(true);
        Redraw();
        foreach (var line in redefine_key_item) line.changed = false;
    }

    protected override void OnDisable()
    {
        just_opened = false;
        if (_reset || redefine_key_item.Exists(static line => line.changed)) GameSettings.Save();
        _reset = false;
    }

    public void CancelRebinding() => redefine_key_item.Find(static line => line.is_rebinding)?.Cancel();

    public void ResetKeyBindings()
    {
        KeyBindings.Reset();
        _reset = true;
        Redraw();
    }

    public void Redraw()
    {
        foreach (var line in redefine_key_item) line.Redraw();
    }

    private void ShowMainKeys(Grid lines)
    {
        lines.Cell = lines.Cell with { Y = SnorvInput.gamepad_active ? CELL_HEIGHT_FOR_GAMEPAD : CELL_HEIGHT_FOR_KEYBOARD };
        Show(control_move, GameKey.Move);
        Show(control_interact, GameKey.Interaction);
        Show(control_work, GameKey.Work);
        Show(control_atk, GameKey.Attack);
        Show(control_dash, GameKey.Dash);
        if (SnorvInput.gamepad_active && control_dash != null) control_dash.Text += $" / {GameKeyTip.GetIcon(GameKey.Dash2)}";
        Show(control_gmenu, GameKey.GameGUI);
        if (control_tab != null) control_tab.Text = "I, T, N";
        Show(control_map, GameKey.Map);
        Show(control_pause, GameKey.IngameMenu);
        Show(control_qslot, GameKey.AnyQuickslot);
        lines.Reposition();
    }

    private static void Show(Label? label, GameKey key)
    {
        if (label != null) label.Text = GameKeyTip.GetIcon(key);
    }
}
