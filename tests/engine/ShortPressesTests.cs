namespace Hollowmere.Engine.Tests;

public class ShortPressesTests
{
    // A letter a frame: what the window finds (d for down), how many presses were counted since the frame before, and what the game sees.
    [Theory]
    [InlineData("......", "010000", "..h...")]          // over before any frame began
    [InlineData("..dd..", "010000", "..hh..")]          // counted before it was found
    [InlineData("..dd..", "001000", "..hh..")]          // counted in the same frame
    [InlineData("......", "020000", "..h.h.")]          // two in one frame stay two
    [InlineData("..d...", "020000", "..h.h.")]          // ... also when one of them was found
    [InlineData(".dddd.", "010000", ".hhhh.")]          // a long one is one
    [InlineData("..dd..", "000000", "..hh..")]          // nobody counts
    public void Each_press_is_held_once(string found, string counted, string expected)
    {
        var presses = new ShortPresses();
        var seen = found.Zip(counted).Select(frame => presses.IsHeld(frame.First == 'd', frame.Second - '0') ? 'h' : '.');
        Assert.Equal(expected, string.Concat(seen));
    }
}
