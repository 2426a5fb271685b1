/*
 * Gives GUIElements the porter's window, which may be absent.
 */
namespace Hollowmere;

public partial class GUIElements
{
    public PorterStationGUI? porter_station;
}
