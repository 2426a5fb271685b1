namespace Hollowmere;

public partial class MovementComponent
{
    public enum MovementState
    {
        None = 0,
        Following = 1,
        GoTo = 2,
        GoToVector = 3,
        AnimCurve = 4,
        Dash = 5,
    }
}
