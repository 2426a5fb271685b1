/*
 * Turns presses of the attack key into strokes. ProcessAttack notes the time of a press, and
 * Strike begins an attack with OnPlayersAttackPerformed as its callback. When that attack ends,
 * the callback strikes again if a press is still fresh, so a row of strokes runs on from one
 * callback to the next.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The keeper's sword. A press counts for a quarter of a second, so that one stroke can follow the other.
public partial class BaseCharacterComponent
{
    private const float RE_ACTION = 0.25f;

    private double _last_pressed_attack_time = -1;

    public bool repeat_action => Time.Now - _last_pressed_attack_time < RE_ACTION;

    private bool ProcessAttack()
    {
        if (movement_state == MovementState.Dash) return false;
        var pressed = SnorvInput.GetKeyDown(GameKey.Attack);
        // Noted even in mid-stroke: with a press at 10.0, a stroke that ends at 10.2 is followed
        // by another, one that ends at 10.3 isn't.
        if (pressed && CheckEnegryForPlayerAtack()) _last_pressed_attack_time = Time.Now;
        if (pressed && MainGame.me.dungeon_root.Alive() is { dungeon_is_loaded_now: true } && wgo.GetEquippedWeapon() is null) MissWeapon();
        if (attack is { performing: true }) return true;
        if (!pressed && !repeat_action) return false;
        if (!playing_work_animation && wgo.GetEquippedWeapon() is not null)
        {
            if (!CheckEnegryForPlayerAtack()) return false;
            Strike();
        }
        var strikes = attack is { performing: true };
        if (has_overhead) DropOverheadItem(to_right: strikes);
        return strikes;
    }

    /// <summary>Says where one could be had.</summary>
    public void MissWeapon() => wgo.Say(wgo.FindSpare(ItemDefinition.EquipmentType.Sword) is null ? "no_sword_bubble" : "sword_in_bag_bubble");

    private void Strike()
    {
        Log.Info("ATTACK!!!");
        ProcessDirection(SnorvInput.GetDirection());
        SetWeaponGraphics((int)ItemDefinition.ItemType.Sword);
        // Perform refuses while an attack is running; then there is neither guard nor sound.
        if (attack?.Perform(_anim_direction, 0, OnPlayersAttackPerformed, true) != true) return;
        _fought_at = Time.Now;
        CheckPossibleStopWalking();
        Audio.Play("sword_swing", place: tf.Position);
    }

    /// <summary>
    /// Stop has already cleared performing when it calls this, so Strike can begin the next attack
    /// at once.
    /// </summary>
    public void OnPlayersAttackPerformed(bool success)
    {
        if (repeat_action && wgo.GetEquippedWeapon() is not null && !PlayerControlIsDisabled())
        {
            // Uses up the press, so that it doesn't prolong the row again.
            _last_pressed_attack_time = 0;
            Strike();
        }
        else SetWeaponGraphics(0);
    }

    private bool CheckEnegryForPlayerAtack()
    {
        // A cost is a negative number: with -2, at least 2 energy is needed.
        if (!wgo.is_player || wgo.GetEquippedWeapon()?.definition?.params_on_use is not { } cost || wgo.energy >= -cost.Get("energy")) return true;
        EffectBubblesManager.ShowImmediately(wgo.bubble_pos, NQL.L("not_enough_something", "(en)"), EffectBubblesManager.BubbleColor.Energy);
        return false;
    }
}
