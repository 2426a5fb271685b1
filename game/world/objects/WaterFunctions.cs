/*
 * Offers formulas three questions about water: whether the pump has any, and taking it from the
 * pump or from the refugee well. The pump gives from its own stock, while the well has no stock
 * and costs the player energy. Both takers answer false when nothing was taken, so a formula can
 * branch on the result.
 */
namespace Hollowmere;

/// <summary>Water that is taken without a craft.</summary>
internal sealed class WaterFunctions : FormulaFunctions
{
    [Names(Target.Item)] private const string WATER = "water";
    [Names(Target.PrayEvent)] private const string WORK = "work";
    private const int MOST_WATER = 10;
    private const float WELL_ENERGY = 3;

    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("CanTakeWaterFromPump", static () => formula._wgo is { } pump && pump.data.GetItemsCount(WATER) > 0),
        Asks("TakeWaterFromPump", TakeFromPump),
        Asks("TakeWaterFromRefugeeWell", TakeFromWell),
    ];

    private static Value TakeFromPump(WorldGameObject pump)
    {
        // A pump holding 13 gives 10 and keeps 3; one holding 4 gives all 4.
        var count = Math.Min(MOST_WATER, pump.data.GetItemsCount(WATER));
        if (count <= 0) return false;
        pump.data.RemoveItem(WATER, count);
        pump.DropItem(new Item(WATER, count), Direction.ToPlayer);
        // The animation plays on another object, the well, and its absence is no error.
        WorldMap.GetWorldGameObjectByObjId("water_well", ignore_not_found_error: true)?.TriggerSmartAnimation(WORK);
        return true;
    }

    private static Value TakeFromWell(WorldGameObject well)
    {
        // Energy is paid before anything drops. A missing player counts like one who cannot pay.
        if (MainGame.me.player_component?.TrySpendEnergy(WELL_ENERGY) != true) return false;
        well.DropItem(new Item(WATER, MOST_WATER), Direction.ToPlayer);
        well.TriggerSmartAnimation(WORK);
        return true;
    }
}
