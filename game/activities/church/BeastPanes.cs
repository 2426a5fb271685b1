using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The mended panes of the church window. Each hangs below it under its beast's name, and shines once the window's "lit_" and that name is set.</summary>
public sealed class BeastPanes : Behaviour
{
    private (Node Pane, string Flag)[] _panes = [];

    protected override void OnWake() => _panes = [.. Enumerable.Range(0, Node.ChildCount).Select(i => (Node.Child(i), "lit_" + Node.Child(i).Name))];

    protected override void OnUpdate()
    {
        if (Node.GetAbove<WorldGameObject>() is not { } window) return;
        foreach (var (pane, flag) in _panes) pane.TrySetActive(window.GetParam(flag) > 0);
    }
}
