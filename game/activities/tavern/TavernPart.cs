/*
 * Initialises the save's tavern engine when this part begins with that save.
 */
namespace Hollowmere;

internal sealed class TavernPart : GamePart
{
    public override void Begin(GameSave save) => save.players_tavern_engine.Init();
}
