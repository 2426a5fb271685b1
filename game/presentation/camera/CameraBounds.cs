using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Beside a box collider: while the camera's target is in the box, the camera stays there too.</summary>
public sealed class CameraBounds : Behaviour
{
    private const float STEP = 0.1f;

    /// <summary>Most rooms have their way out at the bottom, where a phone has its buttons: there it shows a strip more, in tiles.</summary>
    private const float UNDER_THE_THUMBS = 1;

    private static readonly List<CameraBounds> _all = [];

    /// <summary>Added on every side, in tiles.</summary>
    public float offset = 1;

    /// <summary>How long the camera takes to give way to these bounds.</summary>
    public float transition_time = 1;

    private Rect _box;

    /// <summary>What may be seen.</summary>
    public Rect area
    {
        get
        {
            var place = _box.Grow(offset * SnorvConsts.GRID_SIZE);
            return HostProfile.IsPhone ? Rect.Between(place.Min - new Vector2(0, UNDER_THE_THUMBS * SnorvConsts.GRID_SIZE), place.Max) : place;
        }
    }

    /// <summary>The bounds around a point; the smallest where there are several.</summary>
    public static CameraBounds? At(Vector2 point)
    {
        CameraBounds? found = null;
        foreach (var bounds in _all)
        {
            if (!bounds._box.Contains(point)) continue;
            if (found is null || bounds._box.Width * bounds._box.Height < found._box.Width * found._box.Height) found = bounds;
        }
        return found;
    }

    protected override void OnEnable()
    {
        var box = Get<BoxCollider>()!;
        box.Offset = Rounded(box.Offset);
        box.Size = Rounded(box.Size);
        _box = box.Bounds;
        _all.Add(this);
    }

    protected override void OnDisable() => _all.Remove(this);

    private static Vector2 Rounded(Vector2 value) => new(MathF.Round(value.X / STEP) * STEP, MathF.Round(value.Y / STEP) * STEP);
}
