namespace Hollowmere;

public enum RefugeeCampMusic
{
    Default = 0,
    Sad = 1,
    Happy = 2,
}

public enum RefugeeCampMusicAlarich
{
    None = 0,
    AlarichsTheme = 1,
}

/// <summary>The refugee camp: who lives there and who is still to come.</summary>
public partial class RefugeeCampData
{
    public bool is_camp_living;
    public bool camp_was_started_at_once;
    public List<Refugee> active_refugee_list = [];
    public RefugeeCampMusic camp_music;
    public RefugeeCampMusicAlarich camp_music_alarich;
    public List<RefugeeInfo> refugee_already_spawned_list = [];

    /// <summary>The next one first. The tags do not follow the order: the world's scripts know each refugee by its tag.</summary>
    public List<RefugeeInfo> refugee_to_spawn_ordered_list =
    [
        new("npc_master_alarich", "npc_master_alarich"),
        new("npc_marquis_teodoro_jr", "npc_refugee_1"),
        new("npc_refugee_1", "npc_refugee_2"),
        new("npc_refugee_2", "npc_refugee_3"),
        new("npc_refugee_cook", "npc_refugee_8"),
        new("npc_refugee_3", "npc_refugee_4"),
        new("npc_refugee_moneylender", "npc_refugee_6"),
        new("npc_refugee_4", "npc_refugee_7"),
        new("npc_refugee_coffin_maker", "npc_refugee_5"),
        new("npc_refugee_5", "npc_refugee_9"),
        new("npc_refugee_tanner", "npc_refugee_10"),
    ];

    /// <summary>Whoever is gone for good leaves the list.</summary>
    public void Init()
    {
        foreach (var refugee in active_refugee_list) refugee.Init();
        active_refugee_list.RemoveAll(static refugee => refugee.world_game_object is null);
    }
}
