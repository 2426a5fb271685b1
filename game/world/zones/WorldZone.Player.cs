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
    }

    public void OnPlayerExit()
    {
        RedrawQualities(show: false);
        if (ovr_music != "") SmartAudioEngine.me?.StopOvrMusic(ovr_music);
        foreach (var sound in smart_sounds) SmartAudioEngine.me?.StopSoundWithFade(sound);
    }
}
