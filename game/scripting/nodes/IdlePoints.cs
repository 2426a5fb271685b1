/*
 * Lets story graphs take, recognise and free the places where characters idle, while IdlePoints
 * does the booking. A shared place is booked on a stock object and its tag is a prefix plus a
 * number; a personal one starts with IdlePoints.PERSONAL and is booked on the character himself.
 * The output ports read fields that the last run filled, so a graph should read them only after
 * the exit that stands for success.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Finds somebody a free place to spend his time.</summary>
public sealed class Flow_GetIdlePoint : MyFlowNode
{
    /// <summary>Tags of points that are only for him; they come first.</summary>
    public List<string> personal_points = [];

    /// <summary>
    /// Written only when a point was taken; after Not Found it still holds the name from an earlier
    /// run, or "" if there was none.
    /// </summary>
    private string idle_point_name = "";

    protected override void RegisterPorts()
    {
        var (stock, prefix) = (In<WorldGameObject>("Stock WGO"), In<string>("Points Prefix"));
        _ = In<WorldGameObject>("NPC");
        _ = In<int>("Free Point Num");
        var target = In<WorldGameObject>("WGO");
        var (found, not_found) = (Exit("Found"), Exit("Not Found"));
        Out("Point Name", () => idle_point_name);
        Enter(() => (Find(WGOParamOrSelf(target), stock, prefix) ? found : not_found).Fire());
    }

    /// <summary>A group without points finds none, too: a story that waited for an answer would wait for ever.</summary>
    private bool Find(WorldGameObject? npc, ValueInput<WorldGameObject> stock, ValueInput<string> prefix)
    {
        // The inputs are checked before Take, because Take books the point at once. A wrong input
        // is logged, but a null from Take is an ordinary answer and leaves quietly by the same
        // false.
        if (!stock.HasValue()) Log.Error("Stock WGO not connected!");
        else if (string.IsNullOrEmpty(prefix)) Log.Error("Points prefix is null!");
        else if (IdlePoints.Take(stock, prefix, npc, personal_points) is { } point)
        {
            idle_point_name = point;
            return true;
        }
        return false;
    }
}

public sealed class Flow_IsCurGDPointIsIdlePoint : MyFlowNode
{
    private int idle_point_num;
    private GDPoint.IdlePointPrefix idle_point_prefix_enum = GDPoint.IdlePointPrefix.None;
    private string idle_point_prefix_string = "";

    protected override void RegisterPorts()
    {
        var npc = In<WorldGameObject>("NPC");
        var (yes, no) = (Exit("Is Idle Point"), Exit("Not Idle Point"));
        Out("Point Num", () => idle_point_num);
        Out("Prefix Enum", () => idle_point_prefix_enum);
        Out("Prefix String", () => idle_point_prefix_string);
        Enter(() =>
        {
            var who = WGOParamOrSelf(npc);
            // A missing NPC is logged and still leaves by Not Idle Point; the second null test
            // keeps cur_gd_point from being read on nobody.
            if (who == null) Log.Error("NPC is null!");
            (who != null && IsIdlePoint(who.cur_gd_point) ? yes : no).Fire();
        });
    }

    /// <summary>
    /// Fills the three output fields as it goes. An empty tag returns before it touches them, but a
    /// failed parse has already overwritten the enum and the number through its out arguments.
    /// </summary>
    private bool IsIdlePoint(string tag)
    {
        if (tag == "") return false;
        var is_personal = tag.StartsWith(IdlePoints.PERSONAL, StringComparison.Ordinal);
        // The parser stands first in the condition so that it also runs for personal tags and sets
        // their number; its failure counts only when the tag is not personal.
        if (!GDPoint.TryParseIdlePointTag(tag, out idle_point_prefix_enum, out idle_point_num) && !is_personal) return false;
        // A personal point passes for one of the camp, whatever the parser made of it, and the
        // prefix string below follows from that.
        if (is_personal) idle_point_prefix_enum = GDPoint.IdlePointPrefix.Camp;
        idle_point_prefix_string = GDPoint.GetIdlePrefix(idle_point_prefix_enum);
        return true;
    }
}

/// <summary>Frees the place where somebody is, or one by its number.</summary>
public sealed class Flow_TryFreeIdlePoint : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (stock, prefix) = (In<WorldGameObject>("Stock WGO"), In<string>("Points Prefix"));
        var (npc, number) = (In<WorldGameObject>("NPC"), In<int>("Free Point Num"));
        var (done, error) = (Exit("Done"), Exit("Error"));
        Enter(() =>
        {
            var complaint = Free(stock, prefix.Value ?? "", npc, number);
            // Free answers null when it has succeeded and the message to log otherwise, so one
            // value decides both the log and the exit.
            if (complaint != null) Log.Error(complaint);
            (complaint == null ? done : error).Fire();
        });
    }

    /// <summary>
    /// An NPC with a value wins, and the point is then the one where he is; the number is looked at
    /// only without him. Prefix "inn_" and number 3 free "inn_3".
    /// </summary>
    private static string? Free(ValueInput<WorldGameObject> stock, string prefix, ValueInput<WorldGameObject> npc, int number)
    {
        const string is_free = "Can not free idle point: point is already free or not set!";
        if (!stock.HasValue()) return "Stock WGO not connected!";
        if (npc.HasValue())
        {
            var (who, tag) = (npc.Value, npc.Value.cur_gd_point);
            if (tag.StartsWith(prefix, StringComparison.Ordinal)) return IdlePoints.Free(stock.Value, tag) ? null : is_free;
            // Personal points are booked on the character, so he takes the place of the stock
            // here.
            if (tag.StartsWith(IdlePoints.PERSONAL, StringComparison.Ordinal)) return IdlePoints.Free(who, tag) ? null : is_free;
            return "Can not free idle point: npc.gd_point is not idle point!";
        }
        // Numbers count from 1, so 0 means that none was given.
        if (number <= 0) return "Can not free idle point: point to free not set!";
        return IdlePoints.Free(stock.Value, prefix + number) ? null : is_free;
    }
}

public sealed class Flow_FreeAllIdlePoints : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var prefix = In<GDPoint.IdlePointPrefix>("prefix");
        Do(() =>
        {
            // None stands for no group, so it is refused before anything is freed.
            if (prefix.Value == GDPoint.IdlePointPrefix.None) Log.Error($"Wrong IdlePointPrefix: {prefix.Value}");
            else IdlePoints.FreeAll(prefix);
        });
    }
}

public sealed class Flow_GetStockWGO : MyFlowNode
{
    private WorldGameObject? stock_wgo;
    private string prefix_string = "";

    protected override void RegisterPorts()
    {
        var prefix = In<GDPoint.IdlePointPrefix>("Prefix");
        var found = Exit("Found");
        Out("Stock WGO", () => stock_wgo);
        Out("Prefix String", () => prefix_string);
        Enter(() =>
        {
            if (prefix.Value == GDPoint.IdlePointPrefix.None)
            {
                Log.Error("Prefix is NULL!");
                // There is no exit for failure: the graph stops here, as it does when no stock is
                // found.
                return;
            }
            // Set before the search, because the message below builds the tag from it.
            prefix_string = GDPoint.GetIdlePrefix(prefix);
            stock_wgo = IdlePoints.GetStock(prefix);
            if (stock_wgo == null) Log.Error($"Stock WGO with custom_tag=\"{prefix_string}stock\" not found!");
            else found.Fire();
        });
    }
}

/// <summary>The inn or the village; those of the camp stay there.</summary>
public sealed class Flow_RandomIdlePointsGroup : MyFlowNode
{
    private GDPoint.IdlePointPrefix _group = GDPoint.IdlePointPrefix.Tavern;

    protected override void RegisterPorts()
    {
        Out("random prefix", () => _group);
        // The draw works on the enum's numbers, so adding or reordering members of IdlePointPrefix
        // changes which groups can come out.
        Do(() => _group = (GDPoint.IdlePointPrefix)Chance.Range(0, (int)GDPoint.IdlePointPrefix.CampChickens - 1));
    }
}
