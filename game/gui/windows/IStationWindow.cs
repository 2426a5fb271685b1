namespace Hollowmere;

/// <summary>
/// Opens for something in the world. The balance says which one does (<see cref="ObjectDefinition.window"/>), by the name of its class.
/// </summary>
public interface IStationWindow : IAtHand
{
    void Open(WorldGameObject station);
}
