using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Adds up the voices by channel, muffles the channels and hands the sum to the device.</summary>
public sealed class Mixer
{
    public const int Rate = 44100;
    private const int VoiceCount = 56, Reserve = 8, BlockFrames = 256;

    private readonly Voice[] voices = [.. Enumerable.Range(0, VoiceCount).Select(_ => new Voice())];
    private readonly float[] block = new float[BlockFrames * 2];
    private readonly LowPass[] muffles = [.. Enum.GetValues<Channel>().Select(_ => new LowPass())];

    public MixerChannel Master { get; } = new();
    public MixerChannel[] Channels { get; } = [.. Enum.GetValues<Channel>().Select(_ => new MixerChannel())];

    internal Playing Start(SoundClip clip, SoundSource source, float volume, float pitch, bool loop, Vector2? place)
    {
        if (FindFree() is not { } voice) return default;
        voice.Start(clip, source, volume, pitch, loop, place);
        return new Playing(voice);
    }

    internal void Stop(SoundSource source, float seconds)
    {
        foreach (var voice in voices) if (voice.IsPlaying && voice.Source == source) voice.Stop(seconds);
    }

    /// <summary>How often it sounds at once.</summary>
    internal int Count(SoundSource source)
    {
        int count = 0;
        foreach (var voice in voices) if (voice.IsPlaying && voice.Source == source) count++;
        return count;
    }

    internal float VolumeOf(SoundSource source)
    {
        float loudest = 0;
        foreach (var voice in voices) if (voice.IsPlaying && voice.Source == source) loudest = MathF.Max(loudest, voice.Volume.Value);
        return loudest;
    }

    /// <summary>The frame's part: fades, places, levels.</summary>
    internal void Update(float seconds)
    {
        float duck = 1;
        foreach (var voice in voices)
        {
            voice.Update(seconds);
            if (voice.IsPlaying) duck = MathF.Min(duck, voice.Source.Ducks);
        }
        for (int i = 0; i < Channels.Length; i++) Channels[i].Update(seconds, i == (int)Channel.Music ? duck : 1);
        Master.Update(seconds);
    }

    /// <summary>Lets time pass for the voices when no device asks for their samples.</summary>
    internal void Skip(float seconds)
    {
        foreach (var voice in voices) voice.Read([], (int)MathF.Round(seconds * Rate));
    }

    /// <summary>The device's part: fills a stereo buffer.</summary>
    public void Render(Span<float> into)
    {
        into.Clear();
        for (; into.Length > 0; into = into[Math.Min(into.Length, block.Length)..])
            RenderBlock(into[..Math.Min(into.Length, block.Length)]);
    }

    internal void Reset()
    {
        foreach (var voice in voices) voice.Stop(0);
        if (!Speakers.AreOpen) Skip(0);
        Update(0);
        Master.Reset();
        foreach (var channel in Channels) channel.Reset();
    }

    private void RenderBlock(Span<float> into)
    {
        for (int i = 0; i < Channels.Length; i++)
        {
            var sum = block.AsSpan(0, into.Length);
            sum.Clear();
            foreach (var voice in voices)
                if (!voice.IsFree && voice.Source.Channel == (Channel)i) voice.Read(sum, sum.Length / 2);
            muffles[i].Apply(sum, Channels[i].HeardCutOff);
            float gain = Channels[i].Gain * Master.Gain / short.MaxValue;
            for (int k = 0; k < sum.Length; k++) into[k] += sum[k] * gain;
        }
        foreach (ref float sample in into) sample = Soften(sample);
    }

    /// <summary>Many loud sounds at once are pressed together instead of being cut off.</summary>
    private static float Soften(float sample)
    {
        const float knee = 0.8f;
        float size = MathF.Abs(sample);
        return size <= knee ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((size - knee) / (1 - knee)), sample);
    }

    /// <summary>
    /// A free voice. When they run short, the quietest that would have ended by itself makes room: it needs a moment to
    /// fade, so a few are kept for what comes until then.
    /// </summary>
    private Voice? FindFree()
    {
        Voice? found = null, quietest = null;
        int free = 0;
        foreach (var voice in voices)
        {
            if (voice.IsFree)
            {
                found ??= voice;
                free++;
            }
            else if (voice.IsPlaying && !voice.Loops && (quietest is null || voice.Loudness < quietest.Loudness)) quietest = voice;
        }
        if (free <= Reserve) quietest?.Stop(0);
        return found;
    }
}
