namespace Hollowmere;

/// <summary>Holds by night, or by day.</summary>
public sealed class SmartCondition_DayTime : SmartCondition
{
    public bool is_night = true;

    public override string GetName() => is_night ? "Is Night" : "Is Day";
    public override bool CheckCondition() => TimeOfDay.is_night == is_night;
}
