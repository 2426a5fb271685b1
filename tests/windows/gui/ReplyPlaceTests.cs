/*
 * Checks where replies and speech bubbles stand on the screen, so that they do not cover people or
 * seem to belong to somebody else. Each layout test centres the camera on the keeper, places
 * figures around him, makes somebody speak or ask, and compares the rectangles of bubble, figures
 * and panel after some frames. Y grows upwards in these rectangles. LetSpeak holds the common
 * steps for a line spoken beside an open panel. The last test is about control instead: the keeper
 * must not be able to walk while a question is open.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Whoever asks is seen while the player thinks about his answer.</summary>
public sealed class ReplyPlaceTests : KeeperFixture
{
    [Theory]
    [InlineData(1024, 768, 2)]
    [InlineData(1024, 768, 6)]
    [InlineData(1280, 720, 6)]
    [InlineData(1920, 1080, 6)]
    public void Replies_do_not_hide_whom_they_are_for(int width, int height, int count)
    {
        LookAtKeeper(width, height);
        // An errand is running, so the interface has more to show and there is less free room for
        // the replies.
        MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_quiet_ground")!);

        var merrin = Place("npc_chapman", 0, 1);
        GUIElements.me.relation.Open(merrin);
        Headless.Seconds(2);
        // The same reply is repeated, so that only the number of lines and the screen size differ
        // between the rows.
        MultiAnswerGUI.ShowAnswers([.. Enumerable.Repeat("name_wick_2", count).Select(static id => new AnswerVisualData { id = id })], Keeper.Node, static _ => { }, talker: merrin);
        Headless.Frames(10);
        var (replies, figure) = (Scenes.FindAll<MultiAnswerGUI>().Single(), merrin.FigureOnScreen());
        Assert.False(replies.Bounds.Overlaps(figure), $"{replies.Bounds} lies on {figure}");
        // The replies are reached through static calls and are not tied to this test, so they are
        // taken down by hand.
        MultiAnswerGUI.HideAnyctive();
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(-1, 0)]
    public void A_long_list_of_long_replies_stands_aside(float x, float y)
    {
        LookAtKeeper();
        // Five errands, a task of his own and seven long replies together leave little room. The
        // replies must still keep clear of both the figure and his tasks.
        foreach (var errand in (string[])["q_reeve_form", "q_labour_first", "q_six_days", "q_guest_waits", "q_quiet_ground"]) MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(errand)!);
        var hob = Place("npc_innkeeper", x, y);
        MainGame.me.save.SetTaskState("npc_innkeeper", "innkeeper_barrels", KnownNPC.TaskState.State.Visible, null);
        GUIElements.me.relation.Open(hob);
        Headless.Seconds(2);
        MultiAnswerGUI.ShowAnswers([.. Enumerable.Repeat("qt_q_camp_paradise", 7).Select(static id => new AnswerVisualData { id = id })], Keeper.Node, static _ => { }, talker: hob);
        Headless.Frames(10);
        var replies = Scenes.FindAll<MultiAnswerGUI>().Single();
        Assert.False(replies.Bounds.Overlaps(hob.FigureOnScreen()), $"{replies.Bounds} lies on {hob.FigureOnScreen()}");
        var panel = GUIElements.me.relation;
        Assert.False(replies.Bounds.Overlaps(panel.npc_tasks.AddTo(panel.Get<Widget>()!.PlaceOnScreen())), $"{replies.Bounds} lies on what is to be done for him");
        MultiAnswerGUI.HideAnyctive();
    }

    /// <summary>Beyond the listener, a line would seem to be his. The speaker's panel leaves no room on this side.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("goose")]           // at his feet
    public void What_somebody_says_stays_on_his_side_of_the_player(string? animal)
    {
        LookAtKeeper();
        // With no errands listed, that corner of the screen is free, which could tempt the line to
        // the wrong side. The list shows the change only after a redraw.
        MainGame.me.save.quests.GetCurrentQuests().Clear();
        GUIElements.me.quest_list.Redraw();
        var merrin = Place("npc_chapman", 1.46f, -0.77f);
        if (animal != null) Place(animal, 1.7f, -1.4f);
        var (line, listener, speaker) = (LetSpeak(merrin), Keeper.FigureOnScreen(), merrin.FigureOnScreen());
        Assert.False(line.Overlaps(listener), $"{line} lies on {listener}");
        // Not covering the listener is not enough: the line must also reach past the speaker's
        // left edge, or it would stand on the far side of the player.
        Assert.True(line.Right > speaker.X, $"{line} is not beside {speaker}");
    }

    /// <summary>Under the speaker's feet it would stand beside the listener, as if he had said it.</summary>
    [Fact]
    public void What_somebody_says_rises_over_a_bystander()
    {
        LookAtKeeper();
        // The bystander stands to the left and a little behind, close enough to be in the way of a
        // line placed on that side.
        var (merrin, bystander) = (Place("npc_chapman", 0.15f, 0.6f), Place("npc_innkeeper", -0.35f, 0.85f));
        var (line, speaker) = (LetSpeak(merrin), merrin.FigureOnScreen());
        Assert.False(line.Overlaps(bystander.FigureOnScreen()), $"{line} lies on {bystander.FigureOnScreen()}");
        // The whole line must be above the middle of the speaker, as its lower edge is compared.
        Assert.True(line.Y > speaker.Center.Y, $"{line} is under {speaker}");
    }

    /// <summary>Above, the speaker's panel leaves too little of it, and under his feet on the other side somebody stands.</summary>
    [Fact]
    public void What_somebody_says_finds_room_below_his_panel()
    {
        LookAtKeeper();
        MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_quiet_ground")!);
        // The speaker is below and to the right of the keeper, and the bystander takes the place
        // on the left. The line must avoid both him and the listener.
        var (merrin, bystander) = (Place("npc_chapman", 0.8f, -0.8f), Place("npc_innkeeper", -0.2f, -1.2f));
        var line = LetSpeak(merrin);
        Assert.False(line.Overlaps(Keeper.FigureOnScreen()) || line.Overlaps(bystander.FigureOnScreen()), $"{line} lies on {Keeper.FigureOnScreen()} or {bystander.FigureOnScreen()}");
    }

    /// <summary>Tib sits before the table, Agnes and Hob behind it: over their heads her line would seem to be theirs.</summary>
    [Fact]
    public void What_somebody_says_is_not_handed_on_from_head_to_head()
    {
        LookAtKeeper();
        var (tib, agnes, hob) = (Place("npc_tib", 2, -0.5f), Place("npc_widow", 2, 0), Place("npc_innkeeper", 2.8f, 0.7f));
        Headless.Frames(3);
        tib.Say("chat.before_seven.3.tib");
        Headless.Frames(5);
        // Bubbles are looked up by the speaker's unique_id, so this is surely Tib's line and not
        // one of another figure.
        var line = SpeechBubbleGUI.all[tib.unique_id].Bounds;
        // The line has to begin below the top of Hob's head, so that it does not float above the
        // row, and must not touch Agnes, who sits right behind.
        Assert.True(line.Y < hob.FigureOnScreen().Top && !line.Overlaps(agnes.FigureOnScreen()), $"{line} is over {hob.FigureOnScreen()}, or on {agnes.FigureOnScreen()}");
    }

    [Theory]
    [InlineData(0, 0.8f)]           // the listener stands before her, and there is room at her side
    [InlineData(-2, 0)]             // he stands at her side, and there is room at her feet
    public void What_somebody_says_is_not_over_the_head_of_whoever_stands_behind(float x, float y)
    {
        LookAtKeeper();
        // Jenkin stands half a unit behind her in both rows, just where a line over her head would
        // land.
        var (tib, jenkin) = (Place("npc_tib", x, y), Place("npc_jenkin", x, y + 0.5f));
        Headless.Frames(3);
        tib.Say("chat.denied_chair.1.tib");
        Headless.Frames(5);
        var (line, behind) = (SpeechBubbleGUI.all[tib.unique_id].Bounds, jenkin.FigureOnScreen());
        Assert.True(line.Center.Y < behind.Center.Y && !line.Overlaps(behind), $"{line} seems to belong to {behind}");
    }

    [Fact]
    public void Nobody_who_only_walks_by_moves_a_line()
    {
        LookAtKeeper();
        // He starts well to the left, and his way of six grid cells to the right leads him past
        // the speaker.
        var (merrin, passer) = (Place("npc_chapman", 0.15f, 0.6f), Place("npc_innkeeper", -3, 1.4f));
        Headless.Seconds(1);
        merrin.Say("talk_chapman_2", static () => { });
        Headless.Frames(10);
        var place = SpeechBubbleGUI.all[merrin.unique_id].Bounds;
        passer.components.character.GoTo(passer.pos + new System.Numerics.Vector2(6 * SnorvConsts.GRID_SIZE, 0), goto_method: MovementComponent.GoToMethod.Direct);
        // Waits until he really is in front of the line. Without this the test could pass although
        // the two had never met.
        Assert.True(Headless.Until(() => place.Overlaps(passer.FigureOnScreen()), 3));
        Headless.Frames(5);
        // The place was chosen when the line appeared. It must be exactly the same afterwards, or
        // the text would jump while it is being read.
        Assert.Equal(place, SpeechBubbleGUI.all[merrin.unique_id].Bounds);
    }

    /// <summary>The first question gives his hands back only when no other follows.</summary>
    [Fact]
    public void Nobody_walks_away_from_the_second_question()
    {
        var character = Keeper.components.character;
        character.control_enabled = true;
        // The second question is asked from within the answer to the first, the moment at which
        // control could be handed back too early.
        Ask(_ => Ask(static _ => { }));
        // The three states are: first question open, second question open, both answered. A reply
        // is chosen after each of the first two, and only then may he move.
        foreach (var is_free in new[] { false, false, true })
        {
            Headless.Seconds(1);
            Assert.Equal(is_free, character.control_enabled);
            if (!is_free) MultiAnswerGUI.offered[0].OnChosen();
        }

        static void Ask(MultiAnswerGUI.MultiAnswerResult then) => Keeper.ShowMultianswer([new AnswerVisualData { id = "name_wick_2" }], then);
    }

    /// <summary>
    /// The screen gets its size before the interface is recalculated for it. The keeper ends up in
    /// the middle, which makes the offsets given to Place comparable between tests.
    /// </summary>
    private static void LookAtKeeper(int width = 1280, int height = 720)
    {
        Screen.Resize(width, height);
        GUIElements.me.RecalcScreenResolution(width, height);
        CameraTools.MoveToPos(Keeper.Node.Position);
    }

    /// <summary>Where his line stands, beside his panel.</summary>
    private static Rect LetSpeak(WorldGameObject speaker)
    {
        // The panel comes first and has two seconds to reach its place, since the line has to find
        // room beside it. The ten frames after speaking let the bubble settle before it is
        // measured.
        GUIElements.me.relation.Open(speaker);
        Headless.Seconds(2);
        speaker.Say("talk_chapman_2", static () => { });
        Headless.Frames(10);
        return SpeechBubbleGUI.all[speaker.unique_id].Bounds;
    }
}
