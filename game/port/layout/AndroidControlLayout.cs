using System.Globalization;
using System.Numerics;
using Hollowmere.Engine;
using static Kestrune.Port.AndroidControlLayoutMath;

namespace Kestrune.Port;

/// <summary>
/// Where the controls on a phone's screen lie, how large and how opaque they are, and how the joystick behaves: the usual
/// layout with what the player has changed. Places are pixels from the lower left corner. Whoever draws a control looks
/// at <see cref="Revision"/> and lays it out anew when that has changed, or the safe area has.
/// </summary>
public static partial class AndroidControlLayout
{
    public enum Control
    {
        Interact,
        Work,
        Attack,
        Inventory,
        Pause,
        ZoomIn,
        ZoomOut,
        ZoomReset,
        BuildOk,
        BuildRotate,
        BuildCancel,
        Consumables,
        Joystick,
    }

    public const int Count = 13;
    public const int DefaultJoystickSetting = 2;

    /// <summary>The thumb's side, as a part of the ring's.</summary>
    public const float JoystickThumbScale = 0.530303f;

    /// <summary>A thumb this far from the middle, as a part of the joystick's size, means full speed.</summary>
    public const float JoystickReach = 0.42f;

    private const string Prefix = "kestrune.controls.v1.";
    private const float ButtonSide = 0.115f, JoystickSide = 0.188f;

    private static readonly string[] Names =
        ["interact", "work", "attack", "inventory", "pause", "zoom_in", "zoom_out", "zoom_reset", "build_ok", "build_rotate", "build_cancel", "consumables", "joystick"];

    /// <summary>In percent: the size, and the width as a part of the height.</summary>
    public static readonly int[] JoystickSizes = [65, 80, 100, 120, 140], JoystickProportions = [80, 90, 100, 110, 120];

    /// <summary>Ring and thumb in the joystick's picture.</summary>
    public static readonly Rect JoystickRingUv = new(0, 0, 0.6502463f, 1), JoystickThumbUv = new(0.6551724f, 0.453125f, 0.3448276f, 0.546875f);

    private static bool initialized;
    private static float opacity = 1, scale = 1;
    private static int joystickStyle, joystickSize = DefaultJoystickSetting, joystickProportion = DefaultJoystickSetting;

    public static int Revision { get; set; }

    public static float Opacity => Loaded(ref opacity);
    public static float Scale => Loaded(ref scale);
    public static int JoystickStyle => Loaded(ref joystickStyle);
    public static int JoystickSize => Loaded(ref joystickSize);
    public static int JoystickProportion => Loaded(ref joystickProportion);

    /// <summary>The joystick comes up wherever the thumb goes down.</summary>
    public static bool FloatingJoystick => JoystickStyle == 0;

    public static string Id(Control control) => Names[(int)control];

    public static Control? Find(string id) => Array.IndexOf(Names, id) is >= 0 and var index ? (Control)index : null;

    public static void Initialize()
    {
        if (initialized) return;
        initialized = true;
        opacity = ClampOpacity(Settings.Get(Prefix + "opacity", 1f));
        scale = ClampScale(Settings.Get(Prefix + "scale", 1f));
        joystickStyle = Settings.Get(Prefix + "joystick.mode", 0) > 0 ? 1 : 0;
        joystickSize = Math.Clamp(Settings.Get(Prefix + "joystick.size", DefaultJoystickSetting), 0, JoystickSizes.Length - 1);
        joystickProportion = Math.Clamp(Settings.Get(Prefix + "joystick.proportion", DefaultJoystickSetting), 0, JoystickProportions.Length - 1);
    }

    /// <summary>Lets the next reader read the settings again.</summary>
    public static void Forget() => initialized = false;

    public static void SetOpacity(float value)
    {
        Initialize();
        Settings.Set(Prefix + "opacity", opacity = ClampOpacity(value));
    }

    public static void SetScale(float value)
    {
        Initialize();
        value = ClampScale(value);
        if (value == scale) return;
        Revision++;
        Settings.Set(Prefix + "scale", scale = value);
    }

    public static void Save() => Settings.Flush();

    public static void SetJoystickStyle(int index) => SetJoystickPreference(ref joystickStyle, "mode", index, 1);
    public static void SetJoystickSize(int index) => SetJoystickPreference(ref joystickSize, "size", index, JoystickSizes.Length - 1);
    public static void SetJoystickProportion(int index) => SetJoystickPreference(ref joystickProportion, "proportion", index, JoystickProportions.Length - 1);

    private static void SetJoystickPreference(ref int field, string name, int value, int max)
    {
        Initialize();
        value = Math.Clamp(value, 0, max);
        if (value == field) return;
        field = value;
        Revision++;
        Settings.Set($"{Prefix}joystick.{name}", value);
        Save();
    }

    // ---- what the player has moved, as fractions of the safe area

    public static bool TryGet(Control control, out Vector2 normalized)
    {
        bool known = IsCustomized(control);
        normalized = known ? new(Settings.Get(Key(control, 'x'), 0f), Settings.Get(Key(control, 'y'), 0f)) : default;
        return known;
    }

    public static bool IsCustomized(Control control) => Settings.Has(Key(control, 'x'));

    public static void Set(Control control, Vector2 normalized)
    {
        Revision++;
        normalized = Clamp01(normalized);
        Settings.Set(Key(control, 'x'), normalized.X);
        Settings.Set(Key(control, 'y'), normalized.Y);
    }

    public static void Clear(Control control)
    {
        Revision++;
        Settings.Delete(Key(control, 'x'));
        Settings.Delete(Key(control, 'y'));
    }

    public static void ResetAll()
    {
        Initialize();
        for (int i = 0; i < Count; i++) Clear((Control)i);
        Settings.Set(Prefix + "opacity", opacity = 1);
        Settings.Set(Prefix + "scale", scale = 1);
        SetJoystickStyle(0);
        SetJoystickSize(DefaultJoystickSetting);
        SetJoystickProportion(DefaultJoystickSetting);
        Save();
        Report();
    }

    // ---- places on the screen

    public static float HandleSize(Rect safe) => Shorter(safe.OrWholeScreen()) * ButtonSide * Scale;

    /// <summary>Of any control but the joystick.</summary>
    public static float Side(Control control, Rect safe) =>
        control == Control.Consumables ? AndroidConsumablesWheel.ButtonSize(safe, AndroidResponsiveMenus.PixelsPerDp(safe), Scale) : HandleSize(safe);

    /// <summary>The middle of a control. What was moved lies wholly inside the safe area, whatever screen it was moved on.</summary>
    public static Vector2 Resolve(Control control, Rect safe)
    {
        safe = safe.OrWholeScreen();
        bool moved = TryGet(control, out var place);
        if (control == Control.Joystick) return JoystickRect(safe, moved ? ToScreen(place, safe) : Default(control, safe)).Center;
        if (!moved && control != Control.Consumables) return Default(control, safe);
        if (!moved) place = ToNormalized(Default(control, safe), safe);
        return ToScreen(Constrain(place, Side(control, safe) / 2, safe), safe);
    }

    /// <summary>Of any control but the joystick.</summary>
    public static Rect ButtonRect(Control control, Rect safe) => Rect.Around(Resolve(control, safe), new(Side(control, safe)));

    /// <summary>The joystick around a place, moved inwards when it would leave the safe area.</summary>
    public static Rect JoystickRect(Rect safe, Vector2 center)
    {
        float height = Shorter(safe) * JoystickSide * Scale * JoystickSizes[JoystickSize] / 100;
        var size = new Vector2(height * JoystickProportions[JoystickProportion] / 100, height);
        return Rect.Around(Vector2.Max(safe.Min + size / 2, Vector2.Min(safe.Max - size / 2, center)), size);
    }

    private static Vector2 Default(Control control, Rect safe)
    {
        float unit = Shorter(safe), dp = AndroidResponsiveMenus.PixelsPerDp(safe);
        return control switch
        {
            Control.Interact => FromRight(0.085f, 0.365f),
            Control.Work => FromRight(0.239f, 0.365f),
            Control.Attack => FromRight(0.085f, 0.215f),
            Control.Inventory => FromRight(0.085f, 0.52f),
            Control.Pause => new(safe.X + 0.067f * unit, safe.Top - 0.315f * unit),
            Control.ZoomIn => FromLeft(0.1f, 0.09f),
            Control.ZoomOut => FromLeft(0.24f, 0.09f),
            Control.ZoomReset => FromLeft(0.38f, 0.09f),
            Control.BuildOk => FromRight(0.09f, 0.25f),
            Control.BuildRotate => FromRight(0.09f, 0.395f),
            Control.Consumables => new(safe.Right - 192 * dp, safe.Y + 68 * dp),
            Control.Joystick => FromLeft(0.18f, 0.23f),
            _ => FromRight(0.09f, 0.54f),
        };
        Vector2 FromLeft(float x, float y) => new(safe.X + x * unit, safe.Y + y * unit);
        Vector2 FromRight(float x, float y) => new(safe.Right - x * unit, safe.Y + y * unit);
    }

    private static float Shorter(Rect area) => Math.Min(area.Width, area.Height);

    private static string Key(Control control, char axis) => $"{Prefix}{Id(control)}.{axis}";

    private static T Loaded<T>(ref T field)
    {
        Initialize();
        return field;
    }

    private static void Report()
    {
        int customized = Enumerable.Range(0, Count).Count(static i => IsCustomized((Control)i));
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"KESTRUNE_CONTROL_LAYOUT|opacity={opacity:0.00}|scale={scale:0.00}|customized={customized}"));
    }
}
