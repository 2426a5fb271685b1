using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets the direction keys, or the right stick, scroll the view on this node while its window is on top.</summary>
public sealed class ScrollWithKeyboard : Behaviour
{
    public enum KeyboardScrollType { Vertical, Horizontal }

    private const float FRAMES_A_SECOND = 60;

    public KeyboardScrollType scroll_type;
    /// <summary>Steps of the wheel in a sixtieth of a second.</summary>
    public float scroll_sensivity = 0.1f;

    private ScrollView? _scroll_view;
    /// <summary>Less than a unit, kept for the next frame.</summary>
    private Vector2 _rest;

    public ScrollView? scroll_view => _scroll_view ??= Get<ScrollView>();

    public void Follow(Vector2 direction)
    {
        if (scroll_view == null) return;
        var delta = scroll_type == KeyboardScrollType.Vertical
            ? scroll_view.CanMoveVertically ? direction.Y : 0
            : scroll_view.CanMoveHorizontally ? direction.X : 0;
        if (delta.EqualsTo(0)) return;
        Node.LocalPosition += _rest;
        scroll_view.Scroll(delta * scroll_sensivity * Time.UnscaledDelta * FRAMES_A_SECOND);
        _rest = Node.LocalPosition - Node.LocalPosition.Round(1);
        Node.LocalPosition -= _rest;
    }
}
