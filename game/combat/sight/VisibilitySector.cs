using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What a character sees: an area before its eyes that turns with it. The outline is drawn as if it looked down, so a
/// sector that shall lie before its owner has an angle of 90. Measures are in tiles.
/// </summary>
public sealed class VisibilitySector : Behaviour
{
    public const int DELTA_STEP = 20;

    private const float RADIANS = 0.017453292f;
    private const float NOT_TURNED = float.MinValue;

    private static readonly List<CastHit> _walls = [];

    public float size;

    /// <summary>At the eyes.</summary>
    public float start_width;

    /// <summary>Degrees that it is always turned by.</summary>
    public int angle;

    /// <summary>Half of its opening in degrees, in whole steps.</summary>
    public int delta;

    private readonly List<Vector2> raw_dots = [];
    private readonly List<Vector2> dots = [];
    private BaseCharacterComponent? _ch;
    private float _angle = NOT_TURNED;

    public Vector2 pos => Node.Position;

    public void Init(BaseCharacterComponent? ch) => _ch = ch;

    public bool IsTouching(Vector3 other_pos, bool ignore_obstacles)
    {
        CalcPositions(_ch?.anim_dir_angle ?? 0);
        var point = new Vector2(other_pos.X, other_pos.Y);
        if (!Contains((point - pos) / SnorvConsts.GRID_SIZE)) return false;
        return ignore_obstacles || Physics.LineCast(pos, point, _walls, SnorvConsts.WALLS_MASK, triggers: false) == 0;
    }

    /// <summary>The outline around the eyes, turned to where its owner looks.</summary>
    public IReadOnlyList<Vector2> CalcPositions(float obj_angle)
    {
        if (raw_dots.Count == 0) SetRawPositions();
        var turned = angle + obj_angle;
        if (_angle.EqualsTo(turned)) return dots;
        _angle = turned;
        dots.Clear();
        foreach (var dot in raw_dots) dots.Add(Rotate(dot, turned));
        return dots;
    }

    /// <summary>Needed again after its measures have changed.</summary>
    public void SetRawPositions()
    {
        delta = delta / DELTA_STEP * DELTA_STEP;
        _angle = NOT_TURNED;
        raw_dots.Clear();
        var (left, right, ray) = (new Vector2(-start_width / 2, 0), new Vector2(start_width / 2, 0), new Vector2(0, -size));
        raw_dots.Add(left);
        for (var a = delta; a >= 0; a -= DELTA_STEP) raw_dots.Add(left + Rotate(ray, -a));
        for (var a = 0; a <= delta; a += DELTA_STEP) raw_dots.Add(right + Rotate(ray, a));
        raw_dots.Add(right);
    }

    private static Vector2 Rotate(Vector2 vec, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * RADIANS);
        return new(vec.X * cos - vec.Y * sin, vec.X * sin + vec.Y * cos);
    }

    /// <summary>Counts the edges to the right of the point.</summary>
    private bool Contains(Vector2 point)
    {
        var inside = false;
        for (int i = 0, before = dots.Count - 1; i < dots.Count; before = i++)
        {
            var (a, b) = (dots[i], dots[before]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }
}
