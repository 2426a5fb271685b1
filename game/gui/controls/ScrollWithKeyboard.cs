using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets the direction keys scroll the view on this node while its window is on top.</summary>
public sealed class ScrollWithKeyboard : Behaviour
{
    public enum KeyboardScrollType { Vertical, Horizontal }

    public KeyboardScrollType scroll_type;
    public float scroll_sensivity = 0.1f;

    private ScrollView? _scroll_view;

    public ScrollView? scroll_view => _scroll_view ??= Get<ScrollView>();

    public void Follow(Vector2 direction)
    {
        if (scroll_view == null) return;
        var delta = scroll_type == KeyboardScrollType.Vertical
            ? scroll_view.CanMoveVertically ? direction.Y : 0
            : scroll_view.CanMoveHorizontally ? direction.X : 0;
        delta *= scroll_sensivity;
        if (MathF.Abs(delta) >= 0.00001f) scroll_view.Scroll(delta);
    }
}
