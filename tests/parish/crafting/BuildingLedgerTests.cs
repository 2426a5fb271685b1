/*
 * Lets a seeded player build, move, take down and save in random order, and after each step
 * compares the things counted in the world with a ledger kept here. The ledger is filled once,
 * when the desk is first open, and from then on only Build and TakeDown change it. Each act begins
 * and ends with the desk's window as the one open window, which is why they finish with Back or
 * Open. A step that comes to nothing must leave the counts as they were.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// Building at random, between saves: what stands was paid for exactly, what is taken down gives exactly what its plan
/// says and what lay in it, and moving or changing one's mind costs nothing.
/// </summary>
public sealed class BuildingLedgerTests : KeeperFixture
{
    private const string DESK = "mf_wood_builddesk";

    private static readonly string[] _things = ["wood", "stick", "wooden_plank", "nails", "stone", "clay"];

    /// <summary>
    /// How many of each thing ought to exist, wherever they lie. A thing that is not in _things has
    /// no entry here, and a cost or refund in it would throw.
    /// </summary>
    private readonly Dictionary<string, int> _ledger = [];
    private Random _random = null!;

    private static BuildModeLogics Building => MainGame.me.build_mode_logics;

    /// <summary>HOLLOWMERE_SOAK asks for more of them in a long night.</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(11, Asked.For("HOLLOWMERE_SOAK", 1))];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Costs_and_refunds_are_exact_whatever_the_player_does(int seed)
    {
        // The same seed makes the same choices, so the step named in a failure can be reached
        // again.
        _random = new Random(seed);
        Keeper.data.inventory_size = 2000;
        Keeper.SetParam("tut_build_wndw_not_shown", 0);
        foreach (var thing in _things) Keeper.AddToInventory(thing, 400);
        Open();
        foreach (var thing in _things) _ledger[thing] = CountEverywhere(thing);
        var (built, moved, gone) = (0, 0, 0);
        for (var i = 0; i < 400; i++)
        {
            // Of ten numbers five build, two move and two take down. The last one saves, but only
            // on each fifth step, so about 8 of the 400 steps do.
            var act = _random.Next(10);
            switch (act)
            {
                case < 5: if (Build()) built++; break;
                case < 7: if (Move()) moved++; break;
                case < 9: if (TakeDown()) gone++; break;
                default: if (i % 5 == 0) SaveAndLoad(); break;
            }
            foreach (var thing in _things) Assert.True(_ledger[thing] == CountEverywhere(thing), $"step {i}, {act}: {_ledger[thing]} {thing} became {CountEverywhere(thing)}");
            Assert.Single(BaseGUI.opened_windows);
        }
        // Without these limits a run in which every act was refused would pass, since nothing
        // would have changed.
        Assert.True(built > 10 && moved > 0 && gone > 5, $"{built} built, {moved} moved, {gone} taken down");
        Assert.Empty(Errors);
    }

    private static void Open()
    {
        // Looked up by its id each time, because this is also called after a load.
        var desk = WorldMap.objs.Find(wgo => wgo.obj_id == DESK)!;
        Keeper.Node.Position = desk.pos + new Vector2(0, -40);
        CameraTools.MoveToPos(desk.pos);
        Headless.Frames(3);
        desk.Interact(Keeper, true);
        Headless.Frames(60);
    }

    private static void Choose(string craft)
    {
        GUIElements.me.builds.OnItemSelected(GUIElements.me.builds.items.Single(item => item.definition!.id == craft));
        Headless.Frames(20);                // so long a press does not count
    }

    private bool Build()
    {
        // Entries without an object to put up, such as removing, are no plans to build.
        var plans = GUIElements.me.builds.items.Where(item => item.definition!.out_obj != "").ToArray();
        var plan = plans[_random.Next(plans.Length)];
        var craft = plan.definition!;
        // Returns before anything is chosen, so there is no mode to leave.
        if (!plan.can_craft) return false;
        Choose(craft.id);
        Point(RandomPlace());
        var before = CountStanding(craft.out_obj);              // a hen may walk in at the last moment
        Press(Key.Return);
        // The place is random and may be refused. Only a higher count tells that the object stands
        // and its needs have to be taken off the ledger.
        var is_built = CountStanding(craft.out_obj) > before;
        if (is_built) foreach (var need in craft.needs) _ledger[need.id] -= need.value;
        Back();
        return is_built;
    }

    private bool Move()
    {
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        var things = Building.cur_build_zone!.GetZoneWGOs().FindAll(wgo => Building.GetMoveRecipe(wgo) is not null);
        if (things.Count > 0)
        {
            Point(things[_random.Next(things.Count)].pos);
            Press(Key.Return);
            Point(RandomPlace());
            Press(Key.Return);
        }
        // Read before Back, which would end the mode itself. Having put the thing down ends it;
        // with nothing to move, or a refused place, it is still on and the answer is false.
        var moved = Building.mode == BuildModeLogics.Mode.None;
        Back();
        return moved;
    }

    private bool TakeDown()
    {
        Choose(CraftDefinition.REMOVE);
        var things = Building.cur_build_zone!.GetZoneWGOs().FindAll(wgo => wgo.CanBeTakenDown());
        if (things.Count > 0)
        {
            Point(things[_random.Next(things.Count)].pos);
            Press(Key.Return);
        }
        Back();
        // The marked object may come from an earlier call. One time in three it is left standing
        // with its mark, so that later steps and saves meet it too; nothing is refunded until the
        // work is done.
        if (Building.cur_build_zone.GetZoneWGOs().Find(static wgo => wgo.is_removing) is not { } marked || _random.Next(3) == 0) return false;
        // Fetched before the work, after which the object may be gone.
        var output = BuildModeLogics.GetObjectRemoveCraftDefinition(marked.obj_id)!.output;
        // Filled up so that the keeper does not tire before the at most twenty rounds are over.
        Keeper.energy = 100;
        for (var i = 0; i < 20 && marked != null && !marked.is_removed; i++) Building.ProcessRemovingCraft(marked, 1);
        Assert.True(marked == null || marked.is_removed);
        foreach (var item in output) _ledger[item.id] += item.value;
        Headless.Frames(3);
        return true;
    }

    private static void SaveAndLoad()
    {
        GUIElements.me.builds.OnClosePressed();
        var bytes = new SerializableGameMap().ToBinary(at_game_start: false);
        // Held over the load to check that none of the drops from before it compares with null
        // afterwards.
        var drops = DropsList.me.drops.ToArray();
        var loaded = new SerializableGameMap();
        loaded.FromBinary(bytes);
        loaded.RestoreScene();
        MainGame.game_started = true;
        Assert.True(drops.All(static drop => drop != null));
        Headless.Frames(3);
        Open();
    }

    private Vector2 RandomPlace()
    {
        // Drawn in by 110 at the edges, so that no place lies at the rim of the view. Two random
        // parts from 0 up to 1 choose the point within it.
        var sight = MainGame.me.world_cam!.Sight.Grow(-110);
        return sight.Min + new Vector2(_random.NextSingle(), _random.NextSingle()) * sight.Size;
    }

    private static void Point(Vector2 place)
    {
        // A small step first makes sure that the pointer moves even if it already lies on the
        // place.
        Input.MovePointer(Input.Pointer + Vector2.One);
        Headless.Frames(1);
        Input.MovePointer(MainGame.me.world_cam!.ToScreen(place));
        Headless.Frames(2);
    }

    private static void Press(Key key)
    {
        Input.Hold(key);
        Headless.Frames(2);
        Input.Release(key);
        Headless.Frames(2);
    }

    private static void Back()
    {
        // Escape is pressed only in a mode, since the window itself has to stay open for the next
        // step.
        if (Building.mode != BuildModeLogics.Mode.None) Press(Key.Escape);
        Headless.Frames(20);
    }

    private static int CountStanding(string obj_id) => WorldMap.objs.Count(wgo => wgo != null && !wgo.is_removed && wgo.obj_id == obj_id);
}
