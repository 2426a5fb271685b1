/*
 * Switches, copies, finds and destroys scene nodes and behaviours, tolerating missing ones in most
 * helpers. Switching turns a destroyed object into null through Alive and then does nothing, while
 * copying and most destroying log an error. The behaviour overloads lead to the behaviour's node,
 * except where only the component itself is to go.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Scene objects and their behaviours. A destroyed one counts as missing.
public static partial class ExtentionTools
{
    public static void Activate(this Node? obj) => obj.TrySetActive(true);

    public static void Deactivate(this Node? obj) => obj.TrySetActive(false);

    /// <summary>
    /// Alive must come first: the ?. operator tests only the reference and would still call into a
    /// destroyed node.
    /// </summary>
    public static void TrySetActive(this Node? go, bool active) => go.Alive()?.SetActive(active);

    public static void Activate(this Behaviour? behaviour) => behaviour.SetActive(true);

    public static void Deactivate(this Behaviour? behaviour) => behaviour.SetActive(false);

    /// <summary>Switches the behaviour's whole object.</summary>
    public static void SetActive(this Behaviour? behaviour, bool active) => behaviour.Alive()?.Node.SetActive(active);

    public static Node GetFirstParent(this Node go) => go.Root;

    /// <summary>Keeps the depth.</summary>
    public static void SetXY(this Node tf, Vector2 pos) => tf.Position = pos;

    /// <summary>Finds a behaviour on the same object or, when asked, below it, and notes whether there is one.</summary>
    public static T? Cache<T>(this Behaviour beh, out T? cached, out bool flag, bool deep = false) where T : Behaviour
    {
        // Both results pass through Alive because ?? also tests only the reference. A destroyed
        // behaviour on the object itself therefore doesn't stop the deep search, which includes
        // inactive nodes.
        cached = beh.Get<T>().Alive() ?? (deep ? beh.Node.GetBelow<T>(inactiveToo: true).Alive() : null);
        flag = cached != null;
        return cached;
    }

    public static T AddComponentNotDuplicate<T>(this Node obj) where T : Behaviour, new() => obj.GetOrAdd<T>();

    /// <summary>A copy beside the original, or below another parent, at the same local place.</summary>
    public static Node? Copy(Node? source, Node? parent = null, bool activate = true, string name = "")
    {
        if (source == null)
        {
            Log.Error("Null prefab");
            return null;
        }
        var copy = source.Copy(parent ?? source.Parent, activate);
        // An empty name leaves the one that the copy already has.
        if (name != "") copy.Name = name;
        return copy;
    }

    /// <summary>
    /// A missing source arrives as a null node, so the node overload logs the error and the result
    /// is null. Otherwise this returns the copy's own T, not the source's.
    /// </summary>
    public static T? Copy<T>(this T? source, Node? parent = null, bool activate = true, string name = "") where T : Behaviour =>
        Copy(source.Alive()?.Node, parent, activate, name)?.Get<T>();

    public static void Destroy(Node? go, float delay = 0)
    {
        if (go == null) Log.Error("Can't destroy null obj");
        else go.Destroy(delay);
    }

    public static void DestroyComponent(this Behaviour? component, float delay = 0)
    {
        if (component == null) Log.Error("Can't destroy null component");
        else component.Destroy(delay);
    }

    /// <summary>
    /// Removes only the T on the node, and the node stays. A node without a T ends in the error of
    /// DestroyComponent.
    /// </summary>
    public static void Destroy<T>(Node? go, float delay = 0) where T : Behaviour
    {
        if (go == null) Log.Error("Can't destroy null obj");
        else go.Get<T>().DestroyComponent(delay);
    }

    /// <summary>
    /// Unlike Destroy with a type, this stays silent when the node has no such behaviour.
    /// </summary>
    public static void DestroyComponentIfExists<T>(this Node obj) where T : Behaviour => obj.Get<T>().Alive()?.Destroy();

    public static void DestroyGO(this Behaviour? component, float delay = 0)
    {
        // Checked here because the component's Node is read next.
        if (component == null) Log.Error("Can't destroy null component");
        else Destroy(component.Node, delay);
    }

    public static void MakeStatic(this RigidBody body) => SetType(body, BodyType.Static);

    public static void MakeDynamic(this RigidBody body) => SetType(body, BodyType.Dynamic);

    /// <summary>
    /// Goes through the parameters one by one; the name must match exactly, including case.
    /// </summary>
    public static bool HasParam(this Animator animator, string param_name)
    {
        foreach (var parameter in animator.Parameters)
        {
            if (parameter.Name == param_name) return true;
        }
        return false;
    }

    private static void SetType(RigidBody body, BodyType type)
    {
        // A body that already has the type is not written to.
        if (body.Type != type) body.Type = type;
    }
}
