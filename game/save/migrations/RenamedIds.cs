namespace Hollowmere;

/// <summary>Things in older saves that go by another name today.</summary>
internal static class RenamedIds
{
    private const string PLAINEST = ":1";

    private static readonly (string Old, string New)[] _crafts = [("players_tavern_front_", "inn_front_")];

    private static readonly Dictionary<string, string> _objects = new() { ["mf_preparation_1"] = "study_bench" };

    /// <summary>What was all alike before it came in qualities is of the plainest one.</summary>
    public static string FindItem(string id)
    {
        if (!GameBalance.is_loaded || string.IsNullOrEmpty(id) || GameBalance.me.GetDataOrNull<ItemDefinition>(id) is not null) return id;
        return GameBalance.me.GetDataOrNull<ItemDefinition>(id + PLAINEST) is { } plain ? plain.id : id;
    }

    public static string? FindObject(string? id) => _objects.GetValueOrDefault(id ?? "", id!);

    public static string FindCraft(string id)
    {
        foreach (var (old, now) in _crafts)
            if (id.StartsWith(old, StringComparison.Ordinal)) return now + id[old.Length..];
        return id;
    }
}
