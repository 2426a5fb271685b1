namespace Hollowmere.Engine;

/// <summary>
/// Gives its node the depth of a thing that stands on the ground: what stands lower on the screen is nearer and hides
/// what stands higher.
/// </summary>
public sealed class Standing : Behaviour
{
    private const float Tile = 96;
    private const float DepthPerTileUp = 20;
    private const float DepthPerTileRight = 0.02f;      // decides between neighbours of one height

    /// <summary>Moves the line on which it stands up, in world units.</summary>
    [Content] public float FloorLine { get; set { field = value; if (Running) OnMoved(); } }

    /// <summary>The depth of what stands at a place of the world.</summary>
    public static float DepthAt(float x, float y) => x / Tile * DepthPerTileRight + y / Tile * DepthPerTileUp;

    /// <summary>The height on the screen at which a thing of some depth stands.</summary>
    public static float FootOf(float x, float depth) => (depth - x / Tile * DepthPerTileRight) / DepthPerTileUp * Tile;

    protected internal override void OnEnable() => OnMoved();

    protected internal override void OnMoved()
    {
        var place = Node.Position;
        Node.Depth = DepthAt(place.X, place.Y + FloorLine);
    }
}
