using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets everybody follow his day. Whoever has one stands in the places' file of people.</summary>
public sealed class DailyLife : Behaviour
{
    private const float LOOK_EVERY = 0.1f;

    /// <summary>Nobody leaves his customer, who may want to ask something after he has shut the shop.</summary>
    private const float ANOTHER_WORD = 6;

    /// <summary>On the first evening everybody is where a new keeper looks for him.</summary>
    private const float FIRST_EVENING = 0.9f;
    private const float MIDDAY = 0.5f;
    private const int NO_DAY = -2;

    /// <summary>When the clock has moved on by so much of a day at once, somebody has slept.</summary>
    private const float LEAP = 0.03f;

    /// <summary>By the object's id; one of several who are alike by his tag.</summary>
    [Names(Target.Person)] public Dictionary<string, DayPlan> people = [];

    private readonly List<Villager> _villagers = [];
    private float _since;
    private float _last_hour = -1;
    private int _next;

    private static bool is_first_evening => MainGame.me.save.day == 1 && TimeOfDay.GetTimeK() < FIRST_EVENING;

    /// <summary>An id never means a tag, not even while its owner is away: the people from Ferring wear each other's ids as tags.</summary>
    public static bool IsId(string key) => GameBalance.me.GetDataOrNull<ObjectDefinition>(key) is not null;

    /// <summary>One after the other: a crowd costs no more in a frame than one.</summary>
    protected override void OnUpdate()
    {
        if (!MainGame.game_started) Forget();
        if (!MainGame.game_started || people.Count == 0) return;
        if (IWindows.me is { is_trading: true })
        {
            _since = -ANOTHER_WORD;
            return;
        }
        var (day, now) = is_first_evening ? (NO_DAY, MIDDAY) : (SeventhDay.is_on ? SeventhDay.WEEKDAY : MainGame.me.save.day_of_week, TimeOfDay.GetTimeK());
        if (_last_hour < 0 || MathF.Abs(now - _last_hour) is > LEAP and < 1 - LEAP) PutAll(day, now);
        _last_hour = now;
        _since += Time.Delta;
        if (_since < LOOK_EVERY) return;
        _since = 0;
        UpdateNext(day, now);
    }

    /// <summary>Whoever has no plan for today is passed over.</summary>
    private void UpdateNext(int day, float now)
    {
        for (var looked_at = 0; looked_at < _villagers.Count; looked_at++)
        {
            _next = (_next + 1) % _villagers.Count;
            if (!_villagers[_next].HasPlanFor(day)) continue;
            _villagers[_next].Update(day, now);
            return;
        }
    }

    /// <summary>Who was on his way when the keeper left the game is not on it in the next.</summary>
    private void Forget()
    {
        _villagers.Clear();
        _last_hour = -1;
    }

    private void PutAll(int day, float now)
    {
        if (_villagers.Count == 0) foreach (var (who, plan) in people) _villagers.Add(new(who, plan));
        if (Borrowed.is_control_taken) return;
        foreach (var villager in _villagers) if (villager.HasPlanFor(day)) villager.Begin(day, now);
    }
}
