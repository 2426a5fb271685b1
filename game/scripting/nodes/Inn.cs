/*
 * Runs the player's inn for story graphs: what it sells, who sits there on common days and on
 * event evenings, which points are free, and the windows that report on it. Guests, points and
 * sales belong to the players_tavern_engine in the save; the nodes check their inputs, call it and
 * pass on its answers. An evening is looked up in GameBalance by its id, and its formulas,
 * evaluated for the player, say how many people come. Results are mostly kept in locals that the
 * output ports capture, so a port gives what the last run left.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Sells what the cellar holds. The graph books what it has brought.</summary>
public sealed class Flow_DoTavernSellings : MyFlowNode
{
    protected override void RegisterPorts()
    {
        PlayersTavernEngine.Takings takings = default;
        var (period, cashbox) = (In<float>("Period (days)"), In<WorldGameObject>("tavern_cashbox"));
        var next = Exit("out");
        Out("reputation earned", () => takings.Reputation);
        Out("money earned", () => takings.Money);
        Enter(() =>
        {
            // The sale happens here, once per run. The ports only read the stored result, so
            // reading them sells nothing more.
            takings = MainGame.me.save.players_tavern_engine.Sell(period);
            // A drink "beer:2" is counted under the param "beer_2". The sale is already done, so a
            // missing cashbox loses these counts and not the earnings.
            if (cashbox.Value.Alive() is { } box) foreach (var (drink, count) in takings.Sold) box.AddToParams(drink.Replace(':', '_'), count);
            Log.Info($"Tavern Sellings done: total money: {takings.Money}; sold items ={takings.Sold.Values.Sum()}; reputation earned: {takings.Reputation}");
            next.Fire();
        });
    }
}

/// <summary>Everybody who comes for an evening: some sit, some only watch.</summary>
public sealed class Flow_TavernEventSpawnVisitors : MyFlowNode
{
    protected override void RegisterPorts()
    {
        // A run replaces these lists instead of clearing them, so a list that a graph took earlier
        // stays as it was. A run that ends in an error leaves the lists of the evening before.
        List<WorldGameObject> visitors = [], viewers = [];
        var event_name = In<string>("event name");
        Out("visitors", () => visitors);
        Out("viewers", () => viewers);
        Do(() =>
        {
            if (string.IsNullOrEmpty(event_name.Value))
            {
                Log.Error("Flow_TavernEventSpawnVisitors error: event name is empty!");
                return;
            }
            if (GameBalance.me.GetDataOrNull<TavernEventDefinition>(event_name) is not { } evening)
            {
                Log.Error("Flow_TavernEventSpawnVisitors error: event definition is null!");
                return;
            }
            var inn = MainGame.me.save.players_tavern_engine;
            var player = MainGame.me.player;
            var places = inn.GetAvailableIdlePoints(evening).ConvertAll(static tag => WorldMap.GetGDPointByGDTag(tag, skip_disabled: true));
            // A tag whose point is missing or switched off has become null above. ChoosePoints
            // must not get those, and the places! below relies on their being gone.
            places.RemoveAll(static place => place is null);
            var seats = PlayersTavernEngine.ChoosePoints(evening, places!, evening.visitors_count.EvaluateFloat(player));
            // Spawn deals out the kinds in turn, so the sort has to come before it: neighbours
            // from left to right then get kinds that follow each other.
            seats.Sort(static (one, other) => one.Node.Position.X.CompareTo(other.Node.Position.X));       // nobody sits beside his twin
            visitors = seats.ConvertAll(Spawn);
            // The formula may give a fraction, which is rounded down: 2.9 asks for 2. The viewers
            // go on in the cycle of kinds where the visitors stopped.
            viewers = ChooseViewers(evening, (int)MathF.Floor(evening.viewers_count.EvaluateFloat(player))).ConvertAll(Spawn);
            foreach (var viewer in viewers) viewer.SetParam("is_custom_anim", 1);
            Log.Info($"Tavern Engine: Spawned visitors: {visitors.Count}, viewers: {viewers.Count}");
        });
    }

    private static List<GDPoint> ChooseViewers(TavernEventDefinition evening, int count)
    {
        // Rounding down can give 0, and a formula may even go below it; nobody watches then.
        if (count <= 0) return [];
        // A copy, because the draw removes tags. Removing them from the definition would leave
        // fewer points for each later evening.
        var tags = new List<string>(evening.viewers_points);
        while (tags.Count > count + 1) tags.RemoveAt(Chance.Range(0, tags.Count));
        // Missing and disabled points drop out only after the draw and are not replaced, so fewer
        // viewers may come.
        return tags.ConvertAll(static tag => WorldMap.GetGDPointByGDTag(tag, skip_disabled: true)).FindAll(static point => point is not null)!;
    }

    /// <summary>
    /// Shared by visitors and viewers and not reset between evenings, so the next event goes on
    /// with the kind that is due.
    /// </summary>
    private static int _next;

    /// <summary>One of each kind after the other: five sisters in one room would be noticed.</summary>
    private static WorldGameObject Spawn(GDPoint place)
    {
        var kinds = MainGame.me.save.players_tavern_engine.TAVERN_VISITORS;
        // With three kinds, the values 0, 1, 2 and 3 of _next give the kinds 0, 1, 2 and 0. The
        // visitors all bear the same tag.
        var visitor = GS.Spawn(kinds[_next++ % kinds.Length], place.Node, PlayersTavernEngine.TAVERN_VISITOR_TAG);
        // He appears on his place without walking there, so his arrival has to be reported here.
        visitor.OnCameToGDPoint(place);
        visitor.SetParam("is_in_event", 1);
        return visitor;
    }
}

public sealed class Flow_TavernEngineGetGDPointsForEvent : MyFlowNode
{
    protected override void RegisterPorts()
    {
        List<GDPoint> chosen = [];
        var (event_id, available) = (In<string>("event id"), In<List<GDPoint>>("available GDPoints"));
        var next = Exit();
        Out("points for event", () => chosen);
        Enter(() =>
        {
            // Emptied first, so that a failed run gives an empty list and not the points of the
            // evening before. The exit fires in either case.
            chosen = [];
            if (string.IsNullOrEmpty(event_id.Value)) Log.Error("Flow_TavernEngineGetGDPointsForEvent error: in_event_id is empty!");
            else if (GameBalance.me.GetDataOrNull<TavernEventDefinition>(event_id) is not { } evening) Log.Error("Flow_TavernEngineGetGDPointsForEvent error: event_definition is NULL!");
            else if (available.Value is not { Count: > 0 } points) Log.Error("Flow_TavernEngineGetGDPointsForEvent error: input gd_points is null or empty!");
            else chosen = PlayersTavernEngine.ChoosePoints(evening, points, evening.visitors_count.EvaluateFloat(MainGame.me.player));
            next.Fire();
        });
    }
}

public sealed class Flow_GetAvailableTavernIdlePoints : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var event_id = In<string>("event");
        // Worked out whenever the port is read, with no run needed, so it follows the state of the
        // inn at that moment.
        Out("List", () =>
        {
            // Without an id, or with an unknown one, evening is null and the engine is asked for
            // its points without regard to an event.
            var evening = string.IsNullOrEmpty(event_id.Value) ? null : GameBalance.me.GetDataOrNull<TavernEventDefinition>(event_id);
            // A tag that is listed twice gives one point. OfType below drops the nulls of points
            // that are missing or disabled.
            var points = MainGame.me.save.players_tavern_engine.GetAvailableIdlePoints(evening).Distinct().Select(static tag => WorldMap.GetGDPointByGDTag(tag, skip_disabled: true));
            return points.OfType<GDPoint>().ToList();
        }, "GD point");
    }
}

public sealed class Flow_TavernEngineGetIdlePoint : MyFlowNode
{
    protected override void RegisterPorts()
    {
        GDPoint? found = null;
        var (visitor, change_lock) = (In<WorldGameObject>("visitor"), In<bool>("change lock"));
        var (ok, error) = (Exit("OK"), Exit("Error"));
        Out("GDPoint", () => found);
        Enter(() =>
        {
            var who = visitor.Value.Alive();
            // A visitor is needed only for changing the lock. Otherwise -1 goes to the engine in
            // place of his unique_id, and the port may stay empty.
            if (change_lock && who is null) Log.Error("Flow_TavernEngineGetIdlePoint error: in_change_lock == true but visitor WGO is null!");
            else if (MainGame.me.save.players_tavern_engine.TryGetAvailablePoint(out var point, change_lock ? who!.unique_id : -1))
            {
                // Set before OK fires, so that the graph can read it right away. After Error it
                // still holds the point found earlier.
                found = point;
                ok.Fire();
                return;
            }
            else Log.Info("Flow_TavernEngineGetIdlePoint error: not found available GDPoint!");
            // Both failures end here; success has returned above, so one run fires one exit.
            error.Fire();
        });
    }
}

public sealed class Flow_TavernEngineAddGDPoint : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var point = In<GDPoint>("GDPoint");
        Do(() =>
        {
            if (point.Value.Alive() is { } found) MainGame.me.save.players_tavern_engine.AddGDPoint(found);
            else Log.Error("Flow_TavernEngineAddGDPoint error: GDPoint is null!");
        });
    }
}

/// <summary>Whether there is room for more guests, and who of those who sit there came first.</summary>
public sealed class Flow_TavernEngineNeedToSpawn : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? first = null;
        // The number of missing guests picks the exit: 2 gives Need to spawn, 0 Do nothing and -1
        // Need to remove.
        var (spawn, nothing, remove) = (Exit("Need to spawn"), Exit("Do nothing"), Exit("Need to remove"));
        Out("first", () => first);
        Enter(() =>
        {
            var inn = MainGame.me.save.players_tavern_engine;
            // Found before an exit fires, so that Need to remove can use it at once. It is the
            // first in the engine's list who is not walking, and null when there is none.
            first = inn.visitors.Find(static guest => guest != null && !guest.IsMoving());
            (inn.CountMissingVisitors() switch { >= 1 => spawn, < 0 => remove, _ => nothing }).Fire();
        });
    }
}

public sealed class Flow_TavernEngineRemoveVisitors : MyFlowNode
{
    protected override void RegisterPorts()
    {
        // Meant to be used as a pair around an event: first without it, to send the guests away,
        // and later with it, to bring them back.
        var place_back = In<bool>("place back");
        Do(() =>
        {
            if (place_back) MainGame.me.save.players_tavern_engine.PlaceVisitorsBackAfterEvent();
            else MainGame.me.save.players_tavern_engine.TemporarilyRemoveVisitors();
        });
    }
}

public sealed class Flow_SpawnTavernVisitor : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? made = null;
        var (point, id, custom_tag) = (In<Node>("Point"), In<string>("Object id").Naming(Target.Object), In<string>("Custom tag"));
        Out("WGO", () => made);
        Do(() =>
        {
            made = point.Value.Alive() is { } place ? GS.Spawn(id, place, custom_tag) : null;
            // A missing point and a failed spawn both leave made null, so nobody is entered in the
            // engine who is not there.
            if (made is null) Log.Error($"Couldn't spawn: {id.Value} at {point.Value}");
            else MainGame.me.save.players_tavern_engine.AddNewVisitor(made);
        });
    }
}

public sealed class Flow_DespawnTavernVisitor : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var visitor = In<WorldGameObject>("Visitor WGO");
        Do(() =>
        {
            if (WGOParamOrSelf(visitor) is { } found)
            {
                // The engine has to let go of him before he is destroyed, or it would be handed an
                // object that is already gone.
                MainGame.me.save.players_tavern_engine.RemoveVisitor(found);
                found.DestroyMe();
            }
            else Log.Error("Flow_DespawnTavernVisitor error: WGO is null!");
        });
    }
}

/// <summary>Makes room for the inn. Eight things grow on its site, each at whatever stage it is just now.</summary>
public sealed class Flow_TavernWGOsClear : MyFlowNode
{
    /// <summary>
    /// The whole row of ids goes to DeleteWGO, since any of them may stand at that place. A plant
    /// that gets a new stage needs its id here, or it would be missed while in that stage. The
    /// first id also names the plant in the error message.
    /// </summary>
    private static readonly (string[] Ids, float X, float Y)[] _growth =
    [
        (["tree_3_1", "tree_3_1_stump", "tree_spawner", "tree_micro"], 21024, -1056),
        (["bush_2"], 21216, -1152),
        (["tree_tiny_2"], 21348, -1056),
        (["tree_1_4", "tree_1_4_stump", "tree_spawner", "tree_micro"], 21600, -1056),
        (["tree_tiny_1"], 21816, -936),
        (["flower_small_1", "flower_small_4", "flower_small_7", "flower_spawner"], 21072, -1296),
        (["flower_small_1", "flower_small_4", "flower_small_7", "flower_spawner"], 21636, -1164),
        (["flower_small_2", "flower_small_5", "flower_small_8", "flower_spawner"], 21600, -1308),
    ];

    protected override void RegisterPorts() => Do(static () =>
    {
        // A plant that is not found is only logged, and the loop goes on to clear the others.
        foreach (var (ids, x, y) in _growth)
            if (!WorldMap.DeleteWGO(ids, new(x, y))) Log.Error($"FATAL ERROR: Can not delete WGO \"{ids[0]}\" on coords ({x}, {y})");
    });
}

public sealed class Flow_TavernEventReport : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (barman, event_id) = (In<WorldGameObject>("barmen"), In<string>("event ID"));
        var next = Exit("out");
        Enter(() =>
        {
            // An empty id is not looked up; it becomes null and is reported like an unknown one.
            var evening = string.IsNullOrEmpty(event_id.Value) ? null : GameBalance.me.GetDataOrNull<TavernEventDefinition>(event_id);
            if (barman.Value.Alive() is not { } found) Log.Error("Flow_TavernEventReport error: barmen WGO is null!");
            else if (evening is null) Log.Error("Flow_TavernEventReport error: event_definition is null!");
            else GUIElements.me.tavern_event_report?.OpenPlayersTavernEventResult(found, evening);
            // Fires after an error too, so the story goes on without its report.
            next.Fire();
        });
    }
}

public sealed class Flow_OpenTavernCashbox : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var cashbox = In<WorldGameObject>("cashbox WGO");
        // Where there is no pray_report window, nothing opens and nothing is logged.
        Do(() => GUIElements.me.pray_report?.OpenTavernCashbox(WGOParamOrSelf(cashbox)));
    }
}
