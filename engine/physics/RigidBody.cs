using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using Aether = nkast.Aether.Physics2D.Common.Vector2;

namespace Hollowmere.Engine;

public enum BodyType
{
    /// <summary>Stands still, though its node may be put elsewhere.</summary>
    Static,
    /// <summary>Moves as it is told and gives way to nobody.</summary>
    Kinematic,
    /// <summary>Is pushed and stopped by what it meets.</summary>
    Dynamic,
}

/// <summary>
/// Moves its node, with all colliders on it and below it, by physics. The node shows a place between the last two
/// fixed steps, so that it glides at any frame rate; <see cref="Position"/> is the true one. Setting the node's own
/// position puts the body there at once. All measures are world units and seconds.
/// </summary>
public sealed class RigidBody : Behaviour
{
    private BodyType type = BodyType.Dynamic;
    private float mass = 1;
    private float damping;
    private bool fixedRotation = true;

    private Vector2? goal;
    private Aether ownVelocity;
    private (Aether, float) settled;
    private (Vector2 Position, float Rotation) before, now, shown;
    private readonly List<Collider> carried = [];
    private float thickness = float.MaxValue;

    [Content] public BodyType Type { get => type; set { type = value; Configure(); } }
    [Content] public float Mass { get => mass; set { mass = value; Configure(); } }

    /// <summary>How soon it loses its speed: 1 takes about a second, 50 a few fixed steps.</summary>
    [Content] public float Damping { get => damping; set { damping = value; Configure(); } }

    [Content] public bool FixedRotation { get => fixedRotation; set { fixedRotation = value; Configure(); } }

    public Vector2 Velocity
    {
        get => Core.LinearVelocity.ToWorld();
        set { if (Physics.Accepts(value, this, "a velocity")) Ready.LinearVelocity = value.ToTiles(); }
    }

    /// <summary>The true place after the last fixed step.</summary>
    public Vector2 Position
    {
        get
        {
            Physics.TakeChanges();
            return now.Position;
        }
    }

    /// <summary>Goes there in the next fixed step, as far as others let a dynamic body through. Whoever is put elsewhere before it stays there.</summary>
    public void MovePosition(Vector2 to)
    {
        Physics.TakeChanges();
        if (Physics.Accepts(to, this, "a goal")) goal = to;
    }

    /// <summary>Pushes during the next fixed step; call it in each.</summary>
    public void AddForce(Vector2 force)
    {
        if (Physics.Accepts(force, this, "a force")) Ready.ApplyForce(force.ToTiles());
    }

    /// <summary>Changes the velocity at once, by the impulse divided by the mass.</summary>
    public void AddImpulse(Vector2 impulse)
    {
        if (Physics.Accepts(impulse, this, "an impulse")) Ready.ApplyLinearImpulse(impulse.ToTiles());
    }

    /// <summary>The solver's side of this body.</summary>
    internal readonly Body Core = new();

    private Body Ready
    {
        get
        {
            Physics.TakeChanges();
            return Core;
        }
    }

    internal bool Noticed;

    /// <summary>Counts the changes of place, so that colliders know when to follow.</summary>
    internal int Moves { get; private set; }

    internal List<Collider> Carried => carried;

    internal Matrix3x2 Transform => fixedRotation && now.Rotation == 0
        ? Matrix3x2.CreateTranslation(now.Position)
        : Matrix3x2.CreateRotation(now.Rotation * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(now.Position);

    protected internal override void OnEnable()
    {
        Physics.Notice(this);
        var below = Lists<Collider>.Rent();
        Node.GetAllBelow(below);
        foreach (var collider in below) if (collider.Running) Physics.Notice(collider);
        Lists<Collider>.Return(below);
    }

    protected internal override void OnDisable()
    {
        // Whoever uses it again begins at rest.
        goal = null;
        Core.LinearVelocity = Aether.Zero;
        Core.AngularVelocity = 0;
        Physics.Notice(this);
        foreach (var collider in carried) Physics.Notice(collider);
    }

    protected internal override void OnMoved()
    {
        if (Running) Physics.Notice(this);
    }

    internal void Carry(Collider collider)
    {
        carried.Add(collider);
        Configure();
    }

    internal void Drop(Collider collider)
    {
        carried.Remove(collider);
        Configure();
    }

    /// <summary>Takes over the node's place. True when somebody has changed it.</summary>
    internal bool Settle()
    {
        var place = (Node.Position, Node.Rotation);
        if (place == shown && Core.World != null) return false;
        if (!Physics.Accepts(place.Position, this, "a place") || !Physics.Accepts(new(place.Rotation), this, "a rotation"))
        {
            (Node.Position, Node.Rotation) = place = now;
        }
        if (Core.World is null)
        {
            Physics.Enter(this);
            Configure();
        }
        if (place.Position != shown.Position) goal = null;
        Core.SetTransform(place.Position.ToTiles(), place.Rotation * (MathF.PI / 180));
        Core.Awake = true;
        before = now = shown = place;
        settled = (Core.Position, Core.Rotation);
        Moves++;
        return true;
    }

    /// <summary>Prepares a fixed step and tells in how many parts it must be done to run through nobody.</summary>
    internal int BeginStep(float seconds)
    {
        if (goal is { } to)
        {
            ownVelocity = Core.LinearVelocity * Math.Clamp(1 - damping * seconds, 0, 1);
            Core.LinearDamping = 0;
            Core.LinearVelocity = ((to - now.Position) / seconds).ToTiles();
        }
        float distance = Core.LinearVelocity.Length() * Physics.Tile * seconds;
        return distance == 0 ? 1 : (int)Math.Clamp(MathF.Ceiling(2 * distance / thickness), 1, Physics.MostParts);
    }

    /// <summary>Takes over what the step has done. True when the body moved.</summary>
    internal bool EndStep()
    {
        if (goal != null)
        {
            (goal, Core.LinearVelocity, Core.LinearDamping) = (null, ownVelocity, damping);
        }
        before = now;
        if (settled == (Core.Position, Core.Rotation)) return false;
        settled = (Core.Position, Core.Rotation);
        now = (Core.Position.ToWorld(), Core.Rotation * (180 / MathF.PI));
        Moves++;
        return true;
    }

    /// <summary>Puts the node between the last two steps.</summary>
    internal void Show(float share)
    {
        var position = Vector2.Lerp(before.Position, now.Position, share);
        if (position != shown.Position) Node.Position = position;
        if (!fixedRotation) Node.Rotation = before.Rotation + (now.Rotation - before.Rotation) * share;
        shown = (Node.Position, Node.Rotation);
    }

    private void Configure()
    {
        if (Core.World is null) return;
        Core.BodyType = (nkast.Aether.Physics2D.Dynamics.BodyType)type;
        Core.FixedRotation = fixedRotation;
        Core.LinearDamping = Core.AngularDamping = damping;
        thickness = float.MaxValue;
        foreach (var collider in carried) thickness = MathF.Min(thickness, collider.Thickness);
        // The solver forgets the mass with each change of shape.
        Core.Mass = mass;
        if (!fixedRotation && thickness < float.MaxValue) Core.Inertia = mass * MathF.Pow(thickness / Physics.Tile, 2) / 8;
    }
}
