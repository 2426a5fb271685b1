/*
 * Lets formulas ask whether the sleep window is shown, and open craft, resurrection and organ
 * enhancer windows for the object they run on, each looked up through GUIElements.me at the call.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Windows of stations, and whether he sleeps.</summary>
internal sealed class WindowFunctions : FormulaFunctions
{
    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("IsAsleep", static () => GUIElements.me.Alive()?.sleep_gui.Alive() is { is_shown: true }),
        Does("OpenCraft", static wgo => GUIElements.me.OpenCraftGUI(wgo)),
        Does("FillCraftsList", static wgo =>
        {
            // Filled before the window opens, so that it opens after the refill.
            wgo.components.craft.FillCraftsList();
            GUIElements.me.OpenCraftGUI(wgo);
        }),
        Does("OpenResurrectionGUI", static wgo => GUIElements.me.resurrection_gui?.Open(wgo)),
        Does("OpenSoulWorkbenchWindow", static wgo => GUIElements.me.organ_enhancer_gui?.Open(wgo)),
    ];
}
