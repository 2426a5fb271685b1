/*
 * Loads by name through two stages: LoadAsync puts a name into queue, and UpdateLoadingQueue moves
 * it to loading while there is a free slot. OnUpdate collects finished requests into the pool of
 * their kind and refills the slots. GetResource and GetResourceAs don't wait for this: the pool
 * loads a name it lacks at once and takes it out of queue.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Loads resources ahead of need, a few at once, and keeps them by kind.</summary>
public sealed class SmartResourceHelper : Behaviour
{
    private const float STEP_TIME = 0.03f;

    private static SmartResourceHelper? _me;

    public int max_simultaneous_loading_files = 4;

    /// <summary>
    /// Names not yet requested, oldest first. SmartResourceHelperPool.GetObject removes from it
    /// what it loads itself, which saves a second load.
    /// </summary>
    internal readonly OrderedDictionary<string, SmartResourceHelperPool> queue = [];
    private readonly OrderedDictionary<string, (ResourceLoad Request, SmartResourceHelperPool Pool)> loading = [];
    private readonly Dictionary<Type, SmartResourceHelperPool> _pools = [];
    private float _time;

    public static SmartResourceHelper me
    {
        get
        {
            if (_me != null) return _me;
            var holder = Node.Create("SmartResourceHelper");
            Scenes.Keep(holder);
            return _me = holder.Add<SmartResourceHelper>();
        }
    }

    public static string NormalizeResourceName(string name) => name.Replace('\\', '/');

    /// <summary>The behaviour of a kind on a template.</summary>
    public static T? GetResource<T>(string name) where T : Behaviour
    {
        var template = (Node?)me.GetOrCreatePool<T>().GetObject(name);
        if (template == null) return null;
        var found = template.Get<T>();
        if (found == null) Log.Error($"GetResource is null for res: {name}, o = {template}");
        return found;
    }

    public static T? GetResourceAs<T>(string name) where T : class
    {
        var found = me.GetOrCreatePool<T>().GetObject(name);
        if (found == null) Log.Error($"GetResource is null for res: {name}");
        return found as T;
    }

    /// <summary>
    /// The pool is chosen by the type asked for, so the same T must be used for preloading and for
    /// getting, or the preloaded entry is not found.
    /// </summary>
    public SmartResourceHelperPool GetOrCreatePool<T>()
    {
        if (!_pools.TryGetValue(typeof(T), out var pool)) _pools[typeof(T)] = pool = new();
        return pool;
    }

    public void LoadListAsync<T>(IEnumerable<string> names)
    {
        foreach (var name in names) LoadAsync<T>(name);
    }

    public void LoadAsync<T>(string name)
    {
        name = NormalizeResourceName(name);
        var pool = GetOrCreatePool<T>();
        // Names in progress, already loaded or known as missing are passed over, and TryAdd
        // refuses one that is queued.
        if (loading.ContainsKey(name) || pool.loaded.ContainsKey(name) || !queue.TryAdd(name, pool)) return;
        UpdateLoadingQueue();
    }

    public void UpdateLoadingQueue()
    {
        // With a limit of 4 and six names queued, four requests start and two wait for a later
        // step.
        while (loading.Count < max_simultaneous_loading_files && queue.Count > 0)
        {
            var (name, pool) = queue.GetAt(0);
            queue.RemoveAt(0);
            loading[name] = (Resources.LoadAsync(name), pool);
        }
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        if (_time < STEP_TIME) return;
        _time = 0;
        // Goes backwards because RemoveAt shifts the entries behind the removed one.
        for (var i = loading.Count - 1; i >= 0; i--)
        {
            var (name, (request, pool)) = loading.GetAt(i);
            if (!request.Done) continue;
            if (request.Result == null) Log.Warning($"Error loading asset \"{name}\"");
            // GetObject may have stored the name while the request ran; that entry stays. A null
            // result is stored too, which marks the name as missing.
            pool.loaded.TryAdd(name, request.Result);
            loading.RemoveAt(i);
        }
        UpdateLoadingQueue();
    }
}
