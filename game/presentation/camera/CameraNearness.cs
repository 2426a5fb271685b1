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

    /// <summary>Half the height of the view before a phone's zoom, and what that multiplies it by.</summary>
    private float? _unzoomed;
    private float _zoom = 1;

    private Camera _camera => Get<Camera>()!;
    private float Usual => _usual ??= _camera.HalfHeight;

    /// <summary>How much of the world play shows. A scene that is close now stays so.</summary>
    public void SetUsual(float half_height)
    {
        _usual = half_height;
        ComeTo(_is_close, true);
    }

    /// <summary>Shows this part of what it would: a scene goes on coming closer, or going back, meanwhile.</summary>
    public void Zoom(float part)
    {
        _zoom = part;
        Show(_unzoomed ?? Usual);
    }

    public void ComeTo(bool close, bool at_once = false)
    {
        _is_close = close;
        var (before, half_height) = (_unzoomed ?? Usual, close ? Close(Usual) : Usual);
        _approach.Kill();
        if (at_once) Show(half_height);
        else if (before != half_height) _approach = Tween.Value(this, before, half_height, APPROACH, static (nearness, now) => nearness.Show(now)).Ease(Ease.InOutSine);
    }

    private void Show(float half_height) => (_unzoomed, _camera.HalfHeight) = (half_height, half_height * _zoom);

    /// <summary>A pixel of art fills whole pixels of the window, near as well as far.</summary>
    private float Close(float usual)
    {
        var pixels = Screen.Height * _camera.ArtPixel / (2 * usual);
        var more = MathF.Round(pixels * CLOSER);
        return more > 0 ? usual * pixels / more : usual;
    }
}
