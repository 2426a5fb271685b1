/*
 * Compares what triggers have been told with what a plain check of overlaps finds, while a seeded
 * random source keeps changing the world. Make builds a thing with a collider, perhaps a body, and
 * a Guest that records who is inside; Change alters one thing in one of eleven ways. Broken rules
 * throw inside callbacks and reach the errors list through the log. In the calm runs Compare also
 * checks the records after each step, while the runs with mischief make changes from within
 * OnTriggerEnter as well.
 */
using System.Numerics;

namespace Hollowmere.Engine.Tests;

/// <summary>
/// Hundreds of things that are made, moved, hung elsewhere, resized, switched and destroyed in any order, also from
/// within callbacks. Whatever happens, each trigger must know exactly whom it touches.
/// </summary>
public sealed class PhysicsStormTests : IDisposable
{
    private readonly List<string> errors = [];
    private readonly List<Node> things = [];
    private Random random = new(0);
    private int meetings;

    public PhysicsStormTests()
    {
        FrameLoop.Reset();
        Log.Written += Listen;
    }

    public void Dispose() => Log.Written -= Listen;

    private void Listen(string text, LogLevel level, string? stack) { if (level == LogLevel.Error) errors.Add(text + stack); }

    private sealed class Guest : Behaviour, ITriggerListener
    {
        /// <summary>
        /// Holds those who entered and haven't left. A second entry, a stay without entry or an
        /// exit without entry throws, and thereby shows up as a logged error.
        /// </summary>
        public readonly HashSet<Collider> Inside = [];
        public Action? OnEntered;

        public void OnTriggerEnter(Collider other)
        {
            if (!Inside.Add(other)) throw new InvalidOperationException($"{other} entered twice");
            OnEntered?.Invoke();
        }

        public void OnTriggerStay(Collider other)
        {
            if (!Inside.Contains(other)) throw new InvalidOperationException($"{other} stays without having entered");
        }

        public void OnTriggerExit(Collider other)
        {
            if (!Inside.Remove(other)) throw new InvalidOperationException($"{other} left without having entered");
        }

        protected override void OnDisable() => Inside.Clear();      // one's own end is told by this, not by exits
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(4, true)]
    public void Every_trigger_knows_whom_it_touches(int seed, bool mischief)
    {
        random = new(seed);
        for (int i = 0; i < 60; i++) Make(mischief);
        for (int frame = 0; frame < 400; frame++)
        {
            for (int i = 0; i < 5; i++) Change(things[random.Next(things.Count)], mischief);
            FrameLoop.Step(Time.DefaultFixedStep);
            // Destroyed nodes compare as null once the step has ended them. Until then they stay
            // in the list, so Change has to accept them.
            things.RemoveAll(t => t == null);
            // With mischief, callbacks alter the world after others have already been told, so the
            // records need not match the shapes at the end of a step.
            if (!mischief) Compare();
        }
        Assert.Empty(errors);
        // Guards against a run that passes only because hardly anything ever met.
        Assert.True(meetings > 500, $"only {meetings} meetings");
    }

    private void Compare()
    {
        var all = things.Select(t => t.Get<Collider>()).Where(c => c is { Running: true }).ToList();
        foreach (var one in all)
        {
            // A guest that isn't running has emptied its record in OnDisable, so there is nothing
            // to compare.
            if (one!.Node.Get<Guest>() is not { Running: true } guest) continue;
            // A pair counts if both overlap, at least one is a trigger, at least one has a body,
            // and they don't hang on the same body.
            var expected = all.Where(other => other != one && (one.IsTrigger || other!.IsTrigger) && !(one.Body is null && other!.Body is null)
                && !ReferenceEquals(one.Body, other!.Body) && one.Overlaps(other!));
            // Ids are sorted on both sides because the order of entering doesn't matter.
            Assert.Equal(expected.Select(c => c!.Id).Order(), guest.Inside.Where(c => c.Node.Get<Collider>() == c).Select(c => c.Id).Order());
        }
    }

    private void Make(bool mischief)
    {
        var node = Node.Create("thing" + things.Count);
        node.Position = Anywhere();
        // About half of the things get no body and count as ground; the rest get one of three
        // types.
        if (random.Next(2) == 0) node.Add<RigidBody>().Type = (BodyType)random.Next(3);
        Collider collider = random.Next(4) switch
        {
            0 => node.Add<BoxCollider>(),
            1 => node.Add<CircleCollider>(),
            2 => node.Add<CapsuleCollider>(),
            _ => node.Add<PolygonCollider>(),
        };
        Resize(collider);
        collider.IsTrigger = random.Next(2) == 0;
        var guest = node.Add<Guest>();
        guest.OnEntered = () =>
        {
            meetings++;
            // This runs in the middle of a physics step, and the thing that is changed may be
            // either of the two that are just meeting.
            if (mischief && random.Next(4) == 0) Change(things[random.Next(things.Count)], true);
        };
        things.Add(node);
    }

    private void Change(Node node, bool mischief)
    {
        if (node == null) return;
        switch (random.Next(11))
        {
            case 0: node.Position = Anywhere(); break;
            case 1: node.SetActive(!node.ActiveSelf); break;
            case 2: node.Get<Collider>()!.Enabled ^= true; break;
            case 3: Resize(node.Get<Collider>()!); break;
            case 4: node.Get<Collider>()!.IsTrigger ^= true; break;
            case 5: if (node.Get<RigidBody>() is { } body) body.Type = (BodyType)random.Next(3); break;
            case 6: if (node.Get<RigidBody>() is { } pushed) pushed.Velocity = Anywhere(); break;
            case 7: if (node.Get<RigidBody>() is { } switched) switched.Enabled ^= true; break;
            case 8: node.Rotation += 30; break;
            // A scale of -1 mirrors the shape, 1.3 stretches it along x only.
            case 9: node.LocalScale = new(random.Next(2) == 0 ? -1 : 1.3f, 1); break;
            default:
                node.Destroy();
                // The replacement keeps the number of things from dwindling over the 400 frames.
                Make(mischief);
                break;
        }
    }

    private Vector2 Anywhere() => new(random.Next(-300, 300), random.Next(-300, 300));

    private void Resize(Collider collider)
    {
        float size = random.Next(20, 120);
        // The polygon further down is dented on purpose: its point at (size / 2, size / 3) cuts a
        // notch into the upper side, so a test of its hull or box would report false overlaps.
        if (collider is BoxCollider box) box.Size = new(size, 50);
        else if (collider is CircleCollider circle) circle.Radius = size / 2;
        else if (collider is CapsuleCollider capsule) capsule.Size = new(size, 40);
        else if (collider is PolygonCollider polygon) polygon.Points = [new(0, 0), new(size, 0), new(size, size), new(size / 2, size / 3), new(0, size)];
    }
}
