using Hollowmere.Engine;

namespace Hollowmere;

// Marjory looks what there is, and makes something of it. She goes to bed early.
public static partial class RefugeesCampEngine
{
    private const int SHORTEST_PAUSE = 5, LONGEST_PAUSE = 30;
    private const float BEDTIME = 0.75f;
    private const float SLEEPING_IN = 24.75f;

    /// <summary>The seconds until it is worth looking again.</summary>
    public static float StartCooking(WorldGameObject wgo)
    {
        var stores = wgo.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.ExcludePlayer);
        var dishes = wgo.components.craft.crafts.FindAll(dish => !dish.IsLocked() && stores.IsEnoughItems(dish.needs));
        if (dishes.Count == 0) return Chance.Range(SHORTEST_PAUSE, LONGEST_PAUSE);
        if (TimeOfDay.GetTimeK() > BEDTIME) return TimeOfDay.GetSecondsToTheMorning() + SLEEPING_IN;
        var chosen = dishes[Chance.Range(0, dishes.Count)];
        wgo.components.craft.other_obj = wgo;                      // nobody cooks out of the keeper's pockets
        wgo.TryStartCraft(chosen.id);
        return chosen.craft_time.EvaluateFloat() + 1;
    }
}
