using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// One clip that sounds. The frame decides how loud and how fast; the mixer, on the device's thread, reads the samples
/// and moves smoothly to what was decided. Whose turn it is to change the voice follows from its phase.
/// </summary>
internal sealed class Voice
{
    private enum Phase
    {
        /// <summary>Belongs to the frame, which may start it.</summary>
        Free,
        Sounding,
        /// <summary>The mixer takes it down to silence.</summary>
        Ending,
        /// <summary>The mixer is done with it.</summary>
        Ended,
    }

    private volatile Phase phase;
    private SoundClip clip = null!;
    private bool loop;
    private bool leaving;

    // What the mixer shall do...
    private float wantedLeft, wantedRight, speed;
    // ...and where it is.
    private double position;
    private float left, right;

    public int Number { get; private set; }
    public SoundSource Source { get; private set; } = null!;
    public Fader Volume;
    public float Pitch;
    public Vector2? Place;
    public bool Paused;

    public bool IsFree => phase == Phase.Free;
    public bool IsPlaying => phase == Phase.Sounding && !leaving;
    public bool Loops => loop;
    public float Loudness => wantedLeft + wantedRight;

    public void Start(SoundClip clip, SoundSource source, float volume, float pitch, bool loop, Vector2? place)
    {
        Number++;
        (this.clip, Source, Pitch, this.loop, Place) = (clip, source, pitch, loop, place);
        (Paused, leaving, position) = (false, false, 0);
        Volume.Set(volume);
        clip.Hold();
        Decide();
        (left, right) = (wantedLeft, wantedRight);
        phase = Phase.Sounding;
    }

    public void Stop(float seconds)
    {
        leaving = true;
        Volume.MoveTo(0, seconds);
        if (Volume.Arrived) End();
    }

    /// <summary>The frame's part.</summary>
    public void Update(float seconds)
    {
        if (phase == Phase.Ended)
        {
            clip.Release();
            phase = Phase.Free;
        }
        if (phase != Phase.Sounding) return;
        Volume.Step(seconds);
        Decide();
        if (leaving && Volume.Arrived) End();
    }

    private void End() => Interlocked.CompareExchange(ref phase, Phase.Ending, Phase.Sounding);

    private void Decide()
    {
        float loudness = Paused ? 0 : Volume.Value * Source.Loudness * Source.Level.Value, side = 0;
        if (Place is { } place && Audio.Listener.Alive() is { } listener)
        {
            var way = place - listener.Position;
            loudness *= Math.Clamp((Audio.Far - way.Length()) / (Audio.Far - Audio.Near), 0, 1);
            side = Math.Clamp(way.X / Audio.Far, -1, 1) * 0.8f;
        }
        speed = Pitch * clip.Rate / Mixer.Rate;
        // Half way to one side both ears together hear as much as in the middle.
        wantedLeft = loudness * MathF.Sqrt(1 - side);
        wantedRight = loudness * MathF.Sqrt(1 + side);
    }

    /// <summary>The mixer's part: adds the next frames to a stereo buffer, or only lets them pass when there is none.</summary>
    public void Read(Span<float> into, int frames)
    {
        if (phase is Phase.Free or Phase.Ended) return;
        bool ending = phase == Phase.Ending;
        float toLeft = ending ? 0 : wantedLeft, toRight = ending ? 0 : wantedRight;
        bool silent = left == 0 && right == 0 && toLeft == 0 && toRight == 0;
        if (!(Paused && silent))
        {
            if (into.IsEmpty || silent) position += frames * (double)speed;
            else if (clip.Samples is { } samples) Add(samples, into, frames, (toLeft - left) / frames, (toRight - right) / frames);
            else if (!ending) return;                       // still being unpacked: nothing is missed
        }
        (left, right) = (toLeft, toRight);
        if (loop) position %= clip.Frames;
        if (ending || position >= clip.Frames) phase = Phase.Ended;
    }

    private void Add(short[] samples, Span<float> into, int frames, float leftStep, float rightStep)
    {
        int channels = clip.Channels, last = clip.Frames;
        for (int i = 0; i < frames * 2; i += 2)
        {
            int at = (int)position;
            if (at >= last)
            {
                if (!loop) return;
                position -= last;
                at = (int)position;
            }
            int next = at + 1 < last ? at + 1 : loop ? 0 : at;
            float between = (float)(position - at);
            int a = at * channels, b = next * channels, other = channels - 1;
            left += leftStep;
            right += rightStep;
            into[i] += left * (samples[a] + (samples[b] - samples[a]) * between);
            into[i + 1] += right * (samples[a + other] + (samples[b + other] - samples[a + other]) * between);
            position += speed;
        }
    }
}
