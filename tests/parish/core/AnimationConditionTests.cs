/*
 * Checks how animator bools and triggers are driven by conditions, by chance and by time. The
 * constructor runs anew for each test and each row of data, so each gets a fresh game and a cat
 * whose animator has the same bools and triggers. The tests add the component in question to a
 * node, let frames pass or call it directly, and read the result from the animator, the condition
 * or the component.
 */
using Hollowmere.Engine;
using Period = Hollowmere.SmartAnimationController2.CheckPeriod;

namespace Hollowmere.Tests;

public class AnimationConditionTests
{
    /// <summary>
    /// The class name is part of a test: GetName must give what follows "SmartCondition_".
    /// </summary>
    private sealed class SmartCondition_Is_Raining : SmartCondition
    {
        public bool Holds;
        public int Asked;
        public override bool CheckCondition() { Asked++; return Holds; }
    }

    private readonly Node node;
    private readonly Animator animator;

    public AnimationConditionTests()
    {
        FreshGame.Begin();
        node = Node.Create("cat");
        animator = node.Add<Animator>();
        // All bools start as false, so a true one later was set by the controller.
        var machine = new StateMachine { Bools = { ["wet"] = false, ["cold"] = false, ["alive"] = false }, Triggers = ["yawn", "blink"], States = { ["sits"] = new() } };
        machine.Link();
        animator.Machine = machine;
    }

    [Fact]
    public void Conditions_are_asked_as_often_as_each_wants()
    {
        var (wet, cold) = (node.Add<SmartCondition_Is_Raining>(), node.Add<SmartCondition_Is_Raining>());
        (wet.Holds, cold.Holds) = (true, true);
        var controller = node.Add<SmartAnimationController2>();
        controller.conditions.Add(new() { boolean = "wet", period = Period.EverySec, conditions = { conditions = [wet] } });
        // Shares wet with the entry above, so only cold.Asked tells how often a single entry asks.
        controller.conditions.Add(new() { boolean = "cold", period = Period.EverySec, conditions = { conditions = [cold, wet] } });
        controller.conditions.Add(new() { boolean = "alive" });
        Headless.Frames(1);
        // Both conditions hold already, yet only the entry without conditions or period has had
        // its effect after one frame.
        Assert.Equal((false, false, true), (animator.GetBool("wet"), animator.GetBool("cold"), animator.GetBool("alive")));
        Headless.Frames(125);
        Assert.Equal((true, true), (animator.GetBool("wet"), animator.GetBool("cold")));
        // Twice in 126 frames: it is the period that counts, not the frame.
        Assert.Equal(2, cold.Asked);
        Assert.Equal("Is_Raining", wet.GetName());
    }

    [Fact]
    public void A_controller_without_animator_switches_itself_off()
    {
        // This node is not the cat and has no Animator.
        var controller = Node.Create("stone").Add<SmartAnimationController2>();
        Headless.Frames(2);
        Assert.False(controller.Enabled);
    }

    /// <summary>
    /// Out of 200 draws, 100 must hold each time and 1 never with this seed; 50 should give about
    /// 100, and 60 to 140 will do.
    /// </summary>
    [Theory]
    [InlineData(100, 200, 200)]
    [InlineData(1, 0, 0)]
    [InlineData(50, 60, 140)]
    public void Chance_is_percent(float chance, int least, int most)
    {
        Chance.Seed(5);
        var condition = node.Add<SmartCondition_Random>();
        condition.chance = chance;
        Assert.InRange(Enumerable.Range(0, 200).Count(_ => condition.CheckCondition()), least, most);
    }

    [Fact]
    public void Random_triggers_go_by_weight_and_by_time()
    {
        Chance.Seed(1);
        // Weights 1, 0 and 3 give yawn one roll in four, about 100 of 400. The empty name stands
        // for no trigger, and blink with weight 0 may never come.
        var random = node.Add<NQAnimRandomTrigger>();
        (random.weights, random.triggers) = ([1, 0, 3], ["yawn", "blink", ""]);
        Headless.Frames(1);
        var yawns = 0;
        for (var i = 0; i < 400; i++)
        {
            random.DoRoll();
            if (animator.GetBool("yawn")) yawns++;
            // A trigger left set would be counted again at the next roll.
            animator.ResetTrigger("yawn");
            Assert.False(animator.GetBool("blink"));
        }
        Assert.InRange(yawns, 70, 130);

        (random.weights, random.time_period) = ([1, 0, 0], 0.5f);
        // The weights have changed since the first frame, so the sum is worked out again. Now yawn
        // is the only possible outcome, and if it stays away for 60 frames, that is not luck but
        // the rolling being off.
        random.CalculateSum();
        random.SetRollActive(false);
        Headless.Frames(60);
        Assert.False(animator.GetBool("yawn"));
        random.SetRollActive(true);
        Headless.Frames(1);
        Assert.True(animator.GetBool("yawn"));
    }
}
