/*
 * Fills one row of the errand list, which HUDTasksGUI copies from a prefab and later finds again
 * by linked_task.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One errand.</summary>
public sealed class HUDTaskItemGUI : Behaviour
{
    private const int MARGIN = 8;

    public Label txt = null!;
    public Picture quest_marker = null!;

    public Node marker_point => quest_marker.Node;
    public KnownNPC.TaskState? linked_task { get; private set; }

    public void Draw(KnownNPC.TaskState task)
    {
        linked_task = task;
        quest_marker.Sprite = EasySpritesCollection.GetSprite(HUDTasksGUI.GetMarker(task.id));
        txt.Text = task.GetTaskText();
        NQL.EnsureLabelHasCorrectFont(txt, true);
        // Must follow text and font, which decide the label's height: 30 gives a row of 38.
        Get<Widget>()!.Height = txt.Height + MARGIN;
    }
}
