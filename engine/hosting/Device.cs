using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

/// <summary>Facts about the machine, for logs and reports.</summary>
public static unsafe class Device
{
    private const int Vendor = 0x1F00, Renderer = 0x1F01, Version = 0x1F02;

    public static string Name => Environment.MachineName;
    public static string Model => HostProfile.IsPhone ? "Phone" : "Desktop";
    public static string System => RuntimeInformation.OSDescription;
    public static string Processor => $"{RuntimeInformation.ProcessArchitecture}, {Environment.ProcessorCount} cores";
    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public static string GraphicsName { get; private set; } = "none";
    public static string GraphicsVendor { get; private set; } = "none";
    public static string GraphicsVersion { get; private set; } = "none";

    /// <summary>Asks the driver, once the window stands.</summary>
    internal static void ReadGraphics()
    {
        if (!NativeLibrary.TryLoad(OperatingSystem.IsWindows() ? "opengl32" : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1", out nint library)
            || !NativeLibrary.TryGetExport(library, "glGetString", out nint address)) return;
        var getString = (delegate* unmanaged<int, nint>)address;
        GraphicsName = Read(Renderer);
        GraphicsVendor = Read(Vendor);
        GraphicsVersion = Read(Version);
        string Read(int what) => Marshal.PtrToStringUTF8(getString(what)) ?? "unknown";
    }
}
