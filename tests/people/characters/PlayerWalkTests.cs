/*
 * Drives the player by keys, by stick and by script, and compares his place, pictures and
 * footsteps with what his speed should give. The constructor puts a new player at the origin
 * before each test, since xUnit makes an instance for each. Local positions count in cells, while
 * node positions and walking goals are 96 times larger.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class PlayerWalkTests : Walkers
{
    private readonly WorldGameObject player;

    public PlayerWalkTests() => player = Player(0, 0);

    /// <summary>
    /// The name of the picture shown now. The tests compare only its beginning, because the frame
    /// of the animation changes the rest.
    /// </summary>
    private string Picture => player.Node.GetBelow<SpriteView>()!.Sprite!.Name;

    [Fact]
    public void He_walks_looks_steps_and_stands()
    {
        var steps = 0;
        player.Node.GetBelow<Footsteps>()!.on_step += _ => steps++;
        Input.Hold(Key.D);
        Headless.Frames(3);
        Assert.StartsWith("player_right_walk", Picture);
        // The three frames above and these 57 make one second of walking, hence 3.3 cells at 3.3 a
        // second. Hold also lets the key go, so he stands afterwards.
        Hold(57 / 60f, Key.D);
        Assert.Equal(3.3f, player.Node.LocalPosition.X, 0.1f);
        Assert.StartsWith("player_right_idle", Picture);
        Assert.InRange(steps, 4, 6);
        Hold(1, Key.W);
        // Up and down he covers only 0.8 of the distance: 2.64 cells in a second.
        Assert.Equal(3.3f * 0.8f, player.Node.LocalPosition.Y, 0.1f);
        Assert.StartsWith("player_up_idle", Picture);
        player.components.character.SetWalkAnimationType(BaseCharacterComponent.WalkAnimationType.OverheadItem);
        Headless.Frames(1);
        Assert.StartsWith("player_up_carry_idle", Picture);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(1, 0), InlineData(0, 1), InlineData(-1, 0), InlineData(0, -1), InlineData(1, 1), InlineData(-1, -1)]
    public void Feet_that_touch_the_ground_stay_where_they_are(float x, float y)
    {
        var feet = player.Node.GetAllBelow<SpriteView>().FindAll(view => view.Node.Name is "right" or "left");
        Assert.Equal(2, feet.Count);
        Input.Push(new(x, y));
        var stood = 0;
        var last = new Vector2[2];
        var stands = new bool[2];
        for (var frame = 0; frame < 120; frame++)
        {
            Headless.Frames(1);
            for (var i = 0; i < 2; i++)
            {
                var (stood_before, picture) = (stands[i], feet[i].Sprite!.Name);
                // A picture whose name ends in a digit below 5 counts as a foot on the ground.
                stands[i] = picture[^1] < '5';
                // A foot that has only just come down was in the air a frame ago, so its last
                // place says nothing yet.
                if (stands[i] && stood_before)
                {
                    Near(last[i], feet[i].Node.Position, 0.01f);
                    stood++;
                }
                Assert.True(Vector2.Distance(feet[i].Node.Position, player.Node.Position) < 30);
                last[i] = feet[i].Node.Position;
            }
        }
        Input.Push(Vector2.Zero);
        // Without a lower bound the test would pass even if no foot had ever been seen standing
        // for two frames.
        Assert.InRange(stood, 15, 150);
    }

    [Fact]
    public void He_stops_at_a_wall_and_slides_along_it()
    {
        Wall(2, 0, 0.5f, 20);
        Hold(2, Key.D, Key.W);
        // The wall's near side is at 2 - 0.25 = 1.75, and he stops 0.16 before it. Upwards he
        // keeps the share of a diagonal walk, 2 * 3.3 * 0.8 / 1.414, about 3.73 cells.
        Near(new(1.75f - 0.16f, 2 * 3.3f * 0.8f / MathF.Sqrt(2)), player.Node.LocalPosition);
        var stands = player.Node.Position;
        player.components.character.control_enabled = false;
        Hold(0.5f, Key.A);
        Assert.Equal(stands, player.Node.Position);
    }

    [Fact]
    public void He_keeps_his_place_on_the_screen_in_short_and_long_frames()
    {
        var (camera, following) = (Vector2.Zero, new SoftFollowing());
        var (nearest, farthest) = (float.MaxValue, 0f);
        Input.Hold(Key.D);
        for (var i = 0; i < 300; i++)
        {
            // Frames of 45, 12 and 18 milliseconds are mixed, so a follower that ignores the
            // length of a frame would show up as jitter.
            Headless.Frames(1, i % 7 == 0 ? 0.045f : i % 3 == 0 ? 0.012f : 0.018f);
            camera = following.Next(camera, player.Node.Position, Time.Delta);
            // The first half only lets the camera catch up; its growing lag would otherwise count
            // as jitter.
            if (i < 150) continue;
            var ahead = player.Node.Position.X - camera.X;
            (nearest, farthest) = (Math.Min(nearest, ahead), Math.Max(farthest, ahead));
        }
        Assert.InRange(farthest - nearest, 0, 1);           // half an art pixel
    }

    [Fact]
    public void A_script_leads_him_round_a_wall_and_gives_him_back()
    {
        Wall(2, 0, 0.5f, 3);
        // The search sees the new wall only after the ground is scanned again.
        AStarTools.Rescan();
        var character = player.components.character;
        character.control_enabled = false;
        var arrived = 0;
        // A failure takes off 100, so exactly 1 means one arrival and no failure.
        character.GoTo(new Vector2(4, 0) * 96, on_complete: () => arrived++, on_failed: () => arrived -= 100, from_script: true);
        Assert.True(character.player_controlled_by_script);
        Assert.True(Headless.Until(() => arrived != 0, 10));
        Assert.Equal(1, arrived);
        Near(new(4, 0), player.Node.LocalPosition, 0.01f);
        Assert.False(character.player_controlled_by_script);
        character.control_enabled = true;
        Hold(1, Key.D);
        // From cell 4 another second by key adds 3.3.
        Assert.Equal(7.3f, player.Node.LocalPosition.X, 0.1f);
    }
}
