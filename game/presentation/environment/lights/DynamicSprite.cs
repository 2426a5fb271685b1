using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A light of the picture that comes and goes with the hour: lit windows, lamps, glowing dust.</summary>
public sealed class DynamicSprite : Behaviour
{
    private const float A_SLEEP = 0.25f;

    public DynamicSpritePreset? preset;

    /// <summary>Seen like this while the player is indoors, whatever the hour.</summary>
    public bool inside_value_set;
    public float inside_value;

    private (SpriteView Sprite, float Alpha)[] _sprs = [];
    private (ParticleEmitter Dust, float Alpha)[] _prtcl_systems = [];
    private (PointLight Lamp, float Intensity)[] _lamps = [];
    private SpriteView? _below;

    /// <summary>In days; somebody has put it out, and will light it again.</summary>
    private float? _put_out;

    public bool is_lit => !is_out && preset?.EvaluateAlpha() > 0.5f;

    /// <summary>Another game may begin on an earlier day.</summary>
    private bool is_out => _put_out is { } then && MainGame.game_time - then is >= 0 and < A_SLEEP;

    public void PutOut() => _put_out = MainGame.game_time;

    protected override void OnStart()
    {
        _sprs = [.. Node.GetAllBelow<SpriteView>(true).Select(static sprite => (sprite, sprite.Alpha))];
        _prtcl_systems = [.. Node.GetAllBelow<ParticleEmitter>(true).Select(static dust => (dust, dust.Color.A))];
        _lamps = [.. Node.GetAllBelow<PointLight>(true).Select(static lamp => (lamp, lamp.Intensity))];
        _below = Node.Parent?.Get<SpriteView>();
    }

    /// <summary>A window pales with its house, when somebody stands behind it; so it comes after the others.</summary>
    protected override void OnLateUpdate()
    {
        var factor = inside_value_set && EnvironmentEngine.me is { data.state: EnvironmentEngine.State.Inside } ? inside_value : preset?.EvaluateAlpha() ?? 1;
        if (is_out) factor = 0;
        foreach (var (lamp, intensity) in _lamps) lamp.Intensity = factor * intensity;
        factor *= _below?.Alpha ?? 1;
        foreach (var (sprite, alpha) in _sprs) sprite.Alpha = factor * alpha;
        foreach (var (dust, alpha) in _prtcl_systems) dust.Color = dust.Color.WithAlpha(factor * alpha);
    }
}
