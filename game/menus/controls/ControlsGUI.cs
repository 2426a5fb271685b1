/*
 * Fills labels with the keys of the main actions and gathers the lines below it through which a
 * key is changed. A line writes its new binding itself and marks itself changed; the page redraws
 * the lines and saves the settings once it is disabled. Lines also call back into the page, to
 * stop another line that is waiting and to redraw after a key press.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The keys of the player's main actions, with lines to give the keyboard others.</summary>
public sealed class ControlsGUI : Behaviour
{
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

    [Runtime] public List<ControlKeyLineGUI> redefine_key_item = [];

    /// <summary>
    /// A reset marks no line as changed, so this flag is what makes OnDisable save after one.
    /// </summary>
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
        if (_reset || redefine_key_item.Exists(static line => line.changed)) GameSettings.Save();
        _reset = false;
    }

    /// <summary>
    /// OnRebind calls this before its own line starts to wait, so at most one line is found; with
    /// none waiting nothing happens.
    /// </summary>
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
        Show(control_move, GameKey.Move);
        Show(control_interact, GameKey.Interaction);
        Show(control_work, GameKey.Work);
        Show(control_atk, GameKey.Attack);
        Show(control_dash, GameKey.Dash);
        // Show has just replaced the text, so the second dash key is appended to a fresh one and
        // does not pile up over several openings.
        if (SnorvInput.gamepad_active && control_dash != null) control_dash.Text += $" / {GameKeyTip.GetIcon(GameKey.Dash2)}";
        Show(control_gmenu, GameKey.GameGUI);
        if (control_tab != null) control_tab.Text = GameKeyTip.GetIcon(GameKey.Inventory) + GameKeyTip.GetIcon(GameKey.Techs) + GameKeyTip.GetIcon(GameKey.KnownNPCs);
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
