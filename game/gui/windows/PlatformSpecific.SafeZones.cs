using Hollowmere.Engine;

namespace Hollowmere;

public static partial class PlatformSpecific
{
    /// <summary>Keeps the interface clear of a phone's notch, by the same amount on both sides.</summary>
    public static void ApplyScreenSafeZones()
    {
        if (GUIElements.me?.screen_size_widget is not { } widget) return;
        var factor = ResolutionConfig.GetResolutionConfigOrNull(Screen.Width, Screen.Height).gui_screen_factor;
        var inset = Math.Max(Screen.SafeArea.X, Screen.Width - Screen.SafeArea.Right);
        var unit = (int)MathF.Round(1 / factor);
        widget.Width = (int)(factor * Screen.Width) - (int)(inset * 2 / unit);
    }
}
