/*
 * Draws small scenes in a real raylib window and reads single pixels back from the screen. Paint
 * makes a sprite from letters, Show stands it in the world, Look renders a frame into shot, and At
 * turns a world place into a pixel of shot. One fact runs the scenes in turn with Clear between
 * them, as they share the window, the camera and the static Daylight. A scene keeps the light that
 * the one before it left, unless it sets its own.
 */
using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine.Tests;

/// <summary>Small scenes whose pixels are looked at one by one. One art pixel is one world unit here.</summary>
public sealed class PixelTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly Camera camera;
    /// <summary>
    /// Its memory belongs to raylib and not to the garbage collector, so whoever takes a new
    /// picture unloads the one before it.
    /// </summary>
    private Image shot;

    public PixelTests()
    {
        FrameLoop.Reset();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitWindow(120, 90, "pixels");
        // Must match the window, as At takes centre and scale from Screen. With a HalfHeight of 15
        // the view is 30 units high, so a unit is 90 / 30 = 3 screen pixels and the view is 40
        // units wide.
        Screen.Resize(120, 90);
        camera = Node.Create("camera").Add<Camera>();
        (camera.HalfHeight, camera.ArtPixel, camera.Background) = (15, 1, Color.Black);
        (Daylight.Ambient, Daylight.Afterglow) = (Color.White, Color.White);
    }

    public void Dispose()
    {
        // An image lies in main memory, so it can still be freed after the test has closed the
        // window.
        Raylib.UnloadImage(shot);
        FrameLoop.Reset();
        (Daylight.Ambient, Daylight.Afterglow) = (Color.White, Color.White);
        Directory.Delete(folder, true);
    }

    /// <summary>A sprite from rows of letters: r, g, b, and w for white that shines by itself.</summary>
    private Sprite Paint(params string[] rows)
    {
        // The first row sets the width, so the rows have to be equally long.
        var image = Raylib.GenImageColor(rows[0].Length, rows.Length, Raylib_cs.Color.Blank);
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++)
                Raylib.ImageDrawPixel(ref image, x, y, rows[y][x] switch { 'r' => new(255, 0, 0), 'g' => new(0, 255, 0), 'b' => new(0, 0, 255), 'w' => new(255, 255, 255, 254), _ => new(0, 0, 0, 0) });
        string file = Path.Combine(folder, string.Concat(rows) + ".png");
        Raylib.ExportImage(image, file);
        // The pivot's y counts down from the top of the image, so the node's position is the lower
        // left corner: a 2 x 2 sprite at (2, -3) covers x 2 to 4 and y -3 to -1.
        return new("painted", Texture.FromFile(file), new(0, 0, image.Width, image.Height), new(0, image.Height), default) { PixelsPerUnit = 1 };
    }

    private static SpriteView Show(Sprite sprite, float x, float y)
    {
        var node = Node.Create("thing");
        node.Position = new(x, y);
        node.Add<Standing>();
        var view = node.Add<SpriteView>();
        view.Sprite = sprite;
        return view;
    }

    private void Look()
    {
        FrameLoop.Step(0);
        Raylib.BeginDrawing();
        Renderer.Draw();
        Raylib.UnloadImage(shot);
        // Read before EndDrawing, which swaps the buffers; afterwards the finished frame need not
        // be in the one that is read.
        shot = Raylib.LoadImageFromScreen();
        Raylib.EndDrawing();
    }

    /// <summary>The colour at a place of the world, at some corner of its art pixel.</summary>
    private Color At(float x, float y, int corner = 1)
    {
        int scale = Screen.Height / 30;
        // World y goes up and image y goes down. At(2, -2) reads x = 60 + 6 + 1 = 67 and y = 45 +
        // 6 - 1 - 1 = 49; corners 0 to 2 stay within the 3 x 3 block of one art pixel.
        var color = Raylib.GetImageColor(shot, Screen.Width / 2 + (int)x * scale + corner, Screen.Height / 2 - (int)y * scale - 1 - corner);
        return new(color.R / 255f, color.G / 255f, color.B / 255f);
    }

    /// <summary>All in one, as a window belongs to the thread that opened it.</summary>
    [PixelFact]
    public void Pixels_are_where_and_what_they_should_be()
    {
        Things_keep_their_pixels_and_hide_each_other();
        Clear();
        Darkness_spares_what_shines();
        Clear();
        A_lamp_lights_what_is_behind_it_more_than_what_is_before_it();
        Clear();
        Clipped_and_sliced_sprites_keep_their_borders();
        Clear();
        A_painted_picture_shows_what_was_painted_last();
        Raylib.CloseWindow();
    }

    private void A_painted_picture_shows_what_was_painted_last()
    {
        (Daylight.Ambient, Daylight.Afterglow) = (Color.White, Color.White);
        var picture = new PaintedPicture("plan", 2, 2, pixelsPerUnit: 1);
        picture.Fill(Red);
        // Both indices at 0 mean the upper left. The picture is centred on its node, so this pixel
        // shows at (-1, 0) and [1, 1] at (0, -1).
        picture[0, 0] = Green;
        Show(picture.Sprite, 0, 0);
        Look();
        Assert.Equal((Green, Red), (At(-1, 0), At(0, -1)));
        picture[1, 1] = Blue;
        Look();
        Assert.Equal((Green, Blue), (At(-1, 0), At(0, -1)));
        picture.Unload();
        Look();
        Assert.Equal((Green, Blue), (At(-1, 0), At(0, -1)));
    }

    private static void Clear()
    {
        foreach (var visual in Scenes.FindAll<Visual>()) visual.Node.DestroyNow();
    }

    private void Things_keep_their_pixels_and_hide_each_other()
    {
        Show(Paint("rg", "bb"), 2, -3);
        Show(Paint("rrrr", "rrrr", "rrrr"), 3, -2.5f);       // stands higher, so it is behind
        Look();
        for (int corner = 0; corner < 3; corner++)
        {
            Assert.Equal(Red, At(2, -2, corner));
            Assert.Equal(Green, At(3, -2, corner));
            Assert.Equal(Blue, At(3, -3, corner));
            Assert.Equal(Red, At(4, -2, corner));
            Assert.Equal(Color.Black, At(1, -2, corner));
            Assert.Equal(Color.Black, At(2, -4, corner));
        }
    }

    private void Darkness_spares_what_shines()
    {
        (Daylight.Ambient, Daylight.Afterglow) = (new(0.2f, 0.2f, 0.2f), new(0.2f, 0.2f, 0.2f));
        Show(Paint("wr"), 0, 0);
        Look();
        Assert.True(At(0, 0).R > 0.98f);
        // Full red under a light of 0.2 comes out as 51 of 255.
        Assert.Equal(0.2f, At(1, 0).R, 2);
    }

    private void A_lamp_lights_what_is_behind_it_more_than_what_is_before_it()
    {
        var wall = Paint("ggg", "ggg", "ggg");
        Show(wall, -1, 8);
        var front = Show(wall, -1, -8);
        front.Node.Get<Standing>()!.FloorLine = -70;
        var lamp = Node.Create("lamp").Add<PointLight>();
        (lamp.Range, lamp.Color) = (200, Color.White);
        // Gives the lamp the depth of something standing at the origin, in front of the wall whose
        // foot is at y 8.
        lamp.Node.Depth = Standing.DepthAt(0, 0);
        Look();
        Assert.True(At(0, 9).R > 0.1f);
        Assert.True(At(0, 9).R > 2 * At(0, -7).R);
    }

    private void Clipped_and_sliced_sprites_keep_their_borders()
    {
        var painted = Paint("rgr", "gbg", "rgr");
        var frame = new Sprite("frame", painted.Texture, painted.Source, default, new(1, 1, 1, 1));
        var batch = new SpriteBatch();
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        // No camera takes part: this matrix alone maps 40 x 30 units onto the -1 to 1 of the
        // screen, which is the scale At counts with.
        batch.Begin(Matrix3x2.CreateScale(2f / 40, 2f / 30));
        batch.DrawSliced(frame, Matrix3x2.Identity, new(0, 0, 10, 6), Color.White);
        batch.PushClip(new(-10, -10, 5, 5));
        // The fill covers x -8 to 12 and y -20 to 0, the clip -10 to -5 both ways, so just x -8 to
        // -5 and y -10 to -5 turn green. (-9, -6) is left of the fill, (-5, -6) past the edge of
        // the clip.
        batch.Fill(new(-8, -20, 20, 20), Matrix3x2.Identity, Green);
        batch.PopClip();
        batch.End();
        Raylib.UnloadImage(shot);
        shot = Raylib.LoadImageFromScreen();
        Raylib.EndDrawing();
        Assert.Equal([Red, Green, Green, Red, Blue, Red], [At(0, 0), At(1, 0), At(8, 5), At(9, 5), At(5, 3), At(0, 5)]);
        Assert.Equal([Green, Color.Black, Color.Black, Green], [At(-8, -6), At(-9, -6), At(-5, -6), At(-6, -10)]);
    }
}
