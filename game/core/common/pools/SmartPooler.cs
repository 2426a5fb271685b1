/*
 * Gives access by type to pools of reusable behaviours. CreatePool must come first for a type;
 * after that CreateObject and DestroyObject find its pool and pass the work on. The single pooler
 * is made on first use, and its OnUpdate refills the pools that are not paused.
 */
using Hollowmere.Engine;

namespace SmartPools;

/// <summary>Owns the pools, one for each class of behaviour, and refills them frame by frame.</summary>
public sealed class SmartPooler : Behaviour
{
    private static SmartPooler? _me;

    private readonly Dictionary<Type, Pool> _pools = [];

    public static SmartPooler me
    {
        get
        {
            if (_me != null) return _me;
            var holder = Node.Create("Smart Pooler");
            Scenes.Keep(holder);
            return _me = holder.Add<SmartPooler>();
        }
    }

    public static Pool? CreatePool<T>(T template, int pool_size) where T : Behaviour
    {
        var name = typeof(T).Name;
        if (me._pools.ContainsKey(typeof(T)))
        {
            Log.Error($"Can't create a second pool of: {name}");
            return null;
        }
        Log.Info($"Creating pool of objects {name}, n = {pool_size}");
        // The pool starts empty and OnUpdate fills it. With pool_size 12 and the default 5 copies
        // a step it goes 5, 10, 15 and stops there if none is taken.
        return me._pools[typeof(T)] = new(template, Node.Create(name, me.Node), pool_size);
    }

    public static Pool? GetPoolByType<T>() where T : Behaviour
    {
        if (me._pools.TryGetValue(typeof(T), out var pool)) return pool;
        Log.Error($"Pooler for object {typeof(T).Name} was not created");
        return null;
    }

    public static T? CreateObject<T>() where T : Behaviour => GetPoolByType<T>()?.CreateObject<T>();

    /// <summary>
    /// The pool is chosen by T, the type the caller's variable is declared with, not by the
    /// object's run-time class.
    /// </summary>
    public static void DestroyObject<T>(T obj) where T : Behaviour => GetPoolByType<T>()?.DestroyObject(obj);

    public static void PausePool<T>() where T : Behaviour => SetPaused<T>(true);

    public static void ResumePool<T>() where T : Behaviour => SetPaused<T>(false);

    protected override void OnUpdate()
    {
        // A pause stops only the refilling; CreateObject still makes a copy when none is idle.
        foreach (var pool in _pools.Values) if (!pool.paused) pool.Update();
    }

    private static void SetPaused<T>(bool paused) where T : Behaviour
    {
        if (GetPoolByType<T>() is { } pool) pool.paused = paused;
    }
}
