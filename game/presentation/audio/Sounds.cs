using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The short sounds, each at most once a frame. Seam: those that have a place in the world.</summary>
public static partial class Sounds
{
    private static readonly HashSet<string> _played_sounds = [];
    private static int _played_frame;

    public enum ElementType
    {
        Unknown,
        Button,
        ItemCell,
    }

    public static bool WasAnySoundPlayedThisFrame() => _played_frame == Time.Frame && _played_sounds.Count > 0;

    public static void OnWindowOpened() => PlaySound("win_open");

    public static void OnClosePressed() => PlaySound("win_close");

    public static void OnGUIClick() => PlaySound("gui_click");

    public static void OnGUIHover(ElementType element_type) => PlaySound(element_type == ElementType.ItemCell ? "gui_hover_light" : "gui_hover");

    /// <summary>What has a place in the world is heard from the world camera.</summary>
    public static void Init() => Audio.Listener = MainGame.me.world_cam.Alive()?.Node;

    public static void PlaySound(string name)
    {
        if (GUIElements.gui_is_initializing) return;
        if (_played_frame != Time.Frame) _played_sounds.Clear();
        _played_frame = Time.Frame;
        if (_played_sounds.Add(name)) Audio.Play(name);
    }
}
