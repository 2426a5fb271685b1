namespace Hollowmere.Engine;

/// <summary>How much room a part of the interface takes.</summary>
public static class Bounds
{
    /// <summary>The rectangle around all widgets on a node and below it, in another node's units; null when there are none.</summary>
    public static Rect? Of(Node node, Node space, bool inactiveToo = false)
    {
        Rect? all = null;
        Include(node, space, inactiveToo, ref all);
        return all;
    }

    /// <summary>The same for what lies below a node only.</summary>
    public static Rect? Below(Node node, Node space)
    {
        Rect? all = null;
        for (int i = 0; i < node.ChildCount; i++) if (node.Child(i).ActiveSelf) Include(node.Child(i), space, false, ref all);
        return all;
    }

    private static void Include(Node node, Node space, bool inactiveToo, ref Rect? all)
    {
        foreach (var behaviour in node.Behaviours)
        {
            if (behaviour is not Box { HasArea: true, Enabled: true } box) continue;
            var area = box.AreaIn(space);
            all = all?.Union(area) ?? area;
            if (box is Panel) return;                    // what it cuts off takes no room
        }
        for (int i = 0; i < node.ChildCount; i++) if (inactiveToo || node.Child(i).ActiveSelf) Include(node.Child(i), space, inactiveToo, ref all);
    }
}
