using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>A short pulse under the finger that has pressed something. One failure is enough: then the phone stays still until the next start.</summary>
public static class AndroidHaptics
{
    private const string Preference = "kestrune.haptics.enabled.v1";
    private const double MinimumInterval = 0.05;
    private const int LightPulse = 10;

    private static bool initialized, enabled = true, available;
    private static double lastPlay;

    public static bool Enabled
    {
        get
        {
            Initialize();
            return enabled && available;
        }
    }

    public static void SetEnabled(bool value)
    {
        Initialize();
        Settings.Switch(Preference, enabled = value);
    }

    public static void Light() => Play(LightPulse);

    public static void Play(int milliseconds)
    {
        if (!Enabled || Time.UnscaledNow - lastPlay < MinimumInterval) return;
        lastPlay = Time.UnscaledNow;
        available = HostActivity.Current?.vibrate(milliseconds) == true;
        if (!available) Log.Warning("KESTRUNE_HAPTICS_UNAVAILABLE=no vibrator");
    }

    /// <summary>Lets the next pulse look again whether the phone can.</summary>
    public static void Forget() => (initialized, lastPlay) = (false, 0);

    private static void Initialize()
    {
        if (initialized) return;
        initialized = true;
        enabled = Settings.Get(Preference, 1) != 0;
        available = HostProfile.CanVibrate;
    }
}
