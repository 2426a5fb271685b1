using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The lessons that the player has had, to be read again. Each page of <see cref="TutorialGUI"/> has its entry by itself.</summary>
public sealed class TutorialWindowsGUI : BaseTutorialGUI
{
    /// <summary>The entry that the others are copies of.</summary>
    public TutorialItemGUI item_prefab = null!;
    public Node nothing_yet = null!;

    private GamepadNavigationItem? _stored_focus;

    public override void Init()
    {
        foreach (var page in GUIElements.me.tutorial.pages.Where(static page => page.Name != TutorialGUI.CONTROLS_PC))
        {
            var item = item_prefab.Node.Copy(item_prefab.Node.Parent, active: true).Get<TutorialItemGUI>()!;
            (item.Node.Name, item.locale_token, item.tutorial_window_obj) = (page.Name, page.Name, page);
        }
        item_prefab.Node.SetParent(null, keepWorld: false);
        item_prefab.Node.Destroy();
        base.Init();
    }

    public override void Open()
    {
        foreach (var item in items) item.Node.SetActive(item.tutorial_window_obj is not { } page || IsListed(page.Name));
        nothing_yet.SetActive(!Array.Exists(items, static item => item.Node.ActiveSelf));
        base.Open();
        if (_stored_focus is { available: true }) gamepad_controller?.SetFocusedItem(_stored_focus);
        _stored_focus = null;
    }

    /// <summary>Back from a page, the focus is where it was.</summary>
    public override void OnAboveWindowClosed() => Open();

    public void OnBackBtnClicked() => OnClosePressed();

    /// <summary>The page lies above the list, which goes out of sight meanwhile.</summary>
    public void OnPressedTutorialWindowOpen()
    {
        _stored_focus = gamepad_controller?.focused_item;
        Node.SetActive(false);
    }

    /// <summary>What has been taught. The page of the keys is always there, but not for fingers, which have none.</summary>
    private static bool IsListed(string page) => page == TutorialGUI.CONTROLS ? !SnorvInput.touch_controls_active : TutorialGUI.WasShown(page);
}
