using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps a scene outside the world on whole screen pixels.</summary>
public sealed class TitleScreenCamera : Behaviour
{
    private Camera? _cam;
    private int _fitted_height;

    protected override void OnUpdate()
    {
        if (Screen.Height == _fitted_height) return;
        _cam ??= Get<Camera>();
        if (_cam == null) return;
        _fitted_height = Screen.Height;
        _cam.HalfHeight = _fitted_height / (float)ResolutionConfig.GetResolutionConfigOrNull(Screen.Width, Screen.Height).pixel_size;
    }
}
