/*
 * Lets formulas open the porter's window for the object they are given.
 */
namespace Hollowmere;

internal sealed class PorterFunctions : FormulaFunctions
{
    public override IEnumerable<FormulaFunction> all => [Does("OpenPorterStationGUI", static wgo => GUIElements.me.OpenPorterStationGUI(wgo))];
}
