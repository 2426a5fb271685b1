using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps a scene outside the world on whole screen pixels.</summary>
public sealed class TitleScreenCamera : Behaviour
{
    /// <summary>In art pixels. A display that stands upright sees no further than the ground reaches.</summary>
    private const int GROUND_HEIGHT = 768;

    private Camera? _cam;
    private int _fitted_height;

    protected override void OnUpdate()
    {
        if (Screen.Height == _fitted_height) return;
        _cam ??= Get<Camera>();
        if (_cam == null) return;
        _fitted_height = Screen.Height;
        var pixel_size = ResolutionConfig.GetResolutionConfigOrNull(Screen.Width, Screen.Height).pixel_size;
        _cam.HalfHeight = _fitted_height / MathF.Max(pixel_size, MathF.Ceiling(_fitted_height / (float)GROUND_HEIGHT));
    }
}
