/*
 * Runs the days of the simulated player. Each round of LiveADay works through the errands, then
 * the daily deeds, and waits when neither got anywhere. Every deed passes through Try, which turns
 * Cannot into a diary entry and compares the quest list with the one remembered.
 */
namespace Hollowmere.Tests;

/// <summary>
/// Somebody made of code who lives in Hollowmere: he looks at his list of errands, does what his plan knows for each, works
/// at what every day brings, and sleeps when it is late or nothing is left to do.
/// </summary>
internal sealed class Life(Plan plan, Action? after_each_night = null, bool in_wrong_order = false)
{
    private const int PAUSE = 40;

    private readonly HashSet<string> _errands = [];
    /// <summary>
    /// Errands that stayed on the list after an attempt; without them FindErrand would hand out the
    /// same one for ever.
    /// </summary>
    private readonly HashSet<string> _given_up = [];

    public Diary Diary { get; } = new();

    private static IEnumerable<string> List => MainGame.me.save.quests.GetCurrentQuests().Where(static quest => quest.definition.quest_visible).Select(static quest => quest.definition.id);

    public void LiveUntil(int day)
    {
        Attention.GetFree();
        // A round can end without a new day when sleep fails, so the rounds are limited too: 30
        // for day 10.
        for (var days = 0; Senses.Day < day && days < 3 * day; days++) LiveADay();
        LookAtList();
    }

    private void LiveADay()
    {
        var (today, idle) = (Senses.Day, 0);
        while (IsStill(today))
        {
            // What failed in the last round may work now.
            _given_up.Clear();
            var busy = DoErrands(today);
            foreach (var deed in plan.EveryDay) if (IsStill(today)) busy |= Try(deed);
            if (busy || !IsStill(today)) continue;
            idle++;
            Try($"wait {PAUSE}");
        }
        if (idle > 0) Diary.Note($"had nothing to do for {idle * PAUSE} seconds");
        // The callback also runs when the day changed without this sleep.
        if (Senses.Day == today && !Try("sleep")) Try($"wait {PAUSE}");
        else after_each_night?.Invoke();
    }

    private static bool IsStill(int day) => !Senses.IsLate && Senses.Day == day;

    /// <summary>True when one was finished.</summary>
    private bool DoErrands(int today)
    {
        var any = false;
        while (IsStill(today) && FindErrand() is { } errand)
        {
            TryAll(plan.Errands.GetValueOrDefault(errand) ?? [], errand);
            if (List.Contains(errand)) _given_up.Add(errand);
            else any = true;
        }
        return any;
    }

    private string? FindErrand()
    {
        LookAtList();
        var order = plan.Errands.Keys.ToList();
        if (in_wrong_order) order.Reverse();
        // Errands missing from the plan come last, in either order.
        return List.Where(id => !_given_up.Contains(id)).OrderBy(id => order.IndexOf(id) is >= 0 and var place ? place : int.MaxValue).FirstOrDefault();
    }

    private void TryAll(List<string> deeds, string errand)
    {
        if (deeds.Count == 0) Diary.Complain(errand, "he doesn't know how");
        // Stops at the first deed that fails, as later ones may build on it.
        deeds.TrueForAll(Try);
    }

    /// <summary>
    /// Only Cannot is an ordinary failure; any other exception ends the life.
    /// </summary>
    private bool Try(string deed)
    {
        try
        {
            Deeds.Do(deed);
            LookAtList();
            return true;
        }
        catch (Cannot why)
        {
            Diary.Complain(deed, why.Message);
            return false;
        }
    }

    private void LookAtList()
    {
        var now = List.ToList();
        foreach (var id in now) if (_errands.Add(id)) Diary.Note($"takes {id}");
        // An errand that came and went between two looks leaves no note.
        foreach (var id in _errands.Where(id => !now.Contains(id)).ToList())
        {
            _errands.Remove(id);
            Diary.Note($"{(MainGame.me.save.quests.IsQuestSucced(id) ? "finished" : "lost")} {id}");
        }
    }
}
