using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Nobody speaks words: while a line appears, its speaker babbles, each in a voice of their own. A voice is a throat of
/// content/sounds/groups.yaml at a pitch.
/// </summary>
public sealed partial class SmartSpeechEngine : Behaviour
{
    private const int CHANNELS = 4;

    private static SmartSpeechEngine? _me;

    public List<VoiceDefinition> voices = [];

    private readonly Playing[] _channels = new Playing[CHANNELS];
    private int _next_channel;

    private int _series_voice;
    private double _series_end = -1;
    private Action? _on_series_finished;

    public sealed class VoiceDefinition
    {
        public VoiceID id;
        public string sound = "voice_man";
        public float pitch = 1;
        public float volume = 1;

        /// <summary>Between two syllables, at pitch 1.</summary>
        public float min_period = 0.13f;

        internal double last_time_played = double.MinValue;
    }

    public static SmartSpeechEngine? me => _me.Alive() ?? (_me = Scenes.Find<SmartSpeechEngine>());

    public void PlayVoiceSound(VoiceID voice_id, float volume = 1) => PlayVoiceSound((int)voice_id, volume);

    /// <summary>One syllable, if the last one is long enough ago.</summary>
    public void PlayVoiceSound(int voice_id, float volume)
    {
        foreach (var voice in voices)
        {
            if ((int)voice.id != voice_id) continue;
            if (Time.UnscaledNow <= voice.last_time_played + (voice.min_period / voice.pitch)) return;
            voice.last_time_played = Time.UnscaledNow;
            Play(voice, volume);
            return;
        }
    }

    /// <summary>Babbles for some seconds.</summary>
    public void PlayVoiceSeries(int voice_id, float length, Action? on_series_finished)
    {
        (_series_voice, _series_end, _on_series_finished) = (voice_id, Time.UnscaledNow + length, on_series_finished);
        PlayVoiceSound(voice_id, 1);
    }

    protected override void OnUpdate()
    {
        if (_series_end < 0) return;
        PlayVoiceSound(_series_voice, 1);
        if (Time.UnscaledNow <= _series_end) return;
        _series_end = -1;
        var finished = _on_series_finished;
        _on_series_finished = null;
        finished?.Invoke();
    }

    /// <summary>A crowd of speakers takes the oldest syllable's place.</summary>
    private void Play(VoiceDefinition voice, float volume)
    {
        _channels[_next_channel].Stop();
        var playing = Audio.Play(voice.sound, volume * voice.volume);
        playing.Pitch = voice.pitch;
        _channels[_next_channel] = playing;
        _next_channel = (_next_channel + 1) % CHANNELS;
    }
}
