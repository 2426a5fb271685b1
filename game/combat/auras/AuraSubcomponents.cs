using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One aura, at the side that radiates it or at the side that feels it.</summary>
public abstract class AuraSubcomponentBase(string aura_id)
{
    private AuraDefinition? _aura;

    public string aura_id { get; } = aura_id;

    public AuraDefinition? aura => _aura ??= GameBalance.me.GetDataOrNull<AuraDefinition>(aura_id);
}

public sealed class AuraEmitSubcomponent(string aura_id) : AuraSubcomponentBase(aura_id);

/// <summary>What somebody does about an aura that he stands in.</summary>
public sealed class AuraReceiveSubcomponent(AuraReceiver aura_receiver, string aura_id) : AuraSubcomponentBase(aura_id)
{
    public Action? on_aura_appeared;
    public Action? on_aura_disappeared;

    private double _aura_time;
    private double _last_update_time;

    /// <summary>A tick has no effect of its own; it only says so.</summary>
    public void Update()
    {
        _aura_time += Time.Now - _last_update_time;
        _last_update_time = Time.Now;
        if (aura is not { } definition || _aura_time <= definition.time_tick) return;
        _aura_time -= definition.time_tick;
        if (aura_receiver.GetAuraParam(aura_id) > 0) Log.Info($"The aura {aura_id} ticks");
    }

    public void OnAuraAppeared()
    {
        on_aura_appeared?.Invoke();
        BuffsLogics.TellOfChange();
        (_aura_time, _last_update_time) = (0, Time.Now);
        Log.Info($"OnAuraAppeared {aura_id}");
    }

    public void OnAuraDisappeared()
    {
        on_aura_disappeared?.Invoke();
        BuffsLogics.TellOfChange();
        Log.Info($"OnAuraDisappeared {aura_id}");
    }
}
