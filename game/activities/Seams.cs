using Hollowmere.Engine;

namespace Hollowmere;

public partial class PlayersTavernEngine
{
    // Seam: the guests take their places.
    public void Init()
    {
    }
}

/// <summary>Seam: the life of the refugee camp.</summary>
public static partial class RefugeesCampEngine
{
    public static float GetPlayersDebt() => 0;

    public static void UpdateRefugeeCampValues()
    {
    }

    public static void DeInit()
    {
    }
}

/// <summary>Seam: sends a porter with goods from zone to zone.</summary>
public partial class PorterStation : Behaviour
{
    public void Init(WorldGameObject wgo)
    {
    }

    public void OnWorkerLinked(bool is_linked, DockPoint? waiting_place)
    {
    }

    public void OnCameToDestination()
    {
    }

    public void OnCameToSource()
    {
    }

    public SerializableWGO.SerializeblePorterStation SerializeStation() => default;

    public void DeserializeStation(in SerializableWGO.SerializeblePorterStation saved)
    {
    }
}
