using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An errand in the list of people.</summary>
public sealed class NPCListQuestText : Behaviour
{
    public Label txt = null!;
    public Picture marker = null!;

    public void Draw(KnownNPC.TaskState task_state)
    {
        marker.Sprite = EasySpritesCollection.GetSprite(HUDTasksGUI.GetMarker(task_state.id));
        txt.Text = task_state.GetTaskText();
        NQL.EnsureLabelHasCorrectFont(txt, true);
        Get<Widget>()!.Height = txt.Height + 2;
    }
}
