/*
 * Finds marked points, tells how objects and tags relate to them, and switches points and
 * teleports. The find nodes search inside their output ports, at each request, and give null when
 * no input was set. The nodes with an entry work out their answer once per run and keep it in a
 * local for the output port, so an answer can be older than the state of the world. Points are
 * looked up by name or tag through WorldMap, or come in ready through a port.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Looks for a marked point each time somebody asks: by its name, or else by its tag.</summary>
public sealed class Flow_FindGDPoint : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (name, gd_tag) = (In<string>("Name"), In<string>("GD tag").Naming(Target.Place));
        var quiet = In<bool>("Not found is OK", "Ignore not\nfound error");
        Out<Node?>("GD point", () =>
        {
            // The name wins over the tag. The lookup wants to know whether to log, so quiet is
            // turned round: "Not found is OK" set to true passes false. A missing point comes out
            // as null through the ?. operator.
            if (name.HasValue()) return WorldMap.GetGDPointByName(name, !quiet)?.Node;
            // Only the search by tag asks for disabled points to be skipped; the search by name
            // makes no such request.
            if (gd_tag.HasValue()) return WorldMap.GetGDPointByGDTag(gd_tag, !quiet, skip_disabled: true)?.Node;
            Log.Error("Flow_FindGDPoint: no input parameters set");
            return null;
        });
    }
}

public sealed class Flow_FindGDPoints : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (name, gd_tag) = (In<string>("Name"), In<string>("GD tag").Naming(Target.Place));
        Out<List<Node>?>("List", () =>
        {
            // As with the single point, a filled name settles the search and the tag is then not
            // looked at.
            if (name.HasValue()) return WorldMap.GetGDPointsByName(name);
            if (gd_tag.HasValue()) return WorldMap.GetGDPointsByGDTag(gd_tag);
            Log.Error("Flow_FindGDPoint: no input parameters set");
            return null;
        }, "GD point");
    }
}

public sealed class Flow_FindNearestGDFromList : MyFlowNode
{
    /// <summary>
    /// The tags among which the nearest point is sought. They belong to the node itself and not to
    /// a port, so the flow does not feed them.
    /// </summary>
    public List<string> gd_point_tags = [];

    protected override void RegisterPorts()
    {
        var target = In<WorldGameObject>("WGO");
        Out("GD point", () =>
        {
            // The object is needed because the distance is taken from it. Without one the port
            // logs and gives null; when no point is found it gives null without a message from
            // this node.
            if (WGOParamOrSelf(target) is { } found) return WorldMap.FIndNearestGDPointFromList(gd_point_tags, found)?.Node;
            Log.Error("Error: WGO is null");
            return null;
        });
    }
}

public sealed class Flow_GetCurGDPoint : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var gd_tag = "";
        var target = In<WorldGameObject>("WGO");
        var (some, none) = (Exit("Not Empty"), Exit("Empty"));
        Out("GDPoint", () => gd_tag);
        Enter(() =>
        {
            var found = WGOParamOrSelf(target);
            if (found == null) Log.Error("GetCurGDPoint error: WGO is null");
            // Replaced on each run, before an exit fires. A missing object and one that is at no
            // point both take the "Empty" exit, and only the first of them is logged.
            gd_tag = found?.cur_gd_point ?? "";
            (gd_tag == "" ? none : some).Fire();
        });
    }
}

public sealed class Flow_DoesWGOStayOnGDPoint : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var stays = false;
        var (target, gd_tag) = (In<WorldGameObject>("WGO"), In<string>("GD tag").Naming(Target.Place));
        Out("stay?", () => stays);
        Do(() =>
        {
            var (found, point) = (WGOParamOrSelf(target), WorldMap.GetGDPointByGDTag(gd_tag, skip_disabled: true));
            // The answer changes only when both object and point are found; otherwise the earlier
            // one stays. An object 0.003 away counts as standing there, one 0.01 away does not.
            if (found != null && point != null) stays = (found.pos - point.Node.Position).Length() < 0.005f;      // what a place in the world loses on its way through its parents
        });
    }
}

public sealed class Flow_GDPointTagStartsWith : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (point, start) = (In<GDPoint>("GDPoint"), In<string>("custom_tag"));
        var (no, yes) = (Exit("No"), Exit("Yes"));
        Enter(() =>
        {
            // After the message the flow still goes on: a missing point yields null, which is not
            // true, so "No" fires. The comparison is ordinal and minds capitals: the tag
            // "inn_door" begins with "inn" but not with "Inn".
            if (point.Value.Alive() == null) Log.Error("Flow_GDPointTagStartsWith error: WGO is null");
            (point.Value.Alive()?.gd_tag.StartsWith(start.Value ?? "", StringComparison.Ordinal) == true ? yes : no).Fire();
        });
    }
}

/// <summary>Switches a point, and all that hangs on it, on or off. The save remembers.</summary>
public sealed class Flow_DisableGDPoint : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (point, enable) = (In<GDPoint>("GDPoint"), In<bool>("enable"));
        Do(() =>
        {
            // The input says enable, so it is false that switches the point off, whatever the name
            // of the node suggests.
            if (point.Value.Alive() is { } found) found.Node.SetActive(enable);
            else Log.Error("GDPoint is null!");
        });
    }
}

public sealed class Flow_IsGDPointEnable : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var enabled = false;
        var point = In<GDPoint>("GDPoint");
        Out("is_enable", () => enabled);
        Do(() =>
        {
            // Without a point enabled is not touched, so the port repeats the answer of the last
            // run that had one.
            if (point.Value.Alive() is { } found) enabled = found.Node.ActiveSelf;
            else Log.Error("GDPoint is null!");
        });
    }
}

public sealed class Flow_LockTeleports : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (locked, param) = (In<bool>("Lock"), In<int>("Lock Param"));
        Do(() =>
        {
            // Params are numbers, so the lock is kept as 1 or 0. The second param is written in
            // both cases, when locking and when unlocking.
            MainGame.me.player.SetParam("lock_tp", locked ? 1 : 0);
            MainGame.me.player.SetParam("lock_tp_param", param);
        });
    }
}
