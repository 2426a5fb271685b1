/*
 * Sets up two benches, an oven and a grave with made-up records, does two thousand random things
 * to them and weighs the world after each. The constructor writes templates and clears static
 * lists, then the test hands out goods and spawns the stations. Act picks one deed per step, and
 * Weigh adds up inventories, craft reserves, drops and tech points. All of them go through the
 * stations list, so whatever replaces a station must replace its entry there too.
 */
using Hollowmere.Engine;
using SmartPools;

namespace Hollowmere.Tests;

/// <summary>
/// Thousands of crafts, begun, cancelled, repeated, saved, loaded and torn down at random. Every recipe gives as much as it
/// takes, in a measure of weight, so whatever happens the world must weigh the same.
/// </summary>
public sealed class CraftLedgerTests : WorldFixture
{
    /// <summary>
    /// Both sides of a recipe must agree with the weights below: smelt takes an ore (3) and three
    /// fire (3) and gives two ingots (6). Cut takes a saw and a plank (12) and gives two sticks
    /// (2), so the saw (10) has to survive it. The cross recipes only move a cross into the grave
    /// and out again.
    /// </summary>
    private const string Records = """
        objs_data:
          player: {}
          bench: { interaction_type: Craft, has_craft: true, inventory_size: 4, tool_actions: { None: 1 }, drop_inventory_after_remove: true }
          oven: { like: bench, inventory_size: 3, open_in_multiinventory: true }
          grave: { like: bench }
        items_data:
          wood: { stack_count: 1 }
          plank: { stack_count: 20 }
          stick: { stack_count: 4 }
          saw: { stack_count: 1, has_durability: true }
          ore: { stack_count: 5 }
          fire: { stack_count: 10 }
          ingot: { stack_count: 4 }
          cross: { stack_count: 1, has_durability: true }
          "gem:1": { stack_count: 5, quality: 1 }
          "gem:2": { stack_count: 5, quality: 2 }
        craft_data:
          plank: { craft_in: [bench], needs: [wood], output: [plank 3], craft_time: 2 }
          learn: { craft_in: [bench], needs: [stick 3], output: [stick, r 1, b 1], craft_time: 1, enqueue_type: CanEnqueue }
          saw: { craft_in: [bench], needs: [plank, stick 2, wood], output: [saw], craft_time: 3 }
          cut: { craft_in: [bench], needs: [saw, plank], output: [stick 2], craft_time: 2, dur_needs_item: 0.00001 }
          polish: { craft_in: [bench], needs: [gem 2], output: [gem 2], craft_time: 1, enqueue_type: CanEnqueue }
          stoke: { craft_in: [oven], needs: [wood], output_to_wgo: [fire 6], craft_time: 1, force_multi_craft: true }
          smelt: { craft_in: [oven], needs: [ore], needs_from_wgo: [fire 3], output: [ingot 2], craft_time: 4, is_auto: true }
          set_cross: { craft_in: [grave], needs: [cross], transfer_needs_to_wgo: true, craft_time: 2 }
          take_cross: { craft_in: [grave], output: [cross], output_to_wgo_on_start: [cross -1], condition: 'HasItemInWGO("cross")', craft_time: 2 }
        craft_obj_data:
          "r:bench": { out_obj: bench, build_type: Remove, craft_time: 9 }
        """;

    /// <summary>
    /// Keyed by full item id: an item added to the records needs a weight here, or Weigh throws.
    /// Both gems weigh the same, as polish asks for a gem without naming its quality.
    /// </summary>
    private static readonly Dictionary<string, int> weights = new()
    {
        ["wood"] = 6,
        ["plank"] = 2,
        ["stick"] = 1,
        ["saw"] = 10,
        ["ore"] = 3,
        ["fire"] = 1,
        ["ingot"] = 3,
        ["cross"] = 7,
        ["gem:1"] = 5,
        ["gem:2"] = 5,
        ["r"] = 1,
        ["b"] = 1,
    };

    /// <summary>
    /// Field initializers run before the base constructor, so this is the level from before any
    /// setup.
    /// </summary>
    private readonly LogLevel console_level = Log.ConsoleLevel;
    private readonly List<WorldGameObject> stations = [];
    private Random random = null!;

    public CraftLedgerTests() : base(Records)
    {
        Log.ConsoleLevel = LogLevel.Error + 1;
        Write("templates/wgo prefab.yaml", "behaviours: { WorldGameObject: {}, RoundAndSortComponent: {}, ChunkedGameObject: {} }");
        Write("templates/tech points spawner.yaml", "{ behaviours: { TechPointsSpawner: { prefab: point } }, children: { point: { active: false, behaviours: { RigidBody: {}, CircleCollider: {}, TechPointDrop: { rigid_body: point, picture: point }, SpriteView: {} } } } }");
        foreach (var look in new[] { "bench", "oven", "grave" }) Write($"templates/objects/{look}.yaml", "behaviours: { WorldObjectPart: {} }");
        WorldMap.ClearWGOsList();
        SmartPooler.CreatePool(Prefabs.wgo_prefab!, 0)?.ConfigurePool(0, false);
        CraftComponent.ClearCraftsListOnGameStart();
        MainGame.game_started = true;
        Player.Node.SetParent(null);                // the world is taken down and put up again around him
        // Wood does not stack, so the starting goods alone take 58 places: 30 of wood, 15 of
        // sticks, 6 of ore, 3 of crosses and 4 of gems.
        Player.data.inventory_size = 200;
    }

    public override void Dispose()
    {
        Log.ConsoleLevel = console_level;
        TechPointsDrop.DestroyAllTechspointsBeforeGameExit();
        TechPointDrop.DestroyAll();
        MainGame.game_started = false;
        WorldMap.ClearWGOsList();
        base.Dispose();
    }

    /// <summary>HOLLOWMERE_SOAK asks for more of them in a long night.</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Asked.For("HOLLOWMERE_SOAK", 3))];

    /// <summary>
    /// Weighs after every step, so that a failure names the very deed that broke the balance. The
    /// goods handed out weigh 441: wood 180, sticks 60, ore 90, crosses 21 and gems 90.
    /// </summary>
    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_world_weighs_the_same_whatever_is_begun_and_given_up(int seed)
    {
        random = new Random(seed);
        Chance.Seed(seed);
        foreach (var (id, count) in new[] { ("wood", 30), ("stick", 60), ("ore", 30), ("cross", 3), ("gem:1", 9), ("gem:2", 9) }) Player.data.AddItem(id, count);
        foreach (var id in new[] { "bench", "bench", "oven", "grave" }) stations.Add(Spawn(id));
        var weight = Weigh();
        for (var i = 0; i < 2000; i++)
        {
            var what = Act();
            var now = Weigh();
            Assert.True(weight == now, $"step {i}, {what}: {weight} became {now}");
        }
        Assert.True(Messages.Count == 0, string.Join("\n", Messages.Select(text => text.Split((char)10)[0]).Distinct().Take(9)));
        // Equal weight proves nothing about a recipe that was never finished, so each id in
        // craft_data must be among the completed ones.
        Assert.Empty(GameBalance.me.craft_data.Select(craft => craft.id).Except(MainGame.me.save.completed_one_time_crafts));
    }

    private WorldGameObject Spawn(string id) => WorldMap.SpawnWGO(World, id, new(random.Next(4000), random.Next(4000), 0));

    /// <summary>
    /// The bounds add up to 100: 0 to 24 starts a craft, 25 to 34 queues one, and 92 alone tears a
    /// station down. Crafts that cannot be paid for are not filtered out, since a refusal must
    /// leave the weight alone as well.
    /// </summary>
    private string Act()
    {
        var place = random.Next(stations.Count);
        var station = stations[place];
        var craft = station.components.craft;
        var offered = GameBalance.me.GetCraftsForObject(station.obj_id);
        var chosen = offered[random.Next(offered.Count)];
        var act = random.Next(100);
        // Put together before the deed, which may change the current craft or destroy the station.
        var what = $"{act} at {station.obj_id} with {chosen.id} during {craft.current_craft?.id}";
        switch (act)
        {
            case < 25: craft.CraftAsPlayer(chosen, amount: random.Next(1, 4)); break;
            case < 35: craft.EnqueueCraft(chosen, amount: random.Next(1, 4)); break;
            case < 60: craft.DoAction(Player, 0.5f + random.NextSingle(), false); break;
            case < 80: CraftComponent.UpdateAllCrafts(random.NextSingle() * 2); break;
            case < 86: if (craft.is_crafting) craft.Cancel(); break;
            case < 88: craft.craft_queue.Clear(); break;
            case < 90: craft.StartRemovalCraft(GameBalance.me.GetData<ObjectCraftDefinition>("r:bench")!); break;
            case < 92: craft.CancelRemovalCraft(); break;
            case < 93:
                // What was inside must still be found by Weigh afterwards, on the ground. The new
                // station takes the old one's slot.
                station.DestroyMe();
                stations[place] = Spawn(station.obj_id);
                break;
            case < 95: SaveAndLoad(); break;
            case < 97: craft.Interact(Player, 0); break;
            default: PickUp(); break;
        }
        return what;
    }

    /// <summary>
    /// Points are destroyed between writing and loading: any earlier and the save would lack them,
    /// not at all and they would count twice. The ids are noted first, because the stations must be
    /// found again among the loaded objects; Single throws if one is missing or doubled.
    /// </summary>
    private void SaveAndLoad()
    {
        var ids = stations.ConvertAll(station => station.unique_id);
        var bytes = new SerializableGameMap().ToBinary(at_game_start: false);
        TechPointDrop.DestroyAll();
        TechPointsDrop.DestroyAllTechspointsBeforeGameExit();
        var loaded = new SerializableGameMap();
        loaded.FromBinary(bytes);
        loaded.RestoreScene();
        loaded.DeserializeTechPoints();
        stations.Clear();
        stations.AddRange(ids.Select(id => WorldMap.objs.Single(wgo => wgo.unique_id == id)));
    }

    /// <summary>
    /// What does not fit stays on the ground. What was taken is destroyed at once, as the weighing
    /// follows directly and would count it in both places.
    /// </summary>
    private void PickUp()
    {
        foreach (var drop in World.GetAllBelow<DropResGameObject>(inactiveToo: true))
        {
            if (drop.IsDestroyed || !Player.data.AddItem(drop.res)) continue;
            drop.Node.DestroyNow();
        }
    }

    /// <summary>
    /// Things paid into an unfinished craft are counted from the reserves in its serialized form. A
    /// tech point counts 1, like r and b in the table.
    /// </summary>
    private int Weigh()
    {
        var points = TechPointsSpawner.GetWaiting().Count() + TechPointDrop.all.Count;
        var lying = World.GetAllBelow<DropResGameObject>(inactiveToo: true).Sum(drop => Weigh(drop.res));
        return points + lying + Weigh(Player.data.inventory) + stations.Sum(station => Weigh(station.data.inventory) + Weigh(station.components.craft.SerializeCraft().reserves));
    }

    private static int Weigh(List<CraftReserve>? reserves) =>
        (reserves ?? []).Sum(reserve => Weigh(reserve.ingredients) + Weigh(reserve.from_station) + Weigh(reserve.from_contents) + Weigh(reserve.worn) + Weigh(reserve.subject));

    private static int Weigh(List<Item> items) => items.Sum(Weigh);

    /// <summary>
    /// Contents count on top of the item itself. An empty item gives 0 before its id is looked up.
    /// </summary>
    private static int Weigh(Item? item) => item is null || item.IsEmpty() ? 0 : item.value * weights[item.id] + Weigh(item.inventory);
}
