namespace Hollowmere.Engine;

/// <summary>Takes the high tones out of a stereo stream, as a door or a wall does: 12 decibels an octave.</summary>
public sealed class LowPass
{
    private float left, right, left2, right2;

    public void Apply(Span<float> stereo, float cutOff)
    {
        float share = cutOff >= MixerChannel.Open * 0.99f ? 1 : 1 - MathF.Exp(-2 * MathF.PI * cutOff / Mixer.Rate);
        for (int i = 0; i < stereo.Length; i += 2)
        {
            left += share * (stereo[i] - left);
            right += share * (stereo[i + 1] - right);
            left2 += share * (left - left2);
            right2 += share * (right - right2);
            stereo[i] = left2;
            stereo[i + 1] = right2;
        }
    }
}
