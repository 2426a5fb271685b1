using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// How much the phone's picture may cost: the player's choice among three levels, and what it means for each effect. On the
/// desktop it is always Medium, and nothing follows from that.
/// </summary>
public static class AndroidGraphicsSettings
{
    public enum Level
    {
        Minimum = 0,
        Medium = 1,
        High = 2,
        Maximum = 3,
    }

    /// <summary>Lights, and the share of each effect.</summary>
    public readonly record struct Budget(int LocalLights, float Wind, float Water, float Fog, float SoftShadow);

    public const int LastSelectableLevel = 2;
    public const string Preference = "kestrune.graphics.level.v1";

    private const float COMPACT_FOG = 0.45f;

    private static readonly Budget[] _budgets = [new(0, 0, 0, 0, 0), new(1, 0.5f, 0.5f, 0, 0.5f), new(3, 0.8f, 0.8f, 0.6f, 0.8f), new(4, 1, 1, 1, 1)];

    private static Level _current = Level.Medium;
    private static bool _initialized;
    private static bool _compact_mali_lighting;

    /// <summary>Flames and the world's look follow.</summary>
    public static event Action? Changed;

    public static Level Current
    {
        get
        {
            Initialize();
            return _current;
        }
    }

    public static Level WorldQuality => LightingLevel(Current, _compact_mali_lighting);
    public static bool UsesUltraLightOcclusion => Current == Level.Maximum && !_compact_mali_lighting;
    public static bool UsesLampShadowBlocking => !_compact_mali_lighting && Current > Level.Medium;
    public static int LampShadowLimit => LampShadowLimitFor(Current, _compact_mali_lighting);
    public static float FogScale => Current == Level.Minimum ? 0 : Current == Level.Medium || _compact_mali_lighting ? 0.64f : 0.88f;

    public static void Set(Level level)
    {
        Initialize();
        _current = SelectableLevel((int)level);
        Apply();
        Settings.Set(Preference, (int)_current);
        Settings.Flush();
        Changed?.Invoke();
    }

    public static Level SelectableLevel(int level) => (Level)Math.Clamp(level, 0, LastSelectableLevel);
    public static Level LightingLevel(Level level, bool compact) => compact && level > Level.Medium ? Level.Medium : level;
    public static int LampShadowLimitFor(Level level, bool compact) => compact || level < Level.High ? 1 : level == Level.High ? 2 : 3;
    public static Budget For(Level level) => _budgets[Math.Clamp((int)level, 0, _budgets.Length - 1)];

    /// <summary>How many of the finest steps of the world's pictures are left out.</summary>
    public static int WorldMipLimit(Level level) => WorldMipLimitForDevice(level, AndroidDeviceProfile.UsesConservativeMedium);
    public static int WorldMipLimitForDevice(Level level, bool measured_profile) => level == Level.Minimum || level == Level.Medium && measured_profile ? 1 : 0;

    public static Budget ForDevice(Level level, bool compact)
    {
        var full = For(level);
        if (!compact || level <= Level.Medium) return full;
        var medium = For(Level.Medium);
        return full with { LocalLights = medium.LocalLights, SoftShadow = medium.SoftShadow, Fog = Math.Min(full.Fog, COMPACT_FOG) };
    }

    /// <summary>For the highest level, which nobody can choose yet: the darkest light of night and rooms is a little brighter and greyer.</summary>
    public static Color UltraNightFill(Color authored, float time_of_day, bool indoors)
    {
        var day = indoors ? 0 : Math.Clamp(MathF.Min(time_of_day - 0.2f, 0.8f - time_of_day) / 0.075f, 0, 1);
        var night = 1 - (day * day * (3 - (2 * day)));
        var dark = Math.Clamp(1 - (MathF.Max(authored.R, MathF.Max(authored.G, authored.B)) / 0.4f), 0, 1) * night;
        var grey = (0.2126f * authored.R) + (0.7152f * authored.G) + (0.0722f * authored.B);
        return (Color.Lerp(authored, new(grey, grey, grey), 0.05f * dark) * (1 + (0.24f * dark))).WithAlpha(authored.A);
    }

    /// <summary>Some phones draw many lights slowly, whatever they tell of themselves.</summary>
    public static bool MatchesMaliG68(string device, string gpu, GraphicsInterface api)
    {
        if (api is not (GraphicsInterface.Vulkan or GraphicsInterface.OpenGLES3)) return false;
        if (!$"{gpu.Trim()} ".StartsWith("Mali-G68 ", StringComparison.OrdinalIgnoreCase)) return false;
        var model = device.Trim().Split(' ')[^1].ToUpperInvariant();
        return model is "SM-A256B" or "SM-A256B/DS" || model.StartsWith("SM-A336", StringComparison.Ordinal);
    }

    public static string DisplayName(Level level) => level switch
    {
        Level.Minimum => AndroidPortText.Get("Baixo", "Low"),
        Level.High => AndroidPortText.Get("Alto", "High"),
        Level.Maximum => AndroidPortText.Get("Ultra", "Ultra"),
        _ => AndroidPortText.Get("Médio", "Medium"),
    };

    /// <summary>Tells the shaders what there may be of each effect. While the phone is spared, fog is plainer.</summary>
    public static void DefineEffects(bool spares)
    {
        var budget = ForDevice(Current, _compact_mali_lighting);
        Shader.Define("EFFECTS", FormattableString.Invariant($"vec4({budget.Wind:0.0}, {budget.Water:0.0}, {(spares ? 0 : budget.Fog):0.0}, {budget.SoftShadow:0.0})"));
    }

    /// <summary>The chosen level holds from the first picture on.</summary>
    public static void Begin() => Initialize();

    private static void Initialize()
    {
        if (_initialized || !HostProfile.IsPhone) return;
        _initialized = true;
        _compact_mali_lighting = MatchesMaliG68(Device.Model, Device.GraphicsName, Device.Interface);
        _current = SelectableLevel(Settings.Get(Preference, (int)Level.Medium));
        Apply();
    }

    private static void Apply()
    {
        var budget = ForDevice(_current, _compact_mali_lighting);
        (EffectShares.Wind, EffectShares.Clouds, EffectShares.Fog, EffectShares.LampShadows) = (budget.Wind, budget.SoftShadow, FogScale, LampShadowLimit);
        Window.VerticalSync = false;
        PlatformSpecific.ApplyPhoneFrameLimit(_current);
        Log.Info($"KESTRUNE_GRAPHICS_LEVEL={_current};LOCAL_LIGHTS={budget.LocalLights};LAMP_SHADOWS={LampShadowLimit};LAMP_BLOCKING={UsesLampShadowBlocking};COMPACT_MALI={_compact_mali_lighting};WORLD_MIP={WorldMipLimit(_current)};FOG_SCALE={FogScale};TARGET_FPS={Window.TargetFrameRate};GPU={Device.GraphicsName};API={Device.Interface}");
    }

    /// <summary>Another device, as far as the settings tell.</summary>
    public static void Forget() => (_initialized, _compact_mali_lighting, _current) = (false, false, Level.Medium);
}
