using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Becomes a copy of a template, in its own place.</summary>
public sealed class SimplifiedNonWGO : SimplifiedObject
{
    public Node? template;

    public override Node? Restore()
    {
        if (template is null || Node.IsDestroyed) return null;
        // What takes part in streaming starts switched off, and appears once the camera is near.
        var copy = template.Copy(Node.Parent, active: template.Get<ChunkedGameObject>() is null && template.ActiveSelf);
        copy.Name = Node.Name;
        (copy.LocalPosition, copy.LocalScale, copy.LocalRotation) = (Node.LocalPosition, Node.LocalScale, Node.LocalRotation);
        if (copy.Get<ChunkedGameObject>() is { } chunk)
        {
            chunk.ResetAtTheBeginning();
            chunk.Enter();
        }
        Node.DestroyNow();
        return copy;
    }
}
