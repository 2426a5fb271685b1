using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class EnvironmentEngine
{
    public enum State
    {
        RealTime = 0,
        Inside = 1,
    }

    /// <summary>The part of the environment that is saved. Colours are found anew from it in every frame.</summary>
    public partial class EnvironmentEngineData
    {
        public const int NOTHING_STORED = -1;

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

        /// <summary>The number of a state that a script wants back later.</summary>
        public int stored_state = NOTHING_STORED;

        /// <summary>The colours of this frame's weather.</summary>
        [Runtime, SmartDontSerialize] public List<LUTAtom> lut_line = [];

        public void ClearWeather()
        {
            nature_weather_line.Clear();
            local_weather_line.Clear();
            forced_weather_line.Clear();
            lut_line.Clear();
        }
    }
}
