namespace Hollowmere.Engine;

/// <summary>What sounds come from: a group or a playlist. It has a channel and a volume over all that it plays.</summary>
public abstract class SoundSource
{
    public Channel Channel;

    /// <summary>While this plays, music sinks to this share of its volume.</summary>
    public float Ducks = 1;

    internal Fader Level = new(1);

    /// <summary>The volume that the source has or is moving to.</summary>
    public float CurrentVolume => Level.Target;

    public void FadeTo(float volume, float seconds) => Level.MoveTo(volume, seconds);

    /// <summary>How loud its clips are by themselves.</summary>
    internal virtual float Loudness => 1;
}

/// <summary>A sound with all its variations.</summary>
public sealed class SoundGroup : SoundSource
{
    public List<string> Clips = [];
    public float Volume = 1;

    /// <summary>The lowest and the highest speed.</summary>
    public float[] Pitch = [1, 1];
    public bool Loop;

    [Runtime] public SoundClip[] Sounds = [];
    private int last = -1;

    internal override float Loudness => Volume;

    public SoundClip? Pick(string? name)
    {
        if (Sounds.Length == 0) return null;
        if (name != null && Named(name) is { } wanted) return wanted;
        if (Sounds.Length == 1) return Sounds[0];
        // One of the others, each as likely as the next.
        int next = last < 0 ? Chance.Range(0, Sounds.Length) : (last + Chance.Range(1, Sounds.Length)) % Sounds.Length;
        return Sounds[last = next];
    }

    private SoundClip? Named(string name) => Array.Find(Sounds, clip => clip.Name == name);

    internal float PickPitch() => Chance.Range(Pitch[0], Pitch[^1]);
}
