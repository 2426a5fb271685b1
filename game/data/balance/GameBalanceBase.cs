/*
 * Keeps the registered lists, their record types and an id index for each in three parallel lists,
 * so one position serves all three. Lookups by id walk the list until CreateIDsCache has run, and
 * use the index from then on. Adding a record doesn't touch the index, so it has to be built when
 * the lists are complete, and again after they change.
 */
using System.Collections;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Registers definition lists by the type of their records and finds records by id.</summary>
public abstract class GameBalanceBase
{
    private readonly List<IList> _datas = [];
    private readonly List<Type> _types = [];
    private readonly List<Dictionary<string, int>> _cache = [];
    private bool _cache_created;

    protected GameBalanceBase() => InitBalance();

    /// <summary>The lists by the tabs of the design sheet that fill them; a list can have several.</summary>
    public abstract OrderedDictionary<string, IList> GetAllDataListsAndGoogleTabs();

    public void InitBalance()
    {
        _datas.Clear();
        _types.Clear();
        _cache.Clear();
        _cache_created = false;
        foreach (var list in GetAllDataListsAndGoogleTabs().Values)
        {
            _datas.Add(list);
            _types.Add(list.GetType().GenericTypeArguments[0]);
            _cache.Add([]);
        }
    }

    /// <summary>The lists are empty afterwards, and so are the caches.</summary>
    public void ClearBalance()
    {
        InitBalance();
        foreach (var list in _datas) list.Clear();
    }

    /// <summary>Null when no list takes the type, the empty text when the record was added, else why it wasn't.</summary>
    public string? AddData<T>(T data_to_add) where T : BalanceBaseObject => AddDataOfType(typeof(T), data_to_add);

    public string? AddDataUniversal(object data_to_add)
    {
        // Goes by the run-time type, while AddData goes by the type it is called with, so a record
        // held as a BalanceBaseObject finds its list here.
        if (data_to_add is BalanceBaseObject data) return AddDataOfType(data.GetType(), data);
        Log.Error($"Type {data_to_add.GetType()} couldn't be converted to BalanceBaseObject");
        return null;
    }

    public static string AddToDataCollections(IList list, BalanceBaseObject data_to_add)
    {
        if (HaveCollectionSameID(list, data_to_add)) return $"Can't add: same id already exist: {data_to_add.id}";
        list.Add(data_to_add);
        return "";
    }

    public static bool HaveCollectionSameID(IList list, BalanceBaseObject data)
    {
        // Walks the list itself, so records added since the index was built count too.
        foreach (BalanceBaseObject known in list)
        {
            if (known.id == data.id) return true;
        }
        return false;
    }

    /// <summary>A miss is logged.</summary>
    public T? GetData<T>(string? id) where T : BalanceBaseObject => GetDataOrNull<T>(id) ?? DataNotFound<T>(id);

    /// <summary>Only lists of exactly this type are searched.</summary>
    public T? GetDataOrNull<T>(string? id) where T : BalanceBaseObject
    {
        if (id == null) return null;
        // Derived types don't count: an AchievementDefinition isn't found as a QuestDefinition,
        // though it is one.
        var index = _types.IndexOf(typeof(T));
        if (index < 0)
        {
            Log.Error($"Unknown type at GetData: {typeof(T)}");
            return null;
        }
        // The cast holds because _types took this type from the list's own type argument.
        var list = (List<T>)_datas[index];
        return _cache_created ? GetElementByID(list, _cache[index], id) : GetElementByID(list, id);
    }

    public static T? DataNotFound<T>(string? identifier) where T : BalanceBaseObject
    {
        Log.Warning($"No data for object [{typeof(T)}] with id = \"{identifier}\"");
        return null;
    }

    public static T? GetElementByID<T>(List<T> list, string id) where T : BalanceBaseObject =>
        list.Find(data => data.id == id);

    /// <summary>
    /// Positions hold only while the order of the list does; one beyond the end of a shortened list
    /// gives null.
    /// </summary>
    public static T? GetElementByID<T>(List<T> list, Dictionary<string, int> cache, string id) where T : BalanceBaseObject =>
        cache.TryGetValue(id, out var position) && position < list.Count ? list[position] : null;

    protected void CreateIDsCache()
    {
        for (var i = 0; i < _datas.Count; i++)
        {
            _cache[i].Clear();
            var position = 0;
            foreach (BalanceBaseObject data in _datas[i])
            {
                // The position moves on even when the id is taken, to stay in step with the list:
                // ids a, b, a, c give a 0, b 1 and c 3. The first record keeps the id, just as
                // Find would return it.
                if (!_cache[i].TryAdd(data.id, position++)) Log.Error($"Two records have the id of {data}");
            }
        }
        _cache_created = true;
    }

    private string? AddDataOfType(Type type, BalanceBaseObject data)
    {
        var index = _types.IndexOf(type);
        if (index >= 0) return AddToDataCollections(_datas[index], data);
        Log.Error($"Unknown type at AddData: {type}");
        return null;
    }
}
