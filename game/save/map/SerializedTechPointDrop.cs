using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A technology point that lies on the ground.</summary>
public class SerializedTechPointDrop
{
    public Vector2 pos;
    public TechPointsSpawner.Type type;

    public static SerializedTechPointDrop FromTechPointDrop(TechPointDrop drop)
    {
        var kind = TechDefinition.TECH_POINTS.IndexOf(drop.id);
        if (kind < 0) Log.Error($"Wrong DropTechPoint type: {drop.id}");
        return new() { pos = drop.Node.Position, type = (TechPointsSpawner.Type)Math.Max(0, kind) };
    }
}
