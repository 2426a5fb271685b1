/*
 * Checks how a camera turns world points into screen points and back, and which camera shows which
 * layer, on a screen fixed at 1280 by 720.
 */
using System.Numerics;

namespace Hollowmere.Engine.Tests;

public sealed class CameraTests
{
    public CameraTests()
    {
        FrameLoop.Reset();
        Screen.Resize(1280, 720);
    }

    [Theory]
    [InlineData(0, 0, 1, 1, 0, 640, 360)]
    [InlineData(0.5f, 0, 0.5f, 1, 0, 960, 360)]
    [InlineData(0, 0, 1, 1, 90, 640, 360)]
    public void Screen_and_world_points_turn_into_each_other(float x, float y, float width, float height, float rotation, float middleX, float middleY)
    {
        var camera = Node.Create("camera").Add<Camera>();
        camera.Viewport = new(x, y, width, height);
        camera.Node.Position = new(100, 50);
        camera.Node.Rotation = rotation;
        // The camera's own place lies in the middle of its viewport: the right half begins at 640
        // and is 640 wide, so its middle is 960.
        AssertNear(new(middleX, middleY), camera.ToScreen(new(100, 50)));
        var corner = camera.ToWorld(camera.Pixels.Min);
        AssertNear(camera.Pixels.Min, camera.ToScreen(corner));
        // Grown a little, as rounding may put the corner just outside.
        Assert.True(camera.Sight.Grow(0.1f).Contains(corner));
        // One pixel is one unit and y grows the same way in both. The corner lies at (-640, -360)
        // from the camera; turned by 90 degrees that becomes (360, -640), hence x = 100 + 360.
        if (rotation == 0) Assert.Equal(50 - 360, corner.Y, 2);
        else Assert.Equal(100 + 360, corner.X, 2);
    }

    [Fact]
    public void Cameras_stand_in_their_order_and_leave_when_switched_off()
    {
        var over = Node.Create("interface").Add<Camera>();
        over.Order = 5;
        over.Layers = 1u << 13;
        var world = Node.Create("world").Add<Camera>();
        world.Layers = ~over.Layers;
        // The interface camera was made first, so this order can only come from Order.
        Assert.Equal([world, over], Camera.All);
        Assert.Same(over, Camera.Of(13));
        over.Node.SetActive(false);
        // The world camera leaves out layer 13, so nobody shows it now.
        Assert.Null(Camera.Of(13));
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.05f, $"{expected} is not {actual}");
}
