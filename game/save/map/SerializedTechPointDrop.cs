using System.Numerics;

namespace Hollowmere;

/// <summary>A technology point that lies on the ground.</summary>
public class SerializedTechPointDrop
{
    public Vector2 pos;
    public TechPointsSpawner.Type type;
}
