/*
 * Sets the window's frame rate from the player's choice, the graphics level, heat and battery.
 * Install makes a lasting node whose behaviour calls PollPower at its start, every few seconds and
 * after a pause. PollPower keeps heat and battery economy in static fields, and ApplyFrameLimit
 * makes a rate of them and of the stored settings. Changed settings take the same way through
 * Store, so each route ends in ApplyFrameLimit.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// How many pictures a second: the player's choice, or one that follows the level of the graphics; fewer of them when the
/// phone is hot, or its battery nearly empty.
/// </summary>
public sealed class AndroidPerformanceSettings : Behaviour
{
    public const string LimitKey = "kestrune.performance.fps", SaverKey = "kestrune.performance.saver";

    private const int Automatic = 0, Slow = 30, Middling = 45, Fast = 60, Hot = 2, CoolReadings = 3;
    private const float EconomyBegins = 0.15f, EconomyEnds = 0.2f, SecondsBetweenLooks = 5;

    /// <summary>
    /// Automatic has to stay at index 0: SelectedLimit falls back to 0 when the stored rate isn't
    /// in this list, and LowBatteryEconomyActive compares with 0. The settings hold the rate
    /// itself, not its index.
    /// </summary>
    public static readonly int[] Limits = [Automatic, 30, 45, 60, 90, 120];

    /// <summary>
    /// coolSamples counts readings in a row that lie below powerStatus.
    /// </summary>
    private static int powerStatus, coolSamples;
    private static bool lowBatteryEconomy;

    private double lastLook;

    /// <summary>An index in <see cref="Limits"/>.</summary>
    public static int SelectedLimit => Math.Max(0, Array.IndexOf(Limits, Settings.Get(LimitKey, Automatic)));

    public static bool Saver => Settings.Get(SaverKey, 0) == 1;

    /// <summary>What lights up the world may look less often.</summary>
    public static bool ReduceLightingUpdates { get; private set; }

    /// <summary>At the start; negative when nobody knows.</summary>
    public static float InitialBatteryLevel { get; private set; } = -1;

    public static int PolicyThermalStatus => powerStatus;
    /// <summary>
    /// A rate that the player has picked is not lowered for the battery, only for heat or the
    /// saver.
    /// </summary>
    public static bool LowBatteryEconomyActive => lowBatteryEconomy && SelectedLimit == 0;
    public static bool UsingVulkan => Device.Interface == GraphicsInterface.Vulkan;

    public static void Install()
    {
        PlatformSpecific.ApplyPhoneFrameLimit = ApplyFrameLimit;
        var node = Node.Create("Kestrune Android performance");
        Scenes.Keep(node);
        node.Add<AndroidPerformanceSettings>();
    }

    public static void SetLimit(int index) => Store(LimitKey, Limits[index]);
    public static void SetSaver(bool enabled) => Store(SaverKey, enabled ? 1 : 0);

    public static bool SupportsVulkan() => HostActivity.Current?.supportsVulkan() == true;
    public static int RequestedApi() => HostActivity.Current?.requestedGraphicsApi() == 1 ? 1 : 0;
    public static bool RequestApi(int index) => HostActivity.Current?.requestGraphicsApi(index) == true;

    public static void ApplyFrameLimit(AndroidGraphicsSettings.Level quality)
    {
        if (!HostProfile.IsPhone) return;
        int rate = ResolveFrameLimit(Limits[SelectedLimit], quality, Saver, powerStatus, AndroidDeviceProfile.UsesConservativeMedium);
        if (LowBatteryEconomyActive) rate = Math.Min(rate, Slow);
        if (Window.TargetFrameRate != rate) Window.TargetFrameRate = rate;
        ReduceLightingUpdates = Saver || powerStatus >= Hot || LowBatteryEconomyActive;
        AndroidGraphicsSettings.DefineEffects(ReduceLightingUpdates);
    }

    /// <summary>
    /// The caps only ever lower the rate. With 120 selected, heat 2 gives 45 and heat 3 gives 30;
    /// with 30 selected, heat 2 leaves 30. Automatic at High begins with 60.
    /// </summary>
    public static int ResolveFrameLimit(int selected, AndroidGraphicsSettings.Level quality, bool saver, int thermal, bool measuredProfile)
    {
        int rate = selected > Automatic ? selected : quality switch
        {
            AndroidGraphicsSettings.Level.Minimum => Slow,
            AndroidGraphicsSettings.Level.Medium => measuredProfile ? Slow : Middling,
            _ => Fast,
        };
        return thermal > Hot || saver ? Math.Min(rate, Slow) : thermal == Hot ? Math.Min(rate, Middling) : rate;
    }

    /// <summary>It begins at 15 % and ends above 20 %, so that it doesn't come and go.</summary>
    public static bool ResolveLowBatteryEconomy(float level, bool isCharging, bool wasActive) =>
        !isCharging && (level < 0 ? wasActive : level <= (wasActive ? EconomyEnds : EconomyBegins));

    /// <summary>Heat counts at once; that it has gone is believed after three readings.</summary>
    public static void PollPower()
    {
        if (HostActivity.Current is not { } activity) return;
        int status = activity.powerStatus();
        // With powerStatus at 3, readings of 2, 2, 2 count 1, 2, 3, and the third makes it 2. A
        // reading of 3 in between sets the count back to 0.
        coolSamples = status < powerStatus ? coolSamples + 1 : 0;
        if (status >= powerStatus || coolSamples >= CoolReadings) powerStatus = status;
        // The former answer goes in again because it decides between the two limits: at 0.18 an
        // active economy stays and an inactive one doesn't begin. An unknown level keeps the
        // former answer, and charging ends the economy at once.
        lowBatteryEconomy = ResolveLowBatteryEconomy(HostProfile.BatteryLevel, HostProfile.IsCharging, lowBatteryEconomy);
        ApplyFrameLimit(AndroidGraphicsSettings.Current);
    }

    protected override void OnStart()
    {
        InitialBatteryLevel = HostProfile.BatteryLevel;
        PollPower();
        HostActivity.Current?.reportGraphicsApiReady(UsingVulkan);
    }

    /// <summary>
    /// Host.Paused is static and would go on calling the handler, so each enabling needs its
    /// disabling.
    /// </summary>
    protected override void OnEnable() => Host.Paused += OnPaused;
    protected override void OnDisable() => Host.Paused -= OnPaused;

    protected override void OnUpdate()
    {
        if (Time.UnscaledNow - lastLook < SecondsBetweenLooks) return;
        lastLook = Time.UnscaledNow;
        PollPower();
    }

    private static void OnPaused(bool paused)
    {
        // Heat and battery may have changed during the pause, so the next regular look isn't
        // awaited.
        if (!paused) PollPower();
    }

    private static void Store(string key, int value)
    {
        // This has to come before ApplyFrameLimit, which reads the choice back from the settings.
        Settings.Set(key, value);
        Settings.Flush();
        ApplyFrameLimit(AndroidGraphicsSettings.Current);
    }
}
