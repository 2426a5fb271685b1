/*
 * Drops water towards the player: a pump gives what it holds up to MOST_WATER, a refugee well
 * gives a fixed amount in return for energy.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Water that is taken without a craft.
internal static partial class GameFunctions
{
    private const string WATER = "water";
    private const string WORK = "work";
    private const int MOST_WATER = 10;
    private const float WELL_ENERGY = 3;

    private static Value TakeWaterFromPump(IExpression[] a, IDictionary<string, Value>? v)
    {
        if (FindObject() is not { } pump) return false;
        // 14 in stock gives 10 and leaves 4; an empty pump answers false before anything changes.
        var count = Math.Min(MOST_WATER, pump.data.GetItemsCount(WATER));
        if (count <= 0) return false;
        pump.data.RemoveItem(WATER, count);
        pump.DropItem(new Item(WATER, count), Direction.ToPlayer);
        WorldMap.GetWorldGameObjectByObjId("water_well", ignore_not_found_error: true)?.TriggerSmartAnimation(WORK);
        return true;
    }

    private static Value TakeWaterFromRefugeeWell(IExpression[] a, IDictionary<string, Value>? v)
    {
        // The object is looked for first, so no energy is spent without one; a missing player
        // component also refuses.
        if (FindObject() is not { } well || MainGame.me.player_component?.TrySpendEnergy(WELL_ENERGY) != true) return false;
        well.DropItem(new Item(WATER, MOST_WATER), Direction.ToPlayer);
        well.TriggerSmartAnimation(WORK);
        return true;
    }
}
