using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The player comes and goes.
public sealed partial class WorldZone
{
    public void OnPlayerEnter()
    {
        if (!MainGame.game_started) return;
        RedrawQualities();
        if (ovr_music != "") SmartAudioEngine.me?.PlayOvrMusic(ovr_music);
        foreach (var sound in smart_sounds) SmartAudioEngine.me?.PlaySoundWithFade(sound);
        MainGame.me.save.OnEnteredWorldZone(this);
        // Who walks in isn't shut in. The grid's own ways may be in use for another zone.
        if (SnorvInput.GetDirection() == Vector2.Zero) new BuildWays().FreeTheKeeper(this);
    }

    public void OnPlayerExit()
    {
        RedrawQualities(show: false);
        // Music lingers over a border in the open, but not through a door.
        if (ovr_music != "") SmartAudioEngine.me?.StopOvrMusic(ovr_music, force_immediate: WorldMap.IsIndoors(Node.Position));
        foreach (var sound in smart_sounds) SmartAudioEngine.me?.StopSoundWithFade(sound);
    }

    /// <summary>Who is here already hears the change.</summary>
    public void ChangeOvrMusic(string music_id)
    {
        if (music_id == ovr_music) return;
        var old = ovr_music;
        ovr_music = music_id;
        if (!MainGame.game_started || !ReferenceEquals(MainGame.me.player.Alive()?.Get<PlayerComponent>()?.current_zone, this)) return;
        if (old != "") SmartAudioEngine.me?.StopOvrMusic(old, force_immediate: true);
        if (music_id != "") SmartAudioEngine.me?.PlayOvrMusic(music_id);
    }
}
