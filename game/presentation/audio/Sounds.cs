using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The short sounds, each at most once a frame. Those with a place in the world are heard by their distance from the camera.</summary>
public static partial class Sounds
{
    private const float FULL_WITHIN = 3.5f;
    private const float FADES_OVER = 6;
    private const float INAUDIBLE = 0.01f;

    private static readonly HashSet<string> _played_sounds = [];
    private static int _played_frame;

    public enum ElementType
    {
        Unknown,
        Button,
        ItemCell,
    }

    /// <summary>Windows open and close without a sound.</summary>
    public static bool ignore_window_sounds;

    public static bool WasAnySoundPlayedThisFrame() => _played_frame == Time.Frame && _played_sounds.Count > 0;

    public static void OnWindowOpened()
    {
        if (!ignore_window_sounds) PlaySound("win_open");
    }

    public static void OnClosePressed()
    {
        if (!ignore_window_sounds) PlaySound("win_close");
    }

    public static void OnGUIClick() => PlaySound("gui_click");
    public static void OnGUITabClick() => PlaySound("tab_click");
    public static void OnGUIHover(ElementType element_type) => PlaySound(element_type == ElementType.ItemCell ? "gui_hover_light" : "gui_hover");
    public static void OnToolEquip(bool equip) => PlaySound(equip ? "equip_tool" : "unequip_tool");

    /// <summary>Windows that are only being prepared make no sound.</summary>
    internal static bool are_muted;

    /// <summary>What has a place in the world is heard from the world camera.</summary>
    public static void Init() => Audio.Listener = MainGame.me.world_cam.Alive()?.Node;

    /// <summary>A sound too quiet to be heard is not played, and may still be played by somebody nearer.</summary>
    public static Playing PlaySound(string snd, Vector2? pos = null, bool force_play = false, float custom_distance = 0)
    {
        if (_played_frame != Time.Frame) _played_sounds.Clear();
        _played_frame = Time.Frame;
        if (are_muted || _played_sounds.Contains(snd)) return default;
        var volume = CalcSoundVolume(pos, custom_distance);
        if (volume <= INAUDIBLE && !force_play) return default;
        _played_sounds.Add(snd);
        return Audio.Play(snd, volume);
    }

    /// <summary>1 near the camera, 0 out of hearing. A custom distance widens the range, in tiles.</summary>
    public static float CalcSoundVolume(Vector2? pos, float custom_distance = 0)
    {
        if (pos is not { } place || MainGame.me.world_cam.Alive() is not { } camera) return 1;
        var beyond = (Vector2.Distance(camera.Node.Position, place) / SnorvConsts.GRID_SIZE) - FULL_WITHIN;
        return beyond <= 0 ? 1 : Math.Clamp(1 - (beyond / (custom_distance + FADES_OVER)), 0, 1);
    }
}
