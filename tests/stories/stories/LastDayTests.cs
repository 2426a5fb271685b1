/*
 * Plays the last day through to the credits and checks what may come in between: an open menu, a
 * save that fails, a late waking, a load in the hands. The constructor puts the game at day 40
 * with scripts running and counts opened credits windows through a static event, which Dispose
 * lets go of again. BeginTheDay starts the day by script, LieDown goes on from there to the bed
 * and the reply that ends the day, and SeeCredits then waits for the window and compares the
 * count.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>However the last day is spent, it ends in the credits, once.</summary>
public sealed class LastDayTests : KeeperFixture
{
    private int _credits;

    public LastDayTests()
    {
        Memory.Begin();
        Keeper.SetParam("met_priest", 1);
        MainGame.me.save.day = 40;
        FlowScriptEngine.SetEnabled(true);
        BaseGUI.on_window_opened += CountCredits;
    }

    public override void Dispose()
    {
        // The event is static and outlives this instance, so a handler left on it would go on
        // counting in later tests.
        BaseGUI.on_window_opened -= CountCredits;
        base.Dispose();
    }

    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(2, false)]
    [InlineData(3.2f, true)]
    public void The_ending_waits_behind_the_menu(float after, bool thinks_of_leaving)
    {
        LieDown();
        Headless.Seconds(after);
        Tap(Key.Escape);
        Assert.True(GUIElements.me.ingame_menu.is_shown);
        if (thinks_of_leaving) GUIElements.me.ingame_menu.OnPressedSaveAndExit();
        // Ten seconds pass with the window open, and it must still be the only one: credits that
        // came up over or behind it would make Assert.Single fail.
        Headless.Seconds(10);
        Assert.Same(thinks_of_leaving ? GUIElements.me.dialog : GUIElements.me.ingame_menu, Assert.Single(BaseGUI.opened_windows));
        Tap(Key.Escape);
        SeeCredits();
        OpenLastGame();
        Assert.Equal((1, 1), (Keeper.GetParamInt("credits_seen"), Keeper.GetParamInt("seventh_day_over")));
    }

    [Fact]
    public void A_last_save_that_fails_is_told_of_and_tried_again_before_the_credits()
    {
        // A folder that bears the name of the file to be written makes the save fail for as long
        // as it stands.
        var in_the_way = Directory.CreateDirectory(Path.Combine(UserData.Folder, "1.dat.new"));
        LieDown();
        Assert.True(Headless.Until(static () => GUIElements.me.dialog.is_shown, 60));
        Headless.Seconds(20);                                           // so much is worth a question
        Answer("could not be saved");
        Answer("Quit anyway?");                                         // not yet: it fails again
        Answer("could not be saved");
        // It goes only after the second failure has been told, so the try that the next answer
        // sets off is the first that can succeed.
        in_the_way.Delete();
        Answer("Quit anyway?");
        SeeCredits();
        OpenLastGame();
        Assert.Equal(1, Keeper.GetParamInt("credits_seen"));

        static void Answer(string question)
        {
            Assert.True(Headless.Until(() => GUIElements.me.dialog is { is_shown_and_top: true } dialog && dialog.label_1!.Text.Contains(question), 10), question);
            Headless.Seconds(1);
            Tap(Key.Return);
        }
    }

    /// <summary>
    /// The first number is a share of the day. Woken at 0.25 he still has the morning of day 40; at
    /// 0.7 it is over, so the last day falls on 41. In both cases the clock must then stand between
    /// 0.15 and 0.3.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 40)]
    [InlineData(0.7f, 41)]
    public void The_last_day_comes_before_a_morning_that_has_not_been_yet(float woke_at, int next_day)
    {
        TimeOfDay.SetTimeK(woke_at);
        Keeper.SetParam("table_ready", 1);
        Keeper.SetParam("tally_matched", 1);
        MainGame.me.save.quests.CheckKeyQuests("wake_up");
        Assert.True(Headless.Until(static () => Borrowed.is_control_taken, 5));
        Assert.Equal(next_day, MainGame.me.save.day);
        Assert.InRange(TimeOfDay.GetTimeK(), 0.15f, 0.3f);
    }

    [Fact]
    public void Wat_who_was_on_his_way_out_stays_for_the_day()
    {
        var wat = WorldMap.SpawnWGO(MainGame.me.world_root, "npc_carter", WorldMap.GetGDPointByGDTag("gd_cart")!.Node.Position3);
        GS.RunFlowScript("carter_leaves");
        Headless.Seconds(1);
        BeginTheDay();
        Headless.Seconds(70);
        Assert.True(wat != null);
    }

    [Fact]
    public void Who_comes_laden_is_told_each_time_why_nothing_happens()
    {
        GS.RunFlowScript("camp_first");
        Senses.Body.SetOverheadItem(new Item("wood", 1));
        GS.RunFlowScript("seventh_day");
        HearAndPutDown();
        Attention.GetFree();
        // He needs a second load, because the first was put down on the way to the scene.
        Senses.Body.SetOverheadItem(new Item("wood", 1));
        Keeper.TeleportToGDPoint("day_way_home");
        HearAndPutDown();

        static void HearAndPutDown()
        {
            Assert.True(Headless.Until(static () => IWindows.me!.IsSpeaking(Keeper.unique_id), 15));
            Attention.GetFree();
            Tap(Key.E);
            Assert.True(Headless.Until(static () => Borrowed.is_control_taken, 15));
        }
    }

    private static void BeginTheDay()
    {
        GS.RunFlowScript("camp_first");
        GS.RunFlowScript("seventh_day");
        Assert.True(Headless.Until(static () => Borrowed.is_control_taken, 5));
        Attention.GetFree();
    }

    private static void LieDown()
    {
        BeginTheDay();
        Hands.Use(Senses.FindOne("bed"));
        Assert.True(Headless.Until(static () => MultiAnswerGUI.HasVisibleChoices, 5));
        Headless.Seconds(1);
        // First throws when the reply is not offered, so a missing way to end the day fails right
        // here.
        Fingers.Choose(MultiAnswerGUI.offered.First(static reply => reply.id == "sleep_ends_day").Get<GamepadNavigationItem>()!);
        Assert.True(Headless.Until(static () => Borrowed.is_control_taken, 2));
    }

    private void SeeCredits()
    {
        Assert.True(Headless.Until(static () => GUIElements.me.credits.is_shown, 60), "no credits");
        // A second credits window gets time to open, which would raise the count to 2.
        Headless.Seconds(5);
        Assert.Equal((1, true), (_credits, GUIElements.me.credits.is_shown_and_top));
    }

    private void CountCredits(BaseGUI window) => _credits += window == GUIElements.me.credits ? 1 : 0;
}
