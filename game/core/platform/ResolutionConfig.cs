using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How big the world's pixels and the interface are on a screen of some size.</summary>
public sealed class ResolutionConfig(int w, int h)
{
    private const int LARGE_WINDOWS_FIT = 750;

    private static readonly List<ResolutionConfig> _available_resolutions = [];

    public readonly int x = w;
    public readonly int y = h;

    /// <summary>Screen pixels for a pixel of the world.</summary>
    public int pixel_size = 2;

    /// <summary>Below 1 on a screen that is less high than the large windows were drawn for.</summary>
    public float large_gui_scale = 1;

    /// <summary>Interface units for a screen pixel.</summary>
    public float gui_screen_factor = 0.5f;

    public static ResolutionConfig CreateMobileReference(int width, int height)
    {
        var config = new ResolutionConfig(width, height);
        if (height < LARGE_WINDOWS_FIT) config.large_gui_scale = height / (float)LARGE_WINDOWS_FIT;
        config.pixel_size = InterfaceRoot.PixelsOn(width, height);
        config.gui_screen_factor = config.pixel_size == 3 ? 0.3333f : 1f / config.pixel_size;
        return config;
    }

    public static ResolutionConfig GetResolutionConfigOrNull(int width, int height) => CreateMobileReference(width, height);

    public static void InitResolutions()
    {
        Log.Info("InitResolutions");
        _available_resolutions.Clear();
        foreach (var (width, height) in Window.Sizes)
        {
            var config = CreateMobileReference(width, height);
            _available_resolutions.Add(config);
            Log.Info($"Available: {width}x{height}, scale = {config.pixel_size}");
        }
    }

    public static string[] GetResolutionsStringArray() => [.. _available_resolutions.Select(config => config.GetResolutionName())];

    public static ResolutionConfig GetResolutionByIndex(int i) => _available_resolutions[i];

    public bool IsHardwareSupported()
    {
        if (_available_resolutions.Exists(config => config.x == x && config.y == y)) return true;
        Log.Warning($"Resolution {x}x{y} is not supported.");
        return false;
    }

    /// <summary>Red where the large windows are short of room.</summary>
    public string GetResolutionName()
    {
        var name = $"{x}x{y}";
        return large_gui_scale < 0.99f ? $"[c][ff5050]{name}[-][/c]" : name;
    }

    public override string ToString() => $"ResolutionConfig [{x}x{y}, pixel_size={pixel_size}]";
}
