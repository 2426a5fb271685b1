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

    public enum GoToMethod
    {
        /// <summary>Round everything that stands in the way.</summary>
        AStar = 0,

        /// <summary>From marker point to marker point, also through doors.</summary>
        GDGraph = 1,

        Direct = 2,
    }
}
