using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;

namespace Hollowmere.Engine;

/// <summary>
/// A shape that others bump into or, as a trigger, only notice. Sizes are in the node's own units, so they follow its
/// scale. It moves with the nearest <see cref="RigidBody"/> on its node or above; without one it is part of the ground.
/// </summary>
public abstract class Collider : Behaviour
{
    private bool isTrigger;
    private Vector2 offset;

    private Matrix3x2 place;
    private bool reshaped = true;
    private Piece[] pieces = [];        // relative to the body, or simply in the world
    private Piece[] inWorld = [];
    private int seenMove;
    private int layer;
    private Fixture[] fixtures = [];
    private (Matrix3x2 Place, Piece[] Pieces)? loose;       // those of a sleeping one, as long as it stays where it is
    private Body? home;

    /// <summary>Passed through by everybody, and reported to <see cref="ITriggerListener"/>.</summary>
    [Content] public bool IsTrigger { get => isTrigger; set => Change(ref isTrigger, value); }

    [Content] public Vector2 Offset { get => offset; set => Change(ref offset, value); }

    /// <summary>What moves this collider; null for the ground.</summary>
    public RigidBody? Body { get; private set; }

    /// <summary>The upright rectangle around it in the world, also while it is switched off.</summary>
    public Rect Bounds
    {
        get
        {
            Physics.TakeChanges();
            var all = CurrentPieces();
            if (all.Length == 0) return Rect.Around(Node.Position, Vector2.Zero);
            var bounds = all[0].Bounds;
            for (int i = 1; i < all.Length; i++) bounds = bounds.Union(all[i].Bounds);
            return bounds;
        }
    }

    public bool Contains(Vector2 point)
    {
        Physics.TakeChanges();
        foreach (var piece in CurrentPieces()) if (piece.Contains(point)) return true;
        return false;
    }

    public bool Overlaps(Collider other)
    {
        Physics.TakeChanges();
        foreach (var piece in other.CurrentPieces()) if (Overlaps(piece)) return true;
        return false;
    }

    /// <summary>Also while it is switched off.</summary>
    public bool OverlapsBox(in Rect box)
    {
        Physics.TakeChanges();
        return Overlaps(Piece.Box(box.Center, box.Size));
    }

    /// <summary>Who touches it now.</summary>
    internal readonly List<Overlap> Partners = [];

    /// <summary>The last search that has come across this collider.</summary>
    internal int Mark;

    /// <summary>On the lists of what physics has to look at again.</summary>
    internal bool Noticed, Touched;

    internal bool Attached => home != null;

    /// <summary>The longest way that cannot jump over it, or that it cannot jump itself.</summary>
    internal float Thickness { get; private set; }

    internal bool Overlaps(in Piece other)
    {
        foreach (var piece in CurrentPieces()) if (piece.Overlaps(other)) return true;
        return false;
    }

    internal bool Cast(Vector2 from, Vector2 way, float radius, out float share, out Vector2 normal)
    {
        (share, normal) = (float.MaxValue, Vector2.Zero);
        foreach (var piece in CurrentPieces())
            if (piece.Cast(from, way, radius, out float t, out var n) && t < share) (share, normal) = (t, n);
        return share <= 1;
    }

    /// <summary>Adds the convex parts in the node's units, the offset left aside.</summary>
    internal abstract void Describe(List<Piece> parts);

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        (reshaped, loose) = (true, null);
        if (Running) Physics.Notice(this);
    }

    protected internal override void OnEnable() => Physics.Notice(this);

    protected internal override void OnDisable()
    {
        Overlap.EndAll(this);
        Detach();
    }

    protected internal override void OnMoved()
    {
        if (Running) Physics.Notice(this);
    }

    /// <summary>Takes the place in the simulation that node, body and shape ask for now. True when anything is new.</summary>
    internal bool Settle()
    {
        var body = FindBody();
        var wanted = body is null ? Node.World : Relative(body.Node);
        _ = Node.Position;              // read it, to be told of the next move
        if (Attached && !reshaped && ReferenceEquals(body, Body) && wanted == place && layer == Node.Layer) return false;
        Detach();
        if (reshaped || wanted != place || !ReferenceEquals(body, Body)) Build(body, wanted);
        Attach();
        return true;
    }

    private RigidBody? FindBody()
    {
        for (var node = Node; node is not null; node = node.Parent) if (node.Get<RigidBody>() is { Running: true } body) return body;
        return null;
    }

    private Matrix3x2 Relative(Node above) => Node.Within(above) * Matrix3x2.CreateScale(above.Scale);

    private void Build(RigidBody? body, in Matrix3x2 wanted)
    {
        (Body, place, reshaped, fixtures) = (body, wanted, false, []);
        pieces = PiecesAt(wanted);
        inWorld = body is null ? pieces : [.. pieces.Select(p => p with { Points = new Vector2[p.Points.Length] })];
        seenMove = -1;
        Thickness = float.MaxValue;
        if (!isTrigger) foreach (var piece in pieces) Thickness = MathF.Min(Thickness, MathF.Min(piece.Bounds.Width, piece.Bounds.Height));
    }

    internal Piece[] PiecesAt(in Matrix3x2 to)
    {
        var parts = Lists<Piece>.Rent();
        Describe(parts);
        float thickness = MathF.Sqrt(MathF.Max(to.M11 * to.M11 + to.M12 * to.M12, to.M21 * to.M21 + to.M22 * to.M22));
        var made = new Piece[parts.Count];
        for (int i = 0; i < made.Length; i++)
        {
            var points = new Vector2[parts[i].Points.Length];
            for (int k = 0; k < points.Length; k++) points[k] = Vector2.Transform(parts[i].Points[k] + offset, to);
            if (to.GetDeterminant() < 0) Array.Reverse(points);
            made[i] = new(points, parts[i].Radius * thickness);
        }
        Lists<Piece>.Return(parts);
        // Without pieces it touches nobody until it has a place again.
        foreach (var piece in made) if (!Physics.Accepts(piece.Bounds.Min, this, "an edge") || !Physics.Accepts(piece.Bounds.Max, this, "an edge")) return [];
        return made;
    }

    private void Attach()
    {
        home = Body?.Core ?? Physics.Ground.At(Node.Position);
        if (fixtures.Length == 0) fixtures = Shapes.Make(pieces, Body is null ? home.Position : default, this);
        foreach (var fixture in fixtures) home.Add(fixture);
        layer = Node.Layer;             // the solver asks for it when two shapes come near
        Body?.Carry(this);
    }

    private void Detach()
    {
        if (home is null) return;
        foreach (var fixture in fixtures) home.Remove(fixture);
        Body?.Drop(this);
        home = null;
    }

    private Piece[] LoosePieces()
    {
        if (loose is not { } known || known.Place != Node.World) loose = known = (Node.World, PiecesAt(Node.World));
        return known.Pieces;
    }

    /// <summary>The parts where they are now.</summary>
    internal Piece[] CurrentPieces()
    {
        if (!Attached) return LoosePieces();
        if (Body is null || seenMove == Body.Moves) return inWorld;
        seenMove = Body.Moves;
        var to = Body.Transform;
        for (int i = 0; i < pieces.Length; i++)
            for (int k = 0; k < pieces[i].Points.Length; k++) inWorld[i].Points[k] = Vector2.Transform(pieces[i].Points[k], to);
        return inWorld;
    }
}
