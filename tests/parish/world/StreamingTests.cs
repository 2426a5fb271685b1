/*
 * Checks that objects go on and off with their distance from the camera, and that a busy one stays
 * on. The constructor fixes the screen size and starts ChunkManager before a test makes its first
 * object. A test then places objects with Thing, moves the camera with LookFrom, which also lets
 * frames run, and reads the outcome from Node.Active or from ChunkManager's counts.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class StreamingTests : WorldFixture
{
    public StreamingTests()
    {
        Screen.Resize(1280, 720);
        ChunkManager.Init();
    }

    private ChunkedGameObject Thing(float x, float y = 0)
    {
        var node = Node.Create("thing", World);
        node.LocalPosition = new(x, y);
        return node.Add<ChunkedGameObject>();
    }

    /// <summary>The worker may need more than one frame.</summary>
    private void LookFrom(float x)
    {
        Camera.Position = new(x * SnorvConsts.GRID_SIZE, 0);
        for (var i = 0; i < 5; i++)
        {
            Headless.Frames(1);
            Thread.Sleep(5);
        }
    }

    /// <summary>
    /// A chunk is 96 units wide and a half is rounded to the even side: 48 / 96 = 0.5 gives 0, 144
    /// / 96 = 1.5 gives 2, and 240 / 96 = 2.5 gives 2 as well.
    /// </summary>
    [Theory]
    [InlineData(48, 0)]
    [InlineData(-48, 0)]
    [InlineData(144, 2)]
    [InlineData(240, 2)]
    public void Halves_go_to_the_even_chunk(float coordinate, int chunk) => Assert.Equal(chunk, ChunkManager.ChunkOf(coordinate));

    [Fact]
    public void Only_what_is_near_the_camera_is_on()
    {
        var (here, there, inside) = (Thing(0), Thing(40), Thing(0));
        inside.Node.SetParent(there.Node);
        LookFrom(0);
        Assert.Equal((true, false, false), (here.Node.Active, there.Node.Active, inside.Node.Active));
        LookFrom(40);
        Assert.Equal((false, true, true), (here.Node.Active, there.Node.Active, inside.Node.Active));
        here.Node.Position = there.Node.Position;       // also when a script brings it while it sleeps
        LookFrom(40);
        Assert.True(here.Node.Active);
    }

    [Fact]
    public void Who_is_busy_stays_on_and_rests_when_done()
    {
        var walker = Thing(40);
        LookFrom(0);
        walker.active_now_because_of_movement = true;
        // No frame has run since the flag was set, so setting it must wake the node by itself.
        Assert.True(walker.Node.Active);
        LookFrom(1);
        Assert.True(walker.Node.Active);
        walker.active_now_because_of_movement = false;
        LookFrom(1);
        Assert.False(walker.Node.Active);
    }

    [Fact]
    public void The_destroyed_are_forgotten_even_if_they_never_woke()
    {
        // Below a World that is off the three things don't wake, so RescanAllObjects has to find
        // them.
        World.SetActive(false);
        foreach (var x in new[] { 0, 40, 41 }) Thing(x);
        ChunkManager.RescanAllObjects();
        World.SetActive(true);
        LookFrom(0);
        Assert.Equal((3, 1), (ChunkManager.count, ChunkManager.count_active));
        foreach (var thing in World.GetAllBelow<ChunkedGameObject>(inactiveToo: true)) thing.Node.Destroy();
        LookFrom(2);
        LookFrom(4);
        Assert.Equal(0, ChunkManager.count);
    }

    [Fact]
    public void Light_weight_colliders_become_real_when_first_seen()
    {
        var thing = Thing(40);
        thing.Node.Add<OptimizedBoxCollider2D>().size = new(2, 1);
        LookFrom(0);
        Assert.Null(thing.Get<BoxCollider>());
        LookFrom(40);
        // Away and back again: a second sight must not add a second collider.
        LookFrom(0);
        LookFrom(40);
        Assert.Equal(new Vector2(192, 96), Assert.Single(thing.Node.GetAllBelow<BoxCollider>()).Bounds.Size);
    }
}
