/*
 * Hides which component lays out a node's children, and clears those children away. CheckInit
 * looks the component up once, and Reposition goes through it; the two DestroyChildren work on the
 * node alone.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One way to speak to whatever arranges this node's children.</summary>
public sealed class UITableOrGrid : Behaviour
{
    public enum Type { Table, Grid, SimpleTable }

    private bool _inited;
    private Arrangement? _arrangement;
    private SimpleUITable? _stable;

    public Type type { get; private set; }

    public void CheckInit()
    {
        if (_inited) return;
        _inited = true;
        _arrangement = Get<Arrangement>();
        _stable = Get<SimpleUITable>();
        // An Arrangement goes before a SimpleUITable. SimpleTable also stands for an Arrangement
        // of another kind, and for none at all.
        type = _arrangement switch { Table => Type.Table, Grid => Type.Grid, _ => Type.SimpleTable };
        if (_arrangement == null && _stable == null) Log.Error($"No table/grid component found on object {Node.Name}");
    }

    public void Reposition()
    {
        CheckInit();
        _arrangement?.Reposition();
        _arrangement?.RepositionLater();
        if (_arrangement == null) _stable?.Reposition();
    }

    public void DestroyChildren(params ReadOnlySpan<Node> exceptions)
    {
        // Backwards, so that a child that leaves cannot shift those still to come.
        for (var i = Node.ChildCount - 1; i >= 0; i--)
        {
            if (!exceptions.Contains(Node.Child(i))) Node.Child(i).Remove();
        }
    }

    public void DestroyChildren<T>(params ReadOnlySpan<T> exceptions) where T : Behaviour
    {
        for (var i = Node.ChildCount - 1; i >= 0; i--)
        {
            var child = Node.Child(i);
            // Children without a T stay, whether they are named as exceptions or not.
            if (child.Get<T>() == null) continue;
            var kept = false;
            foreach (var exception in exceptions) kept |= exception != null && exception.Node == child;
            if (!kept) child.Remove();
        }
    }
}
