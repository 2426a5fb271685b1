using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Takes away what a window drew before. What is destroyed at the frame's end must take no room until then.</summary>
public static class NodeRemoval
{
    public static void Remove(this Node node)
    {
        node.SetActive(false);
        node.Destroy();
    }

    public static void RemoveAndClear(this List<Node> nodes)
    {
        foreach (var node in nodes) node.Remove();
        nodes.Clear();
    }

    public static void RemoveAndClear<T>(this List<T> parts) where T : Behaviour
    {
        foreach (var part in parts) part.Node.Remove();
        parts.Clear();
    }
}
