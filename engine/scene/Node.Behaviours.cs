using System.Collections.Immutable;
using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

// What a node does. Searches go in hierarchy order: the node itself, then each child with all below it.
public sealed partial class Node
{
    private Behaviour[] behaviours = [];

    /// <summary>As they are now; adding one later does not change this.</summary>
    public ImmutableArray<Behaviour> Behaviours => ImmutableCollectionsMarshal.AsImmutableArray(behaviours);

    public T Add<T>() where T : Behaviour, new() => (T)Begin(new T());

    /// <summary>The same for a class that is known by its name only.</summary>
    public Behaviour Add(Type type) => Begin((Behaviour)Activator.CreateInstance(type)!);

    private Behaviour Begin(Behaviour behaviour)
    {
        Attach(behaviour);
        behaviour.WakeIfActive();
        behaviour.RefreshRunning();
        return behaviour;
    }

    /// <summary>The node's first behaviour of a class, or of one derived from it.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var behaviour in behaviours) if (behaviour is T found && !behaviour.IsDestroyed) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Behaviour, new() => Get<T>() ?? Add<T>();

    public T? GetBelow<T>(bool inactiveToo = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        for (int i = 0; i < ChildCount; i++)
            if ((inactiveToo || children![i].activeSelf) && children![i].GetBelow<T>(inactiveToo) is { } found) return found;
        return null;
    }

    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node is not null; node = node.parent) if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Adds all behaviours of a class on this node and below it to a list that the caller keeps.</summary>
    public void GetAllBelow<T>(List<T> found, bool inactiveToo = false) where T : class
    {
        foreach (var behaviour in behaviours) if (behaviour is T match && !behaviour.IsDestroyed) found.Add(match);
        for (int i = 0; i < ChildCount; i++) if (inactiveToo || children![i].activeSelf) children![i].GetAllBelow(found, inactiveToo);
    }

    public List<T> GetAllBelow<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        GetAllBelow(found, inactiveToo);
        return found;
    }

    internal void Attach(Behaviour behaviour)
    {
        behaviour.Node = this;
        behaviour.Kind = BehaviourKind.Of(behaviour.GetType());
        behaviours = [.. behaviours, behaviour];
    }

    /// <summary>Takes over the freshly made behaviours of a copy in one go.</summary>
    internal void AttachAll(Behaviour[] all)
    {
        foreach (var behaviour in all) behaviour.Node = this;
        behaviours = all;
    }

    internal void Detach(Behaviour behaviour) => behaviours = Array.FindAll(behaviours, b => !ReferenceEquals(b, behaviour));
}
