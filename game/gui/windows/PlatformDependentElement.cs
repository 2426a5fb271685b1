using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shown only with the devices that it names.</summary>
public sealed class PlatformDependentElement : Behaviour
{
    public bool ignore;
    public bool controller_gamepad = true;
    public bool controller_mouse = true;
    public bool platform_pc = true;

    // Consoles are not among our platforms, but the marks in the content tell of them.
    public bool platform_any_console = true;
    public bool platform_xbox = true;
    public bool platform_switch = true;
    public bool platform_ps = true;

    public void Init(bool for_gamepad)
    {
        if (!ignore) Node.SetActive(platform_pc && (for_gamepad ? controller_gamepad : controller_mouse));
    }
}
