using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Scrolls the list around a focused item until the item can be seen.</summary>
public sealed class PanelAutoScroll : Behaviour
{
    private const float AUTO_SCROLL_TIME = 0.4f;

    /// <summary>While the key is held down, the list must keep up with the focus.</summary>
    private const float HURRIED_SCROLL_TIME = 0.2f;

    /// <summary>Room that stays free around the item.</summary>
    [Content] private Vector2 _offset;

    private Widget? _widget;
    private ScrollView? _scroll_view;
    private bool _initialized;

    public bool avaible
    {
        get
        {
            Init(null);
            return _widget != null && _scroll_view != null;
        }
    }

    /// <summary>Whoever comes from elsewhere meets only what the list shows now; within it the focus takes the list along.</summary>
    public bool CanBeMetFrom(PanelAutoScroll? elsewhere) =>
        !avaible || _scroll_view == elsewhere?._scroll_view || !_scroll_view!.Panel.Clips || _scroll_view.Panel.Area.Contains(_widget!.AreaIn(_scroll_view.Node).Center);

    public void Init(ScrollView? scroll_view)
    {
        if (_initialized) return;
        _initialized = true;
        _widget = Get<Widget>();
        _scroll_view = scroll_view ?? Node.GetAbove<ScrollView>();
    }

    public void Perform(bool with_animation)
    {
        if (!avaible) return;
        var (view, content) = (_scroll_view!, _scroll_view!.Node);
        var is_hurried = Tweens.IsRunning(content);
        Tweens.Kill(content);
        var item = _widget!.AreaIn(content);
        var clip = view.Panel.Area;
        var margin = view.Panel.Softness + _offset;
        var by = new Vector2(
            view.CanMoveHorizontally ? Shift(clip.X + margin.X, clip.Right - margin.X, item.X, item.Right) : 0,
            view.CanMoveVertically ? Shift(clip.Y + margin.Y, clip.Top - margin.Y, item.Y, item.Top) : 0);
        if (by.Length() < 0.001f) return;
        view.Speed = default;
        var from = content.LocalPosition;
        content.LocalPosition += by;
        if (view.StayWithin) view.KeepWithin();     // an item at the end needs no room behind it
        if (!with_animation) return;
        var to = content.LocalPosition;
        (content.LocalPosition, var time) = is_hurried ? (Vector2.Lerp(from, to, 0.5f), HURRIED_SCROLL_TIME) : (from, AUTO_SCROLL_TIME);
        Tween.To(content, static n => n.LocalPosition, to, time, static (n, p) => n.LocalPosition = new(MathF.Round(p.X), MathF.Round(p.Y)))
            .Ease(Ease.OutCubic).Unscaled();
    }

    /// <summary>How far something from low to high must go to lie between two limits; the upper one wins.</summary>
    private static float Shift(float lower_limit, float upper_limit, float low, float high) =>
        high >= upper_limit ? upper_limit - high : MathF.Max(0, lower_limit - low);
}
