namespace Hollowmere;

// Being hit: it flinches, and its behaviour may ask about it.
public sealed partial class BaseCharacterComponent
{
    private bool _was_damaged;
    private bool _ignore_was_damaged;

    /// <summary>Nothing ends what it is doing now.</summary>
    public bool ignores_blows => _ignore_was_damaged;

    /// <summary>The direction leads to the attacker, in degrees. For a bite that his coat has stopped, the keeper draws no sword.</summary>
    public void OnWasDamaged(float damage_direction, bool hurts = true)
    {
        if (!_ignore_was_damaged) _was_damaged = true;
        components.animator.SetFloat(WAS_DAMAGED_DIRECTION, MathF.Round(damage_direction / 90) * 90);
        components.animator.SetTrigger(WAS_DAMAGED);
        if (wgo.is_player && hurts) Flinch();
    }

    public bool WasDamaged(bool clear_flag)
    {
        var was_damaged = _was_damaged;
        if (clear_flag) _was_damaged = false;
        return was_damaged;
    }

    public void ChangeDamageFlagIgnoring(bool ignore) => (_ignore_was_damaged, _was_damaged) = (ignore, false);
}
