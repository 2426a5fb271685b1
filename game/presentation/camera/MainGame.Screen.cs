using Hollowmere.Engine;

namespace Hollowmere;

public partial class MainGame
{
    /// <summary>A phone's zoom begins from the size that the world's camera usually has.</summary>
    public static event Action<Camera, float>? usual_size_changed;

    /// <summary>Fits cameras, windows and streaming to a picture size; −1 is the present one.</summary>
    public void OnScreenSizeChanged(int w, int h)
    {
        if (w == -1) w = Screen.Width;
        if (h == -1) h = Screen.Height;
        Log.Info($"OnScreenSizeChanged ({w}, {h})");
        var config = ResolutionConfig.GetResolutionConfigOrNull(w, h);
        SetWorldCameraSize(h / config.pixel_size);
        if (gui_cam != null) gui_cam.HalfHeight = config.gui_screen_factor;
        IWindows.me?.RecalcScreenResolution(w, h);
        ChunkManager.RecalculateResolution(w, h);
    }

    private void SetWorldCameraSize(int half_height)
    {
        if (world_cam == null) return;
        world_cam.Node.GetOrAdd<CameraNearness>().SetUsual(half_height);
        usual_size_changed?.Invoke(world_cam, half_height);
    }
}
