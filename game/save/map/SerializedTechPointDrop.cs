/*
 * Turns a live technology point into the record from which DeserializeTechPoints spawns it again.
 */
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
        var kind = TechDefinition.TECH_POINTS.IndexOf(drop.type);
        if (kind < 0) Log.Error($"Wrong DropTechPoint type: {drop.type}");
        // The index in TECH_POINTS becomes the Type; an unknown type gives -1 and is saved as 0.
        return new() { pos = drop.Node.Position, type = (TechPointsSpawner.Type)Math.Max(0, kind) };
    }
}
