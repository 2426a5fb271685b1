/*
 * Nodes that put things on the ground or into somebody's hands: items, bodies, rats, stories and
 * money. DropNode carries the common path: it finds the dropper, lets the derived node make the
 * item, and drops it, with or without a direction. Bodies lying about are found in
 * DropsList.me.drops, which both Flow_DropBody and GuestsIndoors search, counting only those not
 * yet collected.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>A node that lets something fall. In a direction it flies, without one it lies down beside the object.</summary>
public abstract class DropNode : MyFlowNode
{
    private const string NOBODY = "WGO is null!";

    /// <summary>
    /// make runs only when there is a dropper. It may return null for "nothing to drop", and has to
    /// log the reason itself if there is one. place may shift the spot, starting from the dropper's
    /// own drop position.
    /// </summary>
    protected void DropFrom(ValueInput<WorldGameObject> dropper, ValueInput<Direction>? direction, Func<Item?> make, Func<Vector3, Vector3>? place = null) => DoWith(dropper, from =>
    {
        if (make() is not { } item) return;
        Log.Info($"Drop item {item.id}, n = {item.value}");
        var way = direction?.Value ?? Direction.None;
        // Without a direction the force is 1 and walls are checked; with one it is 3 and they
        // aren't. Without place the position stays at its default.
        from.DropItem(item, way, place?.Invoke(from.GetDropPos()) ?? default, force: way == Direction.None ? 1 : 3, check_walls: way == Direction.None);
    }, NOBODY);
}

public sealed class Flow_DropItem : DropNode
{
    protected override void RegisterPorts()
    {
        var dropper = In<WorldGameObject>("WGO to drop");
        var (res_id, item) = (In<string>("Res_id").Naming(Target.Item), In<Item>("Item"));
        var amount = InOr("Amount", 1);
        DropFrom(dropper, In<Direction>("Direction"), () =>
        {
            // The item wins over Res_id. Amount 1, the default, makes one out of a stack of 5, and
            // 0 or less keeps all 5.
            if (item.Value is { } stack && stack.IsNotEmpty()) return new Item(stack) { value = amount > 0 ? amount : stack.value };      // the caller keeps his own stack
            if (!string.IsNullOrEmpty(res_id)) return new Item(res_id, amount);
            Log.Error("Item is null!");
            return null;
        });
    }
}

/// <summary>Throws something in an arc to a marked point.</summary>
public sealed class Flow_DropItemAndFly : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var dropper = In<WorldGameObject>("WGO to drop");
        var (res_id, amount, gd_tag) = (In<string>("Res_id").Naming(Target.Item), In<int>("Amount"), In<string>("GDP tag").Naming(Target.Place));
        DoWith(dropper, from =>
        {
            var item = new Item(res_id, amount);
            // The text is tried as a tag first and as a name second.
            if ((WorldMap.GetGDPointByGDTag(gd_tag, false) ?? WorldMap.GetGDPointByName(gd_tag)) is { } point)
            {
                from.DropItemAndFly(item, point.Node.Position);
                return;
            }
            Log.Error($"Trying to drop {res_id.Value} to the null GD point");
            // With no point to fly to it drops from the object all the same, so the item isn't
            // lost to the story.
            from.DropItem(item);
        }, "WGO is null!");
    }
}

/// <summary>A body arrives.</summary>
public sealed class Flow_DropBody : DropNode
{
    /// <summary>
    /// Percent. A decay up to this leaves the durability as GenerateBody made it.
    /// </summary>
    private const float WORTH_SAYING = 0.1f;
    /// <summary>
    /// Distance at which two bodies no longer count as lying on each other, and also the step to
    /// the side.
    /// </summary>
    private const float BESIDE = 0.95f * SnorvConsts.GRID_SIZE;

    protected override void RegisterPorts()
    {
        var (dropper, direction) = (In<WorldGameObject>("WGO to drop"), In<Direction>("Direction"));
        var (tier_min, tier_max) = (In<int>("Tier min"), In<int>("Tier max"));
        var (soul_min, soul_max) = (In<int>("Tier min(soul)"), In<int>("Tier max(soul)"));
        var decay = In<float>("dec durability [0..100]");
        DropFrom(dropper, direction, () =>
        {
            var body = MainGame.me.save.GenerateBody(tier_min, tier_max, soul_min, soul_max);
            // The port counts what is lost, durability what is left: 25 gives 0.75.
            if (body != null && decay > WORTH_SAYING) body.durability = 1 - (decay / 100);
            if (body != null) GUIElements.me.Alive()?.body_arrived_gui.Alive()?.Display();
            // The body is only made here and dropped after this function returns, so redrawing at
            // once would come too early.
            NQTimer.AddTimer(0, static () => GUIElements.me.Alive()?.quest_list.Redraw());        // now the arrow has somebody to lead to
            return body;
        }, BesideOthers);
    }

    /// <summary>Upon somebody who still lies there since yesterday he would hide him.</summary>
    private static Vector3 BesideOthers(Vector3 place)
    {
        // Steps left until nobody is near. With bodies at 0 and -0.95 tiles, one meant for 0 goes
        // to -0.95 and then to -1.9. Each step has to be checked against all of them again, and
        // the loop ends because the list is finite.
        while (DropsList.me.drops.Exists(other => other != null && !other.is_collected && other.res.definition is { type: ItemDefinition.ItemType.Body }
            && Vector2.Distance(other.Node.Position, new(place.X, place.Y)) < BESIDE)) place.X -= BESIDE;
        return place;
    }
}

/// <summary>Somebody in particular, with all that is in him.</summary>
public sealed class BodyOf : FunctionNode<Item>
{
    protected override void RegisterPorts()
    {
        var id = In<string>("Body");
        // Makes a new body at each evaluation, so two readers don't get the same one. An unknown
        // id gives null.
        Give(() => GameBalance.me.GetData<BodyDefinition>(id)?.GenerateBodyItem()!);
    }
}

public sealed class Flow_DropStory : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var dropper = In<WorldGameObject>("WGO to drop");
        var (bronze, silver, gold) = (In<float>("Story brnz"), In<float>("Story silv"), In<float>("Story gold"));
        DoWith(dropper, from => from.DropStory(bronze, silver, gold), "WGO is null!");
    }
}

public sealed class Flow_GetBodyFromInventory : MyFlowNode
{
    protected override void RegisterPorts()
    {
        Item? body = null;
        var target = In<WorldGameObject>("WGO");
        Out("body_item", () => body);
        var (yes, no) = (Exit("Yes"), Exit("No"));
        Enter(() =>
        {
            var found = WGOParamOrSelf(target)?.GetBodyFromInventory();
            // Without a find the output keeps the body of an earlier run, so only the "Yes" exit
            // says that it belongs to this one.
            body = found ?? body;
            (found == null ? no : yes).Fire();
        });
    }
}

/// <summary>Takes the first body out of an object and lays it on the ground.</summary>
public sealed class Flow_ExhumeBodyFromWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var body = Item.empty;
        var target = In<WorldGameObject>("WGO");
        Out("Item", () => body);
        var next = Exit();
        Enter(() =>
        {
            var grave = WGOParamOrSelf(target);
            if (grave?.GetBodyFromInventory() is { } found)
            {
                body = found;
                // Taken out before it is dropped, or the same body would be in the grave and on
                // the ground.
                grave.data.inventory.Remove(found);         // this one, not another of its kind
                grave.DropItem(found);
            }
            else Log.Error(grave == null ? "WGO is null!" : "Body not found in WGO inventory");
            // Fires after a failure too. "Item" then still holds the last body found, or the empty
            // item.
            next.Fire();
        });
    }
}

public sealed class Flow_AddMoney : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var value = In<float>("Value");
        Do(() =>
        {
            // Changes the purse; the line after it only lets the player see the sum.
            MainGame.me.player.AddToParams("money", value);
            DropCollectGUI.OnMoneyCollected(value);
        });
    }
}

/// <summary>A rat in ordinary spirits: the one that is named, or any.</summary>
public sealed class Flow_DropRat : DropNode
{
    /// <summary>
    /// Inventory size given to a rat, whose state lies inside it as an item.
    /// </summary>
    private const int ROOM = 999;

    protected override void RegisterPorts()
    {
        var (dropper, direction, name) = (In<WorldGameObject>("WGO to drop"), In<Direction>("Direction"), In<string>("rat name"));
        DropFrom(dropper, direction, () =>
        {
            var id = string.IsNullOrEmpty(name) ? PickAny() : name.Value;
            // Nobody named and no rat in the balance data: DropFrom gets null and drops nothing.
            if (id is null) return null;
            var rat = new Item(id, 1);
            // The room has to be there before the status item is put in.
            rat.SetInventorySize(ROOM);
            rat.AddItem(new Item("rat_status:normal", 1));
            return rat;
        });
    }

    private static string? PickAny()
    {
        var rats = GameBalance.me.items_data.Where(static item => item.type == ItemDefinition.ItemType.Rat).ToArray();
        return rats.Length == 0 ? null : rats[Chance.Range(0, rats.Length)].id;
    }
}

/// <summary>Only complains.</summary>
public sealed class Flow_AddBodyToWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        In<WorldGameObject>("WGO");
        Do(static () => Log.Error("Deprecated method. Don't use it!"));
    }
}

/// <summary>The player gives to the river what he carries. The story doesn't wait for the splash.</summary>
public sealed class Flow_PlayerThrowBody : MyFlowNode
{
    /// <summary>
    /// Also the result: it is overwritten by each throw and keeps its value when there was nothing
    /// to throw.
    /// </summary>
    public bool thrown_is_not_worker = true;

    protected override void RegisterPorts()
    {
        Out("thrown NOT worker", () => thrown_is_not_worker);
        Do(() =>
        {
            // Nothing happens unless he carries something overhead, but the story goes on.
            if (MainGame.me.player_char is not { has_overhead: true, player: { } player }) return;
            player.ThrowBodyInRiver(out var thrown_worker);
            // ThrowBodyInRiver reports whether it was a worker, and the port wants the opposite.
            thrown_is_not_worker = !thrown_worker;
        });
    }
}

/// <summary>Whoever lies about outdoors is carried to a marked place, and laid down side by side. They rest there until they are buried.</summary>
public sealed class GuestsIndoors : MyFlowNode
{
    /// <summary>
    /// After so many bodies the next row begins.
    /// </summary>
    private const int IN_A_ROW = 6;

    /// <summary>Tiles.</summary>
    private const float BESIDE = 0.95f, BELOW = 0.5f;

    protected override void RegisterPorts()
    {
        var gd_tag = In<string>("GD tag").Naming(Target.Place);
        Do(() =>
        {
            if (WorldMap.GetGDPointByGDTag(gd_tag) is not { } place) return;
            var carried = 0;
            // FindAll gives a list of its own, so drops can change while the guests are moved.
            foreach (var guest in DropsList.me.drops.FindAll(static drop => drop != null && !drop.is_collected
                && drop.res.definition is { type: ItemDefinition.ItemType.Body } && !WorldMap.IsIndoors(drop.Node.Position)))
            {
                // Columns go to the right and rows downwards. The eighth guest has carried 7:
                // column 1 and row 1, so 0.95 tiles right and 0.5 below the point.
                var step = new Vector2(carried % IN_A_ROW * BESIDE, -(carried / IN_A_ROW) * BELOW) * SnorvConsts.GRID_SIZE;
                // The body is laid down anew from the same res, in the zone of the marked point.
                // The old drop is then marked collected, or he would lie in both places.
                DropResGameObject.Restore(guest.res, new(place.Node.Position + step, 0), WorldZone.GetZoneOfPoint(place.Node.Position)?.id);
                guest.is_collected = true;
                // Counts only those moved in this run, so a second run starts at the first spot
                // again.
                carried++;
            }
        });
    }
}
