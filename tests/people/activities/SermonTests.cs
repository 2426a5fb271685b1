/*
 * Checks the sermon from its chance of success to the money in the box. The first tests call the
 * sums in PrayLogics directly; the later ones open the pulpit's window, hand it a sermon as the
 * picker would, and let the scene run to its report. A sermon must be chosen before the pray
 * button is pressed, and the week's mark must be 0 before another is held. CloseAll clears the
 * windows between these steps.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class SermonTests : KeeperFixture
{
    /// <summary>
    /// The chance is quality over needs, held between 0 and 100, and no needs give 100 even to a
    /// bad church. Halves go to the even number: 5 / 8 is 62.5 and gives 62, 3 / 8 is 37.5 and
    /// gives 38.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(-3, 0, 100)]
    [InlineData(8, 8, 100)]
    [InlineData(5, 8, 62)]
    [InlineData(3, 8, 38)]
    [InlineData(-2, 8, 0)]
    public void The_church_decides_whether_they_listen(float quality, float needs, int percent) =>
        Assert.Equal(percent, PrayLogics.GetSuccessPercent(quality, needs));

    [Theory]
    [InlineData(3, 1f)]
    [InlineData(4, 1f)]
    [InlineData(6, 0.5f)]
    [InlineData(7, 0.01f)]
    public void What_they_leave_adds_up_to_the_cent(int people, float money)
    {
        var prayers = Enumerable.Range(0, people).Select(i => Place("npc_church_visitor", i, 0)).ToList();
        PrayLogics.SpreadMoneyIncome(prayers, money, 1);
        PrayLogics.SpreadFaithIncome(prayers, 5);
        Assert.Equal(money, prayers.Sum(static prayer => prayer.GetParam("_money")), 0.0001f);
        // Nobody may get much more than his share: of 1 among three, less than 0.383. A sum that
        // is right in total could still lie with one visitor.
        Assert.True(prayers.Max(static prayer => prayer.GetParam("_money")) < (money / people) + 0.05f);
        Assert.Equal(5, prayers.Sum(static prayer => prayer.GetParam("_faith")));
        // A factor of 0 and an empty church must both leave the earlier shares as they are,
        // without an error.
        PrayLogics.SpreadMoneyIncome(prayers, 5, 0);
        PrayLogics.SpreadMoneyIncome([], 5, 1);
        Assert.Equal(money, prayers.Sum(static prayer => prayer.GetParam("_money")), 0.0001f);
    }

    [Fact]
    public void One_sermon_a_week_from_the_window_to_the_report()
    {
        FlowScriptEngine.SetEnabled(true);
        Keeper.SetParam("quiet_ground", 1);
        Keeper.SetParam("sermons_given", 1);
        Keeper.SetParam("met_priest", 1);               // or he would be greeted at the door
        Keeper.AddToInventory("sermon_patience", 1);
        Keeper.TeleportToGDPoint("church_entrance");
        Headless.Seconds(2);
        var pulpit = WorldMap.GetWorldGameObjectByObjId("church_pulpit")!;
        var window = GUIElements.me.pray_craft!;
        pulpit.Interact(Keeper, true);
        Assert.True(window.is_shown);
        window.OnPrayButtonPressed();               // nothing is chosen: the window's own plank would not do this
        window.OnResourcePickerClosed(Item.empty);
        Assert.Null(window.pray_craft);
        Headless.Seconds(20);
        CloseAll();

        // The mark is cleared by hand, so that the empty attempt before cannot stand in the way of
        // this one.
        Keeper.SetParam("prayed_this_week", 0);
        pulpit.Interact(Keeper, true);
        window.OnResourcePickerClosed(Keeper.GetItemById("sermon_patience"));
        window.OnPrayButtonPressed();
        Assert.True(Headless.Until(static () => GUIElements.me.pray_report!.is_shown, 60));
        Assert.Equal("idle", Keeper.Node.GetBelow<Animator>()!.State);      // a scene may follow before he has taken a step
        var result = PrayLogics.last_pray_result;
        Assert.Equal(3, result.people);
        CloseAll();
        Headless.Seconds(20);
        // The box is read only after the visitors have had time to leave, and must hold the bonus
        // along with the plain income.
        Assert.Equal(result.money + result.money_bonus, WorldMap.GetWorldGameObjectByCustomTag("donat_box_inside")!.GetParam("_money"), 0.0001f);
        Assert.Empty(WorldMap.GetWorldGameObjectsByObjId("npc_church_visitor"));
        Assert.True(MainGame.me.player_char!.control_enabled);
        // The sermon of this week has been held, so the pulpit keeps its window shut.
        pulpit.Interact(Keeper, true);
        Assert.False(window.is_shown);

        // The end of the seventh day clears the mark. The day has to be set before the key is
        // checked.
        MainGame.me.save.day = 7;
        MainGame.me.save.quests.CheckKeyQuests("end_of_day");
        Headless.Seconds(1);
        Assert.Equal(0, Keeper.GetParamInt("prayed_this_week"));
    }

    [Fact]
    public void The_pulpit_hears_whether_they_listened()
    {
        // True comes first, so that false has to overwrite what the animator still holds.
        foreach (var success in (bool[])[true, false])
        {
            MainGame.me.player_component!.StartPrayAnimation(GameBalance.me.GetData<CraftDefinition>("pray:sermon_work")!, success);
            Assert.Equal(success, WorldMap.GetChurchPulpit()!.animator!.GetBool("success"));
        }
    }

    [Fact]
    public void What_a_good_sermon_gives_falls_before_the_pulpit()
    {
        Keeper.AddToInventory("sermon_bread", 1);
        Keeper.TeleportToGDPoint("church_entrance");
        Headless.Seconds(1);
        var window = GUIElements.me.pray_craft!;
        WorldMap.GetWorldGameObjectByObjId("church_pulpit")!.Interact(Keeper, true);
        window.OnResourcePickerClosed(Keeper.GetItemById("sermon_bread"));
        var output = window.pray_craft!.output;
        // The sticks go into the craft's own output list after the choice and before the
        // calculation, which picks them up. They are taken off again right after it, so that later
        // sermons do not give them; being last in the list, they are found by its length.
        output.Add(new Item("stick", 2));
        PrayLogics.CalculatePray("bread");
        output.RemoveAt(output.Count - 1);
        CloseAll();
        PrayLogics.DropPrayItems();
        // At 0.3 seconds the gifts are still in the air, and at 1.4 they lie on the ground in full
        // colour. Two sticks fall as two drops.
        Headless.Seconds(0.3f);
        var gifts = Drops.Where(static drop => drop.res.id == "stick").ToList();
        Assert.Equal(2, gifts.Count);
        Assert.All(gifts, static gift => Assert.InRange(gift.go_small_drop!.LocalPosition.Y, 2, 5));
        Headless.Seconds(1.1f);
        Assert.All(gifts, static gift => Assert.Equal((0f, 1f), (gift.go_small_drop!.LocalPosition.Y, gift.sprite!.Alpha)));
    }

    [Fact]
    public void Each_sermon_is_a_page_of_its_own_and_six_on_bread_are_noticed()
    {
        FlowScriptEngine.SetEnabled(true);
        Keeper.SetParam("met_priest", 1);
        Keeper.TeleportToGDPoint("church_entrance");
        Headless.Seconds(2);
        Keeper.SetParam("quiet_ground", 1);
        Keeper.SetParam("sermons_given", 1);
        Keeper.AddToInventory("sermon_bread", 6);
        var is_noticed = false;
        // The log outlives this test, so the listener is taken off again once the six sermons are
        // over.
        Log.Written += Listen;
        for (var left = 5; left >= 0; left--)
        {
            // Asked before each sermon, this shows that five are not enough. After the last one
            // left is 0, and only then may the notice have come.
            Assert.False(is_noticed);
            Keeper.SetParam("prayed_this_week", 0);
            Pulpit.Preach("sermon_bread");
            Assert.Equal(left, Count("sermon_bread"));
        }
        Log.Written -= Listen;
        Assert.True(is_noticed);

        // Once heard, the notice stays noted, whatever is written after it.
        void Listen(string text, LogLevel level, string? stack) => is_noticed |= text.Contains(">ach_dog<");
    }

    private static void CloseAll()
    {
        // Hiding a window may change the list of opened ones, so the loop goes through a copy.
        foreach (var window in BaseGUI.opened_windows.ToArray()) window.Hide(false);
    }
}
