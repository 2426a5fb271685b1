/*
 * Plays the opening hours through the keys, in the world as it is loaded: gathering litter, making
 * an axe, felling a tree, and being turned back at the road's end and at the old graves.
 * StandBefore brings the keeper to a thing and turns him to it, and WorkAt adds the work itself.
 * Refusals are recognised by the text of a speech bubble.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What a new keeper finds in the parish as it stands.</summary>
public sealed class FirstDayTests : KeeperFixture
{
    [Fact]
    public void Bare_hands_and_the_yard_make_an_axe_and_the_axe_fells_a_tree()
    {
        // One heap may yield too little, so he works on heap after heap until he has two of each,
        // taking the first one found each time.
        foreach (var (litter, thing, enough) in ((string, string, int)[])[("twigs", "stick", 2), ("pebbles", "flint", 2)])
            while (Count(thing) < enough) WorkAt(WorldMap.GetWorldGameObjectsByObjId(litter)[0]);
        var bench = WorldMap.GetWorldGameObjectByObjId("working_table")!;
        StandBefore(bench);
        // This only starts the craft at the bench; the work is done by the WorkAt that follows.
        Assert.True(bench.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("axe_1")!));
        WorkAt(bench);
        Assert.Equal("axe_1", Keeper.GetEquippedTool(ItemDefinition.ItemType.Axe)?.id);
        var tree = Place("tree_1_1", 0, 1);
        StandBefore(tree);
        // The key stays down here without a set time, until the tree has become a stump.
        Input.Hold(Key.F);
        Assert.True(Headless.Until(() => tree.obj_id.EndsWith("_stump", StringComparison.Ordinal), 40));
        Assert.Empty(Errors);
    }

    [Fact]
    public void At_the_end_of_the_east_road_a_body_is_remembered()
    {
        FlowScriptEngine.SetEnabled(true);
        Keeper.Node.Position = new Vector2(73, -4) * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Frames(20);
        Hold(Key.D, 0.8f);
        Assert.Contains(SpeechBubbleGUI.all.Values, bubble => bubble.label.Text == NQL.L("road_goes_on"));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Talking and working keys are both refused, and no window may open.
    /// </summary>
    [Theory]
    [InlineData(Key.E)]
    [InlineData(Key.F)]
    public void Old_graves_wait_until_the_first_guest_is_buried_and_he_knows_it(Key key)
    {
        Keeper.SetParam("in_tutorial", 1);
        StandBefore(WorldMap.GetWorldGameObjectsByObjId("grave_ground")[0]);
        Hold(key, 0.3f);
        Assert.Contains(SpeechBubbleGUI.all.Values, static bubble => bubble.label.Text == NQL.L("disabled_interactions"));
        Assert.Empty(BaseGUI.opened_windows);
    }

    private static void StandBefore(WorldGameObject thing)
    {
        // The spot 70 units below is tried first; if no free one is found near it, that spot is
        // used as it is. The short W turns him to face the thing.
        Keeper.Node.Position = AStarTools.NearestFree(thing.pos - new Vector2(0, 70), true) ?? thing.pos - new Vector2(0, 70);
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Frames(20);
        Hold(Key.W, 0.1f);
    }

    private static void WorkAt(WorldGameObject thing)
    {
        StandBefore(thing);
        Hold(Key.F, 9);
        // Two more seconds let what the work yields reach him.
        Headless.Seconds(2);
    }
}
