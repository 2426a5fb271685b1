/*
 * Cuts down each object by setting its hp to 0 until a craft runs on it, then drives the craft
 * clock by hand and checks that the same id and full hp come back.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class GrowthTests : KeeperFixture
{
    [Theory]
    [InlineData("tree_2_3", 1350)]
    [InlineData("bush_berry", 900)]
    [InlineData("mushroom_2", 900)]
    [InlineData("rock_face", 450)]
    public void What_was_taken_grows_again_as_it_was(string id, float seconds)
    {
        var thing = Place(id, 3, 0);
        for (var i = 0; i < 4 && thing.components.craft is not { is_crafting: true }; i++)      // a tree, then its stump
        {
            thing.hp = 0;
            Headless.Seconds(2);
        }
        Assert.NotEqual(id, thing.obj_id);
        // For 900 seconds this passes 860, when it must still be changed; the 50 below make 910.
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
}
