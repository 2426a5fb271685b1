/*
 * Holds two report windows, either of which may be null.
 */
namespace Hollowmere;

public partial class GUIElements
{
    public PrayReportGUI? pray_report;
    public TavernEventReportGUI? tavern_event_report;
}
