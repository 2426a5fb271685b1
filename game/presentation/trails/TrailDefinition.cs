using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What somebody leaves behind on each kind of ground: a record in <c>content/data/Trails</c>.</summary>
[Shared]
public sealed class TrailDefinition
{
    public List<TrailTypeDefinition> trails = [];

    public TrailTypeDefinition? GetByType(Ground.GroudType type)
    {
        foreach (var trail in trails) if (trail.type == type) return trail;
        return null;
    }
}

[Shared]
public sealed class TrailTypeDefinition
{
    private const float EIGHTH = MathF.PI / 4;

    public Ground.GroudType type;
    public Color color = Color.White;

    /// <summary>Prints of walking sideways (the lower and the upper foot), up and down, and aslant.</summary>
    public List<Sprite> hor_b = [];
    public List<Sprite> hor_t = [];
    public List<Sprite> vert_l = [];
    public List<Sprite> vert_r = [];
    public List<Sprite> diag_lt = [];
    public List<Sprite> diag_rb = [];

    /// <summary>Squared distances in world units.</summary>
    public bool custom_trail_dist;
    public float leave_trail_dist = LeaveTrailComponent.LEAVE_TRAIL_DISTANCE;

    /// <summary>What is left on the soles after each print on other ground.</summary>
    public bool custom_trail_decrease;
    public float trail_decrease = 0.9f;
    public string sound = "[None]";

    /// <summary>The direction points back to where he came from.</summary>
    public Sprite? GetByDirection(Vector2 dir, bool is_left_foot, out bool flip)
    {
        var eighth = (int)MathF.Round(MathF.Atan2(dir.Y, dir.X) / EIGHTH);
        flip = eighth is -1 or 3;
        var (left, right) = eighth switch
        {
            -4 or 4 => (hor_t, hor_b),
            -3 or 3 => (diag_lt, diag_rb),
            -2 => (vert_l, vert_r),
            -1 or 1 => (diag_rb, diag_lt),
            2 => (vert_r, vert_l),
            _ => (hor_b, hor_t),
        };
        var prints = is_left_foot ? left : right;
        return prints.Count == 0 ? null : prints[Chance.Range(0, prints.Count)];
    }
}
