using Control = Kestrune.Port.AndroidControlLayout.Control;

namespace Kestrune.Port;

public sealed partial class AndroidControlLayoutEditor
{
    /// <summary>What a control on the screen is called.</summary>
    public static string ControlLabel(int index) => (Control)index switch
    {
        Control.Interact => AndroidPortText.Get("Interagir", "Interact"),
        Control.Work => AndroidPortText.Get("Trabalhar", "Work"),
        Control.Attack => AndroidPortText.Get("Atacar", "Attack"),
        Control.Inventory => AndroidPortText.Get("Inventário", "Inventory"),
        Control.Pause => AndroidPortText.Get("Pausar", "Pause"),
        Control.ZoomIn => "+",
        Control.ZoomOut => "-",
        Control.ZoomReset => "100%",
        Control.BuildOk => AndroidPortText.Get("Aplicar", "Apply"),
        Control.BuildRotate => AndroidPortText.Get("Girar", "Rotate"),
        Control.BuildCancel => AndroidPortText.Get("Voltar", "Back"),
        Control.Consumables => AndroidPortText.Get("Consumíveis", "Consumables"),
        _ => "Joystick",
    };
}
