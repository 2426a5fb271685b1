/*
 * Empties the static list of growing crafts on Forget.
 */
namespace Hollowmere;

internal sealed class CraftingPart : GamePart
{
    public override void Forget() => CraftComponent.ClearCraftsListOnGameStart();
}
