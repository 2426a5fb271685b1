using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An entry of the list of lessons: a page to open again, or something of its own.</summary>
public sealed class TutorialItemGUI : MenuEntryGUI
{
    /// <summary>The page that it opens, by its node's name.</summary>
    public Node? tutorial_window_obj;

    private BaseTutorialGUI? _menu;

    public void Init(BaseTutorialGUI menu)
    {
        _menu = menu;
        FindParts(OnOver);
        WidgetExtensions.InitEventTriggers(this, OnMouseOvered, null, OnMousePressed, clear_previous: true);
    }

    public override void Show() => OnOut(false);

    public void OnOver()
    {
        gamepad_frame?.Node.SetActive(true);
        _menu?.UpdatTip(true);
        SetGameKeysEnabled(true);
        if (!Sounds.WasAnySoundPlayedThisFrame()) Sounds.OnGUIHover(Sounds.ElementType.Button);
    }

    public override void OnOut(bool animate)
    {
        gamepad_frame?.Node.SetActive(false);
        SetGameKeysEnabled(false);
    }

    public void OnTutorialItemSelect()
    {
        on_pressed?.Run(Node);
        if (tutorial_window_obj is { } page)
        {
            GUIElements.me.tutorial_windows_gui.OnPressedTutorialWindowOpen();
            GUIElements.me.tutorial.Open(page.Name);
        }
        Sounds.OnGUIClick();
    }

    protected override void Choose() => OnTutorialItemSelect();
}
