/*
 * Stops the ageing of items on Forget, until Init is called again.
 */
namespace Hollowmere;

internal sealed class ItemsPart : GamePart
{
    public override void Forget() => ItemsDurabilityManager.Stop();
}
