namespace Hollowmere;

/// <summary>A tutorial window: a column of pages to choose from.</summary>
public abstract class BaseTutorialGUI : BaseEntriesGUI<TutorialItemGUI>
{
    protected override void InitItem(TutorialItemGUI item) => item.Init(this);

    protected override bool IsVisible(TutorialItemGUI item) => item.Node.ActiveSelf;
}
