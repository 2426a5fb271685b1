namespace Hollowmere.Engine;

/// <summary>
/// What kind of device the program believes to run on. The desktop is the default; "phone" in the setting
/// <see cref="ProfileKey"/> makes the mouse a finger and gives the screen a notch, so that all of a phone can be tried in a window.
/// </summary>
public static class HostProfile
{
    public const string ProfileKey = "host.profile", DpiKey = "host.dpi", NotchKey = "host.notch", BatteryKey = "host.battery";

    private const string Phone = "phone";

    private static bool? isPhone;

    public static bool IsPhone
    {
        get => isPhone ??= Settings.Get(ProfileKey, "desktop") == Phone;
        set { isPhone = value; Settings.Set(ProfileKey, value ? Phone : "desktop"); }
    }

    /// <summary>Dots per inch.</summary>
    public static float Dpi => Settings.Get(DpiKey, IsPhone ? 420f : 96f);

    /// <summary>Pixels at the left edge that a phone's camera covers.</summary>
    internal static int Notch => IsPhone ? Settings.Get(NotchKey, 60) : 0;

    /// <summary>From 0 to 1; negative where there is no battery.</summary>
    public static float BatteryLevel => Settings.Get(BatteryKey, IsPhone ? 0.8f : -1f);

    internal static void Forget() => isPhone = null;
}
