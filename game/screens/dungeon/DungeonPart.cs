/*
 * Has MainGame forget its level when this part stops.
 */
namespace Hollowmere;

internal sealed class DungeonPart : GamePart
{
    public override void Stop() => MainGame.me.ForgetLevel();
}
