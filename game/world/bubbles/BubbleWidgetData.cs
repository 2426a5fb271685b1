using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One line of a bubble. Its class decides which <see cref="BubbleWidgetBase"/> draws it.</summary>
public abstract class BubbleWidgetData
{
    /// <summary>What a line is for in an object's bubble, and so its place there from top to bottom.</summary>
    public enum WidgetID
    {
        None = 0,
        HPProgress = 1,
        CraftingItem = 2,
        CraftingProgress = 3,
        Fishing = 4,
        Interaction = 5,
        Work = 6,
        Progress = 7,
        Quality = 8,
        Carrying = 9,
    }

    public WidgetID widget_id;

    /// <summary>An empty line takes no room.</summary>
    public virtual bool IsEmpty() => false;

    /// <summary>For lines that have an alignment of their own.</summary>
    public virtual void TrySetAlign(TextAlignment text_alignment)
    {
    }
}
