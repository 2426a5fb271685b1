/*
 * Passes one picture size on to the world camera, GUI camera, interface and chunks, so that they
 * all agree on it.
 */
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

public partial class MainGame
{
    /// <summary>Fits cameras, windows and streaming to a picture size; −1 is the present one.</summary>
    public void OnScreenSizeChanged(int w, int h)
    {
        if (w == -1) w = Screen.Width;
        if (h == -1) h = Screen.Height;
        Log.Info($"OnScreenSizeChanged ({w}, {h})");
        var config = ResolutionConfig.GetResolutionConfigOrNull(w, h);
        // A whole-number division: a height of 1080 with a pixel_size of 2 gives a half height of
        // 540.
        SetWorldCameraSize(h / config.pixel_size);
        if (gui_cam != null) gui_cam!.HalfHeight = config.gui_screen_factor;
        GUIElements.me?.RecalcScreenResolution(w, h);
        ChunkManager.RecalculateResolution(w, h);
    }

    private void SetWorldCameraSize(int half_height)
    {
        // Without a world camera this step is skipped, but the rest is still fitted.
        if (world_cam == null) return;
        world_cam!.Node.GetOrAdd<CameraNearness>().SetUsual(half_height);
        AndroidCameraZoom.NotifyNativeSize(world_cam, half_height);
    }
}
