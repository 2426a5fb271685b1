using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Turns the clock once round, as if a day went by in moments. The day stays the same.</summary>
public sealed class Flow_WaitDay : FlowNode
{
    protected override void RegisterPorts()
    {
        var speed = In<float>("speed");
        var (now, finished) = (Exit("Immediate"), Exit("Finished"));
        Enter(() =>
        {
            EnvironmentEngine.me?.EnableTime(false);
            var (start, looped) = (TimeOfDay.time_of_day, false);
            After(0, Turn);
            now.Fire();

            void Turn()
            {
                if (looped && TimeOfDay.time_of_day >= start)
                {
                    finished.Fire();
                    return;
                }
                TimeOfDay.time_of_day += Time.Delta * speed.Value;
                if (TimeOfDay.time_of_day > 1) (TimeOfDay.time_of_day, looped) = (TimeOfDay.time_of_day - 2, true);
                After(0, Turn);
            }
        });
    }
}

public sealed class Flow_GetTimeOfDay : MyFlowNode
{
    private float _time;
    private int _day;

    protected override void RegisterPorts()
    {
        FlowOutput[] parts = [Exit("Night"), Exit("Morning"), Exit("Daytime"), Exit("Evening")];
        Out("Time Of Day", () => _time);
        Out("Day", () => _day);
        Enter(() =>
        {
            (_time, _day) = (TimeOfDay.GetTimeK(), MainGame.me.save.day);
            parts[(int)TimeOfDay.time_of_day_enum].Fire();
        });
    }
}

/// <summary>Each weekday belongs to a fault, and to whom it keeps awake.</summary>
public sealed class Flow_GetDayOfWeek : MyFlowNode
{
    private const int DAYS = 6;

    private Sins.SinType _sin;

    protected override void RegisterPorts()
    {
        FlowOutput[] sins =
        [
            Exit("Error"), Exit("Sloth - Astrologer"), Exit("Wrath - Inquisitor"), Exit("Envy - Cultist"),
            Exit("Gluttony - Merchant"), Exit("Lust - Actress"), Exit("Pride - Bishop"),
        ];
        Out("sin type", () => _sin);
        Enter(() =>
        {
            _sin = (Sins.SinType)((((2 * DAYS) - MainGame.me.save.day_of_week) % DAYS) + 1);
            sins[(int)_sin].Fire();
        });
    }
}

public sealed class Flow_GetDayN : FlowNode
{
    protected override void RegisterPorts() => Out("day #", static () =>
    {
        if (MainGame.me.Alive() is { save: { } save }) return save.day;
        Log.Error("MainGame.me is null!");
        return -1;
    });
}

public sealed class Flow_GetSecondsToTheMidnight : MyFlowNode
{
    private float _seconds;

    protected override void RegisterPorts()
    {
        Out("Seconds", () => _seconds);
        Do(() => _seconds = TimeOfDay.GetSecondsToTheMidnight());
    }
}

public sealed class Flow_TimeEnable : FlowNode
{
    protected override void RegisterPorts()
    {
        var enable = In<bool>("Time Enable");
        Do(() => EnvironmentEngine.me?.EnableTime(enable));
    }
}

/// <summary>Sets the clock to a share of the day. No day ends by it.</summary>
public sealed class Flow_SetTime : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var time = In<float>("Time");
        Do(() =>
        {
            TimeOfDay.SetTimeK(time);
            TimeOfDay.Update();
        });
    }
}

/// <summary>Shows midday or midnight for as long as the clock stands. Stories rely on their names being the wrong way round.</summary>
public sealed class Flow_ForceTimeOfDay : MyFlowNode
{
    public enum TimeOfDayValue
    {
        Night = 0,
        Day = 1,
    }

    protected override void RegisterPorts()
    {
        var time = In<TimeOfDayValue>("Time");
        Do(() => TimeOfDay.time_of_day = time.Value switch
        {
            TimeOfDayValue.Night => 0,
            TimeOfDayValue.Day => 1,
            var other => throw new InvalidOperationException($"A time {other} is not known"),
        });
    }
}

/// <summary>Shows another time, from -1 to 1, while the clock stands; a smaller number brings the real one back.</summary>
public sealed class Flow_SetPseudoTime : MyFlowNode
{
    internal const float NOTHING = -1;

    internal static float remembered_time = NOTHING;

    protected override void RegisterPorts()
    {
        var time = In<float>("Time");
        Do(() =>
        {
            if (time.Value < -1)
            {
                (TimeOfDay.time_of_day, remembered_time) = (remembered_time, NOTHING);
            }
            else
            {
                if (remembered_time == NOTHING) remembered_time = TimeOfDay.time_of_day;
                TimeOfDay.time_of_day = time;
            }
            TimeOfDay.Update();
        });
    }
}

/// <summary>The next game has a clock of its own.</summary>
public sealed class PseudoTimePart : GamePart
{
    public override void Stop() => Flow_SetPseudoTime.remembered_time = Flow_SetPseudoTime.NOTHING;
    public override void Forget() => Stop();
}
