using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Knows whether any camera sees its object and, when asked to, whether it lies near the main camera's view. The second
/// is looked at in every third frame, a third of all objects at a time.
/// </summary>
public class VisInvisBehaviour : Behaviour, IWatchSight
{
    private const int UPDATE_GROUPS = 3;

    public bool visible = true;
    public bool outside_camera_calculations;
    public bool ignore_vantor_became_visible;

    private bool _outside_camera;
    private int _update_group = -1;

    public Node tf => Node;

    public bool is_inside_camera => !_outside_camera;

    public bool IsVisible() => visible;

    public void OnSeen(bool seen)
    {
        if (!ignore_vantor_became_visible) visible = seen;
    }

    public void VisInvisUpdate()
    {
        if (!outside_camera_calculations) return;
        if (_update_group == -1) _update_group = Chance.Range(0, UPDATE_GROUPS);
        if (Time.Frame % UPDATE_GROUPS != _update_group) return;
        var outside = IsOutsideCamera();
        if (outside == _outside_camera) return;
        _outside_camera = outside;
        if (outside) OnMovedOutsideCamera();
        else OnMovedInsideCamera();
    }

    /// <summary>Farther from the camera's middle than some screens, a pixel counting as a world unit.</summary>
    public bool IsOutsideCamera(float max_coord = 1)
    {
        var offset = Node.Position - NQCommons.main_camera_pos_v2;
        var a = offset.X / Screen.Width;
        var b = offset.Y / Screen.Height;
        return a > max_coord || b > max_coord || Math.Min(a, b) < -max_coord;
    }

    protected virtual void OnMovedOutsideCamera() { }

    protected virtual void OnMovedInsideCamera() { }

    protected override void OnUpdate() => VisInvisUpdate();
}
