/*
 * Plays the keeper's side of a fight in a headless game: his strokes, the blows he takes, his
 * guard, dodging, breaking swords and things thrown or spat. Tests equip him with Wear, set a foe
 * beside him with Place, press keys, and let time run until a state is reached or a span has
 * passed. Exact hit points tell how many blows landed, so foes are put back into position where a
 * stroke or their own steps may have moved them. Many tests end by checking that no errors were
 * logged, which also covers what happens after an object is gone.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The keeper's sword and what bites back.</summary>
public sealed class FightTests : KeeperFixture
{
    [Fact]
    public void A_slug_dies_by_four_strokes_and_leaves_its_things()
    {
        Wear("sword_1");
        var slug = Place("mob_barrow_slug", 0.7f, 0);
        Keeper.components.character.LookAt(Direction.Right);
        // Each stroke takes 5 from 18 and leaves 13, 8, 3 and then 0, as hit points don't fall
        // below zero. The check at the top of the loop shows that it was still alive after three.
        for (var stroke = 1; stroke <= 4; stroke++)
        {
            Assert.False(slug.is_dead);
            // Puts the slug back within reach, wherever the last stroke or its own crawling has
            // taken it.
            slug.Node.Position = Keeper.pos + new Vector2(60, 0);
            Tap(Key.Space);
            Headless.Seconds(0.5f);
            Assert.Equal(Math.Max(0, 18 - 5 * stroke), slug.hp, 0.01f);
        }
        Assert.True(slug.is_dead);
        Headless.Seconds(4);
        Assert.True(slug == null);
        Assert.Empty(Errors);
    }

    /// <summary>Through a door, say, while it still falls.</summary>
    [Fact]
    public void What_he_strikes_dead_dies_also_when_he_is_gone_at_once()
    {
        Wear("sword_3");
        var moth = Place("mob_lamp_moth", 0.7f, 0);
        Keeper.components.character.LookAt(Direction.Right);
        Input.Hold(Key.Space);
        // Stops at the moment of death, while the fall is still to be played, so that the jump
        // below comes in the middle of it.
        Assert.True(Headless.Until(() => moth.is_dead, 2));
        Input.Release(Key.Space);
        Keeper.Node.Position += new Vector2(8000, 0);
        // The camera goes along, so the moth has to finish dying with neither the keeper nor the
        // view near it.
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(4);
        Assert.True(moth == null);
        Assert.Empty(Errors);
    }

    /// <summary>Snails wait at the passage between the cellars.</summary>
    [Fact]
    public void Who_is_bitten_before_a_door_is_not_thrown_through_it()
    {
        var doors = MainGame.me.world_root!.GetAllBelow<Doorway>(inactiveToo: true);
        var (door, beyond) = (Find("tp_inside_passage_b"), Find("tp_inside_haltpassage_b"));
        // A doorstep is a world position, while the teleport takes grid cells, hence the division.
        Keeper.components.character.TeleportWithFade(door.doorstep / SnorvConsts.GRID_SIZE);
        Headless.Frames(3);
        Keeper.components.combat.TakeBlow(1, door.doorstep);
        Assert.Equal(100, Keeper.hp);                   // he isn't there yet
        Assert.True(Headless.Until(static () => !Keeper.dont_update, 5));
        for (var bite = 1; bite <= 10; bite++)
        {
            // The blow comes from 90 above the doorstep and pushes him down towards the door. In
            // ten rounds he must lose 1 each time and stay within 60 of it; only walking, with S
            // held, may take him through.
            Keeper.components.combat.TakeBlow(1, door.doorstep + new Vector2(0, 90));
            Headless.Seconds(1);
            Assert.Equal(100 - bite, Keeper.hp);
            Assert.InRange(Vector2.Distance(Keeper.pos, door.Node.Position), 0, 60);
        }
        Input.Hold(Key.S);                              // but he may flee
        Assert.True(Headless.Until(() => Vector2.Distance(Keeper.pos, beyond.doorstep) < 30, 3));
        Input.Release(Key.S);

        // Not every doorway needs a GDPoint: the ?. makes one without it fail the comparison
        // instead of throwing.
        Doorway Find(string tag) => doors.Find(door => door.Get<GDPoint>()?.gd_tag == tag)!;
    }

    /// <summary>Neither a stroke nor the step before it carries him through his foe.</summary>
    [Theory]
    [InlineData("mob_barrow_slug")]
    [InlineData("mob_stone_louse")]
    public void Whoever_strikes_stays_before_his_foe(string id)
    {
        Wear("sword_1");
        var foe = Place(id, 0.8f, 0);
        // D stays down through all three strokes, so he pushes against the foe the whole time and
        // not just while he swings.
        Input.Hold(Key.D);
        for (var stroke = 0; stroke < 3; stroke++)
        {
            Tap(Key.Space);
            Headless.Seconds(0.5f);
            Assert.True(Keeper.pos.X < foe.pos.X - 20, $"after {stroke + 1} strokes he stands at {Keeper.pos - foe.pos}");
        }
        Input.Release(Key.D);
        // Keeping away would satisfy the distance check as well, so he must also have hit. For the
        // slug, a loss of more than 5 means at least two strokes of this sword.
        Assert.True(foe.hp < foe.obj_def!.hp.EvaluateFloat() - 5, "he strikes the air");
    }

    /// <summary>The goose at the pond bites his coat all day long.</summary>
    [Fact]
    public void He_draws_his_sword_only_for_a_bite_that_hurts()
    {
        Wear("sword_1");
        Wear("armour");
        // The light blow has to come first: on_guard lasts for a while after a heavy one, and
        // would spoil the check for the 1.
        foreach (var damage in new[] { 1, 12 })
        {
            Keeper.components.combat.TakeBlow(damage, Keeper.pos + new Vector2(50, 0));
            Headless.Frames(3);
            Assert.Equal(damage == 12, Keeper.components.animator.GetBool("on_guard"));
        }
    }

    /// <summary>A blow on his way makes him flinch; he goes on with the sword that he takes then, and puts it away as he walks.</summary>
    [Fact]
    public void Whoever_walks_on_guard_keeps_sword_and_armour_in_sight()
    {
        Wear("armour");
        var figure = Keeper.Node.GetBelow<Animator>()!;
        var picture = figure.Get<SpriteView>()!;
        Input.Hold(Key.D);
        Headless.Seconds(0.5f);
        Assert.StartsWith("player_right_walk", picture.Sprite!.Name);
        Keeper.components.combat.TakeBlow(12, Keeper.pos + new Vector2(50, 0));
        Headless.Frames(4);
        Assert.Equal("hurt", figure.State);
        // He changes swords while he still flinches, so the picture that follows must show the new
        // one and not the one from before the blow.
        Wear("sword_2");
        Headless.Seconds(0.5f);
        Assert.StartsWith("fighter_armoured_sword_2_right_walk", picture.Sprite.Name);
        // With no further blow the guard runs out within these seconds, and the walk without a
        // sword comes back although D was never released.
        Headless.Seconds(4);
        Assert.StartsWith("player_right_walk", picture.Sprite.Name);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_sword_that_breaks_hands_over_to_the_next_one_while_the_fight_waits()
    {
        var sword = Wear("sword_1");
        Keeper.AddToInventory("sword_1", 1);
        // A wear of 1 uses up the whole sword in a single call, which reports true when it breaks.
        Assert.True(HPActionComponent.WearTool(Keeper, sword, 1));
        Assert.Null(Keeper.GetEquippedWeapon());
        Assert.True(MainGame.paused);
        // The window opens before it takes an answer; Return pressed earlier could be lost and
        // leave the game paused.
        Assert.True(Headless.Until(static () => BaseGUI.accepts_choices));
        Tap(Key.Return);
        Assert.False(MainGame.paused);
        Assert.Equal(Item.DurabilityState.Full, Keeper.GetEquippedWeapon()?.durability_state);
        // The broken sword isn't used up: it moves to the inventory, and the spare takes its place
        // in the hand.
        Assert.Contains(sword, Keeper.data.inventory);
    }

    [Fact]
    public void Whoever_stands_still_is_bitten_until_he_lies_there()
    {
        Place("mob_barrow_slug", 2, 0);
        var bites = 0;
        var hp = Keeper.hp;
        Assert.Equal(100, hp);
        // The condition is also the counter: it compares his hit points with those of the last
        // look and counts each drop. At 5 a bite, 100 hit points last for exactly 20.
        Assert.True(Headless.Until(() =>
        {
            if (Keeper.hp < hp) bites++;
            hp = Keeper.hp;
            return Keeper.is_dead;
        }, 120));
        Assert.Equal(20, bites);
        Assert.Empty(Errors);
    }

    /// <summary>As the lesson promises, also to whoever needs a while to see that it draws breath.</summary>
    [Theory]
    [InlineData("mob_barrow_slug", true)]
    [InlineData("mob_lamp_moth", true)]
    [InlineData("mob_echo", true)]
    [InlineData("mob_stone_louse", false)]
    [InlineData("mob_pit_badger", false)]
    public void Who_steps_back_in_time_or_leaps_aside_is_not_bitten(string id, bool a_step_back_is_enough)
    {
        const float reaction = 0.35f;
        var foe = Place(id, 2, 0);
        for (var attack = 0; attack < 6; attack++)
        {
            foe.Node.Position = Keeper.pos + new Vector2(2 * SnorvConsts.GRID_SIZE, 0);
            Assert.True(Headless.Until(() => foe.components.character.anim_state == CharAnimState.Attack, 20));
            Headless.Seconds(reaction);
            var away = Vector2.Normalize(Keeper.pos - foe.pos);
            // Where a step back is enough, the attacks take turns: 0, 2 and 4 are answered by a
            // step back, 1, 3 and 5 by a leap aside. The charging kinds get the leap alone.
            var steps_back = a_step_back_is_enough && attack % 2 == 0;
            // The way aside is the way back turned by 90 degrees. With the foe to his right, away
            // is (-1, 0) and gives A; turned, it is (0, -1) and gives S.
            var keys = KeysTowards(steps_back ? away : new(-away.Y, away.X));
            keys.ForEach(Input.Hold);
            if (!steps_back) Tap(Key.LeftShift);
            // The keys stay down until the attack is over, so his hit points are read after the
            // bite has had its chance.
            Headless.Until(() => foe.components.character.anim_state != CharAnimState.Attack, 3);
            keys.ForEach(Input.Release);
            Assert.Equal(100, Keeper.hp);
        }
    }

    /// <summary>
    /// Expects a vector of length 1. Above 0.38 a part gets its key, which makes eight directions:
    /// (0.71, 0.71) holds D and W, while (0.95, 0.3) holds D alone.
    /// </summary>
    private static List<Key> KeysTowards(Vector2 way) =>
        [.. new[] { (Key.D, way.X), (Key.A, -way.X), (Key.W, way.Y), (Key.S, -way.Y) }.Where(static key => key.Item2 > 0.38f).Select(static key => key.Item1)];

    [Fact]
    public void Nobody_bites_him_while_he_reads()
    {
        Place("mob_barrow_slug", 0.8f, 0);
        GUIElements.me.dialog.OpenOK("exit_menu_confirm_txt");
        // Six seconds beside a slug would cost him a bite in play. The bite that follows once the
        // window is closed shows that the slug was only held up.
        Headless.Seconds(6);
        Assert.Equal(100, Keeper.hp);
        GUIElements.me.dialog.OnClosePressed();
        Assert.True(Headless.Until(static () => Keeper.hp < 100, 5));
    }

    [Fact]
    public void Whoever_is_hit_in_the_middle_of_a_bite_bites_no_more()
    {
        Wear("sword_1");
        var slug = Place("mob_barrow_slug", 0.8f, 0);
        // Colliders are active only during the biting part of the attack. No frame passes between
        // the interruption and the check, so they must be cleared at once.
        Assert.True(Headless.Until(() => slug.components.combat.active_combat_colliders.Count > 0, 10));
        slug.components.character.InterruptAttack();
        Assert.Empty(slug.components.combat.active_combat_colliders);
    }

    [Fact]
    public void An_urn_breaks_by_one_stroke_and_a_vein_by_none()
    {
        Wear("sword_1");
        var urn = Place("urn", 0.7f, 0);
        Keeper.components.character.LookAt(Direction.Right);
        Tap(Key.Space);
        Headless.Seconds(0.6f);
        Assert.Equal("urn_broken", urn.obj_id);
        // The broken urn is the same object under another id and would still stand where the next
        // stroke goes.
        urn.DestroyMe();
        var vein = Place("vein_coal", 0.9f, 0);
        Keeper.components.character.LookAt(Direction.Right);
        Tap(Key.Space);
        Headless.Seconds(0.6f);
        Assert.Equal(("vein_coal", 8), (vein.obj_id, vein.hp));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_sword_that_breaks_is_swung_to_the_end_also_by_somebody_who_is_hit_meanwhile()
    {
        Wear("sword_1");
        // So little is left that the coming stroke breaks the sword in mid-swing, and the rest of
        // the swing has to do without a weapon.
        Keeper.GetEquippedWeapon()!.durability = 0.0001f;
        Place("mob_barrow_slug", 0.7f, 0);
        Keeper.components.character.LookAt(Direction.Right);
        Tap(Key.Space);
        Assert.True(Headless.Until(static () => Keeper.GetEquippedWeapon() is null, 1));
        // Damage of 0 sets off the reaction to a hit without costing him anything, just as the
        // sword is gone.
        Keeper.components.character.OnWasDamaged(0);
        Headless.Seconds(0.5f);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whom_he_gives_to_the_river_is_gone_and_he_can_act_again()
    {
        var character = Keeper.components.character;
        character.SetOverheadItem(new Item("body"));
        MainGame.me.player_component!.ThrowBodyInRiver(out var thrown_worker);
        // A plain body isn't reported as a worker.
        Assert.False(thrown_worker);
        Assert.False(character.control_enabled);
        Assert.True(Headless.Until(() => MainGame.me.world_root!.GetBelow<ProjectileObject>() is not null, 3));
        Assert.True(Headless.Until(() => character.control_enabled, 4));
        Headless.Seconds(3);
        Assert.Null(MainGame.me.world_root!.GetBelow<ProjectileObject>());
        Assert.Empty(Errors);
    }

    /// <summary>Also when all three fly side by side through somebody who stands still.</summary>
    [Fact]
    public void Each_of_a_fan_hits_once()
    {
        var newt = Place("mob_mere_newt", 3, 0);
        // Without its mind the newt spits nothing of its own, so just the three shots below can
        // hurt him.
        newt.Node.GetBelow<MobMind>()!.Enabled = false;
        var left = new Vector2(-1, 0);
        newt.Node.GetBelow<ProjectileEmitter>()!.DoShots([left, left, left], null);
        Headless.Seconds(3);
        // Three shots at 7 leave 79. A higher number would mean that one hit shielded him from the
        // others, a lower one that a shot struck twice.
        Assert.Equal(100 - 3 * 7, Keeper.hp);
        Assert.Null(MainGame.me.world_root!.GetBelow<ProjectileObject>());
    }

    /// <summary>Few frames a second, and a thin wall between them.</summary>
    [Theory]
    [InlineData("mob_pit_badger")]
    [InlineData("mob_mere_newt")]
    public void Neither_a_charge_nor_spit_passes_a_wall(string id)
    {
        var wall = Node.Create("wall", MainGame.me.world_root).Add<BoxCollider>();
        wall.Size = new(0.15f, 30);
        wall.Node.Position = Keeper.pos + new Vector2(150, 0);
        var mob = Place(id, 3.2f, 0);
        // 300 steps of a fifteenth of a second make 20 seconds. Such long steps carry a fast thing
        // far at once, so it could jump the thin wall if only its end points were tested.
        for (var i = 0; i < 15 * 20; i++)
        {
            FrameLoop.Step(1 / 15f);
            Assert.True(mob.pos.X > wall.Node.Position.X, "it came through");
        }
        // The position check above covers the badger's charge; this one covers the newt's spit,
        // which flies without its owner moving.
        Assert.Equal(100, Keeper.hp);
    }
}
