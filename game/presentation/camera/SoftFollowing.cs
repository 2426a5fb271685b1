using System.Numerics;

namespace Hollowmere;

/// <summary>
/// Glides after a moving point. The way that the point took during the frame counts too, so the distance to it stays the
/// same however long the frames are: nothing trembles on a slow computer.
/// </summary>
public struct SoftFollowing
{
    private const float SOFTNESS = 6;

    private Vector2? _last_aim;

    public Vector2 Next(Vector2 at, Vector2 aim, float seconds)
    {
        var from = _last_aim ?? aim;
        _last_aim = aim;
        if (seconds <= 0) return at;
        var steady = (aim - from) / (seconds * SOFTNESS);
        return aim - steady - (from - at - steady) * MathF.Exp(-SOFTNESS * seconds);
    }
}
