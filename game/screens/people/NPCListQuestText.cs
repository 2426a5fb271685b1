using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An errand in the list of people.</summary>
public sealed class NPCListQuestText : Behaviour
{
    private const string HEADING = "[943443]";
    private const float NOT_NOW = 0.6f;

    public Label txt = null!;
    public Picture marker = null!;

    public void Draw(KnownNPC.TaskState task_state) => Draw(task_state.id, task_state.GetTaskText());

    /// <summary>What the screen's list says in a line, with the reason for it. What he lacks something for, or the day, is paler.</summary>
    public void Draw(QuestState quest)
    {
        Draw(quest.definition.id, $"[c]{HEADING}{NQL.L(quest.definition.id)}[-][/c]\n{quest.GetTask()}{NQL.L(".").TrimEnd()}\n{NQL.Describe(quest.definition.id)}{TellLastDay(quest)}");
        txt.Alpha = marker.Alpha = QuestGoals.CanBeDoneNow(quest) ? 1 : NOT_NOW;
    }

    /// <summary>"Within four days" was said when it began.</summary>
    private static string TellLastDay(QuestState quest) =>
        quest.definition.lasts == 0 ? "" : "\n" + NQL.Labelled(NQL.L("errand_last_day"), NQL.L($"weekday_{GameSave.GetDayOfWeek(quest.last_day)}"));

    private void Draw(string id, string text)
    {
        marker.Sprite = EasySpritesCollection.GetSprite(HUDTasksGUI.GetMarker(id));
        txt.Text = text;
        NQL.EnsureLabelHasCorrectFont(txt, true);
        Get<Widget>()!.Height = txt.Height + 2;
    }
}
