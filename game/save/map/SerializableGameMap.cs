using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The world in the save: its objects, its spawners and the technology points that lie about.</summary>
public partial class SerializableGameMap
{
    [Content] private List<SerializableWGO> _wgos = [];
    [Content] private List<MobSpawner.SerializableSpawner> _spawners = [];
    [Content] private List<SerializedTechPointDrop> _tech_drops = [];

    public List<SerializableWGO> wgos => _wgos;

    public void FromBinary(byte[] bytes) => SmartSerializer.DeserializeInto(this, bytes);
}
