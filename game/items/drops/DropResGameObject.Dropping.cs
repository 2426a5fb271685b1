/*
 * Turns items into drops on the ground. Drop replaces or discards the item, runs its script and
 * then chooses between a single drop, full stacks and one drop per unit, each made by the private
 * DoDrop. Restore calls DoDrop directly, and DropAndFly only needs Place, which copies the prefab,
 * fills it and registers it with the list and the map. DoDrop sets the zone before the first hop,
 * so the zone is that of the starting point and not of the landing place. When Place gets no copy,
 * the callers pass the null on or skip that stack.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// How an item comes to lie on the ground.
public sealed partial class DropResGameObject
{
    private const int MOST_SINGLE_DROPS = 5;
    private const int CLOCKWISE_TRIES = 3;
    private const int RANDOM_TRIES = 5;

    /// <summary>How far from his bearer a guest's other end comes to lie.</summary>
    private const float OUTSTRETCHED = 1.5f * SnorvConsts.GRID_SIZE;

    /// <summary>
    /// Shared by all the overlap tests of walls and characters; only the returned count matters, so
    /// its contents may be overwritten at any time.
    /// </summary>
    private static readonly List<Collider> _walls = [];

    public static void Drop(Vector3 pos, List<Item> res, Node? tf, Direction direction = Direction.None)
    {
        foreach (var item in res) Drop(pos, item, tf, direction);
    }

    /// <summary>The drop that came of it; none when the item became something else, or several drops.</summary>
    public static DropResGameObject? Drop(Vector3 pos, Item? item, Node? parent, Direction direction = Direction.None,
        float force_factor = 1, int selected_curve = -1, bool check_walls = true, bool force_stacked_drop = false)
    {
        if (item is null || item.IsEmpty()) return null;
        if (item.is_tech_point)
        {
            TechPointsDrop.Drop(pos, Points("r"), Points("g"), Points("b"));
            return null;
        }
        if (Replace(item) is not { } dropped) return null;
        var kind = dropped.definition;
        // Runs before the check for destroy_after_drop, so an item that never reaches the ground
        // can still set off its script.
        if (kind is { run_script_after_drop: not (null or "") }) GS.RunFlowScript(kind.run_script_after_drop);
        if (kind is { destroy_after_drop: true }) return null;

        if (dropped.value < 2) return DoDrop(pos, dropped, parent, direction, force_factor, selected_curve, check_walls);
        // The limit counts only for small items: 5 of them fall singly, 6 are stacked, while 6 of
        // a larger kind become six drops unless stacking is forced.
        var is_stacked = force_stacked_drop || kind is { is_small: true } && dropped.value > MOST_SINGLE_DROPS;
        if (is_stacked) return DropStacked(pos, dropped, parent, direction);
        foreach (var unit in Split(dropped, 1)) DoDrop(pos, unit, parent, direction, force_factor, selected_curve, check_walls);
        return null;

        int Points(string kind) => item.id == kind ? item.value : 0;
    }

    /// <summary>Begins to fly to a place at once, and only lies there.</summary>
    public static DropResGameObject? DropAndFly(Vector3 pos, Item? item, Node? parent, Vector2 dest_global_pos, bool fly_without_collider = false)
    {
        if (item is null || item.IsEmpty()) return null;
        if (item.value > 1)
        {
            // Each unit has a value of 1, so this goes only one level deep.
            foreach (var unit in Split(item, 1)) DropAndFly(pos, unit, parent, dest_global_pos, fly_without_collider);
            return null;
        }
        if (item.is_tech_point)
        {
            Log.Error("Can't DropAndFly tech points");
            return null;
        }
        var drop = Place(pos, item, parent, -1, do_bounce: false);
        drop?.SetFlyDestination(dest_global_pos, fly_without_collider);
        return drop;
    }

    /// <summary>Puts back what a save remembers: where it lay, as it was, and without what dropping it once set off.</summary>
    public static List<DropResGameObject> Restore(Item item, Vector3 pos, string? zone_id)
    {
        var drops = new List<DropResGameObject>();
        foreach (var stack in Split(item, StackSize(item)))
        {
            if (DoDrop(pos, stack, MainGame.me.world_root, Direction.IgnoreDirection, 1, -1, check_walls: false) is not { } drop) continue;
            // DoDrop has just set the zone found at this point; the saved one must come after it
            // to win.
            drop.SetZone(zone_id ?? "");
            drops.Add(drop);
        }
        return drops;
    }

    /// <summary>What the item has become by now; nothing when its worker has no form on the ground.</summary>
    private static Item? Replace(Item item)
    {
        // Only the count passes to the replacement; whatever else the old item carried is left
        // behind.
        if (item.definition?.item_replace is { } replacement && MainGame.me.player is { } player && player.GetParamInt(replacement.player_flag) > 0)
            item = new Item(replacement.replace_id, item.value);
        if (!item.is_worker) return item;
        if (item.worker is { } worker) return worker.GetOnGroundItem();
        Log.Error("Wroker is null!");
        return item;
    }

    private static DropResGameObject? DropStacked(Vector3 pos, Item item, Node? parent, Direction direction)
    {
        DropResGameObject? last = null;
        // The last stack holds the remainder: 25 in stacks of 10 become 10, 10 and 5, and the drop
        // of 5 is returned.
        foreach (var stack in Split(item, StackSize(item))) last = DoDrop(pos, stack, parent, direction, 1, -1, check_walls: true);
        return last;
    }

    /// <summary>
    /// Without a stack size the whole count stays together. The result is at least 1, because Split
    /// counts down by it and would not end with 0.
    /// </summary>
    private static int StackSize(Item item) => item.definition is { stack_count: > 0 } kind ? kind.stack_count : Math.Max(1, item.value);

    /// <summary>Copies of the item that share its count.</summary>
    private static IEnumerable<Item> Split(Item item, int size)
    {
        // The given item is only read. A count of 7 with size 3 yields 3, 3 and 1; a count of 0
        // yields nothing.
        for (var left = item.value; left > 0; left -= size) yield return new Item(item) { value = Math.Min(left, size) };
    }

    private static DropResGameObject? DoDrop(Vector3 pos, Item item, Node? parent, Direction direction, float force_factor, int selected_curve, bool check_walls)
    {
        if (Place(pos, item, parent, selected_curve, direction != Direction.IgnoreDirection) is not { } drop) return null;
        if (drop.is_body)
        {
            IWindows.me?.ShowHint(drop);
            Audio.Play("body_thud", place: drop.Node.Position);
        }
        drop.SetZone(WorldZone.GetZoneOfPoint(new(pos.X, pos.Y))?.id ?? "");
        if (drop.is_big) drop.kick_component.active = false;
        // Without a curve PlayBounce does nothing, so the drop rests exactly where it was put.
        if (direction == Direction.IgnoreDirection) drop._chosen_curve = null;
        else if (direction == Direction.None) drop.HopAnywhere(check_walls);
        else drop.HopTowards(direction, force_factor, check_walls);
        return drop;
    }

    private static DropResGameObject? Place(Vector3 pos, Item item, Node? parent, int selected_curve, bool do_bounce)
    {
        if (Prefabs.drop_res_game_object.Copy(parent, name: $"Drop item {item.id}, v={item.value}") is not { } drop) return null;
        drop.Node.Position = new(pos.X, pos.Y);
        // The item must be in place before the list and the map hear of the drop, since is_big and
        // the like read it from res.
        drop.DoDrop(item, selected_curve, do_bounce);
        DropsList.me.Add(drop);
        WorldMap.OnNewDropItem(item);
        return drop;
    }

    /// <summary>
    /// The drop and its item each keep the zone, and both have to agree.
    /// </summary>
    private void SetZone(string id) => zone_id = res.drop_zone_id = id;

    /// <summary>
    /// Turns clockwise until there is room; with walls all around it goes backwards. Northwards the dead would be hidden by
    /// their bearer, and nobody is laid on the water.
    /// </summary>
    private void HopTowards(Direction direction, float force_factor, bool check_walls)
    {
        var chosen = direction;
        // Up to three clockwise turns are tested. If the last is barred as well, the fourth pass
        // takes the opposite of the direction asked for, without testing it, and ends the loop.
        for (var turns = 0; IsBarred(chosen); turns++)
        {
            chosen = turns < CLOCKWISE_TRIES ? chosen.ClockwiseDir() : direction.Opposite();
            if (turns == CLOCKWISE_TRIES) break;
        }
        Hop(chosen.ToVec() * DROP_OFFSET, bounce_curve_factor * force_factor);

        bool IsBarred(Direction way)
        {
            // Both bars hold even when check_walls is false. The ground is tested one and a half
            // tiles away, where the far end of the body would lie.
            if (is_somebody && (way == Direction.Up || WorldMap.GetGroundType(Node.Position + (way.ToVec() * OUTSTRETCHED)) == Ground.GroudType.Swamp)) return true;
            // Tests with the full radius, as the collider itself may still be a tiny point at this
            // moment.
            return check_walls && IsOverlapingSomething(Node.Position, way.ToVec() * DROP_OFFSET, collider_radius * K);
        }
    }

    private void HopAnywhere(bool check_walls)
    {
        var offset = RandomOffset();
        var is_free = !check_walls || IsFree(offset);
        for (var tries = 0; !is_free && tries < RANDOM_TRIES; tries++)
        {
            offset = RandomOffset();
            is_free = IsFree(offset);
        }
        // After six offsets without room the drop stays in its place and is only kicked towards
        // the last one.
        if (is_free) Node.Position += offset;
        kick_component.Kick(offset, bounce_curve_factor, OnKickedDropStoped);
    }

    private void Hop(Vector2 offset, float force)
    {
        Node.Position += offset;
        kick_component.Kick(offset, force, OnKickedDropStoped);
    }

    /// <summary>
    /// With the default of 0.4 the drop moves up to 0.4 tiles either way on each axis.
    /// </summary>
    private Vector2 RandomOffset() => new Vector2(Chance.Range(-K, K), Chance.Range(-K, K)) * position_randomization;

    /// <summary>
    /// The radius is 1 in world units, not in tiles, since K is not applied.
    /// </summary>
    private bool IsFree(Vector2 offset) => !IsOverlapingSomething(Node.Position, offset, 1);

    /// <summary>Whether a wall stands where the drop would land.</summary>
    private static bool IsOverlapingSomething(Vector2 pos, Vector2 dir, float radius) =>
        Physics.OverlapCircle(pos + dir, radius, _walls, SnorvConsts.WALLS_MASK, triggers: false) > 0;
}
