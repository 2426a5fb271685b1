using System.Diagnostics;
using Hollowmere.Engine;

#pragma warning disable IDE1006 // Phones know these members by exactly these names.

namespace Kestrune.Port;

/// <summary>
/// The phone around the game, as far as it answers. In a window its facts come from <see cref="HostProfile"/>, and there is
/// one graphics interface.
/// </summary>
public sealed class HostActivity
{
    /// <summary>Hears of the phone's own gamepad, on whatever thread.</summary>
    public interface GamepadListener
    {
        void onGamepadState(int buttons, float x, float y, float rightX, float rightY, bool available);
    }

    private GamepadListener? listener;

    /// <summary>Null elsewhere than on a phone.</summary>
    public static HostActivity? Current => HostProfile.IsPhone ? field ??= new() : null;

    public void setGamepadListener(GamepadListener one) => listener = one;

    /// <summary>Heat: 2 and above mean hot.</summary>
    public int powerStatus() => HostProfile.Heat;

    public bool supportsVulkan() => Device.Interface == GraphicsInterface.Vulkan;

    /// <summary>1 is Vulkan, anything else OpenGL ES.</summary>
    public int requestedGraphicsApi() => supportsVulkan() ? 1 : 0;

    /// <summary>The window's interface can't be changed.</summary>
    public bool requestGraphicsApi(int wanted) => wanted == requestedGraphicsApi();

    public void reportGraphicsApiReady(bool vulkan) => Log.Info($"The first scene is drawn by {Device.Interface}.");

    /// <summary>The motor of a phone in a window is that of the gamepad. False when there is none.</summary>
    public bool vibrate(int milliseconds)
    {
        if (HostProfile.CanVibrate) Input.Vibrate(0.4f, milliseconds / 1000f);
        return HostProfile.CanVibrate;
    }

    public int thermalStatus() => HostProfile.Heat;

    /// <summary>The smallest number means that nobody knows.</summary>
    public int batteryTemperatureTenths() => int.MinValue;

    public long processCpuTimeMillis()
    {
        using var process = Process.GetCurrentProcess();
        return (long)process.TotalProcessorTime.TotalMilliseconds;
    }

    /// <summary>What a controller does; scripts report it from a thread of its own, as a phone would.</summary>
    internal void Report(int buttons, float x, float y, float rightX, float rightY, bool available) =>
        listener?.onGamepadState(buttons, x, y, rightX, rightY, available);
}
