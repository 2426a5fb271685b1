using System.Numerics;
using Hollowmere.Engine;

namespace SmartPools;

/// <summary>
/// Keeps idle copies of one template ready, switched off, and makes new ones little by little. A copy comes back as it
/// was left, only its scale is reset: whoever takes it makes it new.
/// </summary>
public sealed class Pool
{
    public readonly Stack<Behaviour> members = new();
    public readonly Behaviour prefab;
    public readonly Node pool_go;
    public readonly int max_pool_size;
    public readonly Vector2 prefab_local_scale;
    public int max_objects_per_frame = 5;
    public bool paused;
    public bool activate_on_creation = true;

    private readonly int _prefab_place;
    private int _cur_pool_size;

    public Pool(Behaviour prefab, Node pool_go, int max_pool_size)
    {
        (this.prefab, this.pool_go, this.max_pool_size) = (prefab, pool_go, max_pool_size);
        prefab_local_scale = prefab.Node.LocalScale;
        while (!ReferenceEquals(prefab.Node.Behaviours[_prefab_place], prefab)) _prefab_place++;
    }

    public void ConfigurePool(int object_per_frame, bool activate_on_creation)
    {
        max_objects_per_frame = object_per_frame;
        this.activate_on_creation = activate_on_creation;
    }

    public void AddObjectToPool() => members.Push(prefab.Node.Copy(pool_go, active: false).Behaviours[_prefab_place]);

    /// <summary>One step of refilling: a whole portion, even where fewer would do.</summary>
    public void Update()
    {
        _cur_pool_size = members.Count;
        if (_cur_pool_size >= max_pool_size) return;
        for (var i = 0; i < max_objects_per_frame; i++) AddObjectToPool();
    }

    /// <summary>The copy that came last, or a fresh one when none is idle.</summary>
    public T? CreateObject<T>() where T : Behaviour
    {
        var obj = TakeIdle();
        obj.Node.LocalScale = prefab_local_scale;
        if (activate_on_creation) obj.Node.SetActive(true);
        return obj as T;
    }

    public void DestroyObject<T>(T obj) where T : Behaviour
    {
        members.Push(obj);
        obj.Node.SetActive(false);
    }

    /// <summary>Copies are returned where they stand, so some may have been destroyed with what they stood in.</summary>
    private Behaviour TakeIdle()
    {
        if (members.TakeAlive() is { } idle) return idle;
        AddObjectToPool();
        return members.Pop();
    }
}
