/*
 * Resets the kick component's static state on Prepare and empties the static world lists on
 * Forget.
 */
namespace Hollowmere;

internal sealed class WorldPart : GamePart
{
    public override void Prepare(GameSave save) => KickComponent.ResetAtGameStart();

    public override void Forget()
    {
        WorldMap.ClearWGOsList();
        WorldMap.gd_points.Clear();
        CustomUpdateManager.wgos.Clear();
    }
}
