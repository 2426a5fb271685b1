using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps its node switched on, or off, whoever switches it.</summary>
public sealed class AlwaysActiveOrInactive : Behaviour
{
    public bool should_be_active = true;

    public void UpdateState() => Node.SetActive(should_be_active);

    protected override void OnEnable() => UpdateState();
    protected override void OnUpdate() => UpdateState();
}
