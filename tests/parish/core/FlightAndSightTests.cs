/*
 * Moves nodes between runs of headless frames and checks two behaviours: a flight towards a target
 * that a callback supplies, and a watcher that tells when its node leaves or enters the camera's
 * surroundings. The constructor begins a fresh game before each test, because nodes and frames
 * belong to the shared engine.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public class FlightAndSightTests
{
    public FlightAndSightTests() => FreshGame.Begin();

    [Fact]
    public void A_flight_ends_at_a_target_that_moved_and_vanished()
    {
        var (sprite, target) = (Node.Create("sprite"), Node.Create("target"));
        target.Position3 = new(100, 0, 5);
        var arrived = 0;
        TweenToAMovingTarget.DoTweenToAMovingTarget(sprite, () => target, 0.1f, 1, () => arrived++);
        Headless.Frames(30);
        Assert.InRange(sprite.Position.X, 40, 60);
        target.Position = new(200, 50);
        Headless.Frames(10);
        // Ten frames have seen the target at its new place, so the flight can still end there,
        // call back once and remove its component.
        target.DestroyNow();
        Headless.Frames(30);
        Assert.Equal((new Vector3(200, 50, 5), 1), (sprite.Position3, arrived));
        Assert.Null(sprite.Get<TweenToAMovingTarget>());
    }

    private sealed class Watcher : VisInvisBehaviour
    {
        public readonly List<string> Said = [];
        protected override void OnMovedOutsideCamera() => Said.Add("out");
        protected override void OnMovedInsideCamera() => Said.Add("in");
    }

    [Fact]
    public void It_notices_leaving_the_cameras_surroundings_once()
    {
        var watcher = Node.Create("crow").Add<Watcher>();
        // The limit is one whole screen size from the centre on either axis: exactly 1 is still
        // inside.
        foreach (var (x, y, outside) in new[] { (1f, 0f, false), (1.01f, 0, true), (-1.01f, 0, true), (0, 1.01f, true), (0.5f, -1.01f, true) })
        {
            watcher.Node.Position = new(x * Screen.Width, y * Screen.Height);
            Assert.Equal(outside, watcher.IsOutsideCamera());
        }
        Headless.Frames(6);
        // The node is already outside, but nothing is noticed until the calculation is switched
        // on.
        Assert.True(watcher.is_inside_camera);
        watcher.outside_camera_calculations = true;
        Headless.Frames(6);
        watcher.Node.Position = Vector2.Zero;
        Headless.Frames(6);
        Assert.Equal(["out", "in"], watcher.Said);
    }
}
