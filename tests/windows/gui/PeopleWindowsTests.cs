/*
 * Checks the list of people, the tutorial pages, the short list of errands and the story pictures.
 * Most tests fill the save with errands or people first, then open or redraw a window and look at
 * its labels. The layout tests hand a callback to WindowFit.Everywhere, which passes in a look
 * function to be called while each window is open. The picture test works with timing instead and
 * lets frames pass between its steps.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The list of people, the lessons and the pictures of the story.</summary>
public sealed class PeopleWindowsTests : KeeperFixture
{
    private static GUIElements Gui => GUIElements.me;

    [Fact]
    public void Their_texts_have_room()
    {
        // The windows are filled as far as they go, with each listed person, each visible errand
        // and each lesson marked as shown, since a text that fits among few may not fit among all.
        foreach (var npc in GameBalance.me.objs_data.Where(o => NPCsListGUI.IsListed(o.id)))
            MainGame.me.save.known_npcs.GetOrCreateNPC(npc.id).SetQuestState("q_first_cross", KnownNPC.TaskState.State.Visible);
        foreach (var errand in GameBalance.me.quests_data.Where(static q => q.quest_visible)) MainGame.me.save.quests.GetCurrentQuests().Add(new QuestState { definition = errand });
        foreach (var page in Gui.tutorial.pages) Keeper.SetParam("tut_shown_" + page.Name, 1);
        // The callback opens and hides each window itself, so it leaves nothing behind and can be
        // run again for another look.
        WindowFit.Everywhere(Gui, look =>
        {
            Gui.game_gui!.OpenAtTab(GameGUI.TabType.NPCs);
            look(Gui.npcs_list!);
            Gui.game_gui.Hide(false);
            Gui.tutorial_windows_gui.Open();
            look(Gui.tutorial_windows_gui);
            Gui.tutorial_windows_gui.Hide(false);
        });
    }

    [Fact]
    public void Every_lesson_has_room_on_its_page() => WindowFit.Everywhere(Gui, look =>
    {
        foreach (var page in Gui.tutorial.pages)
        {
            Gui.tutorial.Open(page.Name);
            look(Gui.tutorial);
            // The last label is taken as the lowest text on the page. Its lower edge must lie
            // above that of the paper, both measured in the page's own space.
            var (paper, text) = (page.Get<Widget>()!, page.GetAllBelow<Label>(true)[^1]);
            Assert.True(text.AreaIn(page).Y > paper.AreaIn(page).Y, $"{page.Name} runs off its page");
            Gui.tutorial.Hide(false);
        }
    });

    [Fact]
    public void The_newest_errands_are_in_sight_and_the_others_are_counted()
    {
        var errands = MainGame.me.save.quests.GetCurrentQuests();
        errands.Clear();
        // Seven errands share five lines: four are shown and the last line counts the remaining
        // three.
        errands.AddRange(GameBalance.me.quests_data.Where(static q => q.quest_visible).Take(7).Select(static errand => new QuestState { definition = errand }));
        Gui.quest_list.Redraw();
        var lines = Gui.quest_list.table.Node.GetAllBelow<QuestListItemGUI>();
        Assert.Equal(5, lines.Count);
        Assert.Contains("3", lines[^1].txt.Text);
    }

    [Fact]
    public void Who_was_told_within_four_days_reads_which_day_is_the_last()
    {
        var errands = MainGame.me.save.quests.GetCurrentQuests();
        errands.Clear();
        // Told on day 20 with four days to go, the errand still holds on day 23, which is named as
        // the last day, and has lapsed on day 24.
        errands.Add(new QuestState { definition = GameBalance.me.GetData<QuestDefinition>("q_greens")!, start_time = 20 });
        MainGame.me.save.day = 23;
        Gui.game_gui!.OpenAtTab(GameGUI.TabType.NPCs);
        Assert.Contains(Gui.npcs_list!.Node.GetAllBelow<Label>(), static line => line.Text.EndsWith("Last day: Hornetday", StringComparison.Ordinal));
        Assert.False(errands[0].HasLapsed());
        MainGame.me.save.day = 24;
        Assert.True(errands[0].HasLapsed());
    }

    [Fact]
    public void What_he_can_go_about_now_stands_before_what_he_lacks_something_for()
    {
        var errands = MainGame.me.save.quests.GetCurrentQuests();
        errands.Clear();
        // The errand he cannot do yet is added first, so the expected order can come only from the
        // list's own sorting.
        errands.AddRange(((string[])["q_widow_cow", "q_labour_first"]).Select(static id => new QuestState { definition = GameBalance.me.GetData<QuestDefinition>(id)! }));
        foreach (var errand in errands) errand.SeeIfReady();        // he has no rope
        Gui.game_gui!.OpenAtTab(GameGUI.TabType.NPCs);
        // The pattern matches exactly two lines. With any other number both variables are null and
        // the next line throws.
        var (first, second) = Gui.npcs_list!.Node.GetAllBelow<NPCListQuestText>() is [var one, var other] ? (one, other) : default;
        Assert.Contains(NQL.L("q_labour_first"), first.txt.Text);
        Assert.True(second.txt.Alpha < first.txt.Alpha);
    }

    /// <summary>
    /// The prefix "npc_" is not enough to be listed, as the last row shows, and the player is
    /// listed without it.
    /// </summary>
    [Theory]
    [InlineData("player", true)]
    [InlineData("npc_priest", true)]
    [InlineData("npc_widow_veiled", true)]          // by the name of who she really is
    [InlineData("parishioner_1", false)]
    [InlineData("worker_zombie_1", false)]
    [InlineData("npc_nobody", false)]
    public void Only_people_with_a_name_are_listed(string id, bool listed) => Assert.Equal(listed, NPCsListGUI.IsListed(id));

    [Fact]
    public void One_picture_follows_another_however_quickly_they_change()
    {
        var screen = Gui.illustrations_gui;
        screen.Open(with_dark_back: true);
        // Each picture is replaced after five frames, while the change before it is still under
        // way. In the end the last one alone may be active, and it must be fully opaque.
        screen.ShowIllustration("river_gone");
        Headless.Frames(5);
        screen.ShowIllustration("gate_at_night");
        Headless.Frames(5);
        screen.ShowIllustration("two_halves");
        Pass(1.2f);
        Assert.Equal(["two_halves"], Shown());
        Assert.Equal(1, screen.illustrations_folder.Find("two_halves")!.Get<Picture>()!.Alpha, 2);

        screen.Hide();
        // Too short for the fade to finish, so the screen is opened again while it is still
        // closing.
        Headless.Frames(5);
        screen.Open(with_dark_back: false);         // the old fade must not close it
        screen.SetText("npc_priest", out var first);
        Pass(1);
        Assert.True(screen.is_shown);
        screen.SetText("npc_priest", out var second);
        // The same text shown again must give a value exactly 0.5 above the first, although a
        // whole second has passed in between.
        Assert.Equal(first + 0.5f, second, 3);
        screen.Hide();
        Pass(1);
        Assert.False(screen.is_shown);

        // Lists the active children only; a picture that has been faded out but left active would
        // be caught here.
        string[] Shown() => [.. Enumerable.Range(0, screen.illustrations_folder.ChildCount).Select(screen.illustrations_folder.Child).Where(p => p.Active).Select(p => p.Name)];
    }

    private static void Pass(float seconds) => Headless.Seconds(seconds);
}
