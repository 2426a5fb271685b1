namespace Hollowmere;

/// <summary>Radiates auras. Whoever stands within their radius feels them.</summary>
public sealed class AuraEmitter : WorldGameObjectComponentBase
{
    private static readonly List<AuraEmitter> _all = [];

    private readonly List<AuraEmitSubcomponent> _auras = [];

    public void Register() => _all.Add(this);

    public void Unregister() => _all.Remove(this);

    public void AddAura(string aura_id)
    {
        if (!_auras.Exists(aura => aura.aura_id == aura_id)) _auras.Add(new(aura_id));
    }

    public void Clear() => _auras.Clear();

    /// <summary>Finds out who stands in what, and tells those for whom that has changed.</summary>
    public static void ProcessAurasCalculation()
    {
        if (AuraReceiver.all.Count == 0) return;
        foreach (var receiver in AuraReceiver.all)
        {
            receiver.BeginToFeel();
            foreach (var emitter in _all)
                foreach (var aura in emitter._auras)
                    if (aura.aura is { } kind && emitter.tf.Position.GridDistTo(receiver.tf.Position, SnorvConsts.GRID_SIZE) <= kind.radius) receiver.Feel(aura.aura_id);
        }
        for (var i = 0; i < AuraReceiver.all.Count; i++) AuraReceiver.all[i].TellChanges();          // who is told may go
    }
}
