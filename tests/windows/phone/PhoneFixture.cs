using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

/// <summary>A running game whose windows are those of a phone.</summary>
public abstract class PhoneFixture : WindowSamples
{
    /// <summary>The interface is made with the game, so what changes it must be there before.</summary>
    private readonly bool has_phone_windows = Prepare();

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

    private static bool Prepare()
    {
        PhonePort.ChangeWindows();
        return true;
    }
}
