/*
 * Checks that reading pauses the world and that the lesson on learning comes at the right moment,
 * by looking at the pause flag and the tutorial window after simulated presses and drops.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Lessons and pages of text.</summary>
public sealed class PageTests : KeeperFixture
{
    private static GUIElements Gui => GUIElements.me;

    /// <summary>Also one that is opened from the pause menu.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_world_waits_while_somebody_reads(bool was_paused)
    {
        MainGame.SetPausedMode(was_paused);
        // Closing the lesson opens the text window, so the pause must carry over from one to the
        // other and fall back to its earlier state only after the second.
        Gui.tutorial.Open("tut_1", static () => Gui.text_window.Open("tut_2_d", null));
        Assert.True(MainGame.paused);
        Close();
        Assert.True(Gui.text_window.is_shown);
        Assert.True(MainGame.paused);
        Close();
        Assert.Equal(was_paused, MainGame.paused);
    }

    [Fact]
    public void Learning_is_explained_with_the_point_that_pays_for_the_first_thing()
    {
        FlowScriptEngine.SetEnabled(true);
        var points = 0;
        // One point is dropped each round, forty at most. No tech may be affordable before a drop,
        // so the lesson cannot come late.
        for (; points < 40 && !Gui.tutorial.is_shown; points++)
        {
            Assert.DoesNotContain(GameBalance.me.techs_data, static tech => tech.GetState() == TechDefinition.TechState.AvailableForPurchase);
            TechPointsDrop.Drop(Keeper.Node.Position3, "r", null);
            Headless.Seconds(3);
        }
        Assert.True(Gui.tutorial.is_shown);
        Assert.Contains(GameBalance.me.techs_data, static tech => tech.GetState() == TechDefinition.TechState.AvailableForPurchase);
    }

    /// <summary>
    /// Return would be lost on a window that does not accept choices yet.
    /// </summary>
    private static void Close()
    {
        Headless.Until(static () => BaseGUI.accepts_choices);
        Tap(Key.Return);
    }
}
