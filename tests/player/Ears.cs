using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Whatever he does, he listens: to weather that isn't there, and to the sounds of a room or a person that he has long left.</summary>
internal sealed class Ears
{
    private const float NOW_AND_THEN = 0.5f, A_GUST = 3, A_MINUTE = 60, FAINT = 0.05f;

    private static readonly (string Loop, SmartWeatherState.WeatherType Weather)[] weather_loops =
        [("rain_environment", SmartWeatherState.WeatherType.Rain), ("wind_environment", SmartWeatherState.WeatherType.Wind)];

    private static readonly string[] room_loops = ["clock_loop", "drip_loop"];

    /// <summary>For how many seconds each has been heard without a reason.</summary>
    private readonly Dictionary<string, float> _amiss = [];
    private readonly Dictionary<string, string> _faults = [];
    private float _since;

    public Ears() => FrameLoop.On(Moment.AfterLate, Listen);

    public IEnumerable<string> Faults => _faults.Values;

    private static WorldZone? Place => MainGame.me.player_component?.current_zone;

    /// <summary>A scene, a floor below and the day that no number counts have the music that they like.</summary>
    private static bool IsMusicOfAStory => Borrowed.is_control_taken || Sword.IsOnFloor || SeventhDay.is_on;

    private void Listen()
    {
        if (!MainGame.game_started || (_since += Time.UnscaledDelta) < NOW_AND_THEN) return;
        foreach (var (loop, weather) in weather_loops)
            Note(loop, Audio.VolumeOf(loop) > EnvironmentEngine.me!.FindStateByType(weather)!.shown + FAINT, A_GUST);
        foreach (var loop in room_loops) Note(loop, Audio.VolumeOf(loop) > FAINT && Place?.smart_sounds.Contains(loop) != true, A_MINUTE);
        ListenToMusic();
        _since = 0;
    }

    private void ListenToMusic()
    {
        var other = Audio.Playlist("ovr_music") is { CurrentVolume: > 0, Current: { } piece } ? piece : SmartAudioEngine.SILENCE;
        var belongs = Audio.Playlist("music").CurrentVolume > 0 || IsMusicOfAStory || other == Place?.ovr_music || other == Conversation.partner?.obj_def?.ovr_music;
        Note("music", !belongs, A_MINUTE, other);
    }

    private void Note(string what, bool is_amiss, float patience, string? name = null)
    {
        _amiss[what] = is_amiss ? _amiss.GetValueOrDefault(what) + _since : 0;
        if (_amiss[what] > patience) _faults.TryAdd(name ?? what, $"on day {Senses.Day} he hears {name ?? what} in {Place?.id ?? "the open"}, where it doesn't belong");
    }
}
