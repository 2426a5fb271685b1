using Hollowmere.Engine;

namespace Hollowmere;

// Between two strokes the keeper keeps his sword up for a while, and a blow makes him flinch.
public partial class BaseCharacterComponent
{
    private const string ON_GUARD = "on_guard";
    private const string FLINCHES = "flinches";
    private const string DRAWN = "drawn";
    private const int BLADES = 3;
    private const float WARY = 4;
    private const float FLINCH = 0.15f;

    private double _fought_at = -WARY;
    private double _hurt_at = -FLINCH;
    private bool _flinches;
    private int _drawn = -1;                    // unknown at first: a saved figure may still stand on guard

    private void UpdateGuard()
    {
        var is_on_guard = Time.Now - _fought_at < WARY && wgo.GetEquippedWeapon() is not null && !has_overhead && !PlayerControlIsDisabled();
        var flinches = Time.Now - _hurt_at < FLINCH;
        if (flinches != _flinches) components.animator.SetBool(FLINCHES, _flinches = flinches);
        if (is_on_guard) ShowBlade();           // he may just have taken another
        var drawn = is_on_guard ? _blade + BLADES * _armour : 0;
        if (drawn == _drawn) return;
        _drawn = drawn;
        components.animator.SetBool(ON_GUARD, is_on_guard);
        components.animator.SetFloat(DRAWN, drawn);
    }

    private void Flinch()
    {
        _fought_at = _hurt_at = Time.Now;
        if (attack is not { performing: true }) ShowBlade();           // a sword that has just broken is swung to the end
    }
}
