using System.Globalization;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>What the phone is good for, found out once a run, and the shape of its screen.</summary>
public static class AndroidDeviceProfile
{
    public enum Tier
    {
        Low = 1,
        Medium = 2,
        High = 3,
    }

    private const float UsualHeight = 360, DotsPerDp = 160;

    private static bool initialized;
    private static Tier tier;
    private static string description = "";
    private static bool xiaomiAdreno650OpenGl;
    private static bool realmeC85;

    private static readonly (float From, string Name)[] Aspects =
        [(2.28f, "21:9"), (2.1f, "20:9"), (1.94f, "19.5:9"), (1.88f, "18:9"), (1.7f, "16:9"), (1.45f, "3:2"), (1.28f, "4:3")];

    public static Tier Current
    {
        get
        {
            LogOnce();
            return tier;
        }
    }

    public static string Description
    {
        get
        {
            LogOnce();
            return description;
        }
    }

    public static bool XiaomiAdreno650OpenGl
    {
        get
        {
            LogOnce();
            return xiaomiAdreno650OpenGl;
        }
    }

    /// <summary>Two models get too hot, or draw wrongly, with more than a medium picture.</summary>
    public static bool UsesConservativeMedium => XiaomiAdreno650OpenGl || realmeC85;

    public static string PerformancePolicy => XiaomiAdreno650OpenGl ? "m2007j3sy-adreno650-gles3" : realmeC85 ? "rmx5566" : "default";

    public static bool HasPhysicalPointer => Pointer.HasMouse;

    public static float Aspect
    {
        get
        {
            float shorter = Math.Min(Screen.Width, Screen.Height);
            return shorter > 0 ? Math.Max(Screen.Width, Screen.Height) / shorter : 1.7777f;
        }
    }

    public static void LogOnce()
    {
        if (initialized) return;
        initialized = true;
        tier = Classify(Device.MemoryMegabytes, Device.ShaderLevel, Device.Interface);
        xiaomiAdreno650OpenGl = MatchesXiaomiAdreno650OpenGl(Device.Model, Device.GraphicsName, Device.Interface);
        realmeC85 = MatchesRealmeC85(Device.Model);
        description = string.Create(CultureInfo.InvariantCulture,
            $"device={Device.Model}|gpu={Device.GraphicsName}|api={Device.Interface}|sdk={Device.System}|ram={Device.MemoryMegabytes}MB|shader={Device.ShaderLevel}|tex={Device.TextureSize}|dpi={MathF.Round(Screen.Dpi)}|aspect={AspectName(Aspect)}|tier={tier}");
        Log.Info($"KESTRUNE_DEVICE_PROFILE|{description}|policy={PerformancePolicy}");
    }

    /// <summary>A phone that doesn't tell its memory is neither a weak nor a strong one.</summary>
    public static Tier Classify(int memoryMb, int shaderLevel, GraphicsInterface api)
    {
        if (api == GraphicsInterface.None || memoryMb is >= 1 and < 3000 || shaderLevel < 30) return Tier.Low;
        return api is GraphicsInterface.Vulkan or GraphicsInterface.OpenGLES3 && memoryMb >= 6000 && shaderLevel >= 45 ? Tier.High : Tier.Medium;
    }

    public static bool MatchesXiaomiAdreno650OpenGl(string model, string gpu, GraphicsInterface api) =>
        api == GraphicsInterface.OpenGLES3 && IsModel(model, "M2007J3SY")
        && gpu.ToUpperInvariant().Replace("(TM)", "").Replace(" ", "").Trim() == "ADRENO650";

    public static bool MatchesRealmeC85(string model) => IsModel(model, "RMX5566");

    public static string AspectName(float aspect)
    {
        foreach (var (from, name) in Aspects) if (aspect >= from) return name;
        return "narrow";
    }

    /// <summary>How far the safe area lies from each side of the screen, in points that are as large on every phone.</summary>
    public static (float Left, float Right, float Top, float Bottom) SafeInsetsDp()
    {
        var safe = Screen.SafeArea;
        if (safe.Width <= 0 || safe.Height <= 0) return default;
        float dp = PixelsPerDp(safe);
        return (safe.X / dp, (Screen.Width - safe.Right) / dp, (Screen.Height - safe.Top) / dp, safe.Y / dp);
    }

    /// <summary>Pixels of one point, which is as large on every phone. The window is the phone's whole display, however large the monitor around it.</summary>
    public static float PixelsPerDp(Rect safe) => Math.Max(1, Screen.Dpi > 0 ? Screen.Dpi / DotsPerDp : safe.Height / UsualHeight);

    /// <summary>Some phones put the maker's name before the model.</summary>
    private static bool IsModel(string text, string model) => text.Trim().Split(' ')[^1].Equals(model, StringComparison.OrdinalIgnoreCase);
}
