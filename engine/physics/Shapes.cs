using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using Aether = nkast.Aether.Physics2D.Common.Vector2;
using Vector2 = System.Numerics.Vector2;

namespace Hollowmere.Engine;

/// <summary>Translates between world units and the simulation, which works in tiles, and makes its shapes.</summary>
internal static class Shapes
{
    public static Aether ToTiles(this Vector2 v) => new(v.X / Physics.Tile, v.Y / Physics.Tile);
    public static Vector2 ToWorld(this Aether v) => new(v.X * Physics.Tile, v.Y * Physics.Tile);

    /// <summary>The solver's shapes for a collider's pieces, around an origin in tiles.</summary>
    public static Fixture[] Make(Piece[] pieces, Aether origin, Collider owner)
    {
        var made = new List<Fixture>(pieces.Length);
        foreach (var piece in pieces)
        {
            // The solver knows no capsules, so two discs and a bar stand in.
            if (piece.Radius > 0) foreach (var point in piece.Points) Add(new CircleShape(piece.Radius / Physics.Tile, 0) { Position = point.ToTiles() - origin });
            if (piece.Points.Length > 1) Add(Polygon(piece.Points.Length > 2 ? piece.Points : Bar(piece), origin));
        }
        return [.. made];

        void Add(Shape shape) => made.Add(new(shape) { Tag = owner, IsSensor = owner.IsTrigger, Friction = 0 });
    }

    private static PolygonShape Polygon(Vector2[] points, Aether origin)
    {
        var corners = new Vertices(points.Length);
        foreach (var point in points) corners.Add(point.ToTiles() - origin);
        return new(corners, 0) { Radius = 0 };      // its usual skin would keep bodies a pixel apart
    }

    private static Vector2[] Bar(in Piece capsule)
    {
        var (a, b) = (capsule.Points[0], capsule.Points[1]);
        var side = Vector2.Normalize(new(b.Y - a.Y, a.X - b.X)) * capsule.Radius;
        return [a + side, b + side, b - side, a - side];
    }
}
