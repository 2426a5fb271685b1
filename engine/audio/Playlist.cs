namespace Hollowmere.Engine;

/// <summary>
/// Plays one long piece at a time, round and round, and melts it into the next. It keeps its volume when it is stopped.
/// </summary>
public sealed class Playlist : SoundSource
{
    public List<string> Clips = [];

    /// <summary>Seconds in which one piece gives way to another.</summary>
    public float Crossfade = 2.5f;

    private Playing current;
    private bool paused;

    public Playlist() => Channel = Channel.Music;

    /// <summary>What plays now, also while paused; else null.</summary>
    public string? Current { get => current.IsPlaying ? field : null; private set; }

    public bool IsPlaying => current.IsPlaying;

    public bool Paused
    {
        get => paused;
        set => current.Paused = paused = value;
    }

    /// <summary>Begins a piece, or the list's first. What plays already goes on.</summary>
    public void Play(string? name = null)
    {
        name ??= Clips.FirstOrDefault();
        if (name is null || name == Current || Audio.Book.Find(name) is not { } clip) return;
        bool follows = current.IsPlaying;
        current.Stop(Crossfade);
        current = Audio.Mixer.Start(clip, this, follows ? 0 : 1, pitch: 1, loop: true, place: null);
        current.FadeTo(1, Crossfade);
        Current = name;
        paused = false;
    }

    /// <summary>Stops within a moment, or with a fade.</summary>
    public void Stop(float seconds = 0) => current.Stop(seconds);

    internal void Forget()
    {
        (current, paused) = (default, false);
        Level.Set(1);
    }
}
