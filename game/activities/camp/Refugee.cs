using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A refugee who lives in the camp.</summary>
public partial class Refugee
{
    [Content] private long _unique_id;
    [Content] private string _home_gd_point_tag = "";

    private WorldGameObject? _world_game_object;

    public Refugee()
    {
    }

    public Refugee(WorldGameObject world_game_object) => (_world_game_object, _unique_id) = (world_game_object, world_game_object.unique_id);

    public long unique_id => _unique_id;

    /// <summary>None when something has destroyed it.</summary>
    public WorldGameObject? world_game_object => _world_game_object.Alive();

    /// <summary>Tag of the point that the refugee calls home.</summary>
    public string home_gd_point_tag
    {
        get => _home_gd_point_tag;
        set => _home_gd_point_tag = value;
    }

    /// <summary>Finds its object again after loading.</summary>
    public void Init() => _world_game_object = WorldMap.GetWorldGameObjectByUniqueId(_unique_id);
}
