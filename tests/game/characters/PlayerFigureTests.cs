/*
 * Tests the player's figure alone, without a game around it: a node scaled to the grid, a copy of
 * the figure, and held keys. Because of that scale LocalPosition is in tiles, while Position is in
 * world units. The tests compare the distance covered and the name of the sprite that is shown.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class PlayerFigureTests : IDisposable
{
    private readonly Node world;
    private readonly PlayerFigure player;

    public PlayerFigureTests()
    {
        FrameLoop.Reset();
        Input.Clear();
        world = Node.Create("world");
        world.LocalScale = new(SnorvConsts.GRID_SIZE);
        player = Resources.Load<Node>("characters/player")!.Copy(world).Get<PlayerFigure>()!;
        _ = SnorvInput.me;
        Headless.Frames(2);
    }

    public void Dispose() => Input.Clear();

    private string Picture => player.Node.GetBelow<SpriteView>()!.Sprite!.Name;

    private void Walk(float seconds, params Key[] keys)
    {
        foreach (var key in keys) Input.Hold(key);
        Headless.Frames((int)(seconds * 60));
        foreach (var key in keys) Input.Release(key);
        Headless.Frames(3);
    }

    [Fact]
    public void He_walks_looks_steps_and_stands()
    {
        var steps = 0;
        player.on_step += () => steps++;
        Input.Hold(Key.D);
        Headless.Frames(3);
        Assert.StartsWith("player_right_walk", Picture);
        // Three frames have already passed with the key down, so 57 more make 60: one second at
        // 3.3 tiles.
        Walk(57 / 60f, Key.D);
        Assert.Equal(3.3f, player.Node.LocalPosition.X, 0.1f);
        Assert.StartsWith("player_right_idle", Picture);
        Assert.InRange(steps, 4, 6);
        Walk(1, Key.W);
        Assert.Equal(3.3f * 0.8f, player.Node.LocalPosition.Y, 0.1f);
        Assert.StartsWith("player_up_idle", Picture);
        player.Node.GetBelow<Animator>()!.SetFloat("walk_type_f", 0.1f);
        Headless.Frames(1);
        Assert.StartsWith("player_up_carry_idle", Picture);
    }

    [Fact]
    public void He_stops_at_a_wall_and_slides_along_it()
    {
        var wall = Node.Create("wall", world);
        wall.LocalPosition = new(2, 0);
        wall.Add<BoxCollider>().Size = new(0.5f, 20);
        Walk(2, Key.D, Key.W);
        // The wall is 0.5 wide around x = 2, so its near side is at 1.75, and he stops 0.16 before
        // it.
        Assert.Equal(1.75f - 0.16f, player.Node.LocalPosition.X, 0.02f);
        // Two keys share one speed: 3.3 / √2 along each axis, times 0.8 upwards, is about 3.73
        // tiles in two seconds.
        Assert.Equal(2 * 3.3f * 0.8f / MathF.Sqrt(2), player.Node.LocalPosition.Y, 0.1f);
        var stands = player.Node.Position;
        player.control_enabled = false;
        Walk(0.5f, Key.A);
        Assert.True(Vector2.Distance(stands, player.Node.Position) < 1);
    }
}
