/*
 * Hides the open windows while the controls are arranged and shows them again afterwards.
 * SuspendedWindows remembers between BeginEditing and EndEditing which ones were hidden here.
 */
using Hollowmere;

namespace Kestrune.Port;

// While the player moves the controls about, the open windows are out of sight but not closed.
public static partial class AndroidControlLayout
{
    private static readonly List<BaseGUI> SuspendedWindows = [];

    public static bool Editing { get; private set; }

    public static void BeginEditing(OptionsMenuGUI? menu)
    {
        if (Editing || menu is not { is_shown_and_top: true }) return;
        Initialize();
        Editing = true;
        HideWindowsForEditor();
    }

    /// <summary>Also those that have opened meanwhile.</summary>
    public static void HideWindowsForEditor()
    {
        foreach (var window in BaseGUI.opened_windows)
        {
            // A window that was already inactive isn't remembered, so EndEditing won't show it.
            if (!window.Node.Active) continue;
            if (!SuspendedWindows.Contains(window)) SuspendedWindows.Add(window);
            window.Node.SetActive(false);
        }
    }

    public static void EndEditing()
    {
        if (!Editing) return;
        Editing = false;
        foreach (var window in SuspendedWindows)
        {
            // A window that was closed during the editing stays closed.
            if (window == null || !window.is_shown || !BaseGUI.opened_windows.Contains(window)) continue;
            window.Node.SetActive(true);
            window.Get<AndroidResponsiveMenus>()?.InvalidateContent();
        }
        SuspendedWindows.Clear();
        // Set only hands moved places to the settings; the flush happens here, once for the whole
        // editing.
        Save();
        Report();
    }
}
