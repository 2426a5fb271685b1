/*
 * Ties the camp to a running game: Begin starts it and listens for taken drops, of which only
 * happiness updates its values. Each Begin needs a Stop or Forget, or OnTaken would run twice.
 */
namespace Hollowmere;

internal sealed class CampPart : GamePart
{
    public override void Begin(GameSave save)
    {
        RefugeesCampEngine.Init();
        DropResGameObject.taken += OnTaken;
    }

    public override void Stop()
    {
        DropResGameObject.taken -= OnTaken;
        RefugeesCampEngine.DeInit();
    }

    public override void Forget() => DropResGameObject.taken -= OnTaken;

    private static void OnTaken(Item item)
    {
        if (item.id == DropResGameObject.HAPPINESS) RefugeesCampEngine.UpdateRefugeeCampValues();
    }
}
