using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Something that the real calendar brings, such as turnip lanterns in autumn. A game that starts in its time switches it
/// on, a later one off again; a number of the player's remembers which it was.
/// </summary>
public sealed class GlobalEventBase
{
    private readonly DateTime event_start_time;
    private readonly TimeSpan event_duration;
    private readonly GlobalEventPeriodType period_type;
    private readonly string game_res;

    public GlobalEventBase(string game_res, DateTime event_start_time, TimeSpan event_duration, int period, GlobalEventPeriodType period_type)
    {
        (this.game_res, this.event_start_time, this.event_duration, this.period, this.period_type) = (game_res, event_start_time, event_duration, period, period_type);
    }

    public enum GlobalEventPeriodType
    {
        Years = 1,
    }

    /// <summary>One on which the calendar brings nothing: what scripts and tests play is the same all year round.</summary>
    public static readonly DateTime PlainDay = new(2026, 6, 15);

    /// <summary>The calendar on the wall.</summary>
    public static Func<DateTime> Today { get; set; } = static () => PlayOrders.AreGiven ? PlainDay : DateTime.Now;

    public int period { get; }
    public IHasExecute? on_start_script { get; init; }
    public IHasExecute? on_finish_script { get; init; }

    public void Process()
    {
        var state = MainGame.me.player.GetParamInt(game_res);
        if (IsProperTimeForEvent())
        {
            if (state == 0) OnStartEvent();
        }
        else if (state == 1) OnFinishEvent();
    }

    /// <summary>Each end is moved into this year by itself, so what lasts over New Year never begins.</summary>
    public bool IsProperTimeForEvent()
    {
        if (period_type != GlobalEventPeriodType.Years) throw new ArgumentOutOfRangeException(nameof(period_type), period_type, null);
        var now = Today();
        return ThisYear(event_start_time) < now && now < ThisYear(event_start_time + event_duration);

        DateTime ThisYear(DateTime date) => date.AddYears(now.Year - date.Year);
    }

    public void OnStartEvent() => Switch(1, on_start_script, "Started");
    public void OnFinishEvent() => Switch(0, on_finish_script, "Finished");

    /// <summary>The switch comes first: what fails half way must not be done twice.</summary>
    private void Switch(int state, IHasExecute? script, string what)
    {
        MainGame.me.player.SetParam(game_res, state);
        script?.Execute();
        Log.Info($"#gevent# {what} global event \"{game_res}\"");
    }
}
