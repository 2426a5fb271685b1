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
        Screen.Resize(width, height);
        GUIElements.me.RecalcScreenResolution(width, height);
        CameraTools.MoveToPos(Keeper.Node.Position);
        MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_quiet_ground")!);

        var merrin = Place("npc_chapman", 0, 1);
        GUIElements.me.relation.Open(merrin);
        Headless.Seconds(2);
        MultiAnswerGUI.ShowAnswers([.. Enumerable.Repeat("name_wick_2", count).Select(static id => new AnswerVisualData { id = id })], Keeper.Node, static _ => { }, talker: merrin);
        Headless.Frames(10);
        var (replies, figure) = (Scenes.FindAll<MultiAnswerGUI>().Single(), merrin.FigureOnScreen());
        Assert.False(replies.Bounds.Overlaps(figure), $"{replies.Bounds} lies on {figure}");
        MultiAnswerGUI.HideAnyctive();
    }
}
