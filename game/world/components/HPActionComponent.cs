using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The object's hit points: work and blows wear them down, and at zero the object's end begins.</summary>
public sealed partial class HPActionComponent : WorldGameObjectComponent
{
    private const string HP_INITED = "hp_inited";
    private const float SMALLEST_DAMAGE = 0.01f;

    private bool _was_inited_once;
    private bool _hp_was_positive;

    public override int GetExecutionOrder() => 11;

    public override bool HasUpdate() => true;

    public override void StartComponent()
    {
        base.StartComponent();
        InitComponent();
    }

    /// <summary>A new object gets its values from its kind, a restored one keeps its own.</summary>
    public override void InitComponent()
    {
        if (wgo?.obj_def is not { } definition) return;
        var is_new = !wgo.is_player && wgo.GetParamInt(HP_INITED) == 0;
        if (is_new) TakeValuesOf(definition);
        // One that was saved while dying comes back without hit points, and still has to die.
        var is_dying_since_save = !is_new && !_was_inited_once && !wgo.is_player && HasHPInDefinition();
        if (is_new || wgo.hp > 0 || is_dying_since_save) _hp_was_positive = wgo.hp > 0 || is_dying_since_save;
        _was_inited_once = true;
    }

    public override void UpdateComponent(float delta_time)
    {
        if (wgo.hp > 0)
        {
            _hp_was_positive = true;
            return;
        }
        if (!_hp_was_positive) return;
        _hp_was_positive = false;
        wgo.hp = 0;
        wgo.DoPreZeroHPActivity();
    }

    public bool HasHPInDefinition()
    {
        if (wgo.obj_def is not null) return GetMaxHP() > 0;
        Log.Error($"Probably obj_def is null for object id = {wgo.obj_id}");
        return false;
    }

    public float GetMaxHP() => wgo.obj_def!.hp.has_expression ? wgo.obj_def.hp.EvaluateFloat(wgo) : 0;

    /// <summary>The share of hit points that is gone; -1 when none is.</summary>
    public float GetHPProgress()
    {
        var left = Math.Max(0, wgo.hp);
        var full = GetMaxHP();
        return full.EqualsTo(left) ? -1 : (full - left) / full;
    }

    /// <summary>A blow, softened by armour. Death is noticed at the next update.</summary>
    public void DecHP(float value)
    {
        var damage = wgo.is_player ? SoftenForPlayer(value) : SoftenForObject(value);
        if (wgo.IsPlayerInvulnerable()) damage = 0;
        wgo.hp -= damage;
        if (damage > 0) EffectBubblesManager.ShowStackedHP(wgo, -damage);
        if (wgo.obj_def is { } definition && definition.IsCharacter() && wgo.hp > 0) EnemiesHPBarsManager.AddIfNeeded(wgo);
    }

    private float SoftenForObject(float value)
    {
        var damage = wgo.obj_def!.damage_factor * value;
        return Math.Max(0, damage > 0 ? damage - wgo.obj_def.armor : damage);
    }

    private float SoftenForPlayer(float value)
    {
        if (value <= 0) return 0;
        var armor = ArmorOf(ItemDefinition.EquipmentType.HeadArmor) + ArmorOf(ItemDefinition.EquipmentType.BodyArmor) + wgo.GetParam("add_armor");
        return Math.Max(0, value - armor);
    }

    private float ArmorOf(ItemDefinition.EquipmentType place) => wgo.GetEquippedItem(place)?.definition?.armor ?? 0;

    private void TakeValuesOf(ObjectDefinition definition)
    {
        wgo.hp = GetMaxHP();
        for (var i = 0; i < ObjectDefinition.MAX_DAMAGE_TYPES; i++)
        {
            var damage = definition.Damage(i);
            if (Math.Abs(damage) >= SMALLEST_DAMAGE) wgo.SetParam(i == 0 ? ObjectDefinition.DAMAGE : $"{ObjectDefinition.DAMAGE}_{i}", damage);
        }
        wgo.SetParam(HP_INITED, 1);
    }
}
