using System.Numerics;

namespace Hollowmere.Engine;

public enum ScrollMovement { Horizontal, Vertical, Both }

/// <summary>
/// Lets the content of a clipping panel on the same node be moved: by dragging, the wheel, scroll bars or by moving the
/// node itself. The region that is seen stays in its place.
/// </summary>
public sealed class ScrollView : Control
{
    private const float WheelStep = 24, Damping = 9, SpringSpeed = 14;

    public ScrollMovement Movement = ScrollMovement.Vertical;

    /// <summary>How strongly a let-go content runs on; 0 stops it at once.</summary>
    public float Momentum = 1;

    /// <summary>Keeps the content's edges from leaving the region.</summary>
    public bool StayWithin = true;
    public ScrollBar? HorizontalBar, VerticalBar;

    /// <summary>Units a second that the content runs on by itself.</summary>
    [Runtime] public Vector2 Speed;

    private Panel? panel;
    private Vector2 shown;
    private bool dragging, slides;

    public Panel Panel => panel ??= Get<Panel>() ?? throw new InvalidOperationException($"{Node.Path}: a scroll view needs a panel.");

    public bool CanMoveHorizontally => Movement != ScrollMovement.Vertical;
    public bool CanMoveVertically => Movement != ScrollMovement.Horizontal;

    /// <summary>A hand has pushed the content, which may still run on.</summary>
    public bool Slides => slides && (dragging || Speed != default);

    protected internal override void OnWake()
    {
        base.OnWake();
        Panel.Home ??= Node.LocalPosition;
        Get<HitArea>()!.FitsWidget = false;
        HorizontalBar?.Serve(this);
        VerticalBar?.Serve(this);
    }

    protected internal override void OnEnable() => Follow();

    protected internal override void OnDisable()
    {
        (dragging, Speed) = (false, default);
        HorizontalBar.Alive()?.Node.SetActive(false);
        VerticalBar.Alive()?.Node.SetActive(false);
    }

    /// <summary>The room that the content takes, in the node's units.</summary>
    public Rect Content => Bounds.Below(Node, Node) ?? new(Panel.Area.X, Panel.Area.Top, 0, 0);

    /// <summary>Moves the content in the directions that it can move in.</summary>
    public void Move(Vector2 by)
    {
        Node.LocalPosition += new Vector2(CanMoveHorizontally ? by.X : 0, CanMoveVertically ? by.Y : 0);
        Follow();
    }

    /// <summary>As the wheel does; positive goes towards the beginning.</summary>
    public void Scroll(float steps)
    {
        Move(Movement == ScrollMovement.Horizontal ? new(steps * WheelStep, 0) : new(0, -steps * WheelStep));
        if (StayWithin) KeepWithin();
    }

    /// <summary>Back to the beginning: the content's upper left corner in that of the region.</summary>
    public void ResetPosition()
    {
        Speed = default;
        Node.LocalPosition = Panel.Home ?? Node.LocalPosition;
        if (StayWithin) KeepWithin();
        Follow();
    }

    /// <summary>How far the content sticks out of its limits; it must move by this to be right.</summary>
    public Vector2 Excess
    {
        get
        {
            var (region, content) = (Panel.Area, Content);
            var softness = Panel.Softness;
            float x = Push(region.X + softness.X, region.Right - softness.X, content.X, content.Right, toLow: true);
            float y = Push(region.Y + softness.Y, region.Top - softness.Y, content.Y, content.Top, toLow: false);
            return new(CanMoveHorizontally ? x : 0, CanMoveVertically ? y : 0);
        }
    }

    /// <summary>Brings the content within its limits at once; true when it had to move.</summary>
    public bool KeepWithin()
    {
        var by = Excess;
        if (by.LengthSquared() < 0.01f) return false;
        Node.LocalPosition += by;
        Follow();
        return true;
    }

    /// <summary>Where the view stands, from 0 (beginning) to 1, and how much of the content it shows.</summary>
    public (float At, float Part) Position(bool vertical)
    {
        var (region, content) = (Panel.Area, Content);
        float size = vertical ? content.Height : content.Width, seen = vertical ? region.Height - 2 * Panel.Softness.Y : region.Width - 2 * Panel.Softness.X;
        float hidden = size - seen;
        if (hidden < 0.5f) return (0, 1);
        float passed = vertical ? content.Top - (region.Top - Panel.Softness.Y) : region.X + Panel.Softness.X - content.X;
        return (Math.Clamp(passed / hidden, 0, 1), seen / size);
    }

    public void SetPosition(bool vertical, float at)
    {
        var (now, part) = Position(vertical);
        if (part >= 1)
        {
            Follow();                                    // the bars may not know yet that all is to be seen
            return;
        }
        float hidden = (vertical ? Content.Height : Content.Width) * (1 - part);
        float by = MathF.Round((at - now) * hidden);
        Node.LocalPosition += vertical ? new Vector2(0, by) : new(-by, 0);
        Follow();
    }

    protected internal override bool OnDragStart()
    {
        (Speed, slides) = (default, false);
        return dragging = true;
    }

    protected internal override void OnDrag(Vector2 by)
    {
        // Beyond its limits the content follows only half-heartedly.
        if (StayWithin && Vector2.Dot(Excess, by) < 0) by *= 0.5f;
        var before = Node.LocalPosition;
        Move(by);
        slides |= Node.LocalPosition != before;
        if (Time.UnscaledDelta > 0) Speed = Vector2.Lerp(Speed, by / Time.UnscaledDelta, 0.5f) * Momentum;
    }

    protected internal override void OnDragEnd() => dragging = false;

    protected internal override bool OnScroll(float steps)
    {
        Scroll(steps);
        return true;
    }

    protected internal override void OnLateUpdate()
    {
        if (!dragging && Speed != default)
        {
            Move(Speed * Time.UnscaledDelta);
            Speed *= MathF.Exp(-Damping * Time.UnscaledDelta);
            if (Speed.LengthSquared() < 4) (Speed, Node.LocalPosition) = (default, Round(Node.LocalPosition));
        }
        if (!dragging && StayWithin && loose) SpringBack();
        if (Node.LocalPosition != shown) Follow();
    }

    private bool loose;

    private void SpringBack()
    {
        var by = Excess;
        if (by.LengthSquared() < 1)
        {
            Node.LocalPosition = Round(Node.LocalPosition + by);
            Follow();                                   // the content may have become shorter since
            loose = false;
            return;
        }
        Node.LocalPosition += by * (1 - MathF.Exp(-SpringSpeed * Time.UnscaledDelta));
    }

    /// <summary>Brings hit area and bars in line with where the content is now.</summary>
    private void Follow()
    {
        shown = Node.LocalPosition;
        loose = true;
        if (Get<HitArea>() is { } hit) (hit.Center, hit.Size) = (Panel.Area.Center, Panel.Area.Size);
        HorizontalBar.Alive()?.Follow();
        VerticalBar.Alive()?.Follow();
    }

    private static float Push(float low, float high, float contentLow, float contentHigh, bool toLow)
    {
        if (contentHigh - contentLow <= high - low) return toLow ? low - contentLow : high - contentHigh;
        return contentLow > low ? low - contentLow : contentHigh < high ? high - contentHigh : 0;
    }

    private static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));
}
