/*
 * Gives window tests an empty interface root and a way to press keys, and resets the frame loop
 * after each test. Windows and widgets are made below Root, which InterfaceFixture destroys to put
 * the game's own tree in its place.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>An interface without a screen (1280 x 720), keyboard and mouse in hand, and no window open.</summary>
public abstract class GuiFixture : IDisposable
{
    protected readonly Node Root;
    protected readonly List<string> Heard = [];

    protected GuiFixture()
    {
        FreshGame.Begin();
        _ = SnorvInput.me;
        Root = Node.Create("UI Root");
        Root.Add<InterfaceRoot>();
        Headless.Frames(2);
        UseKeyboard();
    }

    public virtual void Dispose()
    {
        FrameLoop.Reset();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// A device is chosen by using it, so one tap of its key is enough.
    /// </summary>
    protected static void UseKeyboard() => Tap(Key.X);

    protected static void UseGamepad() => Tap(Key.PadX);

    /// <summary>A choice waits, as a hand does, until a new window listens.</summary>
    protected static void Tap(Key key)
    {
        // Only the keys that choose have to wait. The result is not asserted, so the key is
        // pressed even if no window came to listen.
        if (key is Key.Return or Key.PadA or Key.MouseLeft) Headless.Until(static () => BaseGUI.accepts_choices);
        TapAtOnce(key);
    }

    protected static void TapAtOnce(Key key)
    {
        // Down for one frame and up for another, so that two taps in a row are two presses.
        Input.Hold(key);
        Headless.Frames(1);
        Input.Release(key);
        Headless.Frames(1);
    }

    protected T MakeWindow<T>(string name = "window") where T : BaseGUI, new()
    {
        var node = Node.Create(name, Root);
        node.Add<Panel>();
        return node.Add<T>();
    }

    protected static T MakeWidget<T>(Node parent, string name = "widget", Vector2 at = default, int width = 20, int height = 20) where T : Widget, new()
    {
        var node = Node.Create(name, parent);
        node.LocalPosition = at;
        var widget = node.Add<T>();
        widget.Resize(width, height);
        return widget;
    }
}
