/*
 * Pins down how bodies move, collide and glide, what queries return, when trigger and collision
 * callbacks come, and how obstacle grids and background work join in. The helpers Place, Box and
 * Ball build the scene, Run advances it by fixed steps, and the results are read from positions,
 * from the reused lists of hits, or from a Listener that writes down its callbacks. The expected
 * numbers follow from the sizes and speeds given, with a step of a sixtieth of a second. The
 * constructor resets the frame loop, since the world is static.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Engine.Tests;

public class PhysicsTests
{
    /// <summary>
    /// Reused between queries: a query replaces the old content, so the names read afterwards
    /// belong to the last one alone.
    /// </summary>
    private readonly List<Collider> hits = [];
    private readonly List<CastHit> casts = [];

    public PhysicsTests() => FrameLoop.Reset();

    private static void Run(int steps = 1) { for (int i = 0; i < steps; i++) FrameLoop.Step(Time.DefaultFixedStep); }

    private static Node Place(string name, float x, float y, int layer = 0, Node? parent = null)
    {
        // The coordinates are set as a world position, also when a parent is given.
        var node = Node.Create(name, parent);
        (node.Position, node.Layer) = (new(x, y), layer);
        return node;
    }

    private static BoxCollider Box(string name, float x, float y, float width, float height, int layer = 0)
    {
        var box = Place(name, x, y, layer).Add<BoxCollider>();
        box.Size = new(width, height);
        return box;
    }

    private static RigidBody Ball(string name, float x, float y, BodyType type = BodyType.Dynamic, int layer = 0, float radius = 20)
    {
        var body = Place(name, x, y, layer).Add<RigidBody>();
        body.Type = type;
        body.Node.Add<CircleCollider>().Radius = radius;
        return body;
    }

    private string[] Names() => [.. hits.Select(h => h.Node.Name)];

    // ---- moving

    [Theory]
    [InlineData(3.3f * 96)]         // a walk
    [InlineData(150 * 96)]          // as fast as nothing should be: 2.5 tiles a step
    public void A_body_stops_at_a_thin_wall_and_slides_along_it(float speed)
    {
        // Forty boxes of 48 stand end to end and form one wall whose near face is at 97. A ball of
        // radius 20 therefore stops at 77. The seams between the boxes must not catch it as it
        // slides.
        for (int i = -20; i < 20; i++) Box("wall", 100, i * 48, 6, 48);
        var ball = Ball("ball", 0, 0);
        for (int i = 0; i < 60; i++)
        {
            // The fast case asks for 240 units in a step, far more than the wall's thickness of 6,
            // so a check of the end place alone would let the ball through.
            ball.MovePosition(ball.Position + new Vector2(speed, 100) / 60);
            Run();
        }
        Assert.InRange(ball.Position.X, 70, 77.6f);
        if (speed < 1000) Assert.InRange(ball.Position.Y, 98, 102);
        // MovePosition carries the body without leaving it any velocity.
        Assert.Equal(Vector2.Zero, ball.Velocity);
    }

    [Fact]
    public void Bodies_push_by_mass_and_slow_down()
    {
        var (light, heavy) = (Ball("light", 0, 0), Ball("heavy", 60, 0));
        heavy.Mass = 3;
        light.AddImpulse(new(400, 0));
        Run(30);
        Assert.Equal(100, light.Velocity.X, 1);             // 400 from one mass on four
        Assert.Equal(100, heavy.Velocity.X, 1);
        heavy.Damping = 6;
        Run(10);
        // Damping of 6 over a sixth of a second would leave about 100 / e = 37; the wide range
        // allows for the light ball pushing from behind.
        Assert.InRange(heavy.Velocity.X, 20, 60);
        heavy.Type = BodyType.Static;
        var place = heavy.Position;
        light.Velocity = new(500, 0);
        Run(60);
        Assert.Equal(place, heavy.Position);
        Assert.Equal(0, light.Velocity.X, 1);
    }

    [Fact]
    public void Nodes_move_bodies_and_bodies_glide_between_steps()
    {
        var ball = Ball("ball", 0, 0, BodyType.Kinematic);
        ball.Velocity = new(600, 0);                        // 10 a step
        var seen = new List<float>();
        for (int i = 0; i < 8; i++) { FrameLoop.Step(Time.DefaultFixedStep / 2); seen.Add(MathF.Round(ball.Node.Position.X)); }
        // Frames are half a step long, and the node is shown one step behind its body, between its
        // last two places. The first step runs in the second frame and is still shown as 0, then 5
        // is half way to 10.
        Assert.Equal([0, 0, 5, 10, 15, 20, 25, 30], seen);
        ball.Node.Position = new(1000, 50);
        // No step has run since the node was moved, and the query must see the new place all the
        // same.
        Assert.Equal(1, Physics.OverlapPoint(new(1000, 50), hits));
        FrameLoop.Step(Time.DefaultFixedStep / 2);
        // A node that is put somewhere appears there at once and doesn't glide over from its old
        // place.
        Assert.Equal(1000, ball.Node.Position.X);
        Run();
        Assert.InRange(ball.Position.X, 1009, 1021);
        Assert.Equal(0, Physics.OverlapPoint(new(30, 0), hits));
    }

    [Fact]
    public void A_body_that_is_used_again_rests_where_it_is_put()
    {
        var ball = Ball("ball", 0, 0);
        ball.Velocity = new(300, 0);
        Run();
        // This target is still pending when the node is switched off. Neither it nor the velocity
        // of 300 may come back with the node later.
        ball.MovePosition(new(500, 0));
        ball.Node.SetActive(false);
        Run();
        ball.Node.Position = new(0, 900);
        ball.Node.SetActive(true);
        Run(3);
        Assert.Equal(new Vector2(0, 900), ball.Position);
    }

    /// <summary>Somebody is struck in the moment in which he goes through a door.</summary>
    [Fact]
    public void Who_is_put_elsewhere_on_his_way_stays_there()
    {
        var ball = Ball("ball", 0, 0);
        ball.MovePosition(new(10, 0));
        // Placing the node after MovePosition cancels the move. In the second half the order is
        // reversed, so the move holds and ends at 10.
        ball.Node.Position = new(6000, 0);
        Run(3);
        Assert.Equal(new Vector2(6000, 0), ball.Position);
        ball.Node.Position = Vector2.Zero;
        ball.MovePosition(new(10, 0));
        Run(3);
        Assert.Equal(10, ball.Position.X, 0.1f);
    }

    [Fact]
    public void Colliders_below_a_body_go_with_it_and_follow_their_own_node()
    {
        var body = Ball("body", 0, 0, BodyType.Kinematic);
        var hand = Place("hand", 50, 0, 0, body.Node).Add<BoxCollider>();
        (hand.Size, hand.IsTrigger) = (new(10, 10), true);
        body.MovePosition(new(100, 0));
        Run(2);
        // The hand keeps its distance of 50 from the body, so it now lies around 150 and covers
        // 145 to 155.
        Assert.True(hand.Contains(new(154, 0)));
        hand.Node.LocalPosition = new(0, 50);
        // Moving or resizing the collider's own node or shape takes effect without a step.
        Assert.True(hand.Contains(new(104, 50)));
        hand.Size = new(30, 10);
        Assert.True(hand.Contains(new(114, 50)));
        body.Destroy();                                     // the behaviour only: its colliders become ground
        Run(2);
        hand.Node.Parent!.Position = new(500, 0);
        Assert.True(hand.Contains(new(500, 50)));
        Assert.Null(hand.Body);
    }

    // ---- queries

    [Fact]
    public void Queries_see_exact_shapes_in_a_fixed_order()
    {
        Box("a", 0, 0, 96, 96);
        var round = Place("b", 200, 0, 3).Add<CircleCollider>();
        round.Radius = 48;
        var turned = Box("c", 100, 0, 60, 60);
        turned.Node.Rotation = 45;
        turned.IsTrigger = true;
        var pill = Place("d", 0, 200).Add<CapsuleCollider>();
        pill.Size = new(40, 120);

        Physics.OverlapBox(new(100, 0), new(200, 2), hits);
        // The order isn't that of distance: "c" stands nearer than "b" but was made later.
        Assert.Equal(["a", "b", "c"], Names());
        Physics.OverlapBox(new(100, 0), new(200, 2), hits, 1 << 3);
        Assert.Equal(["b"], Names());
        Physics.OverlapBox(new(100, 0), new(200, 2), hits, triggers: false);
        Assert.Equal(["a", "b"], Names());
        // The distance between the centres is 56.57, the radii add up to 56, so the two miss each
        // other by about half a unit.
        Assert.Equal(0, Physics.OverlapCircle(new(200 - 40, 40), 8, hits, 1 << 3));     // in the circle's box, not in the circle
        // Turned by 45 degrees, the square reaches 42.4 up from its centre, so 41 is inside. The
        // next point, 25 off on both axes, would be inside only if the square weren't turned.
        Assert.Equal(1, Physics.OverlapPoint(new(100, 41), hits));
        Assert.Equal(0, Physics.OverlapPoint(new(125, 25), hits));
        Assert.Equal(1, Physics.OverlapPoint(new(0, 259), hits));
        // The pill's upper end is round about (0, 240) with a radius of 20; this point is nearly
        // 25 away, although the pill's box contains it.
        Assert.Equal(0, Physics.OverlapPoint(new(18, 257), hits));
        Assert.Equal(1, Physics.OverlapBox(new(20, 160), new(40, 2), hits, rotation: 45));
        Assert.Equal(0, Physics.OverlapBox(new(96, 96), new(95, 95), hits));

        Physics.LineCast(new(-200, 0), new(400, 0), casts);
        // Casts sort by distance along the line, unlike the overlap queries above.
        Assert.Equal(["a", "c", "b"], casts.Select(h => h.Collider.Node.Name));
        Assert.Equal((new Vector2(-48, 0), new Vector2(-1, 0), 152f), (casts[0].Point, casts[0].Normal, casts[0].Distance));
        Assert.Equal(352, casts[2].Distance, 2);
        Assert.Equal(0, Physics.LineCast(new(-200, 50), new(40, 50), casts));
        // The line runs 2 above the box and misses it, but a circle of radius 10 along the same
        // way touches it.
        Assert.Equal(1, Physics.CircleCast(new(-200, 50), new(40, 50), 10, casts));
        Assert.Equal(1, Physics.LineCast(new(0, 0), new(10, 0), casts));
        // A cast that begins inside a shape hits it at distance 0.
        Assert.Equal(0, casts[0].Distance);
    }

    [Fact]
    public void Hollow_outlines_and_scaled_worlds()
    {
        var world = Node.Create("world");
        world.LocalScale = new(96, 96);
        var fence = Node.Create("fence", world);
        fence.LocalPosition = new(2, 1);
        // Mirroring reverses the order of the corners, so the polygon has to work in either
        // direction of turning. A corner (x, y) ends up at (192 - 96x, 96 + 96y).
        fence.LocalScale = new(-1, 1);
        var shape = fence.Add<PolygonCollider>();
        shape.Points = [new(0, 0), new(0, 3), new(3, 3), new(3, 0), new(2, 0), new(2, 2), new(1, 2), new(1, 1), new(1, 0)];     // a gate, clockwise
        // In the shape's own units these three points are about (0.4, 0.5) in a post, (1.5, 0.5)
        // in the opening and (1.5, 2.5) in the beam above.
        Assert.True(shape.Contains(new(2 * 96 - 40, 140)));
        Assert.False(shape.Contains(new(2 * 96 - 144, 140)));
        Assert.True(shape.Contains(new(2 * 96 - 144, 96 * 3.5f)));
        Assert.Equal(new Rect(-96, 96, 288, 288), shape.Bounds);
        fence.SetActive(false);
        // An inactive collider still knows its bounds, but queries no longer find it, as the next
        // line shows.
        Assert.Equal(new Rect(-96, 96, 288, 288), shape.Bounds);
        Assert.Equal(0, Physics.OverlapPoint(new(150, 140), hits));

        shape.Points = [.. Enumerable.Range(0, 24).Select(i => Vector2.Transform(new(1, 0), Matrix3x2.CreateRotation(i * MathF.Tau / 24)))];
        fence.SetActive(true);
        var ball = Ball("ball", 192 - 150, 96);
        ball.Velocity = new(200, 0);
        Run(60);
        // The ring has a radius of 96 around x = 192, so its near corner is at 96 and the ball's
        // centre stops about 20 before it.
        Assert.InRange(ball.Position.X, 192 - 96 - 20, 192 - 96 - 17);
    }

    // ---- callbacks

    private sealed class Listener : Behaviour, ITriggerListener, ICollisionListener
    {
        public readonly List<string> Said = [];
        public Action? OnEntered;

        /// <summary>
        /// The line is written before the handler runs, so it comes before whatever the handler
        /// causes.
        /// </summary>
        public void OnTriggerEnter(Collider other) { Said.Add("enter " + other.Node.Name); OnEntered?.Invoke(); }
        public void OnTriggerStay(Collider other) => Said.Add("stay " + other.Node.Name);
        public void OnTriggerExit(Collider other) => Said.Add("exit " + other.Node.Name);
        public void OnCollisionEnter(Collider other) => Said.Add("hit " + other.Node.Name);
        public void OnCollisionStay(Collider other) => Said.Add("touch " + other.Node.Name);
        public void OnCollisionExit(Collider other) => Said.Add("leave " + other.Node.Name);

        public void Expect(params string[] lines)
        {
            Assert.Equal(lines, Said);
            Said.Clear();
        }
    }

    [Theory]
    [InlineData(BodyType.Static)]
    [InlineData(BodyType.Kinematic)]
    [InlineData(BodyType.Dynamic)]
    public void Triggers_speak_whatever_the_bodies_are(BodyType type)
    {
        var zone = Box("zone", 0, 0, 100, 100);
        zone.IsTrigger = true;
        var listener = zone.Node.Add<Listener>();
        var guest = Ball("guest", 200, 0, type);
        Run(2);
        listener.Expect();
        guest.Node.Position = new(60, 0);
        Run(3);
        // At 60 the guest of radius 20 reaches 10 deep into the zone, whose edge is at 50. The
        // first step tells the entry, the following ones the stay.
        listener.Expect("enter guest", "stay guest", "stay guest");
        guest.Node.Get<Collider>()!.Enabled = false;
        // Disabling the collider tells the exit immediately, without a step. Shrinking it, further
        // down, is noticed only by the next one.
        listener.Expect("exit guest");
        guest.Node.Get<Collider>()!.Enabled = true;         // switched on in place
        Run(2);
        listener.Expect("enter guest", "stay guest");
        guest.Node.Get<CircleCollider>()!.Radius = 5;       // shrinks out of it
        Run(2);
        listener.Expect("exit guest");
        guest.Node.Get<CircleCollider>()!.Radius = 20;
        Run();
        guest.Node.Destroy();
        Run();
        // Destroy takes effect at the end of the frame, so the last step still says "stay" before
        // the exit follows.
        listener.Expect("enter guest", "stay guest", "exit guest");
    }

    [Fact]
    public void Solid_bodies_tell_of_hits_also_when_nobody_gives_way()
    {
        var wall = Box("wall", 100, 0, 20, 100);
        var listener = wall.Node.Add<Listener>();
        var cart = Ball("cart", 0, 0, BodyType.Kinematic);
        // The wall begins at 90 and the cart would reach 105. Neither can be pushed away, so they
        // overlap, and the hit has to be told nevertheless.
        cart.MovePosition(new(85, 0));
        Run(2);
        listener.Expect("hit cart", "touch cart");
        cart.Node.Position = Vector2.Zero;
        Run();
        listener.Expect("leave cart");

        var ball = Ball("ball", 0, 30);
        cart.Node.Destroy();
        // Forty pushes of 5 would carry the ball to 200, but it is held at about 70 and goes on
        // pressing for the rest of the loop.
        for (int i = 0; i < 40; i++) { ball.MovePosition(ball.Position + new Vector2(5, 0)); Run(); }
        Assert.Equal("hit ball", listener.Said[0]);
        Assert.All(listener.Said.Skip(1), s => Assert.Equal("touch ball", s));      // pressed against it without a break
    }

    [Fact]
    public void Layers_pass_through_each_other_and_handlers_may_change_everything()
    {
        // Layer 9 lets layer 14 pass and layer 23 lets everything pass, so neither "ghost" nor
        // "plan" may be reported by the zone.
        Physics.Layers = new() { Layers = { [9] = new() { Passes = [14] }, [23] = new() { PassesAll = true } } };
        var zone = Box("zone", 0, 0, 100, 100, layer: 14);
        zone.IsTrigger = true;
        var listener = zone.Node.Add<Listener>();
        Ball("ghost", 0, 0, layer: 9);
        Ball("plan", 10, 0, layer: 23);
        var first = Ball("first", 0, 40, BodyType.Kinematic);
        var second = Ball("second", 0, -40, BodyType.Kinematic);
        listener.OnEntered = () => { second.Node.SetActive(false); first.Node.Destroy(); listener.OnEntered = null; };
        Run();
        // The handler switches "second" off before its turn, so it gets neither entry nor exit.
        // The entry of "first" has been told, and so its end must be told as well.
        listener.Expect("enter first", "exit first");
        Run(2);
        listener.Expect();
        var walker = Ball("walker", 0, 0, layer: 9);
        Run();
        walker.Node.Layer = 12;                             // changes sides where it stands
        Run();
        listener.Expect("enter walker");
        walker.Node.Layer = 9;
        Run();
        listener.Expect("exit walker");
    }

    [Fact]
    public void A_steady_step_allocates_nothing()
    {
        for (int i = 0; i < 200; i++) Box("tree", i % 20 * 96, i / 20 * 96, 40, 30);
        var bodies = new List<RigidBody>();
        for (int i = 0; i < 20; i++) bodies.Add(Ball("mob", i * 96 + 48, 300, i % 3 == 0 ? BodyType.Kinematic : BodyType.Dynamic));
        var zone = Box("zone", 900, 300, 300, 300);
        zone.IsTrigger = true;
        long before = 0;
        for (int i = 0; i < 1500; i++)
        {
            // The first 1300 steps let pools and lists grow to their lasting size; only the last
            // 200 are measured.
            if (i == 1300) before = GC.GetAllocatedBytesForCurrentThread();
            foreach (var body in bodies) body.MovePosition(body.Position + 3 * new Vector2(MathF.Sin(i * 0.05f + body.Id), MathF.Cos(i * 0.05f)));
            Run();
            Physics.OverlapCircle(new(900, 300), 200, hits);
            Physics.LineCast(new(0, 300), new(900, 310), casts);
        }
        // Now and then a pool still grows; the smallest object in each of the 200 steps would be 4,800 bytes.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
    }

    // ---- ground for path searches

    [Fact]
    public void An_obstacle_grid_agrees_with_exact_queries_and_follows_changes()
    {
        var random = new Random(5);
        for (int i = 0; i < 60; i++)
        {
            var node = Place("thing", random.Next(1000), random.Next(1000), layer: i % 3);
            node.Rotation = random.Next(360);
            if (i % 4 == 0) node.Add<CircleCollider>().Radius = random.Next(5, 60);
            else if (i % 4 == 1) node.Add<CapsuleCollider>().Size = new(random.Next(20, 60), random.Next(60, 120));
            else if (i % 4 == 2) node.Add<PolygonCollider>().Points = [new(0, 0), new(90, 10), new(80, 90), new(40, 30)];
            else node.Add<BoxCollider>().Size = new(random.Next(5, 90), random.Next(5, 90));
        }
        // The mask lets in layers 0 and 2, so things on layer 1 must leave the cells free.
        var grid = new ObstacleGrid(new(100, 100), 16, 50, 45) { Radius = 13, Layers = 0b101 };
        grid.Refresh();
        Compare(grid);

        // The ground keeps the state of the grid at this moment. It has to stay the same while the
        // grid is refreshed below, so a search in progress isn't disturbed.
        using var before = new PathGround(grid);
        bool[] asItWas = before.Blocked.ToArray();
        foreach (var gone in Scenes.FindAll<CircleCollider>())
        {
            var bounds = gone.Bounds;
            gone.Node.SetActive(false);
            // Only the surroundings of the removed shape are worked out again. Cells up to 13
            // units outside its bounds may change too, and the comparison below looks at those as
            // well.
            grid.Refresh(bounds);
            new PathGround(grid).Dispose();         // others come and go meanwhile
        }
        Compare(grid);
        Assert.Equal(asItWas, before.Blocked.ToArray());

        void Compare(ObstacleGrid grid)
        {
            int blocked = 0;
            for (int row = 0; row < grid.Rows; row++)
                for (int column = 0; column < grid.Columns; column++)
                {
                    bool hit = Physics.OverlapCircle(grid.Center(column, row), grid.Radius, hits, grid.Layers) > 0;
                    if (hit) blocked++;
                    // Column and row are part of both sides so that a failure names the cell.
                    Assert.Equal((column, row, hit), (column, row, grid[column, row]));
                }
            // A grid that is nearly empty or nearly full would agree too easily; this keeps both
            // out.
            Assert.InRange(blocked, 100, 2000);
        }
    }

    [Fact]
    public void Work_in_the_background_comes_back_to_a_frame_in_order()
    {
        var results = new List<int>();
        int frame = Environment.CurrentManagedThreadId;
        Background.Run(() => { Thread.Sleep(20); return 1; }, result => { results.Add(result); Assert.Equal(frame, Environment.CurrentManagedThreadId); });
        Background.Run<int>(() => throw new InvalidOperationException("lost"), _ => results.Add(-1));
        // This job may well finish before the first, which sleeps, yet its result must be handed
        // over second.
        Background.Run(() => 2, results.Add);
        Assert.Empty(results);
        Headless.Frames(1);
        // The failed job's handler is never called, or -1 would be in the list.
        Assert.Equal([1, 2], results);
    }

    [Fact]
    public void What_is_no_number_is_refused_at_the_door()
    {
        int refused = 0;
        Log.Written += Count;
        try
        {
            var (bad, good) = (Ball("bad", 0, 0), Ball("good", 30, 0));
            Run();
            var nothing = new Vector2(float.NaN, 1);
            bad.Velocity = nothing;
            bad.MovePosition(nothing);
            bad.AddForce(nothing);
            // Dividing by zero turns the vector into not-a-number and infinity, so both kinds are
            // tried.
            bad.AddImpulse(nothing / 0);
            Run();
            bad.Node.Position = nothing;
            Run();
            Box("wall", float.NaN, 0, 10, 10);
            good.Velocity = new(100, 0);
            Run(60);
            // The good ball starts at 30 and travels about 100 in a second, so its neighbour's bad
            // values haven't reached it.
            Assert.InRange(good.Position.X, 100, 200);
            Assert.True(float.IsFinite(bad.Position.X) && float.IsFinite(bad.Node.Position.X));
            // Six bad values were handed in: four to the body, one to its node and one as the
            // wall's place.
            Assert.InRange(refused, 6, 20);
        }
        finally { Log.Written -= Count; }

        void Count(string text, LogLevel level, string? stack) => refused += text.Contains("refused") ? 1 : 0;
    }
}
