using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The four things at hand, to be used by key or by a click. With a gamepad the slots show its buttons and cannot be clicked.</summary>
public sealed class ToolbarGUI : Behaviour
{
    public ToolbarSetGUI keyboard = null!;
    public ToolbarSetGUI gamepad = null!;

    /// <summary>Fingers have a wheel instead. It shows these cells, so they are drawn all the same.</summary>
    public static bool has_wheel { get; set; }

    public void Init()
    {
        keyboard.Init(true);
        gamepad.Init(false);
    }

    /// <summary>On the HUD nothing shows under a window; the inventory has a row of its own.</summary>
    public void Redraw()
    {
        var is_on_hud = GUIElements.me.hud.toolbar == this;
        var visible = !is_on_hud || BaseGUI.all_guis_closed;
        keyboard.Node.SetActive(visible && !SnorvInput.gamepad_active && !(is_on_hud && has_wheel && SnorvInput.touch_controls_active));
        gamepad.Node.SetActive(visible && SnorvInput.gamepad_active);
        current.RedrawKeys();
        current.Redraw();
    }

    /// <summary>The counts follow what the player gains and uses.</summary>
    public void Refresh() => current.Redraw();

    private ToolbarSetGUI current => SnorvInput.gamepad_active ? gamepad : keyboard;
}
