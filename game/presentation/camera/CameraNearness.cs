using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Scenes come closer than play does, so that faces can be read.</summary>
public sealed class CameraNearness : Behaviour
{
    private const float CLOSER = 1.5f;
    private const float APPROACH = 1.4f;

    private float? _usual;
    private bool _is_close;
    private Tween _approach;

    private Camera _camera => Get<Camera>()!;

    /// <summary>How much of the world play shows. A scene that is close now stays so.</summary>
    public void SetUsual(float half_height)
    {
        _usual = half_height;
        ComeTo(_is_close, true);
    }

    public void ComeTo(bool close, bool at_once = false)
    {
        _is_close = close;
        var usual = _usual ??= _camera.HalfHeight;
        var half_height = close ? Close(usual) : usual;
        _approach.Kill();
        if (at_once) _camera.HalfHeight = half_height;
        else if (_camera.HalfHeight != half_height)
            _approach = Tween.Value(_camera, _camera.HalfHeight, half_height, APPROACH, static (camera, now) => camera.HalfHeight = now).Ease(Ease.InOutSine);
    }

    /// <summary>A pixel of art fills whole pixels of the window, near as well as far.</summary>
    private float Close(float usual)
    {
        var pixels = Screen.Height * _camera.ArtPixel / (2 * usual);
        var more = MathF.Round(pixels * CLOSER);
        return more > 0 ? usual * pixels / more : usual;
    }
}
