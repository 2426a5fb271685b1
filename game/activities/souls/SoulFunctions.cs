namespace Hollowmere;

internal sealed class SoulFunctions : FormulaFunctions
{
    public override IEnumerable<FormulaFunction> all =>
    [
        Does("OpenSoulContainerWindow", static wgo => GUIElements.me.soul_container_gui?.Open(wgo)),
        Does("OpenSoulHealingWindow", static wgo => GUIElements.me.soul_healer_gui?.Open(wgo)),
    ];
}
