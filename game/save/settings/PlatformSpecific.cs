using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What the game does differently from platform to platform, in parts: the settings' store, the picture, the files of
/// the save slots, and here the build's constants and small hooks.
/// </summary>
public static partial class PlatformSpecific
{
    public enum DiskOperationType
    {
        Other = 0,
        Save = 1,
        Load = 2,
    }

    public const int MAX_SHADOWS_CREATED_PER_FRAME = 4;
    public const int MAX_SHADOWS_PER_OBJECT = 4;
    public const int SIMULTANEOUS_ASYNC_RESOURCE_LOADING_THREADS = 4;

    private const float ONE_FRAME = 0.001f;

    /// <summary>The game is being written, or no longer.</summary>
    public static event Action<bool>? saving;

    public static GameEvents.GameStatus cur_status { get; private set; }

    public static void Init() => GameKeyTip.SetPlatformPrefix("");

    /// <summary>Numbers and dates read the same on every machine.</summary>
    public static void SetDefaultCultureInfo()
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo("en-US");
    }

    public static void DelayByOneFrame(NQTimer.VoidDelegate? action)
    {
        if (action != null) NQTimer.AddTimer(ONE_FRAME, action);
    }

    public static void SetGameStatus(GameEvents.GameStatus status)
    {
        if (cur_status == status) return;
        cur_status = status;
        Log.Info($"SetGameStatus: {status}");
    }

    public static void SetGameMetric(GameEvents.GameMetric metric, float value) =>
        Log.Info($"SetGameMetric {metric} = {value.ToString(CultureInfo.InvariantCulture)}");

    public static void OnAchievementComplete(AchievementDefinition achievement) =>
        Log.Info($"OnAchievementComplete: <color=green>{achievement.id}</color>");

    public static void ShowDiskAccessIndicator(DiskOperationType type, bool show)
    {
        if (type == DiskOperationType.Save) saving?.Invoke(show);
    }
}
