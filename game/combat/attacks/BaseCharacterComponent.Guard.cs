using Hollowmere.Engine;

namespace Hollowmere;

// Between two strokes the keeper keeps his sword up for a while, and a blow makes him flinch.
public partial class BaseCharacterComponent
{
    private const string ON_GUARD = "on_guard";
    private const string FLINCHES = "flinches";
    private const float WARY = 2.5f;
    private const float FLINCH = 0.15f;

    private double _fought_at = -WARY;
    private double _hurt_at = -FLINCH;
    private bool _is_on_guard;
    private bool _flinches;

    private void UpdateGuard()
    {
        var is_on_guard = Time.Now - _fought_at < WARY && wgo.GetEquippedWeapon() is not null && !has_overhead && !PlayerControlIsDisabled();
        var flinches = Time.Now - _hurt_at < FLINCH;
        if (is_on_guard != _is_on_guard) components.animator.SetBool(ON_GUARD, _is_on_guard = is_on_guard);
        if (flinches != _flinches) components.animator.SetBool(FLINCHES, _flinches = flinches);
    }

    private void Flinch()
    {
        _fought_at = _hurt_at = Time.Now;
        if (attack is not { performing: true }) ShowBlade();           // a sword that has just broken is swung to the end
    }
}
