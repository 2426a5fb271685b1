namespace Hollowmere.Engine;

/// <summary>
/// What kind of device the program believes to run on. The desktop is the default. A phone, in which the mouse is a finger
/// and the screen has a notch, is made by "phone" in the setting <see cref="ProfileKey"/>, or for one run by <see cref="PhoneSize"/>.
/// </summary>
public static class HostProfile
{
    public const string ProfileKey = "host.profile", DpiKey = "host.dpi", NotchKey = "host.notch", BatteryKey = "host.battery",
        ChargingKey = "host.charging", HeatKey = "host.heat", VibrationKey = "host.vibration",
        ModelKey = "host.model", GraphicsKey = "host.graphics", InterfaceKey = "host.interface";

    private const string Phone = "phone";

    /// <summary>The density of a phone whose shorter side has 1080 pixels.</summary>
    private const float PhoneDpi = 420 / 1080f;

    private static readonly string[] Readings = [DpiKey, NotchKey, BatteryKey, ChargingKey, HeatKey, VibrationKey];
    private static readonly Dictionary<string, float?> Known = [];
    private static bool? isPhone;

    public static bool IsPhone
    {
        get => isPhone ??= PhoneSize.Wanted is not null || Settings.Get(ProfileKey, "desktop") == Phone;
        set { isPhone = value; Settings.Set(ProfileKey, value ? Phone : "desktop"); }
    }

    /// <summary>Dots per inch. A phone with more pixels is no larger in the hand.</summary>
    public static float Dpi => Read(DpiKey, IsPhone ? Math.Min(Screen.Width, Screen.Height) * PhoneDpi : 96);

    /// <summary>Pixels at the left edge that a phone's camera covers.</summary>
    internal static int Notch => IsPhone ? (int)Read(NotchKey, 60) : 0;

    /// <summary>From 0 to 1; negative where there is no battery.</summary>
    public static float BatteryLevel => Read(BatteryKey, IsPhone ? 0.8f : -1);

    public static bool IsCharging => Read(ChargingKey, 0) > 0;

    /// <summary>0 is cool; from 2 on the phone is hot.</summary>
    public static int Heat => (int)Read(HeatKey, 0);

    public static bool CanVibrate => Read(VibrationKey, IsPhone ? 1 : 0) > 0;

    /// <summary>Another reading from now on, such as "heat" 2, for this run only.</summary>
    public static void Tell(string reading, float value)
    {
        string key = "host." + reading;
        if (Array.IndexOf(Readings, key) >= 0) Known[key] = value;
        else Log.Error($"A phone has no reading \"{reading}\".");
    }

    internal static void Forget()
    {
        isPhone = null;
        Known.Clear();
    }

    private static float Read(string key, float otherwise)
    {
        if (!Known.TryGetValue(key, out float? value)) Known[key] = value = Settings.Has(key) ? Settings.Get(key, otherwise) : null;
        return value ?? otherwise;
    }
}
