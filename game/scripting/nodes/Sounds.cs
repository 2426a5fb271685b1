/*
 * Graph nodes that turn story inputs into calls on the sound engine and the mixer. Each
 * RegisterPorts declares its inputs and hands one action to Do; inputs that are used are read
 * inside that action, so a node works with the values of the moment it runs. Missing names become
 * an empty string or are tested first, so null isn't passed on as a name. The nodes keep no state:
 * what they change stays in the engine until something changes it again.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Music that the story lays over the usual. Without an id, "play?" off stops all of it.</summary>
public sealed class Flow_OvrMusic : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (music_id, play) = (In<string>("music id").Naming(Target.Music), In<bool>("play?"));
        Do(() =>
        {
            // The ?. makes both calls do nothing while there is no engine.
            if (play.Value) SmartAudioEngine.me?.PlayOvrMusic(music_id.Value ?? "");
            else SmartAudioEngine.me?.StopOvrMusic(music_id.Value ?? "");
        });
    }
}

public sealed class Flow_TransitionToSnapshot : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (name, time) = (In<string>("Snapshot name"), In<float>("Transition time"));
        Do(() => SmartAudioEngine.me?.TransitionToSnapshot(name.Value ?? "", time));
    }
}

/// <summary>Everything but music and voices sounds as if from the next room.</summary>
public sealed class Flow_LowpassSFX : MyFlowNode
{
    private const float MUFFLED = 5000;

    protected override void RegisterPorts()
    {
        var normal = In<bool>("To Normal Frequency?");
        // Only the Effects channel is touched. The muffling outlasts this node, so a story has to
        // run it again with true to write MixerChannel.Open back.
        Do(() => Audio.Of(Channel.Effects).CutOff = normal.Value ? MixerChannel.Open : MUFFLED);
    }
}

public sealed class Flow_PlaySound : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var sound = In<string>("sound").Naming(Target.Sound);
        Do(() => Audio.Play(sound.Value ?? ""));
    }
}

public sealed class Flow_StopSound : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (sound, fade, time) = (In<string>("sound").Naming(Target.Sound), In<bool>("stop with fade?"), In<float>("fade out time"));
        // Without a fade the time is dropped: false with a time of 3 passes 0.
        Do(() => Audio.Stop(sound.Value ?? "", fade.Value ? time : 0));
    }
}

public sealed class Flow_FadeSoundToVolume : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (sound, volume, time) = (In<string>("sound").Naming(Target.Sound), In<float>("volume to fade"), In<float>("fade time"));
        Do(() => Audio.SetVolume(sound.Value ?? "", volume, time));
    }
}

/// <summary>Without a sound it stops.</summary>
public sealed class Flow_PlayAmbient : MyFlowNode
{
    /// <summary>
    /// Shared by start and stop, which must name the same playlist or the old sound would play on.
    /// </summary>
    private const string AMBIENT = "ambient";

    protected override void RegisterPorts()
    {
        var sound = In<string>("sound").Naming(Target.Sound);
        Do(() =>
        {
            if (string.IsNullOrEmpty(sound)) SmartAudioEngine.StopPlaylist(AMBIENT);
            else SmartAudioEngine.StartPlaylistClip(AMBIENT, sound.Value);
        });
    }
}

public sealed class Flow_PausePlaylist : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (pause, name) = (In<bool>("Pause?"), In<string>("Playlist name"));
        Do(() =>
        {
            // One node both pauses and resumes, by the value of pause. Without a name no playlist
            // is looked up.
            if (!string.IsNullOrEmpty(name)) Audio.Playlist(name.Value).Paused = pause;
        });
    }
}

/// <summary>Old stories still call it. It plays nothing.</summary>
public sealed class Flow_PlayMusic : MyFlowNode
{
    protected override void RegisterPorts()
    {
        // Nothing reads this input; graphs that fill it still find the port.
        _ = In<string>("sound").Naming(Target.Sound);
        Do(static () => Log.Error("Use of a depricated 'PlayMusic' Flow block"));
    }
}

public sealed class Flow_CampMusic : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var music = In<RefugeeCampMusic>("Music Type");
        Do(() => RefugeesCampEngine.SetCampMusic(music));
    }
}

public sealed class Flow_SetCampAlarichMusic : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var music = In<RefugeeCampMusicAlarich>("Music Type");
        Do(() => RefugeesCampEngine.SetCampMusicAlarich(music));
    }
}
