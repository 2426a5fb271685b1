/*
 * Checks how a GameSave is prepared, written, read back and repaired, without starting the whole
 * game. The fixture is small: a balance with one item, a bare player object and an empty MainGame.
 * Most tests send a save through its binary or text form and look at the copy that returns, some
 * after PrepareAfterLoad as well. xUnit makes a new instance for each test, so the constructor and
 * Dispose surround every one of them. MainGame.me and WorldMap.gd_points are static, and what a
 * test puts there has to be taken out again.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class GameSaveTests : IDisposable
{
    /// <summary>
    /// The axe is the sole item defined here; other ids in these tests, such as oak and body, have
    /// no definition in this balance.
    /// </summary>
    private readonly Balance balance = new("items_data: { axe: { stack_count: 1 } }");
    private readonly WorldGameObject player = Node.Create("player").Add<WorldGameObject>();

    public GameSaveTests() => MainGame.me = new MainGame();

    public void Dispose()
    {
        player.Node.Destroy();
        MainGame.me = null!;
        balance.Dispose();
    }

    [Fact]
    public void A_new_player_begins_healthy_and_not_greedy()
    {
        var save = new GameSave();
        save.InitPlayersInventory();
        var item = save.GetSavedPlayerInventory();
        Assert.Equal((100, 20, 100, 100), (item.hp, item.inventory_size, item.GetParam("sanity"), item.GetParam("energy")));
        // The order of SIN_NAMES matters: its first sin begins at 0 and the other six at 250.
        Assert.Equal([0, 250, 250, 250, 250, 250, 250], Sins.SIN_NAMES.Select(sin => (int)item.GetParam(sin)));
        Assert.False(item.HasParam("_greed"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_whole_game_comes_back(bool asText)
    {
        player.data.inventory_size = 5;
        player.data.AddItem("axe", 2);
        player.data.secondary_inventory.Add(new Item("axe") { durability = 0.5f, equipped_as = ItemDefinition.EquipmentType.Axe });
        player.Node.LocalPosition = new(3, 4);
        MainGame.me.player = player;
        var save = new GameSave { day = 7, max_version = 9 };
        save.equipped_items[2] = "axe";
        save.map.wgos.Add(new SerializableWGO { obj_id = "oak", item = new Item("oak", -1), craft = { queue = [new() { id = "plank" }] } });
        save.PrepareForSave();
        // Preparing twice must not double anything: the two axes in the inventory still have to
        // count as 2 after loading.
        save.PrepareForSave();

        var loaded = (asText ? GameSave.FromJSON(save.ToJSON()) : GameSave.FromBinary(save.ToBinary()))!;
        loaded.PrepareAfterLoad();

        Assert.Equal((7, 9, save.unique_id_iterator), (loaded.day, loaded.max_version, loaded.unique_id_iterator));
        Assert.Equal("axe", loaded.equipped_items[2]);
        Assert.Equal((3, 4), (loaded.player_position.X, loaded.player_position.Y));
        var belongings = loaded.GetSavedPlayerInventory();
        // The third axe, in the secondary inventory, isn't part of this count.
        Assert.Equal(2, belongings.GetTotalCount("axe"));
        // The text form of items has no belt.
        if (!asText) Assert.Equal(0.5f, Assert.Single(belongings.secondary_inventory).durability);
        var oak = Assert.Single(loaded.map.wgos);
        Assert.Equal(("oak", -1, "plank"), (oak.item!.id, oak.item.value, oak.craft.queue![0].id));
    }

    [Fact]
    public void Every_damage_is_noticed_and_older_files_have_no_seal()
    {
        var save = new GameSave();
        save.InitPlayersInventory();
        var bytes = save.ToBinary();
        Assert.NotNull(GameSave.FromBinary(bytes));
        // The last eight bytes are the seal. A file without them is accepted unchecked, which is
        // how older files can still be read.
        Assert.NotNull(GameSave.FromBinary(bytes[..^8]));
        var random = new Random(1);
        for (var i = 0; i < 500; i++)
        {
            byte[] damaged = [.. bytes];
            // The position stays below the seal, so the body is what gets hit. XOR with 1 to 255
            // surely changes the byte; 0 would leave it whole and the load would rightly succeed.
            // The seed makes the 500 damages the same in every run.
            damaged[random.Next(bytes.Length - 8)] ^= (byte)random.Next(1, 256);
            Assert.ThrowsAny<Exception>(() => GameSave.FromBinary(damaged));
        }
    }

    [Fact]
    public void A_save_with_half_a_pair_of_lists_is_refused()
    {
        // Two delays stand against one id, so the lists can't be paired entry by entry.
        Assert.Throws<InvalidDataException>(() => SmartSerializer.Deserialize<WorldGameObject.SerializableEvents>(SmartSerializer.Serialize(new WorldGameObject.SerializableEvents { event_delays = [1, 2], event_ids = ["wake"] })));
        // Two slots are too few: a save that loads has four.
        var save = new GameSave { equipped_items = new string?[2] };
        Assert.Throws<InvalidDataException>(() => GameSave.FromBinary(save.ToBinary()));
    }

    [Fact]
    public void Texts_of_a_save_have_the_forms_that_others_read()
    {
        var text = new GameSave { player_position = new(1, 2, 3) }.ToJSON();
        Assert.Matches(@"(?s)""player_position"": \{\s*""x"": 1.0,\s*""y"": 2.0,\s*""z"": 3.0\s*\}", text);
        // The (?s) lets the dot run across lines, so whatever stands between the id and the last
        // three fields is left open, while the order of those three is fixed.
        Assert.Matches(@"(?s)""_inventory"": \{\s*""id"".*""_serialize_depth"": 0,\s*""_serialized_data"": """",\s*""sub_name"": """"\s*\}", text);
    }

    [Fact]
    public void The_first_save_of_a_new_game_keeps_the_numbers_given()
    {
        var save = new GameSave();
        var last_given = UniqueID.GetUniqueID();
        save.PrepareForSave();
        // If the iterator didn't pass the last number given, a loaded game could give that number
        // to a second object.
        Assert.True(save.unique_id_iterator > last_given);
    }

    [Fact]
    public void Points_of_the_world_stay_on_or_off()
    {
        var point = Node.Create("door").Add<GDPoint>();
        point.gd_tag = "door";
        WorldMap.gd_points.Add(point);
        MainGame.me.player = player;
        point.Node.SetActive(false);
        // The test adds neither of these two points to the world, yet a single message is
        // expected, for "gone": a missing day_candle is passed over in silence.
        var save = new GameSave { gd_points = [new() { gd_tag = "gone", enabled = true }, new() { gd_tag = "day_candle", enabled = true }] };
        save.PrepareForSave();
        // The door is off while saving and switched on afterwards, so finding it off at the end
        // proves that the state came from the save.
        point.Node.SetActive(true);

        save.PrepareAfterLoad();

        Assert.False(point.Node.ActiveSelf);
        Assert.Equal("Couldn't de-serialize GDPoint with gd_tag = gone", Assert.Single(balance.Messages));
        // The list is static and would hand the destroyed door to later tests.
        WorldMap.gd_points.Clear();
        point.Node.Destroy();
    }

    [Fact]
    public void Old_lists_are_repaired()
    {
        // The fish is whatever follows the second colon: "sea:2:eel:old" gives "eel:old", both
        // carp entries give one carp, and "sea:2" has no fish and is reported. One bait against
        // two reservoirs can't be matched, so both lists are emptied.
        var save = new GameSave
        {
            known_fishes = ["pond:3:carp", "sea:1:carp", "sea:2:eel:old", "sea:2"],
            last_bait_baits = ["worm"],
            last_bait_reservoirs = ["pond", "sea"],
            achievements = null!,
        };
        save = GameSave.FromBinary(save.ToBinary())!;
        save.PrepareAfterLoad();
        Assert.Equal(["carp", "eel:old"], save.known_fishes_clear);
        Assert.Equal((0, 0), (save.last_bait_baits.Count, save.last_bait_reservoirs.Count));
        Assert.NotNull(save.achievements);
        Assert.Equal("Wrong known fish: \"sea:2\"", Assert.Single(balance.Messages));
    }

    [Fact]
    public void Nulls_in_a_damaged_file_stay_out_of_the_lists()
    {
        var save = new GameSave { gd_points = [null!, new() { gd_tag = "door" }, null!] };
        save.known_npcs.npcs.Add(null!);
        save = GameSave.FromBinary(save.ToBinary())!;
        Assert.Equal("door", Assert.Single(save.gd_points).gd_tag);
        // The lookup has to walk a list into which a null was saved; it works because loading
        // dropped that null.
        Assert.Equal("player", save.known_npcs.GetOrCreateNPC("player").npc_id);
        Assert.Equal(4, save.equipped_items.Length);
    }

    /// <summary>
    /// The day of the week is the remainder by six: day 12 gives 0 and day 13 gives 1.
    /// </summary>
    [Fact]
    public void Weeks_have_six_days() => Assert.Equal([1, 5, 0, 1], new[] { 1, 5, 12, 13 }.Select(day => new GameSave { day = day }.day_of_week));

    [Fact]
    public void Workers_are_numbered_from_one()
    {
        var workers = new SavedWorkersList();
        var body = new Item("body") { inventory = [new("axe")] };
        // Select is lazy, so the two workers are created while this line compares them. Both are
        // made on the same player object, which is why it carries number 2 afterwards.
        Assert.Equal([1, 2], new[] { 1, 2 }.Select(_ => workers.CreateNewWorker(player, "digger", body).worker_unique_id));
        // The worker shares the list of the body and has no copy: a change to one shows in the
        // other.
        Assert.Same(body.inventory, player.data.inventory);
        Assert.Equal((2, "digger"), (player.worker_unique_id, workers.GetWorker(2)!.id));
        Assert.Null(workers.GetWorker(3));
    }
}
