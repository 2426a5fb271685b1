using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Looks after all auras, once a frame.</summary>
public sealed class AurasManager : Behaviour
{
    public static void DoAurasCalculation() => AuraEmitter.ProcessAurasCalculation();

    protected override void OnUpdate() => DoAurasCalculation();
}
