namespace Hollowmere;

public partial class EnvironmentEngine
{
    public enum State
    {
        RealTime = 0,
        Inside = 1,
    }

    /// <summary>The part of the environment that is saved.</summary>
    public partial class EnvironmentEngineData
    {
        public State state;

        /// <summary>The state at the end of the last weather update.</summary>
        public State prev_state;

        /// <summary>The weather of the day.</summary>
        public List<SwitchableWeatherState> nature_weather_line = [];

        /// <summary>Weather that scripts add for a place or a scene.</summary>
        public List<SwitchableWeatherState> local_weather_line = [];

        public List<ForcedWeatherState> forced_weather_line = [];

        /// <summary>Filled just before saving.</summary>
        public List<SmartWeatherState.SerializedWeatherState> serialized_states = [];
    }
}
