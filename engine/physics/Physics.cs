using nkast.Aether.Physics2D.Dynamics;
using Vector2 = System.Numerics.Vector2;
using SolverSettings = nkast.Aether.Physics2D.Settings;

namespace Hollowmere.Engine;

/// <summary>
/// Runs the simulation after each fixed step's callbacks. Nodes that were moved, switched or resized are noted as it
/// happens and taken over together: before a step and before any query, so a query always sees things where they are.
/// </summary>
public static partial class Physics
{
    /// <summary>World units in a tile, the measure in which the solver works best.</summary>
    public const float Tile = 96;

    /// <summary>The solver moves a body at most two tiles at a time and sees only where it ends, so fast steps are cut in parts.</summary>
    internal const int MostParts = 16;

    private const float Farthest = 1e8f;

    private static readonly List<RigidBody> Bodies = [];
    private static readonly List<RigidBody> NoticedBodies = [];
    private static readonly List<Collider> NoticedColliders = [];
    private static readonly List<Collider> Touched = [];
    private static World world = null!;
    private static CollisionLayers? layers;

    static Physics()
    {
        // Its own search for fast bodies makes garbage in each step; cutting steps in parts does the same without.
        SolverSettings.ContinuousPhysics = false;
        SolverSettings.UseConvexHullPolygons = false;
        MakeWorld();
        FrameLoop.On(Moment.AfterFixed, Step);
        FrameLoop.On(Moment.BeforeUpdate, ShowBodies);
    }

    public static CollisionLayers Layers
    {
        get => layers ??= Resources.Load<CollisionLayers>("collision_layers") ?? new();
        set => layers = value;
    }

    internal static Ground Ground { get; private set; } = null!;

    /// <summary>
    /// Refuses what is no number, or beyond any world: a single one would spread through the solver and stop everybody.
    /// </summary>
    internal static bool Accepts(Vector2 value, object source, string what)
    {
        if (MathF.Abs(value.X) < Farthest && MathF.Abs(value.Y) < Farthest) return true;
        Log.Error($"{source}: {what} of {value} is refused.");
        return false;
    }

    internal static void Notice(Collider collider)
    {
        if (collider.Noticed) return;
        collider.Noticed = true;
        NoticedColliders.Add(collider);
    }

    internal static void Notice(RigidBody body)
    {
        if (body.Noticed) return;
        body.Noticed = true;
        NoticedBodies.Add(body);
    }

    internal static void Enter(RigidBody body)
    {
        world.Add(body.Core);
        Bodies.Add(body);
    }

    /// <summary>Brings the simulation in line with the nodes. Free when nothing has changed.</summary>
    internal static void TakeChanges()
    {
        if (NoticedBodies.Count == 0 && NoticedColliders.Count == 0) return;
        foreach (var body in NoticedBodies) if (body.Running && body.Settle()) TouchAll(body);
        foreach (var collider in NoticedColliders)
        {
            collider.Noticed = false;
            if (collider.Running && collider.Settle()) Touch(collider);
        }
        NoticedColliders.Clear();
        // Now that its colliders have left it, a switched-off body can go.
        foreach (var body in NoticedBodies)
        {
            body.Noticed = false;
            if (body.Running || body.Core.World is null) continue;
            world.Remove(body.Core);
            Bodies.Remove(body);
        }
        NoticedBodies.Clear();
    }

    internal static void Reset()
    {
        Overlap.Reset();
        Bodies.Clear();
        NoticedBodies.Clear();
        NoticedColliders.Clear();
        Touched.Clear();
        layers = null;
        MakeWorld();
    }

    private static void Step()
    {
        TakeChanges();
        int parts = 1;
        foreach (var body in Bodies) parts = Math.Max(parts, body.BeginStep(Time.Delta));
        for (int i = 0; i < parts; i++) world.Step(Time.Delta / parts);
        foreach (var body in Bodies) if (body.EndStep()) TouchAll(body);
        foreach (var collider in Touched)
        {
            collider.Touched = false;
            if (collider.Attached) Overlap.Check(collider);
        }
        Touched.Clear();
        Overlap.TellAll();
    }

    private static void ShowBodies()
    {
        TakeChanges();
        foreach (var body in Bodies) body.Show(Time.IntoNextStep);
    }

    private static void TouchAll(RigidBody body)
    {
        foreach (var collider in body.Carried) Touch(collider);
    }

    private static void Touch(Collider collider)
    {
        if (collider.Touched) return;
        collider.Touched = true;
        Touched.Add(collider);
    }

    private static void MakeWorld()
    {
        world = new(nkast.Aether.Physics2D.Common.Vector2.Zero);
        world.ContactManager.ContactFilter = static (a, b) => Push((Collider)a.Tag, (Collider)b.Tag);
        Ground = new(world);
    }

    private static bool Push(Collider a, Collider b) => !a.IsTrigger && !b.IsTrigger && Layers.Meet(a.Node.Layer, b.Node.Layer);
}
