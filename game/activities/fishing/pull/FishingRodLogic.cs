using Hollowmere;

namespace Fishing;

/// <summary>The zone that the player holds over the fish: it falls, and each press of the key kicks it up.</summary>
public sealed class FishingRodLogic(FishingRodPreset preset)
{
    private const float BOUNCE = 0.25f;
    private const float LAZY_BOUNCE = 0.05f;

    private readonly FishingRodPreset _rod_preset = preset;
    private readonly float _max_height = FishLogic.SCALE - preset.rect_size;
    private float _pos;
    private float _v;
    private bool _pulling_fish;

    public float rect_size => _rod_preset.rect_size;

    /// <summary>One step further; the answer is the zone's lower end.</summary>
    public float CalculateRodPos()
    {
        var held = SnorvInput.GetKey(GameKey.MiniGameAction);
        if (held && !_pulling_fish) Sounds.PlaySound("fishing_reel_short");
        Accelerate(held);
        _pos += _v * FishLogic.STEP;
        if (_pos > _max_height) (_pos, _v) = (_max_height, 0);
        else if (_pos < 0) Bounce();
        _pulling_fish = held;
        return _pos;
    }

    private void Accelerate(bool held)
    {
        var acceleration = -_rod_preset.gravity;
        if (held)
        {
            acceleration += _rod_preset.force / _rod_preset.mass;
            if (!_pulling_fish) _v += _rod_preset.impulse / _rod_preset.mass;
        }
        if (_pos > 0) _v += acceleration * FishLogic.STEP;       // lying on the ground, it gathers no speed
    }

    private void Bounce()
    {
        (_pos, _v) = (0, -_v * BOUNCE);
        if (Math.Abs(_v) < _rod_preset.impulse * LAZY_BOUNCE / _rod_preset.mass) _v = 0;
    }
}
