/*
 * Refits a four-cornered collider to the widget on the same node when an update finds the widget's
 * size changed, adding the collider if there is none.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps a collider of four corners as large as the widget beside it.</summary>
public sealed class PolygonColliderAutoSize : Behaviour
{
    /// <summary>Lifts the whole shape.</summary>
    public float padding;

    /// <summary>Draws its top and bottom in.</summary>
    public float offset;
    public Vector2 shift;
    public Vector2 expand;

    private (int Width, int Height) _fitted;

    public void RecalcColliderSize(bool force)
    {
        var collider = Get<PolygonCollider>() ?? Node.Add<PolygonCollider>();
        // A change of padding, offset, shift or expand alone isn't noticed here; it needs force.
        if (Get<Widget>() is not { } widget || (!force && _fitted == (widget.Width, widget.Height) && collider.Points.Length == 4)) return;
        _fitted = (widget.Width, widget.Height);
        var half = new Vector2(widget.Width, widget.Height) / 2;
        // A 100 by 40 widget with pivot TopLeft and all settings at zero gets its middle at (50,
        // -20), so the corners span x from 0 to 100 and y from -40 to 0.
        var middle = shift + new Vector2(widget.Pivot is Pivot.TopLeft or Pivot.Left ? half.X : 0, padding - (widget.Pivot is Pivot.TopLeft or Pivot.Top ? half.Y : 0));
        var (x, y) = (half.X + expand.X, half.Y - offset + expand.Y);
        collider.Points = [middle + new Vector2(x, y), middle + new Vector2(-x, y), middle + new Vector2(-x, -y), middle + new Vector2(x, -y)];
    }

    protected override void OnUpdate() => RecalcColliderSize(force: false);
}
