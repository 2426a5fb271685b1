using Hollowmere.Engine;

namespace Hollowmere;

// Music and sounds that belong to where the player is: they come and go softly.
public partial class SmartAudioEngine
{
    private const string MUSIC = "music";
    private const float GLIDE = 1.5f;

    private readonly Dictionary<string, Playing> _smart_sounds = [];

    /// <summary>The latest plays; below them waits the usual music.</summary>
    private readonly List<string> _ovr_music = [];
    private string? _usual_music;

    /// <summary>Music that a place or a story plays instead of the usual.</summary>
    public void PlayOvrMusic(string music_id)
    {
        if (_ovr_music.Count == 0) _usual_music = Audio.Playlist(MUSIC).Current;
        _ovr_music.Add(music_id);
        Audio.Playlist(MUSIC).Play(music_id);
    }

    public void StopOvrMusic(string music_id, bool force_immediate = false)
    {
        if (!_ovr_music.Remove(music_id)) return;
        if (force_immediate) Audio.Playlist(MUSIC).Stop();
        if ((_ovr_music.LastOrDefault() ?? _usual_music) is { } next) Audio.Playlist(MUSIC).Play(next);
        else Audio.Playlist(MUSIC).Stop(GLIDE);
    }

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
        _ovr_music.Clear();
    }
}
