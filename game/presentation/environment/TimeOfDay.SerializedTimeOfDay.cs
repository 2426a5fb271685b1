namespace Hollowmere;

public static partial class TimeOfDay
{
    /// <summary>The clock in the save: -1 and 1 are midnight, 0 is midday.</summary>
    public class SerializedTimeOfDay
    {
        public float time_of_day;
        public float prev_time_of_day;
    }
}
