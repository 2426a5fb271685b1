namespace Hollowmere.Tests;

/// <summary>Errands that led nowhere for as long as they stood on the list.</summary>
internal sealed class Signposts
{
    /// <summary>Whoever is asked for may be asleep at the first look.</summary>
    private const int PATIENCE = 6;

    /// <summary>Everybody on watch this week has been asked; somebody is on his way; and the day that is to be spent, wherever one likes.</summary>
    private static readonly string[] without =
    [
        "q_six_days_0", "q_road_tamsin_2", "q_road_hal_2", "q_road_annis_2", "q_house_lark_6", "q_house_bell_4", "q_house_wick_4", "q_house_fenn_4", "q_questions_1", "q_seventh_day_2",
    ];

    private readonly Dictionary<string, int> _looks = [];
    private readonly HashSet<string> _leads = [.. without];

    public IEnumerable<string> Missing => _looks.Where(errand => errand.Value >= PATIENCE && !_leads.Contains(errand.Key)).Select(static errand => errand.Key);

    public void Look(QuestState errand)
    {
        if (_leads.Contains(errand.news)) return;
        _looks[errand.news] = _looks.GetValueOrDefault(errand.news) + 1;
        if (QuestGoals.Find(errand) is not null) _leads.Add(errand.news);
    }
}
