/*
 * Checks the motion and the blocking of lamp shadows, whose methods come in through the static
 * using. Step is fed one frame at a time with a frame number that the test counts itself, as it
 * decides whether the shadow fades or takes its new values at once. The blocking test needs real
 * nodes with colliders, which Stand puts under a shared world node.
 */
using Hollowmere.Engine;
using Kestrune.Port;
using static Kestrune.Port.AndroidLampShadowMotion;

namespace Hollowmere.Tests;

/// <summary>The shadows of a phone's picture: how they move, and what takes them away.</summary>
public sealed class ShadowTests : IDisposable
{
    private const float Frame = 1 / 60f;
    private const float Aside = MathF.PI / 2;

    private readonly Node _world = Node.Create("world");

    public void Dispose() => FrameLoop.Reset();

    [Fact]
    public void A_shadow_that_would_jump_fades_and_comes_back_on_the_other_side()
    {
        var shadow = new LampShadowState();
        Step(ref shadow, 0, 0.6f, 1, Frame, 1);
        Assert.Equal((0, 0.6f, 1), (shadow.Angle, shadow.Alpha, shadow.Length));
        var frame = 2;
        // Each turn is one step, so frame - 2 counts them. The fade of 0.072 s ends after five or
        // six frames of 1/60 s.
        for (; shadow.Angle == 0; frame++) Step(ref shadow, Aside, 0.6f, 1.2f, Frame, frame);
        Assert.InRange((frame - 2) * Frame, 0.6f * 0.12f, (0.6f * 0.12f) + (2 * Frame));
        Assert.Equal((Aside, 0, 1.2f), (shadow.Angle, shadow.Alpha, shadow.Length));

        Step(ref shadow, Aside, 0.6f, 1.2f, Frame, frame);
        var once = shadow;
        Step(ref shadow, Aside, 0.6f, 1.2f, Frame, frame);
        Assert.Equal(once, shadow);
        Assert.InRange(shadow.Alpha, 0.01f, 0.3f);
        // The frame number skips one here, and the new values hold at once, without a fade.
        Step(ref shadow, 0, 0.5f, 1, Frame, frame + 2);
        Assert.Equal((0, 0.5f, 1), (shadow.Angle, shadow.Alpha, shadow.Length));
    }

    [Theory]
    [InlineData(60, 0.8f, 1)]
    [InlineData(240, 1.075f, 0.625f)]
    [InlineData(7500, 1.35f, 0.04f)]
    public void The_farther_the_lamp_the_longer_and_paler_is_the_shadow(float distance, float length, float alpha) =>
        Assert.Equal((length, alpha), (LengthFor(distance), OriginalAlpha(distance, 1)));

    [Fact]
    public void A_wall_takes_the_shadow_but_a_thing_does_not_take_its_own()
    {
        var (lamp, thing) = (Stand(0, 0), Stand(300, 0));
        var hits = new List<CastHit>();
        Assert.False(IsBlocked(default, new(300, 0), thing, lamp, hits));
        // With no node to leave out, the collider of the thing itself blocks the ray.
        Assert.True(IsBlocked(default, new(300, 0), null, lamp, hits));
        var wall = Stand(150, 0);
        Assert.True(IsBlocked(default, new(300, 0), thing, lamp, hits));
        // A trigger does not stop the light.
        wall.Get<BoxCollider>()!.IsTrigger = true;
        Assert.False(IsBlocked(default, new(300, 0), thing, lamp, hits));
    }

    private Node Stand(float x, float y)
    {
        var node = Node.Create("thing", _world);
        node.Position = new(x, y);
        node.Add<BoxCollider>().Size = new(40, 40);
        Headless.Frames(1);
        return node;
    }
}
