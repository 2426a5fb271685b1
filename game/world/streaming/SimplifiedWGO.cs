using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Becomes a world object on its own node, from a record like those in a save.</summary>
public sealed class SimplifiedWGO : SimplifiedObject
{
    public SerializableWGO swgo;

    private bool _restored;

    public override Node? Restore()
    {
        if (_restored) return null;
        _restored = true;
        Node.GetOrAdd<RoundAndSortComponent>().floor_line = swgo.floor_line;
        Node.GetOrAdd<ChunkedGameObject>();
        Node.GetOrAdd<WorldGameObject>().RestoreFromSerializedObject(swgo, change_hierarchy: false);
        Destroy();
        return Node;
    }
}
