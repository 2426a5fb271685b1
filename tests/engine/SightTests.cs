/*
 * Runs a camera through the frame loop and compares the names in its Seen list with what should be
 * visible and in which order. The constructor resets the shared loop and sizes the screen before
 * it makes the camera, and Show then puts sprites into the world. A change to a node or the camera
 * shows in the results after the next frame, so the tests call Seen() between changing and
 * checking.
 */
namespace Hollowmere.Engine.Tests;

/// <summary>What cameras see, in which order, and who is told of it.</summary>
public sealed class SightTests
{
    private readonly Camera camera;

    public SightTests()
    {
        FrameLoop.Reset();
        Screen.Resize(1280, 720);
        camera = Node.Create("camera").Add<Camera>();
    }

    private sealed class Watcher : Behaviour, IWatchSight
    {
        public readonly List<bool> Told = [];
        public void OnSeen(bool seen) => Told.Add(seen);
    }

    /// <summary>
    /// The sprite's middle lies on the given position, so a size of 10 reaches 5 units to either
    /// side.
    /// </summary>
    private static SpriteView Show(string name, float x = 0, float y = 0, float depth = 0, int order = 0, float size = 10, Node? parent = null)
    {
        var node = Node.Create(name, parent);
        node.Position3 = new(x, y, depth);
        var view = node.Add<SpriteView>();
        view.Sprite = new(name, Texture.White, new(0, 0, 48, 48), new(24, 24), default);
        view.Size = new(size);
        view.Order = order;
        return view;
    }

    /// <summary>
    /// Calling this has an effect: it plays one frame, and two calls in a row are two frames.
    /// </summary>
    private string Seen()
    {
        FrameLoop.Step(1 / 60f);
        return string.Join(" ", Enumerable.Range(0, camera.Seen.Count).Select(i => camera.Seen[i].Node.Name));
    }

    [Fact]
    public void Layers_come_first_then_orders_then_depth_from_far_to_near_then_age()
    {
        Show("near", depth: -5);
        Show("far", depth: 300);
        Show("low", depth: 0);
        Show("twin", depth: 0);
        Show("over", depth: 900, order: 1);
        Show("under", depth: -900, order: -1);
        // Order beats depth: "under" is nearest at -900 yet comes first through its order of -1.
        // "low" and "twin" tie in both, so the one made first stays first.
        Assert.Equal("under far low twin near over", Seen());
    }

    [Fact]
    public void A_group_is_drawn_as_one_thing()
    {
        var group = Node.Create("group");
        group.Depth = 5;
        group.Add<SortingGroup>();
        Show("back", depth: 50, parent: group);
        Show("between", depth: 10);
        Show("front", depth: -50, parent: group);
        // The group competes with its own depth of 5, so "between" at 10 lies behind all of it.
        // Once the group is off, the children's depths of 50 and -50 enclose the 10.
        Assert.Equal("between back front", Seen());
        group.Get<SortingGroup>()!.Enabled = false;
        Assert.Equal("back between front", Seen());
    }

    [Fact]
    public void What_stands_lower_hides_what_stands_higher_and_follows_its_moves()
    {
        var walker = Show("walker", 0, 100);
        Show("tree", 0, 0).Node.Add<Standing>();
        walker.Node.Add<Standing>();
        Assert.Equal("walker tree", Seen());
        walker.Node.Position = new(0, -100);
        Assert.Equal("tree walker", Seen());
        walker.Node.Position = new(0, float.NaN);           // nowhere, and the game goes on
        Assert.Equal("tree", Seen());
    }

    /// <summary>
    /// The view is 1280 by 720 around the origin, so its right edge is at 640: 644 - 5 = 639 is
    /// inside, 646 - 5 = 641 is not. Likewise -1100 + 500 = -600 is inside the left edge and -1200
    /// + 500 = -700 is not.
    /// </summary>
    [Theory]
    [InlineData(644, 0, 10, true)]          // its left edge still shows
    [InlineData(646, 0, 10, false)]
    [InlineData(-1100, 0, 1000, true)]      // large things reach far out of their cells
    [InlineData(-1200, 0, 1000, false)]
    [InlineData(0, 5300, 10000, true)]
    [InlineData(1e7f, -1e7f, 10, false)]
    public void Only_what_reaches_into_the_view_is_seen(float x, float y, float size, bool seen)
    {
        // It spends a frame far away first, so the check covers a move into place and not just a
        // first appearance.
        var view = Show("thing", 30000, 30000, size: size);
        Seen();
        view.Node.Position = new(x, y);
        Assert.Equal(seen ? "thing" : "", Seen());
        Assert.Equal(seen, view.IsSeen);
    }

    [Fact]
    public void Those_who_want_to_know_are_told_once_when_they_come_and_go()
    {
        var view = Show("thing");
        var watcher = view.Node.Add<Watcher>();
        Seen();
        Seen();
        camera.Node.Position = new(5000, 0);
        Seen();
        Seen();
        camera.Node.Position = default;
        Seen();
        view.Node.SetActive(false);
        Seen();
        // Six frames give four calls, because frames without a change tell nothing. Being switched
        // off counts as going.
        Assert.Equal([true, false, true, false], watcher.Told);
        view.Node.SetActive(true);
        view.Node.Destroy();
        Assert.Equal("thing", Seen());      // it goes at the end of this frame
        Assert.Equal("", Seen());
    }

    [Fact]
    public void A_camera_sees_only_its_layers()
    {
        Show("hidden").Node.Layer = 5;
        Show("shown").Node.Layer = 6;
        // Layers is a mask with one bit for each layer, so bit 6 lets layer 6 through and leaves
        // out layer 5.
        camera.Layers = 1 << 6;
        Assert.Equal("shown", Seen());
    }

    [Fact]
    public void Many_random_moves_leave_the_map_right()
    {
        // The fixed seed makes a failure repeatable. Sizes run from 1 to 898.
        var random = new Random(7);
        var views = Enumerable.Range(0, 300).Select(i => Show("n" + i, size: 1 + i * 3)).ToArray();
        for (int round = 0; round < 30; round++)
        {
            foreach (var view in views) if (random.Next(3) == 0) view.Node.Position = new(random.Next(-3000, 3000), random.Next(-3000, 3000));
            camera.Node.Position = new(random.Next(-1000, 1000), random.Next(-1000, 1000));
            views[random.Next(300)].Node.SetActive(random.Next(2) == 0);
            Seen();
            // The expected names come from testing each running view against the camera's sight
            // one by one. Both sides are sorted by name, so this compares who is seen and not the
            // drawing order.
            var expected = views.Where(v => v.Running && v.Bounds.Overlaps(camera.Sight)).Select(v => v.Node.Name).Order();
            Assert.Equal(expected, Enumerable.Range(0, camera.Seen.Count).Select(i => camera.Seen[i].Node.Name).Order());
        }
    }
}
