/*
 * Turns a stereo sound into its echo, sample by sample: all eight lines are read, their sum is
 * shared out among them, and each is written with its share plus new input. Even lines take and
 * give the left side, odd ones the right, so the sides meet only through that sum.
 */
namespace Hollowmere.Studio.Sound;

/// <summary>
/// Reverberation from eight delay lines that feed each other through a reflection matrix, each losing its high tones
/// on the way round as stone and wood do.
/// </summary>
public sealed record Room(float Size, float Seconds, float Brightness)
{
    public static readonly Room Chamber = new(0.5f, 0.9f, 5000);
    public static readonly Room Hall = new(0.9f, 1.8f, 4200);
    public static readonly Room Church = new(1.5f, 4.2f, 3400);
    public static readonly Room Crypt = new(1.2f, 5.5f, 2200);

    private static readonly int[] Lengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];

    /// <summary>The echo alone, without the sound that woke it.</summary>
    public Recording Echo(Signal left, Signal right)
    {
        var lines = Array.ConvertAll(Lengths, length => new Line((int)(length * Size), this));
        int length = left.Samples.Length;
        float[] outLeft = new float[length], outRight = new float[length];
        var state = new float[8];
        for (int i = 0; i < length; i++)
        {
            float sum = 0f;
            for (int n = 0; n < 8; n++) sum += state[n] = lines[n].Read();
            // Taking a quarter of the sum from each of eight lines keeps their total energy: eight
            // ones sum to 8, and each becomes -1. Only the losses inside the lines make the echo
            // fade.
            float shared = sum * -0.25f;
            for (int n = 0; n < 8; n++)
                lines[n].Write(state[n] + shared + (n % 2 == 0 ? left : right).Samples[i]);
            outLeft[i] = (state[0] - state[2] + state[4] - state[6]) * 0.35f;
            outRight[i] = (state[1] - state[3] + state[5] - state[7]) * 0.35f;
        }
        return new(new Signal(outLeft).HighPass(120), new Signal(outRight).HighPass(120));
    }

    private sealed class Line(int length, Room room)
    {
        private readonly float[] samples = new float[length];
        /// <summary>
        /// A longer line loses more per pass, so all fade to a thousandth in the same Seconds; 1289
        /// samples in Hall keep about 0.894.
        /// </summary>
        private readonly float loss = MathF.Pow(0.001f, length / (room.Seconds * Signal.Rate));
        private readonly float dull = MathF.Exp(-2 * MathF.PI * room.Brightness / Signal.Rate);
        private int at;
        private float last;

        /// <summary>
        /// Call once per sample and before Write, which overwrites this slot and moves on; last
        /// carries the smoothing that dulls high tones.
        /// </summary>
        public float Read() => last = samples[at] * loss * (1 - dull) + last * dull;

        public void Write(float sample)
        {
            samples[at] = sample;
            at = (at + 1) % samples.Length;
        }
    }
}
