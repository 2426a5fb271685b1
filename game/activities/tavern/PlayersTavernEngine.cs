namespace Hollowmere;

/// <summary>The player's tavern: who is there and who holds which place.</summary>
public partial class PlayersTavernEngine
{
    public string[] TAVERN_VISITORS =
    [
        "npc_tavern_visitor_1", "npc_tavern_visitor_2", "npc_tavern_visitor_3", "npc_tavern_visitor_4", "npc_tavern_visitor_5",
    ];

    public string[] ITEMS_SELLING_IN_TAVERN =
    [
        "cup_beer:1", "cup_beer:2", "cup_beer:3",
        "cup_mead:1", "cup_mead:2", "cup_mead:3",
        "bottle_red_vine:1", "bottle_red_vine:2", "bottle_red_vine:3",
        "bottle_booz_xxx",
    ];

    public List<int> available_idle_points = [];
    public List<long> visitors_unique_ids = [];
    public List<GDPointLock> locks = [];

    /// <summary>The visitors are off stage for an event.</summary>
    public bool visitors_temporarily_removed;

    /// <summary>A place to stand, and who stands there.</summary>
    public partial class GDPointLock
    {
        public int num;

        /// <summary>-1 when free.</summary>
        public long locker_unique_id = -1;
    }
}
