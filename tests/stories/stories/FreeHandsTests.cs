using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Whoever comes into a scene with a log over his head plays it with free hands, and loses nothing.</summary>
public sealed class FreeHandsTests : KeeperFixture
{
    [Fact]
    public void A_scene_begins_with_free_hands_and_gives_the_burden_back()
    {
        FlowScriptEngine.SetEnabled(true);
        var keeper = MainGame.me.player_char!;
        var display = keeper.player!.spr_overhead_obj!.Node;
        keeper.SetOverheadItem(new Item("wood", 1));
        Assert.True(display.ActiveSelf);
        GS.RunFlowScript("labour_first", null);
        Assert.True(Headless.Until(() => Borrowed.is_control_taken, 5));
        Headless.Seconds(1);
        Assert.False(display.ActiveSelf);
        foreach (var story in Scenes.FindAll<CustomFlowScript>()) story.Abandon();
        Headless.Frames(3);
        Assert.False(Borrowed.is_control_taken);
        Assert.True(display.ActiveSelf);
        Assert.Equal("wood", keeper.GetOverheadItem()?.id);
    }
}
