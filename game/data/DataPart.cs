/*
 * Makes SmartExpression forget its objects when this game part has to forget.
 */
namespace Hollowmere;

internal sealed class DataPart : GamePart
{
    public override void Forget() => SmartExpression.ForgetObjects();
}
