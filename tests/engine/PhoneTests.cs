/*
 * Checks the parts that let a desktop stand in for a phone: choosing a window size that keeps the
 * wanted shape within the display, turning mouse buttons into fingers, and playing named fingers
 * frame by frame. A wanted 2400x1080 is scaled by 1280 / 2400 and becomes 1280 x 576, which is
 * also the answer to sizes that can't be used.
 */
using System.Numerics;

namespace Hollowmere.Engine.Tests;

public sealed class PhoneTests : IDisposable
{
    public PhoneTests() => FrameLoop.Reset();

    public void Dispose() => FrameLoop.Reset();

    /// <summary>A display of 1280 x 720 each time.</summary>
    [Theory]
    [InlineData("1024x700", 1024, 700)]
    [InlineData("2560x1440", 1280, 720)]
    [InlineData("2400x1080", 1280, 576)]
    [InlineData("abc", 1280, 576)]
    [InlineData("-5x0", 1280, 576)]
    [InlineData("99999999999x1", 1280, 576)]
    public void A_phone_of_any_size_fits_the_display(string wanted, int width, int height) =>
        Assert.Equal((width, height), PhoneSize.Choose(wanted, (1280, 720)));

    /// <summary>The buttons in each frame, and what the game gets: fingers, and the right button.</summary>
    [Theory]
    [InlineData("L,", "Began,Ended")]
    [InlineData("R,", "R,")]
    [InlineData("L,LR,R,,R", "Began,Stationary Began,Ended Ended,,R")]
    public void The_right_button_is_a_finger_only_with_the_left_one(string held, string told)
    {
        var mouse = new MouseFingers();
        Assert.Equal(told, string.Join(',', held.Split(',').Select(buttons =>
        {
            var (left, right, touches) = (buttons.Contains('L'), buttons.Contains('R'), new List<Touch>());
            // Buttons that became fingers are cleared through the references, so what is left is
            // still a button. In the third case, lifting the left one ends both fingers, and the
            // right one, though still held, counts as a button only when pressed anew.
            mouse.Take(ref left, ref right, new(10, 10));
            mouse.Read(touches);
            return string.Join(' ', touches.Select(static touch => touch.Phase)) + (left ? "L" : "") + (right ? "R" : "");
        })));
    }

    [Fact]
    public void A_played_finger_lies_on_the_screen_until_it_is_lifted()
    {
        var phases = new List<(TouchPhase, Vector2)>();
        void Frame()
        {
            // The fingers must be played before the frame runs, as the frame's touches are read
            // right after it.
            PlayedFingers.Act();
            Headless.Frames(1);
            foreach (var touch in Input.Touches) phases.Add((touch.Phase, touch.Position));
        }
        PlayedFingers.Put("thumb of mine", new(10, 10));
        Frame();
        Frame();
        PlayedFingers.Put("thumb of mine", new(20, 10));
        Frame();
        PlayedFingers.Lift("thumb of mine");
        Frame();
        // The fifth frame adds nothing: a lifted finger is told as ended once, at its last place,
        // and is then gone.
        Frame();
        Assert.Equal(
            [(TouchPhase.Began, new Vector2(10, 10)), (TouchPhase.Stationary, new(10, 10)), (TouchPhase.Moved, new(20, 10)), (TouchPhase.Ended, new(20, 10))],
            phases);
    }
}
