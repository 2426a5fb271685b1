using Hollowmere.Engine;

namespace Hollowmere;

// Where the visitors sit, and what each of them brings.
public static partial class PrayLogics
{
    private static List<Node> _places_hi_priority = [];
    private static List<Node> _places_low_priority = [];
    private static List<Node> _places_very_low_priority = [];
    private static Node? _default_place;

    /// <summary>Each place is free again: pews first, then the aisle, then by the door.</summary>
    public static void InitPrayPlacesList()
    {
        _places_hi_priority = WorldMap.GetGDPointsByGDTag("church_plc");
        _places_low_priority = WorldMap.GetGDPointsByGDTag("church_plc_2");
        _places_very_low_priority = WorldMap.GetGDPointsByGDTag("church_plc_3");
        var last = _places_very_low_priority.Count > 0 ? _places_very_low_priority : _places_low_priority;
        _default_place = last.Count > 0 ? last[Chance.Range(0, last.Count)] : null;
    }

    /// <summary>Handed out once each. Who comes after that stands with somebody else.</summary>
    public static Node? GetPrayPlace()
    {
        var free = _places_hi_priority.Count > 0 ? _places_hi_priority : _places_low_priority.Count > 0 ? _places_low_priority : _places_very_low_priority;
        if (free.Count == 0) return _default_place;
        var drawn = Chance.Range(0, free.Count);
        var place = free[drawn];
        free.RemoveAt(drawn);
        return place;
    }

    public static void SpreadFaithIncome(List<WorldGameObject>? prayers, int faith)
    {
        if (prayers is null)
        {
            Log.Error("SpreadFaithIncome error: prayers list is null");
            return;
        }
        prayers.RemoveAll(static prayer => prayer == null);
        if (prayers.Count == 0) return;
        for (var i = 0; i < faith; i++) Draw(prayers).AddToParams("_faith", 1);
    }

    /// <summary>To the cent: what can't be shared evenly goes to somebody, a hundredth at a time.</summary>
    public static void SpreadMoneyIncome(List<WorldGameObject>? prayers, float money, float success_percent)
    {
        if (prayers is null)
        {
            Log.Error("SpreadMoneyIncome: prayers list is null");
            return;
        }
        var payers = success_percent > 0 ? prayers.FindAll(static prayer => prayer != null) : [];
        if (payers.Count == 0) return;
        var hundredths = new int[payers.Count];
        var total = (int)MathF.Round(money * 100);
        Array.Fill(hundredths, total / payers.Count);
        for (var left = total % payers.Count; left > 0; left--) hundredths[Chance.Range(0, payers.Count)]++;
        for (var i = 0; i < payers.Count; i++) payers[i].AddToParams("_money", hundredths[i] / 100f);
    }

    private static WorldGameObject Draw(List<WorldGameObject> prayers) => prayers[Chance.Range(0, prayers.Count)];
}
