/*
 * Gives GUIElements its reference to the clock's window, which may be null.
 */
namespace Hollowmere;

public partial class GUIElements
{
    public TimeMachineGUI? time_machine_gui;
}
