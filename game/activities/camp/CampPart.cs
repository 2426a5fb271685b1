namespace Hollowmere;

internal sealed class CampPart : GamePart
{
    public override void Begin(GameSave save) => RefugeesCampEngine.Init();

    public override void Stop() => RefugeesCampEngine.DeInit();
}
