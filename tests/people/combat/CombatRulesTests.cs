/*
 * Checks sight sectors, shot directions, auras, mob spawners and behaviour trees by calling them
 * directly, without stepping any frames here. A test builds its objects with Spawn, Node.Create or
 * a plain constructor, sets their fields, and compares what one call after another gives back.
 * Order counts: a sector or an aura component goes through Init before it is asked, and auras are
 * registered before the manager calculates. The tree test relies on Flag, a condition switched by
 * hand, and Work, an action that counts its own calls.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Rules of fights that can be told without one.</summary>
public sealed class CombatRulesTests : ObjectsFixture
{
    /// <summary>
    /// The sector's direction comes out as looks + angle - 90 degrees: 0 + 90 - 90 is right, 90 +
    /// 90 - 90 is up, and 0 + 0 - 90 is down although the villager faces right. The last three rows
    /// probe the edges with size 2: (1.9, 1.9) is 2.69 away, while (1.2, 0.8) and (0.8, 1.2) are
    /// both 1.44 away but 34 and 56 degrees off the middle.
    /// </summary>
    [Theory]
    [InlineData(90, 0, 1, 0, true)]          // looks to the right, and sees to the right
    [InlineData(90, 0, -1, 0, false)]
    [InlineData(90, 90, 0, 1, true)]
    [InlineData(0, 0, 0, -1, true)]          // a sector without a turn of its own looks down
    [InlineData(90, 0, 1.9f, 1.9f, false)]   // farther than it reaches
    [InlineData(90, 0, 1.2f, 0.8f, true)]
    [InlineData(90, 0, 0.8f, 1.2f, false)]   // beyond its side
    public void A_sector_sees_what_lies_before_it(int angle, float looks, float x, float y, bool sees)
    {
        var villager = Spawn("villager", 960, 480);
        villager.components.character.LookAt(new Vector2(MathF.Cos(looks * MathF.PI / 180), MathF.Sin(looks * MathF.PI / 180)));
        var sector = Node.Create("eyes", villager.GetWOP()!.Node).Add<VisibilitySector>();
        (sector.size, sector.start_width, sector.delta, sector.angle) = (2, 0.2f, 50, angle);
        sector.Init(villager.components.character);
        // A delta of 50 goes in, but 40 is read back once Init and CalcPositions have run, so the
        // value assigned above isn't the one in force.
        Assert.Equal(8, sector.CalcPositions(0).Count);
        Assert.Equal(40, sector.delta);
        Assert.Equal(sees, sector.IsTouching(new Vector3(960 + x * 96, 480 + y * 96, 0), ignore_obstacles: true));
    }

    /// <summary>
    /// Expected angles are in the order of the shots, which counts in the comparison. An odd fan
    /// begins in the middle and an even one has no middle: 3 shots give 0, 10, -10, and 4 give -5,
    /// 5, -15, 15, still 10 degrees apart.
    /// </summary>
    [Theory]
    [InlineData(Action_ThrowProjectilesAround.ShotType.Around, 4, new[] { 0, 90, 180, 270 })]
    [InlineData(Action_ThrowProjectilesAround.ShotType.Fan, 3, new[] { 0, 10, -10 })]
    [InlineData(Action_ThrowProjectilesAround.ShotType.Fan, 4, new[] { -5, 5, -15, 15 })]
    public void Projectiles_share_the_circle_or_make_a_fan(Action_ThrowProjectilesAround.ShotType type, int count, int[] angles)
    {
        var shot = new Action_ThrowProjectilesAround { shot_type = type, projectiles_count = count };
        // Atan2 gives -180 to 180 degrees, so both sides are brought into 0 to 359 before they are
        // compared: -90 becomes 270, and -10 becomes 350.
        var flown = shot.GetDirections(Vector2.UnitX).Select(static way => ((int)MathF.Round(MathF.Atan2(way.Y, way.X) * 57.29578f) + 360) % 360);
        Assert.Equal(angles.Select(static angle => (angle + 360) % 360), flown);
    }

    [Fact]
    public void An_aura_is_told_once_when_it_begins_and_once_when_it_ends()
    {
        var (near, far) = (Spawn("villager"), Spawn("villager"));
        var emitters = new[] { new AuraEmitter(), new AuraEmitter() };
        // Two emitters on the same villager carry the same aura, yet the receiver must read 1 and
        // not 2, and be told only once.
        foreach (var emitter in emitters)
        {
            emitter.Init(near);
            emitter.AddAura("calm");
            emitter.Register();
        }
        var receiver = new AuraReceiver();
        receiver.Init(far);
        receiver.Register();
        var told = new List<string>();
        var feeling = receiver.AddAuraReceiverSubcomponent("calm");
        (feeling.on_aura_appeared, feeling.on_aura_disappeared) = (() => told.Add("begins"), () => told.Add("ends"));
        // The walk crosses the edge between 241 and 240 inwards, stays inside at 10, and crosses
        // it outwards again. The second calculation at each stop would expose a callback that
        // repeats without a change.
        foreach (var (x, inside) in new[] { (241, 0), (240, 1), (10, 1), (241, 0) })
        {
            far.Node.Position = new(x, 0);
            AurasManager.DoAurasCalculation();
            AurasManager.DoAurasCalculation();
            Assert.Equal(inside, receiver.GetAuraParam("calm"));
        }
        Assert.Equal(["begins", "ends"], told);
        receiver.Unregister();
        foreach (var emitter in emitters) emitter.Unregister();
    }

    [Fact]
    public void On_a_saved_floor_only_those_come_back_that_were_left_alive()
    {
        var spawner = Node.Create("spawner", MainGame.me.world_root).Add<MobSpawner>();
        spawner.Node.LocalPosition = new(3, 4);
        spawner.spawner_id = "bats";
        spawner.ActivateSpawner(5, []);
        Assert.Equal("bat", Assert.Single(spawner.spawned_mobs).obj_id);            // there are none of floor 5: those of floor 2 come
        Assert.Equal(new Vector2(3, 4), spawner.spawned_mobs[0].components.character.spawner_coords);
        spawner.spawned_mobs[0].DestroyMe();
        Assert.Empty(spawner.spawned_mobs);

        // Only the first entry fits: the second is dead, and the third was saved at x 3.2 while
        // the spawner stands at 3. The kind comes from the save, a rat and not the spawner's bat,
        // and an entry that doesn't fit brings no bat in its place.
        foreach (var (kind, alive, x, comes) in new[] { ("rat", true, 3f, 1), ("rat", false, 3f, 0), ("rat", true, 3.2f, 0) })
        {
            var saved = new SavedDungeonObject { name = kind, type = SavedDungeonObject.SavedDungeonObjectType.Mob, local_position = new(x, 4) };
            saved.mob_is_alive = alive;
            // Emptied so that the rat of the first case isn't counted in the next ones.
            spawner.spawned_mobs = [];
            spawner.ActivateSpawner(5, [saved]);
            Assert.Equal(Enumerable.Repeat(kind, comes), spawner.spawned_mobs.Select(static mob => mob.obj_id));
        }
        spawner.SpawnMob(new() { mob_name = "nobody", mobs_count = 3 });            // and doesn't try for ever
        Assert.Contains(Messages, static text => text.Contains("unknown mob [nobody]"));
    }

    [Fact]
    public void A_tree_asks_the_urgent_first_and_cuts_the_rest_short()
    {
        var (urgent, work) = (new Flag(), new Work());
        // The Selector tries the While first at each tick, so a raised flag takes over from the
        // Sequence. The Work without Ends keeps running until it is stopped, hence the second Work
        // of the Sequence is never reached.
        var tree = new BehaviourTree { Root = new Selector { Steps = [new While { When = [urgent], Step = new Work() }, new Sequence { Steps = [work, new Work { Ends = true }] }] } };
        tree.Tick();
        tree.Tick();
        Assert.Equal((1, 2, 0), (work.Begun, work.Updates, work.Stopped));
        urgent.Up = true;
        tree.Tick();
        Assert.Equal((1, 2, 1), (work.Begun, work.Updates, work.Stopped));
        urgent.Up = false;
        // An interrupted action starts afresh: OnExecute runs a second time, while Updates goes on
        // from 2 to 3, as these counters are never reset.
        tree.Tick();
        Assert.Equal((2, 3, 1), (work.Begun, work.Updates, work.Stopped));
        tree.Stop();
        Assert.Equal(2, work.Stopped);
    }

    private sealed class Flag : ConditionTask
    {
        public bool Up;
        protected override bool OnCheck() => Up;
    }

    /// <summary>
    /// Runs on from tick to tick unless Ends is set, in which case its first update finishes it.
    /// </summary>
    private sealed class Work : ActionTask
    {
        public bool Ends;
        public int Begun, Updates, Stopped;

        protected override void OnExecute() => Begun++;

        protected override void OnUpdate()
        {
            Updates++;
            if (Ends) EndAction(true);
        }

        protected override void OnStop() => Stopped++;
    }
}
