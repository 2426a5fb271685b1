namespace Hollowmere;

/// <summary>
/// Knuth's subtractive generator, kept as our own: saved dungeon levels are rebuilt from a seed, so its sequence must
/// never change with a new version of the runtime.
/// </summary>
public sealed class SeededRandom
{
    private const int MBIG = int.MaxValue;
    private const int MSEED = 161803398;

    /// <summary>Entry 0 takes no part.</summary>
    private readonly int[] _state = new int[56];

    private int _inext;
    private int _inextp = 21;

    public SeededRandom(int seed)
    {
        var mj = MSEED - (seed == int.MinValue ? MBIG : Math.Abs(seed));
        var mk = 1;
        _state[55] = mj;
        for (var i = 1; i < 55; i++)
        {
            var ii = 21 * i % 55;
            _state[ii] = mk;
            mk = mj - mk;
            if (mk < 0) mk += MBIG;
            mj = _state[ii];
        }
        for (var pass = 0; pass < 4; pass++)
        {
            for (var i = 1; i < 56; i++)
            {
                _state[i] = unchecked(_state[i] - _state[1 + ((i + 30) % 55)]);
                if (_state[i] < 0) _state[i] += MBIG;
            }
        }
    }

    /// <summary>From 0 up to, but not including, 1.</summary>
    public double NextDouble() => Sample() * (1.0 / MBIG);

    /// <summary>A whole number, the upper bound excluded.</summary>
    public int Next(int min, int max) => (int)(NextDouble() * (max - min)) + min;

    private int Sample()
    {
        if (++_inext == 56) _inext = 1;
        if (++_inextp == 56) _inextp = 1;
        var sample = _state[_inext] - _state[_inextp];
        if (sample == MBIG) sample--;
        if (sample < 0) sample += MBIG;
        _state[_inext] = sample;
        return sample;
    }
}
