/*
 * Runs a headless game as if it were on a phone, for the tests that derive from it. C# runs a
 * derived class's field initialisers before the base constructor, so Prepare has changed the
 * windows by the time the base class starts; the constructor sets the phone flags after that.
 * TakePhone and Touch change the screen and the input for what follows, and Dispose puts the
 * shared static state back.
 */
using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

/// <summary>A running game whose windows are those of a phone.</summary>
public abstract class PhoneFixture : WindowSamples
{
    protected static readonly (int Width, int Height, float Notch)[] Phones = [(1280, 720, 0), (2400, 1080, 90), (1024, 768, 90), (854, 480, 60)];

    /// <summary>The interface is made with the game, so what changes it must be there before.</summary>
    private readonly bool has_phone_windows = Prepare();
    private int finger;

    protected PhoneFixture()
    {
        Assert.True(has_phone_windows);
        HostProfile.IsPhone = true;
        Pointer.HasMouse = false;
        AndroidResponsiveMenus.Initialize();
    }

    public override void Dispose()
    {
        (GUIElements.AddPhoneElements, BaseMenuGUI.AddPhoneRows, GameGUI.make_phone_tabs, DialogGUI.on_asked) = (null, null, null, null);
        BaseGUI.on_window_opened -= AndroidResponsiveMenus.OnWindowOpened;
        Pointer.HasMouse = true;
        HostProfile.IsPhone = false;
        Screen.Resize(1280, 720);
        base.Dispose();
    }

    protected static void TakePhone(int width, int height, float notch)
    {
        HostProfile.Tell("notch", notch);
        Screen.Resize(width, height);
        Gui.RecalcScreenResolution(width, height);
        Headless.Frames(2);
    }

    protected static Vector2 Middle(Node node) => node.GetAbove<InterfaceRoot>()!.ToScreen(node.ToWorld(node.GetBelow<Widget>()!.Area.Center));

    /// <summary>
    /// Each touch takes a new finger number. The default 0.1 seconds gives one frame for Began, six
    /// for Moved and one for Ended, then three more for the game to react. A drag covers the whole
    /// of scrolled on its first Moved frame.
    /// </summary>
    protected void Touch(Vector2 place, double seconds = 0.1, Vector2 scrolled = default)
    {
        finger++;
        Put(TouchPhase.Began, place);
        for (var frame = 0; frame < seconds * 60; frame++) Put(TouchPhase.Moved, place + scrolled);
        Put(TouchPhase.Ended, place + scrolled);
        Headless.Frames(3);

        void Put(TouchPhase phase, Vector2 at)
        {
            Input.MovePointer(at);                     // a phone's pointer is where the finger is
            Input.PutTouch(new(finger, phase, at));
            Headless.Frames(1);
        }
    }

    private static bool Prepare()
    {
        PhonePort.ChangeWindows();
        return true;
    }
}
