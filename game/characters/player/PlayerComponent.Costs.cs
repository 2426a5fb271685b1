using Hollowmere.Engine;

namespace Hollowmere;

// What work costs. Small sums are shown once they make a whole point.
public sealed partial class PlayerComponent
{
    private const float BETWEEN_ENERGY_BUBBLES = 0.5f;

    private float _energy_spent_sum;
    private float _sanity_spent_sum;
    private double _last_need_energy_bubble_time = -BETWEEN_ENERGY_BUBBLES;

    public bool CheckEnergy(float need_energy) => need_energy <= wgo.energy;

    /// <summary>All or nothing; who has too little stops what he does.</summary>
    public bool TrySpendEnergy(float need_energy)
    {
        if (wgo.IsPlayerInvulnerable()) need_energy = 0;
        if (!CheckEnergy(need_energy))
        {
            var character = wgo.components.character;
            if (character.anim_state != CharAnimState.Fishing) character.SetAnimationState(CharAnimState.Idle);
            wgo.components.tool.StopUsingTool(true, true, false);
            ShowNeedEnergyBubble();
            return false;
        }
        _energy_spent_sum += need_energy;
        wgo.energy -= need_energy;
        if (_energy_spent_sum >= 1) ResetSpentCounters();
        return true;
    }

    public void ShowNeedEnergyBubble()
    {
        if (Time.Now - _last_need_energy_bubble_time < BETWEEN_ENERGY_BUBBLES) return;
        _last_need_energy_bubble_time = Time.Now;
        EffectBubblesManager.ShowImmediately(wgo.bubble_pos, NQL.L("not_enough_something", "(en)"), EffectBubblesManager.BubbleColor.Energy);
    }

    /// <summary>Asked in each frame before he works.</summary>
    public bool IsEnoughEnergyToWork()
    {
        if (wgo.components.interaction.nearest is not { } target) return false;
        if (target.components.craft is { enabled: true, is_crafting: true, current_craft.is_auto: false } craft) return craft.CanSpendPlayerEnergy(wgo, Time.Delta);
        return target.components.hp.CanSpendPlayerEnergy(wgo, Time.Delta, false);
    }

    /// <summary>The last of it goes even when it isn't enough.</summary>
    public void SpendSanity(float need_sanity)
    {
        if (wgo.sanity < need_sanity)
        {
            wgo.sanity = 0;
            return;
        }
        wgo.sanity -= need_sanity;
        _sanity_spent_sum += need_sanity;
        if (_sanity_spent_sum > 1) EffectBubblesManager.ShowStackedSanity(wgo, -TakeWhole(ref _sanity_spent_sum));
    }

    /// <summary>Shows what has been spent since the last time.</summary>
    public void ResetSpentCounters()
    {
        if (_energy_spent_sum >= 1) EffectBubblesManager.ShowStackedEnergy(wgo, -TakeWhole(ref _energy_spent_sum));
    }

    private static int TakeWhole(ref float sum)
    {
        var whole = (int)sum;
        sum -= whole;
        return whole;
    }
}
