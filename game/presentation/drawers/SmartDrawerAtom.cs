/*
 * Pairs one node with one condition and tells whether the node should show. A drawer first asks
 * CheckNeedRecalc whether a look is due, then HoldsForAll, which answers from the hour, the
 * weather and the player. Where that gives null, SmartDrawer goes on to HoldsFor with the owning
 * object, while SmartDrawerNonWGO hides the node. The atom only answers; switching the node is the
 * drawer's work.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A part of a picture, and when it is shown.</summary>
public sealed class SmartDrawerAtom
{
    /// <summary>
    /// The Less kinds include the limit and the More kinds do not: with a limit of 0.5, rain of
    /// exactly 0.5 satisfies RainLess and not RainMore.
    /// </summary>
    public enum SmartDrawingCondition
    {
        None = 0,
        OnCrafting = 1,
        ItemsEqual = 2,
        ItemsMoreEqual = 3,
        GameResEqual = 4,
        GameResMore = 5,
        DayTime_Day = 6,
        RainLess = 7,
        RainMore = 8,
        WindLess = 9,
        WindMore = 10,
        FogLess = 11,
        FogMore = 12,
        DayTime_Night = 13,
        ContainItem = 14,
        GameResBetween = 15,
        GameResLess = 16,
        ConcreteItemsBetween = 17,
        ConcreteItemsMore = 18,
        NoLinkedWorker = 19,
        PorterStationStateIsNot = 20,
        HasLinkedWorker = 21,
        TotalItemsCount = 22,
        PlayerHasItem = 23,
        PlayerGameResEqual = 24,
        GDPointEnabled = 26,
        GDPointDisabled = 27,
        HasItemInInventoryByIndex = 28,
    }

    /// <summary>
    /// Parameters are floats, so equality allows for a difference smaller than this.
    /// </summary>
    private const float NEAR = 0.001f;

    public Node obj = null!;
    public SmartDrawingCondition condition;

    /// <summary>Seconds between two looks; 0 looks in every frame.</summary>
    public float update_period;

    /// <summary>
    /// What these five mean depends on the condition: int_value is a count, a lower bound, a place
    /// in the inventory or a station's state, and string_value names a parameter, an item or a
    /// point's tag.
    /// </summary>
    public int int_value;
    public int int_value_2;
    public string string_value = "";
    public float float_value;
    public float float_value_2;

    private float _cur_update_time;

    /// <summary>
    /// Call it once a frame for each atom, since it also adds up the time. The rest is dropped, not
    /// carried over: with a period of 0.25 and frames of 0.1 it is due every 0.3 s. A forced redraw
    /// skips it and leaves the count alone.
    /// </summary>
    public bool CheckNeedRecalc(float delta_time)
    {
        _cur_update_time += delta_time;
        if (_cur_update_time < update_period) return false;
        _cur_update_time = 0;
        return true;
    }

    /// <summary>What has to do with the world at large; null when only an object of the world could tell.</summary>
    public bool? HoldsForAll() => condition switch
    {
        SmartDrawingCondition.None => false,
        SmartDrawingCondition.DayTime_Day => !TimeOfDay.is_night,
        SmartDrawingCondition.DayTime_Night => TimeOfDay.is_night,
        SmartDrawingCondition.RainLess => Weather(SmartWeatherState.WeatherType.Rain) <= float_value,
        SmartDrawingCondition.RainMore => Weather(SmartWeatherState.WeatherType.Rain) > float_value,
        SmartDrawingCondition.WindLess => Weather(SmartWeatherState.WeatherType.Wind) <= float_value,
        SmartDrawingCondition.WindMore => Weather(SmartWeatherState.WeatherType.Wind) > float_value,
        SmartDrawingCondition.FogLess => Weather(SmartWeatherState.WeatherType.Fog) <= float_value,
        SmartDrawingCondition.FogMore => Weather(SmartWeatherState.WeatherType.Fog) > float_value,
        SmartDrawingCondition.PlayerHasItem => MainGame.me.player.Alive()?.data.HasItemInInventory(string_value) == true,
        SmartDrawingCondition.PlayerGameResEqual => MathF.Abs((MainGame.me.player.Alive()?.GetParam(string_value) ?? 0) - float_value) < NEAR,
        _ => null,
    };

    /// <summary>
    /// Only for conditions that HoldsForAll answers with null; those it can answer would throw
    /// here.
    /// </summary>
    public bool HoldsFor(WorldGameObject wgo)
    {
        // The parameter is read before the condition is known, so string_value is looked up as one
        // even where it names an item or a tag; the value then goes unused.
        var (data, items, value) = (wgo.data, wgo.data.inventory, string_value == "" ? 0 : wgo.GetParam(string_value));
        // Mind the ends of the ranges. From 2 to 5, GameResBetween and ConcreteItemsBetween refuse
        // 2 and accept 5, whereas TotalItemsCount accepts 2 and refuses 5. ItemsEqual and
        // ItemsMoreEqual count entries of the inventory, not the amounts in them.
        return condition switch
        {
            SmartDrawingCondition.OnCrafting => wgo.components.craft is { is_crafting: true },
            SmartDrawingCondition.ItemsEqual => items.Count == int_value,
            SmartDrawingCondition.ItemsMoreEqual => items.Count >= int_value,
            SmartDrawingCondition.GameResEqual => MathF.Abs(value - float_value) < NEAR,
            SmartDrawingCondition.GameResMore => value > float_value,
            SmartDrawingCondition.GameResLess => value <= float_value,
            SmartDrawingCondition.GameResBetween => float_value < value && value <= float_value_2,
            SmartDrawingCondition.ContainItem => data.GetTotalCount(string_value, false) > 0,
            SmartDrawingCondition.ConcreteItemsBetween => data.GetTotalCount(string_value, false) is var n && int_value < n && n <= int_value_2,
            SmartDrawingCondition.ConcreteItemsMore => data.GetTotalCount(string_value, false) > int_value,
            SmartDrawingCondition.TotalItemsCount => CountAll(items) is var all && int_value <= all && all < int_value_2,
            SmartDrawingCondition.HasItemInInventoryByIndex => int_value < items.Count && items[int_value] is { } item && !item.IsEmpty(),
            SmartDrawingCondition.HasLinkedWorker => wgo.has_linked_worker,
            SmartDrawingCondition.NoLinkedWorker => !wgo.has_linked_worker,
            SmartDrawingCondition.PorterStationStateIsNot => wgo.has_linked_worker && wgo.porter_station is { } station && (int)station.state != int_value,
            SmartDrawingCondition.GDPointEnabled => Point is { Node.ActiveSelf: true },
            SmartDrawingCondition.GDPointDisabled => Point is { Node.ActiveSelf: false },
            _ => throw new InvalidOperationException($"A condition {condition} is not known"),
        };
    }

    /// <summary>
    /// When no point is found, neither GDPointEnabled nor GDPointDisabled holds.
    /// </summary>
    private GDPoint? Point => WorldMap.GetGDPointByGDTag(string_value, true, true);

    /// <summary>
    /// Weather that cannot be found counts as 0, so the Less kinds hold for any limit from 0 up.
    /// </summary>
    private static float Weather(SmartWeatherState.WeatherType type) => EnvironmentEngine.me?.FindStateByType(type)?.value ?? 0;

    /// <summary>
    /// Adds up amounts: entries of 3 and 4 make 7, and a null entry adds nothing.
    /// </summary>
    private static int CountAll(List<Item> items)
    {
        var count = 0;
        foreach (var item in items) count += item?.value ?? 0;
        return count;
    }
}
