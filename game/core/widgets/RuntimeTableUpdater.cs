using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A row that is switched off: the tables around it close the gap.</summary>
public sealed class RuntimeTableUpdater : Behaviour
{
    protected override void OnDisable()
    {
        Above<Table>(static t => t.Reposition());
        Above<SimpleUITable>(static t => t.Reposition());
        Above<Grid>(static g => g.Reposition());
    }

    private void Above<T>(Action<T> act) where T : Behaviour
    {
        for (var node = Node.Parent; node is { Active: true }; node = node.Parent)
        {
            if (node.Get<T>() is { } found) act(found);
        }
    }
}
