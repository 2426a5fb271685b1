/*
 * Nodes that change how world objects look, what the keeper carries overhead, and what is shown
 * about them. Most resolve their target on entry, make one call on it and go on; a missing target
 * is usually logged and does not stop the story. Flow_SetCustomVariation does more: it searches a
 * table of map markers for the nearest and takes the variation from there. Where a node has
 * outputs, they read a captured local or a field, which holds the outcome of the last run.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Switches an object off, and on again. Streaming and saves respect it.</summary>
public sealed class Flow_SetWGOState : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, state) = (In<WorldGameObject>("WGO"), In<bool>("State"));
        DoWith(target, found => found.SwitchByStory(state), "FollowWGO error: WGO #1 is null");
    }
}

public sealed class Flow_SetWGOScale : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, scale) = (In<WorldGameObject>("WGO"), In<Vector3>("Scale Vector"));
        DoWith(target, found =>
        {
            // Only X and Y are used; the Z of the input has no effect, though the log shows it.
            found.Node.LocalScale = new(scale.Value.X, scale.Value.Y);
            Log.Info($"Flow_SetWGOScale: set scale {scale.Value} to WGO name={found.Node.Name}, obj_id={found.obj_id}");
        }, "Flow_SetWGOScale error: WGO is null");
    }
}

public sealed class Flow_SetSkinToWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, skin) = (In<WorldGameObject>("WGO"), In<string>("skin_name"));
        DoWith(target, found => found.ApplySkin(skin.Value ?? ""));
    }
}

public sealed class Flow_SetVariationByIndex : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, index) = (In<WorldGameObject>("WGO"), In<int>("Variation Index"));
        DoWith(target, found =>
        {
            Log.Info($"Set variation for WGO by index:{index.Value}");
            found.SetVariationByIndex(index);
        }, "Flow_SetVariationByIndex error: WGO is null!");
    }
}

public sealed class Flow_NextVariation : MyFlowNode
{
    /// <summary>
    /// Set from outside through the field, not through a port. Left at false, the node steps
    /// backwards.
    /// </summary>
    public bool is_next;

    protected override void RegisterPorts() => DoWith(In<WorldGameObject>("WGO"), found =>
    {
        if (is_next) found.NextVariationRadiobutton();
        else found.PrevVariationRadiobutton();
    }, "Flow_SetVariationByIndex error: WGO is null!");
}

/// <summary>An object takes the look that belongs to the nearest marker.</summary>
public sealed class Flow_SetCustomVariation : MyFlowNode
{
    /// <summary>
    /// Marker tags with the variation each stands for. Several markers may share one: the first and
    /// the fifth both give 1. The order matters, because the first marker is required and because
    /// the earlier one wins a tie.
    /// </summary>
    private static readonly VariationsSet[] tavern_sets =
    [
        new("tavern_custom_variation_1", 1), new("tavern_custom_variation_2", 2), new("tavern_custom_variation_3", 4),
        new("tavern_custom_variation_4", 8), new("tavern_custom_variation_5", 1), new("tavern_custom_variation_6", 2),
    ];

    /// <summary>
    /// What the Variation port gives. It is NONE before the first run and is set back to it at the
    /// start of each, so a failed run does not show the look of the one before.
    /// </summary>
    private int _variation = NONE;

    private const int NONE = -1;

    public enum CustomVariationSetType
    {
        None = 0,
        PlayersTavern = 1,
    }

    private readonly record struct VariationsSet(string nearest_gd_point_tag, int variation);

    protected override void RegisterPorts()
    {
        var (target, type) = (In<WorldGameObject>("WGO"), In<CustomVariationSetType>("Type"));
        Out("Variation", () => _variation);
        Do(() =>
        {
            _variation = NONE;
            if (WGOParamOrSelf(target) is not { } found) Log.Error("Flow_SetCustomVariation error: WGO is null!");
            else if (type.Value == CustomVariationSetType.None) Log.Error("Flow_SetCustomVariation error: type is None!");
            else if (FindNearest(found.pos) is { } nearest)
            {
                Log.Info($"Set custom variation to WGO={found.obj_id}, variation={nearest.variation}");
                // The variation has to be set before Redraw, which is to draw the new one.
                found.variation = _variation = nearest.variation;
                found.Redraw();
            }
        });
    }

    /// <summary>The first marker has to be there.</summary>
    private static VariationsSet? FindNearest(Vector2 place)
    {
        // Null until a marker has been accepted. In the loop that is so only at the first entry of
        // the table, and this is how the first is told from the others.
        VariationsSet? best = null;
        var nearest = float.MaxValue;
        foreach (var set in tavern_sets)
        {
            // A missing marker is logged only while there is no best yet. If the first is missing
            // the search ends with null; later ones are merely passed over.
            var point = WorldMap.GetGDPointByGDTag(set.nearest_gd_point_tag, log_if_null: best is null, skip_disabled: true);
            if (point == null && best is null)
            {
                Log.Error($"FATAL ERROR! Flow_SetCustomVariation error: not found GDPoint with tag \"{set.nearest_gd_point_tag}\"!");
                return null;
            }
            // Squared distances are enough for comparing and spare the root. With 9, 4 and 4 the
            // first is taken because 9 is below MaxValue, the second because 4 is below 9, and the
            // third is passed over because 4 is not below 4.
            if (point == null || Vector2.DistanceSquared(place, point.Node.Position) is var distance && distance >= nearest) continue;
            (best, nearest) = (set, distance);
        }
        return best;
    }
}

public sealed class Flow_ShowWGOQuality : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var enable = In<bool>("Enable");
        Do(() =>
        {
            // The parameter says "do not show", so the value is turned round: enabling writes 0,
            // disabling 1. It is written before the check on the next line, which without a player
            // character is left out.
            MainGame.me.player.data.SetParam(PlayerComponent.DO_NOT_SHOW_WGO_QUALITIES, enable ? 0 : 1);
            MainGame.me.player_char?.player?.CheckShowWGOQuality();
        });
    }
}

/// <summary>Sorts an object anew after a story has moved it.</summary>
public sealed class Flow_UpdateRoundAndSort : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? found = null;
        var target = In<WorldGameObject>("WGO");
        Out("WGO", () => found);
        Do(() =>
        {
            // Kept in the captured local, so the output gives the object that was really used,
            // also when that was the graph's own. An object without the sorting component is left
            // as it is, with no log entry.
            found = WGOParamOrSelf(target);
            if (found == null) Log.Error("Flow_UpdateRoundAndSort: WGO is null");
            else found.Get<RoundAndSortComponent>()?.DoUpdateStuff();
        });
    }
}

/// <summary>Fills the keeper's hands, after he has put down what was in them; without a thing it empties them.</summary>
public sealed class Flow_SetOverhead : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (item, id) = (In<Item>("Item"), In<string>("Item ID").Naming(Target.Item));
        Do(() =>
        {
            var hands = MainGame.me.player_char;
            // A stack that is not empty wins over the id; the id gives one new piece; with neither
            // the load is null.
            var load = item.Value is { } stack && stack.IsNotEmpty() ? stack : string.IsNullOrEmpty(id) ? null : new Item(id, 1);
            // If the very same item is already overhead it must not be dropped first, or it would
            // lie on the ground and be in his hands at once. The test is for the same object, not
            // the same kind, so an item made from an id always has the old load put down. With a
            // null load nothing is dropped, the hands are just cleared.
            if (load is not null && !ReferenceEquals(load, hands.GetOverheadItem())) hands.TryDropOverheadItem();
            hands.SetOverheadItem(load);
        });
    }
}

public sealed class Flow_GetOverhead : MyFlowNode
{
    protected override void RegisterPorts()
    {
        Item? item = null;
        var id = "";
        Out("Item", () => item);
        Out("Item ID", () => id);
        var (none, some, next) = (Exit("No overhead"), Exit("Has overhead"), Exit());
        Enter(() =>
        {
            item = MainGame.me.player_char.GetOverheadItem();
            // With empty hands the id keeps its last value, while item becomes null; the exits
            // tell the two cases apart.
            id = item?.id ?? id;
            (item is null ? none : some).Fire();
            // Fires in addition to one of the two exits above, and after it.
            next.Fire();
        });
    }
}

public sealed class Flow_UpdateIngameProgressBar : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var target = In<WorldGameObject>("WGO");
        var next = Exit("out");
        Enter(() =>
        {
            if (target.Value.Alive() is not { } found) Log.Error("Flow_UpdateIngameProgressBar error: WGO is null!");
            else if (found.Node.GetBelow<IngameProgressBar>(true) is { } bar) bar.UpdateBar();
            else Log.Error($"Flow_UpdateIngameProgressBar error: bar not found on WGO \"{found.obj_id}\"!");
            // Reached from each of the three cases, so a missing object or bar is logged but does
            // not hold up the story.
            next.Fire();
        });
    }
}

/// <summary>Lets smoke and sparks run out, and then removes the object.</summary>
public sealed class Flow_UnloopParticlAndDeleteWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, time) = (In<WorldGameObject>("WGO"), In<float>("time"));
        // Does nothing, and logs nothing, if the object is gone or has no such component; the
        // object then stays.
        Do(() => target.Value.Alive()?.Node.GetBelow<ParticlesMinIntensityAndDelete>()?.DoDelete(time));
    }
}
