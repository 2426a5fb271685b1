/*
 * Sets up a small headless interface world for the tests that derive from it. The test library
 * makes a new instance for each test, so the constructor resets the frame loop, input and pointer,
 * sizes the screen, fills the font and only then builds the root. The helpers hang widgets below
 * that root, or feed pointer and key input and run a frame so that the interface takes it in.
 */
using System.Numerics;

namespace Hollowmere.Engine.Tests;

/// <summary>An interface on a screen of 1280 x 720 (640 x 360 units), with a font whose letters are all 5 wide and advance by 6.</summary>
public abstract class InterfaceFixture : IDisposable
{
    protected readonly BitmapFont Font = new("test", Texture.White, 10, 8, 10);
    protected readonly Node Root;
    protected readonly List<string> Heard = [];

    protected InterfaceFixture()
    {
        FrameLoop.Reset();
        Input.Clear();
        Pointer.Clear();
        Screen.Resize(1280, 720);
        for (char c = '!'; c <= 'z'; c++) Font.Add(c, new(new(0, 0, 5, 7), 0, 1, 6));
        Font.Add(' ', new(default, 0, 0, 4));
        Root = Node.Create("UI Root");
        Root.Add<InterfaceRoot>();
    }

    public void Dispose()
    {
        FrameLoop.Reset();
        Input.Clear();
        InlineIcons.Current = null;
    }

    protected T Make<T>(string name, Vector2 at = default, int width = 100, int height = 100, Node? parent = null) where T : Widget, new()
    {
        var node = Node.Create(name, parent ?? Root);
        node.LocalPosition = at;
        var widget = node.Add<T>();
        widget.Resize(width, height);
        return widget;
    }

    protected Label MakeLabel(string text, Overflow overflow = Overflow.Clamp, int width = 100, int height = 100)
    {
        var label = Make<Label>("label", default, width, height);
        (label.Font, label.Overflow, label.Text) = (Font, overflow, text);
        return label;
    }

    /// <summary>From units around the screen's middle to pixels.</summary>
    protected static Vector2 Pixel(float x, float y) => new Vector2(640, 360) + new Vector2(x, y) * 2;

    protected static void Point(float x, float y)
    {
        // Units count from the middle of the screen, so (10, -5) arrives as pixel (660, 350).
        Input.MovePointer(Pixel(x, y));
        Headless.Frames(1);
    }

    protected static void Click(float x, float y, Key button = Key.MouseLeft)
    {
        Point(x, y);
        Input.Hold(button);
        // Press and release get a frame each; set within the same frame, the press would be gone
        // before a frame could see it.
        Headless.Frames(1);
        Input.Release(button);
        Headless.Frames(1);
    }
}
