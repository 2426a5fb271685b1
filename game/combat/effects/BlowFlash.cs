using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Stands beside a picture: whoever is hit is nothing but light for a moment.</summary>
public sealed class BlowFlash : Behaviour
{
    private const string SHADER = "flash_thing";
    private const float LENGTH = 0.08f;

    private SpriteView? _picture;
    private float _left;

    public void Begin()
    {
        _picture ??= Get<SpriteView>();
        _left = LENGTH;
        _picture?.Shader = Shader.Named(SHADER);
        Enabled = true;
    }

    protected override void OnUpdate()
    {
        _left -= Time.UnscaledDelta;
        if (_left > 0) return;
        _picture?.Shader = null;
        Enabled = false;
    }

    protected override void OnDisable() => _picture?.Shader = null;
}
