using Hollowmere.Engine;

namespace Hollowmere;

public static partial class NQCommons
{
    /// <summary>At the end of the frame.</summary>
    public static void Destroy(Node? o) => o.Alive()?.Destroy();

    public static void SetLayerRecursively(Node obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Children) SetLayerRecursively(child, layer);
    }

    /// <summary>The first object of a name below the active roots, switched off or not.</summary>
    public static Node? GameObjectHardFind(string str)
    {
        foreach (var scene in Scenes.Loaded.Prepend(Scenes.Lasting))
        {
            foreach (var root in scene.RootNodes)
            {
                var found = root.Active ? GameObjectHardFind(root, str) : null;
                if (found != null) return found;
            }
        }
        return null;
    }

    /// <summary>The object itself, or the first one below its children from a number on.</summary>
    public static Node? GameObjectHardFind(Node item, string str, int index = 0)
    {
        if (item.Name == str) return item;
        for (var i = index; i < item.ChildCount; i++)
        {
            if (GameObjectHardFind(item.Child(i), str) is { } found) return found;
        }
        return null;
    }

    public static Node? GameObjectHardFind(string str, string parent) =>
        GameObjectHardFind(parent) is { } found ? GameObjectHardFind(found, str) : null;
}
