using Hollowmere.Engine;

namespace Hollowmere;

// The loops of places and of the weather.
public partial class SmartAudioEngine
{
    public List<SmartAudioSound> sounds = [];

    public void PlaySoundWithFade(string sound_group_id) => SoundOf(sound_group_id).GlideTo(1);
    public void StopSoundWithFade(string sound_group_id) => SoundOf(sound_group_id).GlideTo(0);
    public void SetSoundVolume(string sound_group_id, float volume) => SoundOf(sound_group_id).SetVolume(volume);

    public void SetSoundWeight(string id, float weight)
    {
        foreach (var sound in sounds)
        {
            if (sound.id != id) continue;
            sound.GlideTo(weight);
            return;
        }
        Log.Error($"Smart sound not found, id = {id}");
    }

    /// <summary>Silence, and the usual music again: a game has ended.</summary>
    public void StopAllSmartSounds()
    {
        foreach (var sound in sounds) sound.Silence();
        _cur_interaction_npc = null;
        StopOvrMusic("");
    }

    /// <summary>A place may bring a loop that is not in the list; it then comes and goes like the others.</summary>
    private SmartAudioSound SoundOf(string group)
    {
        foreach (var sound in sounds) if (sound.sound_group == group) return sound;
        var made = new SmartAudioSound { id = group, sound_group = group };
        sounds.Add(made);
        return made;
    }
}
