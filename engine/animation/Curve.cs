namespace Hollowmere.Engine;

/// <summary>
/// A value over time, drawn smoothly through its keys and flat outside them. In content a key is [time, value]; a third
/// number fixes the slope there, a third and fourth the slopes on its left and right.
/// </summary>
[Shared]
public sealed class Curve
{
    [Content] private float[][] keys = [];
    private Key[]? ready;

    public Curve() { }

    public Curve(params float[][] keys) => this.keys = keys;

    public float Start => Ready.Length > 0 ? Ready[0].Time : 0;
    public float End => Ready.Length > 0 ? Ready[^1].Time : 0;

    public float At(float time)
    {
        var all = Ready;
        if (all.Length == 0) return 0;
        if (time <= all[0].Time) return all[0].Value;
        for (int i = 1; i < all.Length; i++) if (time < all[i].Time) return Between(all[i - 1], all[i], time);
        return all[^1].Value;
    }

    private readonly record struct Key(float Time, float Value, float SlopeIn, float SlopeOut);

    private Key[] Ready => ready ??= Prepare();

    private static float Between(in Key a, in Key b, float time)
    {
        float length = b.Time - a.Time, t = (time - a.Time) / length, s = 1 - t;
        return s * s * (1 + 2 * t) * a.Value + t * t * (3 - 2 * t) * b.Value
            + length * t * s * (s * a.SlopeOut - t * b.SlopeIn);
    }

    private Key[] Prepare()
    {
        foreach (var key in keys) if (key.Length is < 2 or > 4) throw new InvalidDataException("a curve's key needs time and value, and one or two slopes if any");
        var sorted = keys.OrderBy(k => k[0]).ToArray();
        var made = new Key[sorted.Length];
        for (int i = 0; i < made.Length; i++)
        {
            var key = sorted[i];
            float slope = key.Length > 2 ? key[2] : NaturalSlope(sorted, i);
            made[i] = new(key[0], key[1], slope, key.Length > 3 ? key[3] : slope);
        }
        return made;
    }

    /// <summary>The mean slope of both sides, flat at peaks and valleys, so that the curve never swings past its keys.</summary>
    private static float NaturalSlope(float[][] sorted, int i)
    {
        if (sorted.Length == 1) return 0;
        if (i == 0) return Slope(0);
        if (i == sorted.Length - 1) return Slope(i - 1);
        float left = Slope(i - 1), right = Slope(i);
        return left * right <= 0 ? 0 : 2 * left * right / (left + right);

        float Slope(int from)
        {
            float time = sorted[from + 1][0] - sorted[from][0];
            return time <= 0 ? 0 : (sorted[from + 1][1] - sorted[from][1]) / time;
        }
    }
}
