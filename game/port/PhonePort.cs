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
        PlayedPhone.Teach();
    }
}
