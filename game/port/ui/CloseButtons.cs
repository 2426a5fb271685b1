using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>A window's cross is small; on a phone a thumb hits it all the same.</summary>
public static class CloseButtons
{
    private const string Cross = "close";

    public static void Begin() => BaseGUI.on_window_opened += OnWindowOpened;

    public static Node? Find(BaseGUI window) => Find(window.Node);

    /// <summary>The screen may be another one than last time.</summary>
    public static void OnWindowOpened(BaseGUI window)
    {
        if (Find(window) is { } cross) FingerRoom.Give(cross);
    }

    private static Node? Find(Node node)
    {
        if (node.Name == Cross && node.Get<Button>() is not null) return node;
        foreach (var child in node.Children) if (child.ActiveSelf && Find(child) is { } found) return found;
        return null;
    }
}
