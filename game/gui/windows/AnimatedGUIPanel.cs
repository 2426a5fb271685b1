/*
 * Slides a HUD node along one axis between a hidden and a shown coordinate, and takes it away
 * again after a stay. Init has to come first, because it stores both ends and the axis. SetVisible
 * starts a tween, the tween's end calls OnSlided, and OnUpdate then counts the stay and calls
 * SetVisible(false).
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A part of the HUD that slides in, stays a while and slides out.</summary>
public class AnimatedGUIPanel : Behaviour
{
    public enum State { Hidden, Shown, Showing, Hiding }
    public enum AnimationType { AnimateY, AnimateX }

    /// <summary>Seconds of one slide.</summary>
    public float animation_time = 1;
    public float stay_shown_time = 3;
    public AnimationType animation_type;

    private State _cur_state;
    private int _coord_hidden;
    private int _coord_shown;
    private float _timer;
    private Tween _tweener;

    public State cur_state => _cur_state;

    public float coord
    {
        get => animation_type == AnimationType.AnimateX ? Node.LocalPosition.X : Node.LocalPosition.Y;
        set
        {
            var at = Node.LocalPosition;
            Node.LocalPosition = animation_type == AnimationType.AnimateX ? at with { X = value } : at with { Y = value };
        }
    }

    public void Init(int coord_hidden, int coord_shown, AnimationType anim_type)
    {
        Node.SetActive(false);
        animation_type = anim_type;
        coord = coord_hidden;
        (_coord_hidden, _coord_shown) = (coord_hidden, coord_shown);
    }

    public void Show() => SetVisible(true);

    public void SetVisible(bool vis)
    {
        // A panel that is in or on its way only has its stay restarted: asked again 2.9 seconds
        // into a stay of 3, it remains for about 3 more.
        if (vis && (_cur_state is State.Shown or State.Showing))
        {
            _timer = 0;
            return;
        }
        if (!vis && (_cur_state is State.Hidden or State.Hiding)) return;
        Node.SetActive(true);
        Redraw();
        _tweener.Kill();
        _tweener = Tween.To(this, static p => p.coord, vis ? _coord_shown : _coord_hidden, animation_time, static (p, v) => p.coord = MathF.Round(v))
            .Ease(Ease.OutQuad).OnEnd(() => OnSlided(vis));
        // Only the direction is noted here; Shown or Hidden waits for OnSlided, so the stay isn't
        // counted during the slide.
        _cur_state = vis ? State.Showing : State.Hiding;
    }

    protected virtual void Redraw()
    {
    }

    protected override void OnUpdate()
    {
        if (_cur_state != State.Shown) return;
        _timer += Time.Delta;
        if (_timer > stay_shown_time) SetVisible(false);
    }

    private void OnSlided(bool vis)
    {
        _timer = 0;
        _cur_state = vis ? State.Shown : State.Hidden;
        // The node is switched off only now, or the slide out would not be seen.
        if (!vis) Node.SetActive(false);
    }
}
