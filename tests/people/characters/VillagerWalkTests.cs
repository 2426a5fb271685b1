/*
 * Walks villagers through GoTo, FollowTarget, GoToVector and CurveMove and checks where they end
 * and which callbacks they give. The shared counters arrived and failed are raised by those
 * callbacks; being counts and not flags, they also show a callback that comes twice. Tests build
 * their walls first, then call Survey or Rescan so that the search knows them, and only then send
 * anybody. Goals are given in cells and multiplied by 96 for GoTo.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class VillagerWalkTests : Walkers
{
    private int arrived, failed;

    private void Send(BaseCharacterComponent who, float x, float y, string event_id = "") =>
        who.GoTo(new Vector2(x, y) * 96, on_complete: () => arrived++, on_failed: () => failed++, event_on_complete: event_id);

    /// <summary>A comb of walls, to be walked in a long bend.</summary>
    private void BuildMaze(int walls)
    {
        // Even walls reach from y = -7 to 13 and leave their gap below; odd ones reach from -13 to
        // 7 and leave it above. The two long walls close the other ends.
        for (var i = 0; i < walls; i++) Wall(i * 6, i % 2 == 0 ? 3 : -3, 0.5f, 20);
        Wall(walls * 3, 13, walls * 6 + 12, 0.5f);
        Wall(walls * 3, -13, walls * 6 + 12, 0.5f);
        AStarTools.Rescan();
    }

    [Fact]
    public void One_sent_across_the_world_arrives_round_every_wall()
    {
        BuildMaze(12);
        var who = Villager(-5, 0);
        who.SetSpeed(6);
        var hits = new List<Collider>();
        Send(who, 75, 5);
        Assert.True(Headless.Until(() =>
        {
            // Looked at while he walks and not just at the end, since a walk that cuts through a
            // wall could still arrive.
            Assert.True(Physics.OverlapCircle(who.tf.Position, 8, hits, SnorvConsts.WALLS_MASK) == 0, $"in a wall at {who.tf.LocalPosition}");
            return arrived + failed > 0;
        }, 120));
        Assert.Equal((1, 0), (arrived, failed));
        Near(new(75, 5), who.tf.LocalPosition, 0.05f);
        Assert.Equal(CharAnimState.Idle, who.anim_state);
        Assert.Empty(Errors);
    }

    /// <summary>One wall is switched off since nobody is near, one table has never been seen, one gate is open.</summary>
    [Fact]
    public void What_sleeps_is_still_in_the_way()
    {
        var wall = Wall(3, 0, 0.5f, 4);
        Sleep(wall.Add<ChunkedGameObject>());
        var table = ((Node)Resources.Load("wgo/working_table")!).Copy(World, active: false);
        table.LocalPosition = new(8, 0);
        Sleep(table.Get<ChunkedGameObject>()!);
        // Switched off directly, without the sleep of a chunk, so it must count as open where the
        // two sleepers count as blocked.
        Wall(0, 8, 0.5f, 4).SetActive(false);
        Survey();
        var ground = AStarTools.world_ground;
        Assert.Equal((true, true, false), (IsBlocked(3, 1), IsBlocked(8, 0), IsBlocked(0, 8)));
        // Updating a region is another path than the first survey and has to come to the same
        // answers.
        AStarTools.UpdateAstarBounds(ground.Area);
        Assert.Equal((true, true, false), (IsBlocked(3, 1), IsBlocked(8, 0), IsBlocked(0, 8)));
        wall.Destroy();
        Headless.Frames(1);
        AStarTools.UpdateAstarBounds(ground.Area);
        Assert.False(IsBlocked(3, 1));

        static void Sleep(ChunkedGameObject thing)
        {
            thing.obj_visible = false;
            thing.UpdateVisibility();
        }

        // A new PathGround for each question, so that an answer is not left over from before an
        // update.
        bool IsBlocked(float x, float y) => !new PathGround(ground).IsFree(new Vector2(x, y) * 96);
    }

    [Fact]
    public void Who_can_not_arrive_says_so()
    {
        // Four walls that overlap at their corners, a closed box from 8 to 12 both ways round the
        // goal at (10, 10).
        foreach (var (x, y, w, h) in new[] { (10, 8, 4f, 0.5f), (10, 12, 4, 0.5f), (8, 10, 0.5f, 4), (12, 10, 0.5f, 4) }) Wall(x, y, w, h);
        Survey();
        var who = Villager(0, 0);
        Send(who, 10, 10);
        Headless.Seconds(0.5f);
        Assert.Equal((0, 1), (arrived, failed));
        Assert.Equal(MovementComponent.MovementState.None, who.movement_state);

        // Sent elsewhere meanwhile.
        Send(who, 5, 0);
        Headless.Seconds(0.5f);
        // The new goal ends the walk to (5, 0), whose failure must be told inside this call: the
        // count is checked before another frame passes.
        who.GoTo(new Vector2(0, 3) * 96, on_complete: () => arrived++);
        Assert.Equal((0, 2), (arrived, failed));
        Headless.Seconds(5);
        Assert.Equal((1, 2), (arrived, failed));

        // Where he already is, also near the middle of the world.
        Send(who, 0, 3);
        Headless.Seconds(0.5f);
        // The middle of the world equals default(Vector2), and must still be taken for a real
        // goal.
        Send(who, 0, 0);
        Headless.Seconds(5);
        Assert.Equal((3, 2), (arrived, failed));
        Near(default, who.tf.LocalPosition, 0.05f);
    }

    [Fact]
    public void Who_is_sent_the_same_way_again_tells_the_last_one()
    {
        Survey();
        var who = Villager(0, 0);
        var last = 0;
        who.GoTo(new Vector2(4, 0) * 96, on_complete: () => arrived++);
        Headless.Seconds(0.5f);
        var on_the_way = who.tf.LocalPosition.X;
        // Only 0.05 * 96 = 4.8 units from the first goal. The walk goes on, but the new callback
        // replaces the old one, so the first is not told of the arrival.
        who.GoTo(new Vector2(4, 0.05f) * 96, on_complete: () => last++);
        Headless.Frames(2);
        Assert.True(who.tf.LocalPosition.X > on_the_way);
        Headless.Seconds(3);
        Assert.Equal((0, 1), (arrived, last));
    }

    [Fact]
    public void Nobody_dithers_between_two_looks_on_a_slanting_way()
    {
        Survey();
        var who = Villager(0, 0);
        // The slopes lie close round 0.8, where a small wobble in direction could flip the side he
        // looks to.
        foreach (var slope in new[] { 0.7f, 0.78f, 0.8f, 0.82f, 0.9f })
        {
            who.tf.LocalPosition = default;
            Send(who, 8, 8 * slope);
            // Counting begins when he is already under way, so turning towards the goal at the
            // start is left out.
            Headless.Seconds(0.5f);
            var (turns, looks) = (0, who.anim_dir_angle);
            while (who.movement_state != MovementComponent.MovementState.None)
            {
                Headless.Frames(1);
                if (who.anim_dir_angle != looks) turns++;
                looks = who.anim_dir_angle;
            }
            Assert.InRange(turns, 0, 1);
        }
    }

    [Fact]
    public void A_new_walk_may_begin_where_the_old_one_ends()
    {
        Survey();
        var who = Villager(0, 0);
        // The second walk is ordered from inside the first one's callback. Whatever the first
        // still clears away as it ends must not wipe out the new goal and callback.
        who.GoToVector(new(1, 0), 1, () => who.GoTo(new Vector2(1, 2) * 96, on_complete: () => arrived++));
        Headless.Seconds(4);
        Assert.Equal(1, arrived);
        Near(new(1, 2), who.tf.LocalPosition, 0.05f);
    }

    [Fact]
    public void A_follower_finds_his_way_round_a_wall_and_tells_only_at_the_end()
    {
        Wall(3, 0, 0.5f, 4);
        Survey();
        var who = Villager(0, 0);
        var goal = Villager(6, 0);
        // He should stop one cell short of the other. The wall between them forces a detour, and
        // until he is round it nothing may be told.
        who.FollowTarget(goal.wgo, 1, () => arrived++);
        Headless.Seconds(2);
        Assert.Equal(0, arrived);
        Assert.True(Headless.Until(() => arrived > 0, 6));
        Assert.InRange(Vector2.Distance(who.tf.LocalPosition, goal.tf.LocalPosition), 0.8f, 1.01f);
        // The further second shows that the arrival is not told again while both stand still.
        Headless.Seconds(1);
        Assert.Equal((1, MovementComponent.MovementState.None), (arrived, who.movement_state));
    }

    [Fact]
    public void A_follower_gives_up_without_complaint_when_the_other_goes_through_a_door()
    {
        Survey();
        var (who, goal) = (Villager(0, 0), Villager(6, 0));
        who.FollowTarget(goal.wgo, 1, () => arrived++, on_failed: () => failed++);
        Headless.Seconds(0.5f);
        // A jump of 80 cells takes the place of the door. The follower must call on_failed and
        // leave the error log empty.
        goal.tf.LocalPosition = new(0, -80);
        Headless.Seconds(1);
        Assert.Equal((0, 1), (arrived, failed));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Only GoTo carries on after loading and reaches cell 4. The other three end where the loaded
    /// villager stands, which is the origin.
    /// </summary>
    [Theory]
    [InlineData(MovementComponent.MovementState.GoTo, 4)]
    [InlineData(MovementComponent.MovementState.Following, 0)]
    [InlineData(MovementComponent.MovementState.AnimCurve, 0)]
    [InlineData(MovementComponent.MovementState.GoToVector, 0)]
    public void A_loaded_walk_goes_on_or_ends_but_never_hangs(MovementComponent.MovementState state, float ends_at)
    {
        Survey();
        var who = Villager(0, 0);
        var other = Villager(6, 0);
        if (state == MovementComponent.MovementState.GoTo) Send(who, 4, 0, "there");
        else if (state == MovementComponent.MovementState.Following) who.FollowTarget(other.wgo, 1, event_on_complete: "there");
        else if (state == MovementComponent.MovementState.GoToVector) who.GoToVector(new(1, 0), 3, event_on_complete: "there");
        else who.CurveMove(new(1, 0), new Curve([0, 0], [1, 1]), event_on_complete: "there");
        // Saved once before a single frame has passed and once after 30 frames on the way.
        foreach (var frames in new[] { 0, 30 })
        {
            Headless.Frames(frames);
            var saved = who.GetSerializedMovementComponent();
            Assert.Equal((state, "there"), (saved.state, saved.event_on_complete));
            // Loading goes into a new villager at the origin, so nothing from the saved one can
            // help.
            var loaded = Villager(0, 0);
            loaded.DeserializeMovementComponent(saved);
            Headless.Seconds(4);
            Assert.Equal(MovementComponent.MovementState.None, loaded.movement_state);
            Assert.Equal("", loaded.GetSerializedMovementComponent().event_on_complete);
            Near(new(ends_at, 0), loaded.tf.LocalPosition);
            who = loaded;
            // Only GoTo needs the second round; there the loaded villager himself is sent again,
            // which shows that he is fit for another walk.
            if (state != MovementComponent.MovementState.GoTo) return;
            who.tf.LocalPosition = default;
            Send(who, 4, 0, "there");
        }
    }

    [Fact]
    public void Steady_walking_makes_no_garbage_and_asking_for_a_way_costs_little()
    {
        BuildMaze(12);
        var who = Villager(-5, 0);
        var times = new List<double>();
        for (var i = 0; i < 20; i++)
        {
            // The goal alternates between y = 0 and y = 1, a whole cell apart, so consecutive
            // requests do not ask for the same place.
            var asked = OwnTime.Of(() => who.GoTo(new Vector2(75, i % 2) * 96));
            // The wait for the background work lies outside both measurements; only the asking and
            // the frame after it count.
            Background.Wait();
            times.Add(asked + OwnTime.Of(static () => FrameLoop.Step(Headless.FrameTime)));
        }
        times.Sort();
        // The sixth smallest of 20 times, so slow ones at the upper end cannot fail the test.
        Assert.InRange(times[times.Count / 4], 0, 2);         // some are asked for the first time
        // Lets the walk settle first, so that what is set up at its beginning is not counted as
        // garbage.
        Headless.Seconds(2);
        Assert.InRange(Garbage.Of(static () => Headless.Seconds(2)), 0, 2000);
    }
}
