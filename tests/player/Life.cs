using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// Somebody made of code who lives in Hollowmere: he looks at his list of errands, does what his plan knows for each, works
/// at what every day brings, and sleeps when it is late or nothing is left to do.
/// </summary>
internal sealed class Life(Plan plan, bool in_wrong_order, bool leaves_every_night)
{
    /// <summary>Where the errand leads on that day.</summary>
    private static readonly string[] _seventh_day = ["day_cart_2", "feast_keeper", "wall_3", "day_pew_17", "row_4"];

    private const int PAUSE = 40, A_MOMENT = 12;
    private const int DAYS_AFTER_THE_END = 18, DAYS_OF_A_PAGE = 10, DAYS_OF_A_WEEK = 6;
    private const int PATIENCE = 3;

    /// <summary>Seconds. Also the first and the last one, whose clocks wait for him, are over long before.</summary>
    private const int LONGEST_DAY = 3600;
    private const float LONG_BEFORE = 0.2f, SHOPS_SHUT = 0.75f, NOON = 0.55f;

    private readonly HashSet<string> _errands = [];
    private readonly HashSet<string> _given_up = [];
    private readonly Dictionary<string, int> _failures = [];
    private readonly HashSet<Plan.Appointment> _waited = [];

    private Diary Diary { get; } = new(new(plan.Minutes));
    public Signposts Signposts { get; } = new();
    public bool HasSeenTheEnd { get; private set; }
    public bool HasGivenUp { get; private set; }

    /// <summary>In mornings, one after the other.</summary>
    public int LongestWithoutGoal { get; private set; }

    /// <summary>In days, from one new errand to the next.</summary>
    public int LongestWithoutNews => Math.Max(_longest_without_news, Senses.Day - _last_news);

    private Ledger _ledger = null!;
    private (int Day, double Time) _morning;
    private int _without_goal, _longest_without_news, _last_news, _last_day = int.MaxValue;

    private static IEnumerable<QuestState> Page => MainGame.me.save.quests.GetCurrentQuests().Where(static quest => quest.definition.is_news);
    private static IEnumerable<string> List => Page.Select(static quest => quest.definition.id);

    public void LiveUntil(int day)
    {
        Memory.Begin();
        Pace.Begin();
        Attention.GetFree();
        (_last_news, _ledger) = (Senses.Day, new());
        while (Senses.Day < Math.Min(day, _last_day) && !HasGivenUp)
        {
            try { LiveADay(); }
            catch (TheEnd) { SeeTheMorningAfter(); }
            catch (Stuck) { GiveUp(); }
        }
        LookAtList();
        if (Pace.IsHuman) Diary.Conclude();
    }

    private void GiveUp()
    {
        HasGivenUp = true;
        Diary.Note($"gives up at {Senses.Keeper.grid_pos}: this day doesn't end");
    }

    private void LookAtClock()
    {
        if (Senses.Day != _morning.Day) _morning = (Senses.Day, Time.Now);
        else if (Time.Now - _morning.Time > LONGEST_DAY) throw new Stuck();
    }

    private void SeeTheMorningAfter()
    {
        HasSeenTheEnd = true;
        _last_day = Senses.Day + DAYS_AFTER_THE_END;
        NewGame.OpenLast();
        Diary.Note("has seen the credits, and wakes up");
    }

    private void LiveADay()
    {
        if (Senses.Keeper.GetParamInt("seventh_day_runs") > 0 && Senses.Keeper.GetParamInt("credits_seen") == 0) SpendTheSeventhDay();
        _without_goal = List.Any() ? 0 : _without_goal + 1;
        LongestWithoutGoal = Math.Max(LongestWithoutGoal, _without_goal);
        var (today, idle) = (Senses.Day, 0);
        _waited.Clear();
        while (plan.Learns != "" && IsStill(today) && Try("learn " + plan.Learns)) { }
        if (today > 1 && IsStill(today)) Try(plan.Tidy);
        foreach (var deed in plan.Mornings) if (IsStill(today) && Senses.Hour < NOON) Try(deed);
        foreach (var deed in plan.Graves) if (IsStill(today)) Try(deed);
        while (IsStill(today))
        {
            _given_up.Clear();
            if (Senses.Day % DAYS_OF_A_WEEK == 0) _failures.Clear();            // by now it may work
            var busy = DoErrands(today);
            DoDuties(today);
            foreach (var deed in plan.EveryDay) if (IsStill(today)) busy |= Try(deed);
            if (busy || !IsStill(today)) continue;
            idle++;
            Try($"wait {PAUSE}");
        }
        if (idle > 0) Diary.Note($"had nothing to do for {idle * PAUSE} seconds");
        if (Senses.Day == today && !Try("sleep")) Try($"wait {PAUSE}");
        else if (leaves_every_night && !Sword.IsOnFloor) NewGame.SaveLeaveAndReturn();           // no game is saved below
        if (Senses.Day / DAYS_OF_A_PAGE > today / DAYS_OF_A_PAGE) Diary.Note("reckons: " + _ledger.Close());
        Bookmarks.Keep();
    }

    /// <summary>Nobody asks for anything. He goes where the others are, and to bed when the bell has rung seven.</summary>
    private void SpendTheSeventhDay()
    {
        Diary.Note("spends the day that no number counts");
        Try("free_hands");
        for (var hour = 0; hour < _seventh_day.Length; hour++)
        {
            while (Senses.PartOfLastDay <= hour) Try($"wait {PAUSE / 2}");
            Try($"attend {_seventh_day[hour]} {hour + 1}");
        }
        while (Senses.PartOfLastDay <= _seventh_day.Length) Try($"wait {PAUSE / 2}");
        Try("sleep");
    }

    /// <summary>Whoever is expected in the evening stays up, and on the first one the bed waits until it is its turn.</summary>
    private bool IsStill(int day)
    {
        KeepAppointments();
        return (!Senses.IsLate || day == 1 && List.Any()) && Senses.Day == day;
    }

    private void KeepAppointments()
    {
        foreach (var when in plan.Appointments)
        {
            if (when.Weekday is { } weekday && weekday != Senses.Day % 6) continue;
            if (Senses.Hour < when.From - LONG_BEFORE || Senses.Hour > when.Until || !List.Contains(when.Errand) || !_waited.Add(when)) continue;
            if (!when.Bring.TrueForAll(thing => Try("have " + thing))) continue;
            Try("free_hands");
            var came = when.Place == "" || Try("go " + when.Place);
            Headless.Until(() => Senses.Hour >= when.From, 120);
            if (!came) Try("go " + when.Place);         // the door was still shut
            Try(when.Talk == "" ? $"wait {A_MOMENT}" : "talk " + when.Talk);
        }
    }

    /// <summary>True when one was finished.</summary>
    private bool DoErrands(int today)
    {
        var any = false;
        while (IsStill(today) && FindErrand() is { } errand)
        {
            DoDuties(today);
            if (Pace.IsHuman && plan.Sights.Remove(errand, out var sights)) sights.ForEach(sight => Try(sight));
            TryAll(plan.Errands.GetValueOrDefault(errand) ?? [], errand);
            if (!List.Contains(errand)) any = true;
            else if (_given_up.Add(errand) && Senses.Hour < SHOPS_SHUT) _failures[errand] = _failures.GetValueOrDefault(errand) + 1;
        }
        return any;
    }

    /// <summary>What can't wait goes before every errand, until it fails. Who is new to the trade only does what he is told.</summary>
    private void DoDuties(int today)
    {
        if (Pace.IsHuman && today == 1) return;
        if (IsStill(today)) Try(plan.Tidy);
        foreach (var deed in plan.Duties)
            while (IsStill(today) && Sexton.HasGuest && !_given_up.Contains(deed))
                if (!Try(deed)) _given_up.Add(deed);
    }

    private string? FindErrand()
    {
        LookAtList();
        var order = plan.Errands.Keys.ToList();
        if (in_wrong_order) order.Reverse();
        return List.Where(id => !_given_up.Contains(id) && !plan.Appointments.Exists(when => when.Errand == id))
            .OrderBy(id => _failures.GetValueOrDefault(id) / (in_wrong_order ? 1 : PATIENCE))            // what never works waits until he has tried the rest
            .ThenBy(id => order.IndexOf(id) is >= 0 and var place ? place : int.MaxValue).FirstOrDefault();
    }

    private void TryAll(List<string> deeds, string errand)
    {
        if (deeds.Count == 0) Diary.Complain(errand, "he doesn't know how");
        deeds.TrueForAll(Try);
    }

    private bool Try(string deed)
    {
        Diary.BeginDay();
        LookAtClock();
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
        finally { _ledger.Enter(deed); }
    }

    private void LookAtList()
    {
        foreach (var errand in Page.OrderBy(static quest => quest.start_time).ToList()) if (_errands.Add(errand.definition.id)) HearOf(errand);
        NoteNews(Senses.Day - MainGame.me.save.quests.CountQuietDays());            // what came and was done at once
        foreach (var errand in Page) Signposts.Look(errand);
        var now = List.ToList();
        foreach (var id in _errands.Where(id => !now.Contains(id)).ToList())
        {
            _errands.Remove(id);
            Diary.Note($"{(MainGame.me.save.quests.IsQuestSucced(id) ? "finished" : "lost")} {id}");
        }
    }

    /// <summary>Whoever was below for days finds in the evening what was asked for meanwhile.</summary>
    private void HearOf(QuestState errand)
    {
        var day = (int)errand.start_time;
        NoteNews(day);
        Diary.Note($"takes {errand.definition.id}{(day < Senses.Day ? $" of day {day}" : "")}");
    }

    private void NoteNews(int day)
    {
        _longest_without_news = Math.Max(_longest_without_news, day - _last_news);
        _last_news = Math.Max(_last_news, day);
    }
}
