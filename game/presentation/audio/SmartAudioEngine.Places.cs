using Hollowmere.Engine;

namespace Hollowmere;

// Sounds that belong to where the player is: they come and go softly.
public partial class SmartAudioEngine
{
    private const float GLIDE = 1.5f;

    private readonly Dictionary<string, Playing> _smart_sounds = [];

    public void PlaySoundWithFade(string sound_group_id)
    {
        if (_smart_sounds.TryGetValue(sound_group_id, out var playing) && playing.IsPlaying) return;
        _smart_sounds[sound_group_id] = playing = Audio.Play(sound_group_id);
        playing.Volume = 0;
        playing.FadeTo(1, GLIDE);
    }

    public void StopSoundWithFade(string sound_group_id)
    {
        if (_smart_sounds.Remove(sound_group_id, out var playing)) playing.Stop(GLIDE);
    }

    public void SetSoundVolume(string sound_group_id, float volume)
    {
        if (_smart_sounds.TryGetValue(sound_group_id, out var playing)) playing.Volume = volume;
    }

    public void StopAllSmartSounds()
    {
        foreach (var playing in _smart_sounds.Values) playing.Stop(GLIDE);
        _smart_sounds.Clear();
    }
}
