using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Slides down for a moment when a body has been brought. During a scene it can wait.</summary>
public sealed class NewBodyArrivedGUI : Behaviour, IGUIElement
{
    private const float LATER = 1;

    /// <summary>What is said leaves its place free.</summary>
    public Widget back = null!;

    public float _appear_time = 0.4f;
    public float _display_time = 2;
    public float _hide_time = 0.2f;

    /// <summary>How far below the screen's upper edge it stops, and where it waits.</summary>
    public float _visible_point_y = -24;
    public float _default_point_y = 20;

    private float height
    {
        get => Node.LocalPosition.Y;
        set => Node.LocalPosition = new(Node.LocalPosition.X, MathF.Round(value));
    }

    public void Init() => Node.SetActive(false);

    public void Display()
    {
        if (Node.ActiveSelf) return;
        if (Borrowed.is_control_taken)
        {
            NQTimer.AddTimer(LATER, Display);
            return;
        }
        Node.SetActive(true);
        Node.GetBelow<LocalizedLabel>()?.Localize();
        height = _default_point_y;
        Tween.Sequence(Slide(_visible_point_y, _appear_time), Tween.Wait(_display_time), Slide(_default_point_y, _hide_time)).OwnedBy(this).OnEnd(OnAnimationComplete);
    }

    public void OnAnimationComplete() => Node.SetActive(false);

    private Tween Slide(float to, float time) => Tween.To(this, static notice => notice.height, to, time, static (notice, y) => notice.height = y).Ease(Ease.OutCubic);
}
