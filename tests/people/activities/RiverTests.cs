/*
 * Takes the keeper to the weir with a body or bones on his shoulder, plays the talk there through
 * key presses, and checks whether the load is gone.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>At the weir, with somebody on his shoulder.</summary>
public sealed class RiverTests : KeeperFixture
{
    [Theory]
    [InlineData("body", 1, true, true)]
    [InlineData("body", 1, false, false)]
    [InlineData("body", 0, true, false)]                // the first guest has an errand of his own
    [InlineData("bones_fenn", 1, true, false)]
    [InlineData("body_tobit", 1, true, false)]
    public void The_river_takes_a_guest_and_nobody_whom_the_story_needs(string who, int buried, bool lets_go, bool is_gone)
    {
        Keeper.TeleportToGDPoint("weir_point");
        Keeper.SetParam("buried", buried);
        MainGame.me.player_char.SetOverheadItem(new Item(who, 1));
        Headless.Seconds(1);
        FlowScriptEngine.SetEnabled(true);
        Hold(Key.A, 0.4f);
        Tap(Key.E);
        Headless.Seconds(1);
        // Letting go is the second answer. Where no choice is offered, Return alone closes what is
        // said.
        if (MultiAnswerGUI.HasVisibleChoices && lets_go) Tap(Key.DownArrow);
        Tap(Key.Return);
        Headless.Seconds(10);
        Assert.Equal(is_gone, !MainGame.me.player_char.has_overhead);
        // Gone must mean taken by the river, and kept must mean still on the shoulder; lying on
        // the ground is neither.
        Assert.DoesNotContain(Drops, drop => drop.res.id == who);
        // A step to the right shows that the scene has given control back.
        var before = Keeper.pos;
        Hold(Key.D, 0.3f);
        Assert.NotEqual(before, Keeper.pos);
        Assert.Empty(Errors);
    }
}
