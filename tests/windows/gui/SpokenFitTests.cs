/*
 * Checks in each language that spoken lines, errands and replies fit their labels on the smallest
 * screen. The theory loads a language, shrinks the screen and gathers the flow graphs; three
 * helpers then put the texts into the game's own labels and yield a message for whatever tears a
 * word or takes too many lines. The messages are joined into one assertion, so a single run names
 * all the faults of a language. The language must be loaded and the screen resized before anything
 * is measured.
 */
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Whatever is said, answered or asked for has room on the smallest screen.</summary>
public sealed class SpokenFitTests : KeeperFixture
{
    /// <summary>
    /// These limits are inclusive: a bubble of 4 lines passes and one of 5 is a fault.
    /// </summary>
    private const int MOST_LINES = 4;
    private const int MOST_LINES_OF_ERRAND = 3;
    private const int MOST_LINES_OF_REPLY = 2;

    private static GUIElements Gui => GUIElements.me;

    public static TheoryData<string> Languages => [.. WindowFit.Languages];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Lines_replies_and_errands_have_room(string language)
    {
        NQL.LoadLanguageResource(language);
        Screen.Resize(Window.Smallest.Width, Window.Smallest.Height);
        Gui.RecalcScreenResolution(Window.Smallest.Width, Window.Smallest.Height);
        Headless.Frames(1);
        // OfType also drops whatever loaded as null. The list is kept because it is walked more
        // than once, and a lazy query would load the graphs again.
        var graphs = Resources.InRoom("graphs").Where(static f => f.Name != "cast").Select(static f => Resources.Load<FlowGraph>(f.Name)).OfType<FlowGraph>().ToList();
        List<string> faults = [.. TooLongLines(graphs), .. TornErrands()];
        foreach (var ask in graphs.SelectMany(static g => g.Nodes).Where(static plan => plan.Pattern is Flow_MultiAnswer)) faults.AddRange(SqueezedReplies(ask));
        // Distinct, because several nodes may use the same text and would report the same fault.
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    private static IEnumerable<string> TooLongLines(List<FlowGraph> graphs)
    {
        var label = Gui.Node.GetAllBelow<SpeechBubbleGUI>(true).First().label;
        var spoken = graphs.SelectMany(static g => g.Nodes).Where(static plan => plan.Pattern is Flow_Talk).Select(static plan => plan.Text("Text") ?? "");
        // Remarks are not found through the graphs here but by the prefix of their key in the
        // loaded dictionary, so a new kind of remark needs its prefix added to be checked.
        var remarks = NQL.cur_lng!.dict.Keys.Where(static id => id.StartsWith("say.", StringComparison.Ordinal) || id.StartsWith("chat.", StringComparison.Ordinal));
        foreach (var id in spoken.Concat(remarks).Distinct())
        {
            // One label serves all texts in turn; it has to be measured before the next text
            // replaces this one.
            label.Text = SpeechBubbleGUI.SpeechText(id);
            if (label.HasTornWord || Lines(label) > MOST_LINES) yield return $"{id}: \"{label.Text}\" is too long for a bubble";
        }
    }

    private static IEnumerable<string> TornErrands()
    {
        var label = Gui.quest_list.Node.GetAllBelow<QuestListItemGUI>(true).First().txt;
        // A visible quest "q" with two steps gives q, q_1 and q_2: the title first, then the steps
        // counted from one.
        var tasks = GameBalance.me.quests_data.Where(static q => q.quest_visible).SelectMany(static q => q.steps.Select((_, k) => $"{q.id}_{k + 1}").Prepend(q.id));
        foreach (var task in tasks)
        {
            label.Text = NQL.L("qt_" + task) + "(quest)";
            if (label.HasTornWord || Lines(label) > MOST_LINES_OF_ERRAND) yield return $"{task}: \"{label.Text}\" is too long for the list";
        }
    }

    private static IEnumerable<string> SqueezedReplies(NodePlan ask)
    {
        List<AnswerVisualData> shown = [.. ((Flow_MultiAnswer)ask.Pattern).answers.Select((id, k) => Draw(id, ask.SourceOf(Place(k))))];
        // Replies whose id begins with '@' depend on phrases unlocked in the save, so these are
        // unlocked before the replies are shown.
        foreach (var id in shown.Select(static answer => answer.id).Where(static id => id.StartsWith('@'))) MainGame.me.save.unlocked_phrases.Add(id);
        MultiAnswerGUI.ShowAnswers(shown, Keeper.Node, static _ => { });
        Headless.Frames(1);
        // ToList reads the labels now, while the replies are still on show; a lazy query would be
        // read after they are hidden.
        var faults = MultiAnswerGUI.offered.Where(static reply => reply.label.HasTornWord || Lines(reply.label) > MOST_LINES_OF_REPLY).Select(static reply => $"{reply.id}: \"{reply.label.Text}\" has no room beside its price").ToList();
        MultiAnswerGUI.HideAnyctive();
        return faults;
    }

    /// <summary>A reply as it is shown, from what its author wrote.</summary>
    private static AnswerVisualData Draw(string id, NodePlan? written)
    {
        // A node linked to "datas" holds a reply of several parts. The visual data and the answer
        // data must then both be of the multiple kind, and "written" cannot be null, because
        // "several" came from it.
        var several = written?.SourceOf("datas");
        AnswerVisualData shown = several is null ? new() { id = id } : new MultipleAnswerVisualData { id = id };
        var data = several is null ? Read(written) : new MultipleAnswerData(written!.Stored("reward") as SmartRes, [.. Parts(several)]);
        data.FillVisualData(shown, null);
        return shown;
    }

    /// <summary>
    /// Parts use the same port names as replies, counted from 0 up to the count held by the array
    /// node.
    /// </summary>
    private static IEnumerable<AnswerData> Parts(NodePlan several) =>
        Enumerable.Range(0, ((Flow_AnswersArray)several.Pattern).count).Select(k => Read(several.SourceOf(Place(k))));

    /// <summary>The port of the k-th reply or part.</summary>
    private static string Place(int k) => $"<color=#A08030>#{k}</color>";

    /// <summary>
    /// Divides the printed height by that of a single "A". Rounding absorbs small differences in
    /// spacing: 62 over a line of 20 is 3.1 and counts as 3.
    /// </summary>
    private static int Lines(Label label) => (int)MathF.Round(label.PrintedSize.Y / label.Measure("A").Y);

    /// <summary>
    /// With no node, or a stored value that is not a SmartRes, the field is null, so a reply
    /// without price or lock still gets its data.
    /// </summary>
    private static AnswerData Read(NodePlan? plan) =>
        new() { d_price = plan?.Stored("price") as SmartRes, d_lock = plan?.Stored("lock") as SmartRes, d_reward = plan?.Stored("reward") as SmartRes };
}
