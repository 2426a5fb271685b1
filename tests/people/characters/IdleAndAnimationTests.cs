/*
 * Checks how characters move when nobody leads them and how their movement and their animations
 * drive each other. The tests set up villagers, walls and the keeper with the helpers of Walkers,
 * then let frames run or call the animated behaviour's callbacks by hand. Where an animation
 * matters, a small StateMachine is built in the test and linked before the Animator gets it.
 * Positions are read as LocalPosition, near the origin where the characters were put.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class IdleAndAnimationTests : Walkers
{
    [Fact]
    public void A_goose_strolls_near_its_home_and_yields_to_whoever_sends_it()
    {
        Survey();
        var goose = Villager(0, 0, "goose");
        goose.SetSpeed(3);
        float farthest = 0, walked = 0;
        for (var second = 0; second < 120; second++)
        {
            Headless.Seconds(1);
            farthest = Math.Max(farthest, goose.tf.LocalPosition.Length());
            // A sample of one step per second, not the way covered. It only has to show that the
            // goose moved at all.
            walked += goose.last_step;
        }
        Assert.True(walked > 0);
        Assert.InRange(farthest, 0.5f, 2.5f);
        // The speed is read once the goose stands, when the 3 set at the start must be in force
        // again.
        Assert.True(Headless.Until(() => goose.movement_state == MovementComponent.MovementState.None, 5));
        Assert.Equal(3, goose.wgo.GetParam(ObjectDefinition.SPEED), 0.001f);

        var arrived = false;
        goose.GoTo(new Vector2(10, 0) * 96, on_complete: () => arrived = true);
        Assert.True(Headless.Until(() => arrived, 10));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_shuts_the_keeper_into_a_corner_makes_room()
    {
        // The walls shut him in above and to the left, and the innkeeper stands on the open side,
        // below and to the right. Only if the innkeeper gives way can the keeper get more than 1
        // from the corner.
        Wall(0, 1.18f, 6, 2);
        Wall(-1.18f, 0, 2, 6);
        Survey();
        var keeper = Player(0, 0);
        Villager(0.2f, -0.25f, "npc_innkeeper");
        Hold(2, Key.S);
        Hold(2, Key.D);
        Assert.True(keeper.Node.LocalPosition.Length() > 1, $"still at {keeper.Node.LocalPosition}");
    }

    /// <summary>A round is told once, in the frame nearest to its end, whatever the frames are like.</summary>
    [Theory]
    [InlineData(0.1f, 31, 3)]
    [InlineData(0.07f, 29, 2)]
    [InlineData(0.016f, 190, 3)]
    public void Each_round_of_an_animation_is_told_once(float frame, int frames, int rounds)
    {
        // Ten pictures at ten a second make a round of one second. So 31 frames of 0.1 are 3.1
        // seconds and three rounds, and 29 of 0.07 are 2.03 seconds and two.
        var who = Villager(0, 0);
        var animator = who.go.GetBelow<Animator>()!;
        var machine = new StateMachine { States = { ["work"] = new() { Fps = 10, Length = 10, Behaviours = [new ItemStateMachineBehaviour { item_type = ItemDefinition.ItemType.Axe }] } } };
        machine.Link();
        var (loops, firsts, swings, last, back) = (0, 0, 0, 0f, 0);
        var told = who.components.animated_behaviour;
        // The listeners are added before the animator gets its machine, so the first round can't
        // be missed.
        told.on_loop += () => loops++;
        told.on_first_loop += () => firsts++;
        told.on_item_loop += (type, _) => swings += type == ItemDefinition.ItemType.Axe ? 1 : 0;
        told.on_update += now =>
        {
            if (now < last) back++;
            last = now;
        };
        animator.Machine = machine;
        Headless.Frames(frames, frame);
        Assert.Equal((rounds, 1, rounds), (loops, firsts, swings));
        // The time falls back once per round, but the last fall may come only after the last
        // frame, hence one fewer is allowed.
        Assert.InRange(back, rounds - 1, rounds);
    }

    [Fact]
    public void A_hop_goes_as_far_as_it_should_and_ends_with_its_animation()
    {
        var who = Villager(0, 0);
        var landed = 0;
        // The vector gives just the direction: 3, 4 has length 5, so a hop of 2 ends at 1.2, 1.6.
        // The curve is a straight line, and a share of 0.3 must therefore be at 0.36, 0.48.
        who.CurveMove(new(3, 4), new Curve([0, 0], [1, 1]), 2, () => landed++);
        Headless.Frames(1);
        foreach (var share in new[] { 0.3f, 0.7f, 0.95f })
        {
            who.components.animated_behaviour.OnUpdate(share);
            Headless.Frames(2);
            Near(new Vector2(1.2f, 1.6f) * share, who.tf.LocalPosition, 0.05f);
        }
        who.components.animated_behaviour.OnLoop();
        Headless.Frames(3);
        Near(new(1.2f, 1.6f), who.tf.LocalPosition, 0.01f);
        // A second end of the animation must not report the landing again.
        who.components.animated_behaviour.OnLoop();
        Assert.Equal((1, MovementComponent.MovementState.None), (landed, who.movement_state));
    }

    [Fact]
    public void Small_habits_wait_until_a_character_stands_and_looks_the_right_way()
    {
        Survey();
        var who = Villager(0, 0);
        var animator = who.go.GetBelow<Animator>()!;
        // A wave lasts so long that its state is still there when the test reads it.
        var machine = new StateMachine { Triggers = ["wave"], States = { ["idle"] = new() { Ways = [new() { To = "wave", When = "wave" }] }, ["wave"] = new() { Length = 1000 } } };
        machine.Link();
        animator.Machine = machine;
        var habits = animator.Node.Add<SmartAnimationController>();
        habits.animations = [new() { id = "hello", trigger = "wave", dir = SmartAnimationController.AnimationDirectionLimit.Left }];
        who.LookAt(Direction.Right);
        habits.TriggerAimation("hello");
        Headless.Frames(2);
        Assert.Equal("idle", animator.State);
        // Now he looks left, as the habit wants, but is still walking. After two seconds he
        // stands, and the same call is granted.
        who.GoToVector(new(-1, 0), 1);
        Headless.Frames(3);
        habits.TriggerAimation("hello");
        Headless.Frames(2);
        Assert.Equal("idle", animator.State);
        Headless.Seconds(2);
        habits.TriggerAimation("hello");
        Headless.Frames(2);
        Assert.Equal("wave", animator.State);
    }
}
