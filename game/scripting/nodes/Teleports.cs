/*
 * Puts characters or the player elsewhere, ties a character to an anchor and finds the dock
 * nearest to the player. Objects given as inputs are checked before use, and a missing one leads
 * to a fallback, a log line or an exit of its own. Flow_NearestDockPoint has no entry: it works
 * out its answer when the output is read.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>The player goes through the dark, anybody else is simply there.</summary>
public sealed class Flow_TeleportToWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (who, destination_tag) = (In<WorldGameObject>("Who"), In<string>("Destination Tag"));
        var (next, middle, finished) = (Exit(), Exit("Middle"), Exit("On Finished"));
        Enter(() =>
        {
            // Without Who the player travels. On this failure and the next only "On Finished"
            // fires, so that whatever waits for the end isn't left hanging.
            if ((who.Value.Alive() ?? MainGame.me.player.Alive()) is not { } traveller)
            {
                Log.Error("TeleportToWGO error: WGO is null");
                finished.Fire();
                return;
            }
            if (!traveller.is_player) traveller.RedrawBubble();
            if (WorldMap.GetWorldGameObjectByCustomTag(destination_tag) is not { } destination)
            {
                Log.Error($"Can't find destination tag: {destination_tag.Value}");
                finished.Fire();
                return;
            }
            Log.Info($"Teleporting to target: {destination.Node.Name}");
            // The tag "tp_mill_2" splits into tp, mill and 2 and checks the key "tp_mill"; the
            // rest is dropped. A tag with another first part checks nothing.
            if (destination_tag.Value.Split('_') is ["tp", var place, ..]) MainGame.me.save.quests.CheckKeyQuests($"tp_{place}");
            traveller.cur_gd_point = "";
            traveller.components.character.TeleportWithFade(destination, middle.Fire, () =>
            {
                GUIElements.ChangeBubblesVisibility(GS.IsPlayerEnable());
                finished.Fire();
            });
            // The exits here run in the order Middle, On Finished, next; for the player the first
            // two come from the callbacks above.
            if (!traveller.is_player)                       // is there already, and nothing grows dark
            {
                middle.Fire();
                finished.Fire();
            }
            next.Fire();
        });
    }
}

public sealed class Flow_TeleportWGOToGDPoint : MyFlowNode
{
    public bool dont_move_camera_while_tp;

    protected override void RegisterPorts()
    {
        var (who, gd_tag) = (In<WorldGameObject>("Who"), In<string>("GD Point Tag").Naming(Target.Place));
        Do(() =>
        {
            var actor = who.Value.Alive();
            // Only a given actor is tested; without one the player is moved.
            if (actor is not null && Borrowed.IsOnStage(actor, cfs)) return;
            actor?.RedrawBubble();
            (actor ?? MainGame.me.player).TeleportToGDPoint(gd_tag, dont_move_camera_while_tp);
        });
    }
}

public sealed class Flow_TrySetAnchorToChar : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, anchor) = (In<WorldGameObject>("WGO"), In<Node>("Anchor"));
        var (done, mistake) = (Exit("Correctly Added"), Exit("Mistake Happen"));
        Enter(() =>
        {
            // The order matters: the character is looked up on target, so target must have passed
            // first. Only the first complaint is logged, and an empty one means success.
            var complaint = anchor.Value.Alive() == null ? "Anchor is null" : target.Value.Alive() == null ? "WGO is null"
                : !target.Value.components.character.enabled ? "WGO Character is null" : "";
            if (complaint == "") target.Value.components.character.SetAnchor(anchor.Value);
            else Log.Info(complaint);
            (complaint == "" ? done : mistake).Fire();
        });
    }
}

/// <summary>Where the player would stand to work at the object.</summary>
public sealed class Flow_NearestDockPoint : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var target = In<WorldGameObject>("WGO");
        Out<Node?>("Dock Point", () =>
        {
            if (WGOParamOrSelf(target) is not { } found)
            {
                Log.Info(" WGO is null!");
                return null;
            }
            // Squares keep the order of distances (3 and 4 compare as 9 and 16) and spare the
            // root. MinBy gives null if there are no docks, which the next line relies on.
            var nearest = found.Node.GetAllBelow<DockPoint>().MinBy(static dock => System.Numerics.Vector2.DistanceSquared(dock.Node.Position, MainGame.me.player.pos));
            if (nearest is null) Log.Info("No Dock Points in WGO!");
            return nearest?.Node;
        });
    }
}
