using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Hollowmere.Engine.Tests;

/// <summary>A test that looks at pixels. It is left out where there is neither a display nor Xvfb to make one.</summary>
public sealed class PixelFactAttribute : FactAttribute
{
    public PixelFactAttribute()
    {
        if (!Display.Ready()) Skip = "There is no display, and no Xvfb.";
    }
}

internal static class Display
{
    private static Process? own;

    public static bool Ready()
    {
        if (!OperatingSystem.IsLinux() || own != null || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }) return true;
        try
        {
            own = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1920x1080x24") { RedirectStandardOutput = true, RedirectStandardError = true });
        }
        catch (System.ComponentModel.Win32Exception) { return false; }
        AppDomain.CurrentDomain.ProcessExit += (_, _) => own!.Kill();
        // The window library reads the real environment, which .NET only copies.
        return SetVariable("DISPLAY", ":" + own!.StandardOutput.ReadLine(), 1) == 0;
    }

    [DllImport("libc", EntryPoint = "setenv", CharSet = CharSet.Ansi)]
    private static extern int SetVariable(string name, string value, int overwrite);
}
