using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>A sound that was started. Once it has ended, or if it never began, everything here does nothing.</summary>
public readonly struct Playing
{
    private readonly Voice? voice;
    private readonly int number;

    internal Playing(Voice voice) => (this.voice, number) = (voice, voice.Number);

    private Voice? Live => voice is { IsPlaying: true } && voice.Number == number ? voice : null;

    public bool IsPlaying => Live != null;

    public float Volume
    {
        get => Live?.Volume.Target ?? 0;
        set => Live?.Volume.Set(value);
    }

    /// <summary>Also its speed: 2 is twice as fast and an octave higher.</summary>
    public float Pitch
    {
        get => Live?.Pitch ?? 1;
        set { if (Live is { } live) live.Pitch = value; }
    }

    public Vector2? Place
    {
        get => Live?.Place;
        set { if (Live is { } live) live.Place = value; }
    }

    public bool Paused
    {
        get => Live?.Paused ?? false;
        set { if (Live is { } live) live.Paused = value; }
    }

    public void FadeTo(float volume, float seconds) => Live?.Volume.MoveTo(volume, seconds);

    public void Stop(float seconds = 0) => Live?.Stop(seconds);
}
