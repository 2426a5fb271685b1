using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps a scene outside the world on whole screen pixels.</summary>
public sealed class TitleScreenCamera : Behaviour
{
    private Camera? _cam;

    protected override void OnUpdate()
    {
        _cam ??= Get<Camera>();
        if (_cam == null) return;
        var size = Screen.Height / (float)ResolutionConfig.GetResolutionConfigOrNull(Screen.Width, Screen.Height).pixel_size;
        if (MathF.Abs(_cam.HalfHeight - size) > 0.00001f) _cam.HalfHeight = size;
    }
}
