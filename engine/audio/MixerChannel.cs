namespace Hollowmere.Engine;

public enum Channel { Effects, Music, Voice, Environment }

/// <summary>What a snapshot asks of one channel.</summary>
public sealed class ChannelLevel
{
    public float Decibels;
    public float CutOff = MixerChannel.Open;
}

/// <summary>One way through the mixer, with its volume and a low-pass that muffles it.</summary>
public sealed class MixerChannel
{
    /// <summary>So quiet that it counts as nothing.</summary>
    public const float Silence = -80;

    /// <summary>A cut-off from here on takes nothing away.</summary>
    public const float Open = 22000;

    // Music makes room quickly and comes back gently.
    private const float DuckSeconds = 0.15f, RiseSeconds = 1.2f;

    private Fader sceneDecibels = new(0), sceneCutOff = new(MathF.Log(Open)), room = new(1);

    public float Decibels { get; set; }

    /// <summary>The same from 0 to 100.</summary>
    public int Volume
    {
        get => (int)MathF.Round(100 * ToGain(Decibels));
        set => Decibels = value <= 0 ? Silence : 20 * MathF.Log10(value / 100f);
    }

    /// <summary>Tones above this many hertz fade away.</summary>
    public float CutOff { get; set; } = Open;

    internal float Gain { get; private set; } = 1;
    public float HeardCutOff { get; private set; } = Open;

    internal void MoveTo(ChannelLevel level, float seconds)
    {
        sceneDecibels.MoveTo(level.Decibels, seconds);
        sceneCutOff.MoveTo(MathF.Log(level.CutOff), seconds);
    }

    internal void Update(float seconds, float duck = 1)
    {
        if (duck != room.Target) room.MoveTo(duck, duck < room.Value ? DuckSeconds : RiseSeconds);
        room.Step(seconds);
        sceneDecibels.Step(seconds);
        sceneCutOff.Step(seconds);
        Gain = ToGain(Decibels + sceneDecibels.Value) * room.Value;
        HeardCutOff = MathF.Min(CutOff, MathF.Exp(sceneCutOff.Value));
    }

    internal void Reset()
    {
        (Decibels, CutOff) = (0, Open);
        MoveTo(new ChannelLevel(), 0);
        room.Set(1);
        Update(0);
    }

    private static float ToGain(float decibels) => decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
}
