namespace Hollowmere;

public partial class SmartWeatherState
{
    public enum WeatherType
    {
        Rain = 0,
        Fog = 1,
        Wind = 2,
        LUT = 3,
    }

    /// <summary>How strong one kind of weather was when the game was saved.</summary>
    public struct SerializedWeatherState
    {
        /// <summary>Name of the node that the state sits on.</summary>
        public string? name;

        public float controller_value;
        public float value;
        public float forced_value;
        public float nature_value;
        public float cur_amount;
        public float speed;
        public float max;
        public WeatherType type;
        public bool enabled;
        public bool previously_enabled;
    }
}
