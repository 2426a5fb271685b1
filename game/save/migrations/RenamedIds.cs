namespace Hollowmere;

/// <summary>Things in older saves that go by another name today.</summary>
internal static class RenamedIds
{
    private const string PLAINEST = ":1";

    private static readonly (string Old, string New)[] _crafts = [("players_tavern_front_", "inn_front_")];

    private static readonly Dictionary<string, string> _objects = new() { ["mf_preparation_1"] = "study_bench" };

    /// <summary>Places that the world no longer has.</summary>
    private static readonly HashSet<string> _gone_points = ["day_candle", "tp_mortuary_listening_b", "tp_mortuary_stairs_b"];

    /// <summary>What was all alike before it came in qualities is of the plainest one.</summary>
    public static string FindItem(string id)
    {
        if (!GameBalance.is_loaded || string.IsNullOrEmpty(id) || GameBalance.me.GetDataOrNull<ItemDefinition>(id) is not null) return id;
        return GameBalance.me.GetDataOrNull<ItemDefinition>(id + PLAINEST) is { } plain ? plain.id : id;
    }

    public static string? FindObject(string? id) => _objects.GetValueOrDefault(id ?? "", id!);

    public static bool IsGone(string? gd_tag) => gd_tag is not null && _gone_points.Contains(gd_tag);

    public static string FindCraft(string id)
    {
        foreach (var (old, now) in _crafts)
            if (id.StartsWith(old, StringComparison.Ordinal)) return now + id[old.Length..];
        return id;
    }
}
