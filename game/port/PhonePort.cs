using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// Makes a phone's game of the desktop's. The program's start calls it in the phone profile only, so whatever the port
/// needs begins here: objects, listeners, and the hooks that lower layers leave open.
/// </summary>
public static class PhonePort
{
    public static void Begin()
    {
        Pointer.HasMouse = false;
        AndroidDeviceProfile.LogOnce();
        AndroidPerformanceSettings.Install();
        AndroidGraphicsSettings.Begin();
        AndroidResponsiveMenus.Initialize();
        AndroidMainMenuLayout.Begin();
        AndroidIconAspect.Begin();
        Pointer.FingerReach = Fingertip.Reach;
        KeyButtons.Begin();
        PlayedPhone.Teach();
        KestruneDiagnostics.Install();
        TakeFingers();
        AndroidPhysicalControls.Load();
        var pad = new AndroidGamepadInput();
        HostActivity.Current!.setGamepadListener(pad);
        GamePadController.phone_pad = pad;
        ToolbarGUI.has_wheel = AndroidConsumablesWheel.Enabled;
        ChangeWindows();
        MainGame.usual_size_changed += AndroidCameraZoom.NotifyNativeSize;
        var world = Node.Create("QH1 mobile world controls");
        Scenes.Keep(world);
        world.Add<AndroidWorldControls>();
        world.Add<AndroidControlLayoutEditor>();
        world.Add<KestruneGameEnvironment>();
    }

    /// <summary>What is different in the interface from the beginning: it asks for this while it is made.</summary>
    public static void ChangeWindows()
    {
        GUIElements.AddPhoneElements = static root =>
        {
            AndroidMobileUiElements.Build(root);
            PhoneHud.Arrange(GUIElements.me);
            if (GUIElements.me.drop_collect is { } finds) FindsColumn.Arrange(finds);
        };
        BaseMenuGUI.AddPhoneRows = AndroidMenuExtraRows.Prepare;
        GameGUI.make_phone_tabs = NativeMobileGameTabs.TryCreate;
        DialogGUI.on_asked = ExhumationFrame.OnAsked;
    }

    /// <summary>The interface gets only those touches that the controls leave it.</summary>
    private static void TakeFingers()
    {
        var controls = new AndroidGameplayControls();
        SnorvInput.phone = controls;
        Pointer.TouchCount = controls.GetGameTouchCount;
        Pointer.GetTouch = controls.GetGameTouch;
        Host.Draw += controls.Draw;
    }
}
