/*
 * Sets mixer volumes and cut-offs, starts and stops playlists, and moves loops and music on each
 * frame. Once the game has started, OnUpdate steps each entry of sounds and then calls
 * UpdateMusic, which watches how long laid-over music has played. Callers reach the instance
 * through me; channel volumes and playlists are static.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What the game as a whole sounds like: volumes, playlists, and how it is heard behind a menu.</summary>
public partial class SmartAudioEngine : Behaviour
{
    private const float MUSIC_FADE = 1;

    private static SmartAudioEngine? _me;

    public static SmartAudioEngine? me => _me.Alive() ?? (_me = Scenes.Find<SmartAudioEngine>());

    public static void StopAllPlaylists() => Audio.StopPlaylists(MUSIC_FADE);

    /// <summary>Behind a menu the game sounds as if through a door.</summary>
    public void SetDullMusicMode(bool dull)
    {
        Log.Info($"SetDullMusicMode {dull}");
        Audio.Of(Channel.Music).CutOff = dull ? 900 : MixerChannel.Open;
        Audio.Of(Channel.Effects).CutOff = Audio.Of(Channel.Environment).CutOff = dull ? 5000 : MixerChannel.Open;
        if (dull) Sounds.OnWindowOpened();
    }

    public void TransitionToSnapshot(string snapshot_name, float time) => Log.Info(Audio.TransitionTo(snapshot_name, time)
        ? FormattableString.Invariant($"Snapshot {snapshot_name} transition with time: {time}")
        : $"Tried to transition to snapshot with name {snapshot_name} , but wasn't found");

    protected override void OnUpdate()
    {
        if (!MainGame.game_started) return;
        // Both take unscaled time, so fades keep their pace when game time is slowed or halted.
        foreach (var sound in sounds) sound.CustomUpdate(Time.UnscaledDelta);
        UpdateMusic(Time.UnscaledDelta);
    }

    public static void SetChannelVolume(string channel, float volume, float extra_db)
    {
        // Volume 0 gives x = 0 and so -80 dB, 0.5 gives about 0.747 and -20.2 dB, 1 gives just
        // under 1 and about 0 dB. The 0.1 keeps the logarithm finite at 0; extra_db is added after
        // the limits and can go past them.
        var x = (MathF.Log10(volume + 0.1f) + 1) * 0.96f;
        var decibels = (x < 0 ? 0 : MathF.Min(x, 1)) * 80 - 80 + extra_db;
        switch (channel)
        {
            case "master": Audio.Master.Decibels = decibels; break;
            case "music": Audio.Of(Channel.Music).Decibels = decibels; break;
            case "speech": Audio.Of(Channel.Voice).Decibels = decibels; break;
            case "sfx": Audio.Of(Channel.Effects).Decibels = Audio.Of(Channel.Environment).Decibels = decibels; break;
        }
    }

    /// <summary>Stops all music and starts this.</summary>
    public static void PlayOnlyPlaylist(string controller, string clip)
    {
        StopAllPlaylists();
        Audio.Playlist(controller).Play(clip);
        if (controller == MUSIC) me?.ShowTop();                 // a game that begins inside has its music already
    }

    public static void StartPlaylistClip(string controller, string clip) => Audio.Playlist(controller).Play(clip);

    public static void StopPlaylist(string controller) => Audio.Playlist(controller).Stop();
}
