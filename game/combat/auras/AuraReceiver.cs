/*
 * Compares the auras in reach now with those it stood in before. AuraEmitter's calculation empties
 * _felt through BeginToFeel, fills it through Feel, and calls TellChanges once all receivers have
 * been measured. TellChanges then brings auras in line with _felt and tells the matching
 * subcomponents, departures before arrivals.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Feels the auras around it: each is told once when it begins and once when it ends.</summary>
public sealed class AuraReceiver : WorldGameObjectComponentBase
{
    internal static readonly List<AuraReceiver> all = [];

    /// <summary>Those that it stands in, the oldest first.</summary>
    public readonly List<string> auras = [];

    private readonly List<string> _felt = [];
    private readonly List<AuraReceiveSubcomponent> _aura_receivers = [];

    public void Register() => all.Add(this);

    public void Unregister() => all.Remove(this);

    public AuraReceiveSubcomponent AddAuraReceiverSubcomponent(string aura_id)
    {
        // One subcomponent for each id: whoever asks again gets the same one, with the callbacks
        // already set on it.
        var known = _aura_receivers.Find(receiver => receiver.aura_id == aura_id);
        if (known is null) _aura_receivers.Add(known = new(this, aura_id));
        return known;
    }

    public void Clear() => _aura_receivers.Clear();

    public void Update()
    {
        foreach (var receiver in _aura_receivers) receiver.Update();
    }

    /// <summary>1 within the aura, however many radiate it; else 0.</summary>
    public float GetAuraParam(string aura_id) => auras.Contains(aura_id) ? 1 : 0;

    internal void BeginToFeel() => _felt.Clear();

    internal void Feel(string aura_id)
    {
        // Two emitters of one aura count once, so walking from one into the other's reach changes
        // nothing.
        if (!_felt.Contains(aura_id)) _felt.Add(aura_id);
    }

    internal void TellChanges()
    {
        // Backwards, since RemoveAt moves up what follows. With auras a, b and _felt b, c, a goes
        // here and c is added below.
        for (var i = auras.Count - 1; i >= 0; i--)
        {
            if (_felt.Contains(auras[i])) continue;
            var gone = auras[i];
            // Removed before anybody is told, so that GetAuraParam already gives 0 in their
            // callbacks.
            auras.RemoveAt(i);
            Log.Info($"AuraReceiver.OnAuraRemoved {gone}");
            foreach (var receiver in _aura_receivers) if (receiver.aura_id == gone) receiver.OnAuraDisappeared();
        }
        foreach (var id in _felt)
        {
            if (auras.Contains(id)) continue;
            auras.Add(id);
            Log.Info($"AuraReceiver.OnAuraAppeared {id}");
            foreach (var receiver in _aura_receivers) if (receiver.aura_id == id) receiver.OnAuraAppeared();
        }
    }
}
