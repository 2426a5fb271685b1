using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The black bars above and below the picture while a story is told.</summary>
public sealed class CameraLetterbox : Behaviour
{
    private const int BELOW_ALL_WINDOWS = -100;

    /// <summary>The interface ends before a phone's notch, or a part of a unit before the edge; the picture does not.</summary>
    private const int BEYOND = 400;

    private Picture? _top, _bottom;

    /// <summary>The part of the screen that each bar covers.</summary>
    public float amount { get; private set; }

    /// <summary>They are there, or coming.</summary>
    public bool is_wanted { get; private set; }

    public void TweenTo(float to, float seconds)
    {
        is_wanted = to > 0;
        Tween.Value(this, amount, to, seconds, static (box, now) => box.Show(now)).Ease(Ease.InOutSine).Unscaled();
    }

    private void Show(float now)
    {
        amount = now;
        if (IWindows.me?.screen is not { } screen) return;
        if (_top == null) MakeBars(screen.Node);
        var height = (int)(now * screen.Height);
        _top!.Bottom!.Offset = -height;
        _bottom!.Top!.Offset = height;
        _top.SetActive(height > 0);
        _bottom.SetActive(height > 0);
        _top.UpdateAnchors();
        _bottom.UpdateAnchors();
    }

    private void MakeBars(Node screen)
    {
        var bars = Node.Create("letterbox", screen);
        bars.Add<Panel>().Depth = BELOW_ALL_WINDOWS;
        _top = MakeBar(bars, "top", 1, BEYOND, 0);
        _bottom = MakeBar(bars, "bottom", 0, 0, -BEYOND);
    }

    private static Picture MakeBar(Node parent, string name, float edge, int top, int bottom)
    {
        var bar = Node.Create(name, parent).Add<Picture>();
        bar.Sprite = Sprites.Get("ui_white");
        bar.Color = Color.Black;
        (bar.Left, bar.Right, bar.Top, bar.Bottom) = (new(0, -BEYOND), new(1, BEYOND), new(edge, top), new(edge, bottom));
        return bar;
    }
}
