/*
 * Checks how icons are fitted into frames on a phone. AndroidItemIconBounds tells which part of a
 * sprite is painted, and AndroidIconAspect uses sizes and centres to place the picture; the tests
 * read the resulting rectangle or the corners of the drawn shape.
 */
using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

/// <summary>Icons on a phone keep their shape in frames of any size.</summary>
public sealed class IconTests : GuiFixture
{
    /// <summary>
    /// In a frame of 100, an icon 40 wide could grow 2.5 times but grows 2 times, to 80 by 40 from
    /// (10, 30). In a frame of 30 it shrinks by 0.75 to 30 by 15; its y of 42.5 becomes 42, since
    /// MathF.Round takes a half to the even number.
    /// </summary>
    [Theory]
    [InlineData(100, 40, 20, 10, 30, 80, 40)]
    [InlineData(30, 40, 20, 35, 42.5f, 30, 15)]
    public void An_icon_grows_in_whole_steps_and_shrinks_as_it_must(float side, float width, float height, float x, float y, float wide, float high)
    {
        var size = new Vector2(width, height);
        Assert.True(AndroidIconAspect.TryFit(Rect.Around(new(50, 50), new(side)), size, size, size / 2, out var art));
        Assert.Equal(new(x, MathF.Round(y), wide, high), art);
        // A frame without size is refused, not divided by.
        Assert.False(AndroidIconAspect.TryFit(default, size, size, size / 2, out _));
    }

    [Fact]
    public void An_icon_grows_with_its_plate_and_leaves_a_margin()
    {
        var plate = Node.Create("plate").Add<Picture>();
        plate.Resize(100, 100);
        var icon = Node.Create("icon", plate.Node).Add<Picture>();
        icon.Sprite = Sprites.Get("i_bread");
        AndroidItemIconBounds.TryGetVisiblePixels(icon.Sprite!, out var painted);
        AndroidIconAspect.Apply(icon, plate);
        var scale = MathF.Abs(icon.Shapes[0].D.X - icon.Shapes[0].A.X) / icon.Sprite!.Width;
        // The plate measures 100, so the longer painted side fills 60 to 86 percent of it.
        Assert.InRange(scale * MathF.Max(painted.Width, painted.Height), 60, 86);
    }

    [Fact]
    public void What_is_painted_of_an_icon_stands_in_the_middle()
    {
        var icon = Node.Create("icon").Add<Picture>();
        // An icon painted evenly about (13, 13), the middle of its 26 pixels, would pass without
        // being moved at all.
        var sprite = Sprites.All.First(static one => AndroidItemIconBounds.TryGetVisiblePixels(one, out var painted) && painted.Center != new Vector2(13, 13) && one.Width == 26);
        AndroidItemIconBounds.TryGetVisiblePixels(sprite, out var part);
        icon.Sprite = sprite;
        AndroidIconAspect.Constrain(icon, 60);
        foreach (var flip in new[] { Flip.None, Flip.X })
        {
            icon.Flip = flip;
            icon.Refresh();
            var quad = icon.Shapes[0];
            var (left, right) = (quad.A.X, quad.D.X);
            // When flipped, left may be the greater number; the signed difference still leads to
            // the painted middle.
            var middle = left + ((right - left) * part.Center.X / sprite.Width);
            Assert.InRange(middle, -1, 1);
        }
    }

    [Fact]
    public void The_studio_tells_the_painted_part_of_every_icon_and_a_bad_line_costs_only_itself()
    {
        Assert.All(Sprites.All.Where(static sprite => sprite.Name.StartsWith("i_", StringComparison.Ordinal) && sprite.Texture.Path.EndsWith("/icons.png", StringComparison.Ordinal)),
            static sprite => Assert.True(AndroidItemIconBounds.TryGetVisiblePixels(sprite, out var painted) && new Rect(0, 0, sprite.Width, sprite.Height).Intersect(painted) == painted));
        // One line is good. The others have a painted part that isn't inside its cell, only three
        // numbers, a cell told twice, and a cell that ends at 110 in a texture 64 wide.
        var read = AndroidItemIconBounds.Parse("# cells\n\n0,0,10,10,1,1,8,8\n10,0,10,10,9,1,8,8\n1,2,3\n0,0,10,10,1,1,8,8\n20,0,90,10,21,1,8,8\n", 64, 64);
        Assert.Equal([new(0, 0, 10, 10)], read.Keys);
    }
}
