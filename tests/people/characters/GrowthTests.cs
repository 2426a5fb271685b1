/*
 * Checks that what was taken from nature grows back in its time and not while something prevents
 * it. Setting hp to 0 stands for the keeper's work, and CraftComponent.UpdateAllCrafts moves
 * growth on without playing the whole time. A few frames have to follow each such jump, since the
 * next stage or the exchange of objects happens in them.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class GrowthTests : KeeperFixture
{
    [Theory]
    [InlineData("tree_2_3", 2250)]
    [InlineData("tree_2_3", 1350, true)]
    [InlineData("bush_berry", 900)]
    [InlineData("mushroom_2", 900)]
    [InlineData("rock_face", 450)]
    [InlineData("tree_3_1_bees", 900)]
    public void What_was_taken_grows_again_as_it_was(string id, float seconds, bool stump_is_dug_out = false)
    {
        var thing = Place(id, 3, 0);
        // The second round takes the stump that the first one left, and growth then starts from
        // there.
        for (var i = 0; i < (stump_is_dug_out ? 2 : 1); i++)
        {
            thing.hp = 0;
            Headless.Seconds(2);
        }
        Assert.NotEqual(id, thing.obj_id);
        // The time is approached from below. For 900 seconds, 86 steps make 860 and the thing must
        // still be changed; 50 more make 910 and it must be back, with full hp.
        for (var passed = 0; passed < seconds - 40; passed += 10) Pass(10);
        Assert.NotEqual(id, thing.obj_id);
        Pass(50);
        Assert.Equal((id, thing.components.hp.GetMaxHP()), (thing.obj_id, thing.hp));
        Assert.Empty(Errors);

        static void Pass(float time)
        {
            CraftComponent.UpdateAllCrafts(time);
            Headless.Frames(9);                 // the next stage begins a moment later
        }
    }

    [Fact]
    public void A_rock_waits_until_he_has_left_its_place()
    {
        var rock = Place("rock_face", 3, 0);
        rock.hp = 0;
        Headless.Seconds(2);
        // He stands where the rock would be. Three waits of 500 are more than three times the 450
        // it needs, yet nothing may grow until he has gone.
        Keeper.Node.Position = rock.pos + new System.Numerics.Vector2(0, 50);
        Headless.Frames(3);
        for (var i = 0; i < 3; i++) Wait(500);
        Assert.Equal("rock_face_spent", rock.obj_id);
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
        Wait(500);
        Assert.Equal("rock_face", rock.obj_id);

        static void Wait(float time)
        {
            CraftComponent.UpdateAllCrafts(time);
            Headless.Frames(9);
        }
    }

    [Fact]
    public void Who_waits_before_his_vines_sees_them_harvested()
    {
        var bed = Place("garden_grapes", 0, 0.8f);
        bed.TryStartCraft("grow_grapes");
        Headless.Seconds(1);
        // Nobody works at the bed: ripening alone has to leave it empty and ten grapes in the
        // world.
        CraftComponent.UpdateAllCrafts(1400);
        Headless.Seconds(3);
        Assert.Equal(("garden_empty", 10), (bed.obj_id, CountEverywhere("grapes")));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_robbed_bee_tree_can_be_felled_before_the_bees_are_back()
    {
        var tree = Place("tree_3_1_bees", 3, 0);
        foreach (var next in (string[])["tree_3_1_bees_done", "tree_3_1_stump"])
        {
            tree.hp = 0;
            Headless.Seconds(3);
            // The tree may turn into the tree_old_1 kind on the way, so that name is read as
            // tree_3_1 before comparing.
            Assert.Equal(next, tree.obj_id.Replace("tree_old_1", "tree_3_1"));
        }
        // This is longer than the 900 seconds in which the bees return, so a growth still running
        // from the robbed tree would show by replacing the stump.
        CraftComponent.UpdateAllCrafts(1000);
        Headless.Seconds(1);
        Assert.EndsWith("_stump", tree.obj_id);
        Assert.Empty(Errors);
    }
}
