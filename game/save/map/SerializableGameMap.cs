using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The world in the save: its objects, its spawners and the technology points that lie about.</summary>
public partial class SerializableGameMap
{
    [Content] private List<SerializableWGO> _wgos = [];
    [Content] private List<MobSpawner.SerializableSpawner> _spawners = [];
    [Content] private List<SerializedTechPointDrop> _tech_drops = [];

    /// <summary>Records that this copy of the game can't bring to life. They wait in the save for one that can.</summary>
    [Runtime] private readonly List<SerializableWGO> _set_aside = [];

    public int set_aside_count => _set_aside.Count;

    public List<SerializableWGO> wgos => _wgos;

    /// <summary>New objects are numbered from here on, whatever else the save says.</summary>
    public long highest_unique_id => _wgos.Count == 0 ? 0 : _wgos.Max(wgo => wgo.unique_id);

    public void FromBinary(byte[] bytes) => SmartSerializer.DeserializeInto(this, bytes);

    public byte[] ToBinary(bool at_game_start)
    {
        SaveSceneToMe(at_game_start);
        var bytes = SmartSerializer.Serialize(this);
        Log.Info($"SerializableGameMap length = {bytes.Length}");
        return bytes;
    }
}
