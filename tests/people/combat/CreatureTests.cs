/*
 * Plays single kinds of creature against the keeper in a headless game and judges them by hit
 * points, positions and animation states. A test places its mobs, lets game time run with
 * Headless.Seconds or Headless.Until, and presses keys through Tap or Input as a player would.
 * Where behaviour would get in the way, the keeper is made invulnerable or the creature's MobMind
 * is switched off. Light puts up a lamp for tests in which the keeper has to be seen. Two long
 * runs at the end watch a crowd for garbage and for mobs that stop acting.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Each creature moves, hurts, is thrown back and dies in its own way.</summary>
public sealed class CreatureTests : KeeperFixture
{
    [Fact]
    public void The_goose_strolls_between_trees_and_its_own_kind_without_getting_stuck()
    {
        Keeper.SetParam("is_invulnerable", 1);
        foreach (var (x, y) in ((float, float)[])[(7.7f, 0.6f), (6.2f, 0.7f), (7, -0.9f)]) Place("tree_2_4", x, y);
        WorldGameObject[] geese = [Place("mob_pond_goose", 7, 0), Place("mob_pond_goose", 8, -0.5f)];
        // Holds one sample a second of the first goose, 240 in all. A goose stuck at a tree would
        // add the same position again and again, and the set would stay small.
        var places = new HashSet<Vector2>();
        for (var second = 0; second < 240; second++)
        {
            Headless.Seconds(1);
            places.Add(geese[0].pos);
        }
        Assert.Empty(Errors);
        Assert.True(places.Count > 30, $"only {places.Count} places");
    }

    [Theory]
    [InlineData("mob_barrow_slug", 5)]
    [InlineData("mob_lamp_moth", 4)]
    [InlineData("mob_stone_louse", 6)]
    [InlineData("mob_pit_badger", 12)]
    [InlineData("mob_mere_newt", 7)]
    [InlineData("mob_echo", 10)]
    public void It_finds_him_hurts_him_and_dies_by_his_sword(string id, float bite)
    {
        Light();
        Wear("sword_3");
        var mob = Place(id, 4, 0.5f);
        // The wait ends as soon as his hit points drop, so the next line sees the first bite
        // alone: 95 for the slug, 88 for the badger.
        Assert.True(Headless.Until(() => Keeper.hp < 100, 15), "it never hurt him");
        Assert.Equal(100 - bite, Keeper.hp, 0.01f);

        for (var stroke = 0; stroke < 12 && !mob.is_dead; stroke++)
        {
            // Healed and put back 70 to the left of the mob before each stroke, he can neither die
            // nor be carried out of reach by what the mob does meanwhile.
            Keeper.hp = 100;
            Keeper.Node.Position = mob.pos - new Vector2(70, 0);
            Keeper.components.character.LookAt(Direction.Right);
            Tap(Key.Space);
            Headless.Seconds(0.5f);
        }
        Assert.True(mob.is_dead);
        Headless.Seconds(5);
        // The variable still holds the object, so this passes only because == counts a destroyed
        // object as null. Assert.Null looks at the bare reference and would fail here.
        Assert.True(mob == null);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_moth_forgets_whom_it_cannot_see()
    {
        var moth = Place("mob_lamp_moth", 5, 0);
        // Five seconds in the dark leave him unhurt; the same moth bites once the lamp is lit,
        // which shows that it was sight and not distance that held it back.
        Headless.Seconds(5);
        Assert.Equal(100, Keeper.hp);
        Light();
        Assert.True(Headless.Until(() => Keeper.hp < 100, 10));
        Assert.True(moth != null);
    }

    [Fact]
    public void The_louse_has_its_armour_in_front()
    {
        Wear("sword_1");
        var louse = Place("mob_stone_louse", 0.7f, 0);
        // Without its mind the louse neither turns nor charges, so it keeps the direction given to
        // it below.
        louse.Get<WorldGameObject>()!.Node.GetBelow<MobMind>()!.Enabled = false;
        Keeper.components.character.LookAt(Direction.Right);
        // The louse stands to his right, so looking left it faces him. From 30 hit points the
        // armour lets 3 through and leaves 27; the bare back then takes 6 and leaves 21.
        foreach (var (looks, left) in new[] { (Direction.Left, 27), (Direction.Right, 21) })
        {
            louse.Node.Position = Keeper.pos + new Vector2(66, 0);
            louse.components.character.LookAt(looks);
            Tap(Key.Space);
            Headless.Seconds(0.6f);
            Assert.Equal(left, louse.hp, 0.01f);
        }
    }

    [Theory]
    [InlineData("mob_stone_louse")]
    [InlineData("mob_pit_badger")]
    public void No_blow_stops_a_charge(string id)
    {
        var mob = Place(id, 1, 0);
        // The blow must fall within the charge: the wait ends when the attack begins, and the 0.1
        // seconds after it lead into the movement. The state is read 0.2 seconds after the blow,
        // time enough for a flinch to show.
        Assert.True(Headless.Until(() => mob.components.character.anim_state == CharAnimState.Attack, 10));
        Headless.Seconds(0.1f);
        mob.components.combat.TakeBlow(2, Keeper.pos);
        Headless.Seconds(0.2f);
        Assert.Equal(CharAnimState.Attack, mob.components.character.anim_state);
    }

    /// <summary>Its breath after a charge is the time to strike, and a blow doesn't end it.</summary>
    [Fact]
    public void Whom_the_louse_has_rolled_past_may_take_his_time_with_its_bare_back()
    {
        Wear("sword_1");
        Keeper.SetParam("is_invulnerable", 1);
        var louse = Place("mob_stone_louse", 2, 0);
        // Both waits are needed: before the charge has begun the state isn't Attack either, and
        // the second wait alone would end at once.
        Assert.True(Headless.Until(() => louse.components.character.anim_state == CharAnimState.Attack, 10));
        Assert.True(Headless.Until(() => louse.components.character.anim_state != CharAnimState.Attack, 5));
        for (var stroke = 1; stroke <= 2; stroke++)
        {
            Keeper.Node.Position = louse.pos + new Vector2(66, 0);           // it came from there
            Keeper.components.character.LookAt(Direction.Left);
            Tap(Key.Space);
            Headless.Seconds(0.95f);
            // Both strokes must take the full 6, leaving 24 and then 18. Had the louse turned
            // round after the first, its armour would let only 3 through.
            Assert.Equal(30 - 6 * stroke, louse.hp, 0.01f);
        }
    }

    [Fact]
    public void Who_was_saved_while_idling_goes_on_after_loading()
    {
        Keeper.Node.Position = new Vector2(20, -1) * SnorvConsts.GRID_SIZE;
        var spawner = Node.Create("spawner", MainGame.me.world_root).Add<MobSpawner>();
        spawner.Node.Position = Keeper.pos + new Vector2(800, 0);
        spawner.spawner_id = "cellar_slugs";
        spawner.ActivateSpawner();
        var slug = spawner.spawned_mobs[0];
        Headless.Seconds(2);
        // Makes sure that there is an idle state to save; without one the rest would prove nothing
        // about loading it.
        Assert.NotNull(slug.components.character.SerializeIdle());
        var id = slug.unique_id;

        SaveLeaveAndReturn();
        // The old reference belongs to the world that was left, so the slug is found again by its
        // id.
        slug = WorldMap.GetWorldGameObjectByUniqueId(id)!;
        Keeper.Node.Position = slug.pos - new Vector2(300, 0);
        Headless.Seconds(1);
        Assert.True(Headless.Until(() => Keeper.hp < 100, 15));
    }

    [Fact]
    public void Twenty_that_chase_him_leave_no_garbage()
    {
        string[] kinds = ["mob_barrow_slug", "mob_lamp_moth", "mob_stone_louse", "mob_pit_badger"];
        // Fills a grid of five columns and four rows: x runs from 3 to 5.4 in steps of 0.6, and y
        // from -2 to 1 by whole division.
        for (var i = 0; i < 20; i++) Place(kinds[i % 4], 3 + i % 5 * 0.6f, i / 5 - 2);
        Keeper.SetParam("is_invulnerable", 1);
        Light();
        Input.Hold(Key.A);
        Headless.Seconds(3);
        Garbage.LetCodeSettle(static () => Headless.Seconds(1));
        var garbage = Enumerable.Range(0, 300).Select(static _ => Garbage.Of(static () => Headless.Frames(1))).ToList();
        Input.Release(Key.A);
        garbage.Sort();
        // The list is sorted, so a zero at index 240 means that at least 241 of the 300 frames
        // allocated nothing; the other 59 may.
        Assert.True(garbage[240] == 0, $"a fifth of the frames leave garbage, {garbage[240]} to {garbage[^1]} bytes");
    }

    /// <summary>An hour of play passes in a minute or so: nobody may stand there without a thought while the keeper is near.</summary>
    [Fact]
    public void Nobody_stands_still_while_he_is_near()
    {
        Light();
        Wear("sword_1");
        // The fixed seed gives the same row of keys on each run.
        var random = new Random(5);
        string[] kinds = ["mob_barrow_slug", "mob_lamp_moth", "mob_stone_louse", "mob_pit_badger", "mob_mere_newt", "mob_echo"];
        var mobs = kinds.Select((kind, i) => Place(kind, 2 + i % 3, i - 2)).ToList();
        // An array and not a list, because the loop changes the since field of an element in
        // place, which a list's indexer doesn't allow for tuples.
        var seen = mobs.Select(static mob => (mob.pos, since: 0f)).ToArray();
        Key[] keys = [Key.W, Key.A, Key.S, Key.D];
        var minutes = Asked.For("HOLLOWMERE_SOAK", 4);
        for (var step = 0; step < minutes * 120; step++)
        {
            Keeper.hp = 100;
            Keeper.energy = 100;
            if (Vector2.Distance(Keeper.grid_pos, Spot) > 5) Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
            var key = keys[random.Next(4)];
            Input.Hold(key);
            if (random.Next(3) == 0) Input.Hold(Key.Space);
            Headless.Seconds(0.5f);
            Input.Release(key);
            Input.Release(Key.Space);
            for (var i = 0; i < mobs.Count; i++)
            {
                if (mobs[i] == null || mobs[i].is_dead)
                {
                    mobs[i] = Place(kinds[i], 3, 0);
                    seen[i] = (mobs[i].pos, 0);
                }
                // Counts as alive whoever has moved more than 4 from where the count began, shows
                // something other than idle, or is too far from the keeper. The old position stays
                // while the count runs, so slow creeping adds up too. Twenty half seconds in a row
                // make 10 and fail.
                if (Vector2.Distance(mobs[i].pos, seen[i].pos) > 4 || mobs[i].Node.GetBelow<Animator>()!.State != "idle" || !mobs[i].IsInRange(Keeper, 5)) seen[i] = (mobs[i].pos, 0);
                else seen[i].since += 0.5f;
                Assert.True(seen[i].since < 10, $"{kinds[i]} stands still, {mobs[i].components.character.anim_state}, {mobs[i].components.character.movement_state}");
            }
        }
        Assert.Empty(Errors);
    }

    private static void Light()
    {
        // The lamp hangs on the keeper's parent and not on him: it stays where he stood at the
        // call and doesn't follow him.
        var lamp = Node.Create("lamp", Keeper.Node.Parent).Add<PointLight>();
        (lamp.Node.Position, lamp.Range) = (Keeper.pos, 2000);
    }
}
