/*
 * Gathers its answers from three places: the .NET runtime, the settings where the program plays a
 * phone, and the OpenGL driver. The driver's answers are kept in static state that holds "none"
 * and 0 until ReadGraphics has run, which needs the window's OpenGL context. Playing a phone
 * replaces the model, the graphics name and the interface, and through the interface the shader
 * level; vendor, version and texture size still come from the real card.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

/// <summary>What a program speaks to the graphics card.</summary>
public enum GraphicsInterface { None, OpenGL, OpenGLES2, OpenGLES3, Vulkan }

/// <summary>Facts about the machine, for logs and reports.</summary>
public static unsafe class Device
{
    /// <summary>
    /// OpenGL's own numbers for what is asked: the first three go to glGetString, the last to
    /// glGetIntegerv.
    /// </summary>
    private const int Vendor = 0x1F00, Renderer = 0x1F01, Version = 0x1F02, LargestTexture = 0x0D33;

    private static string graphicsName = "none";

    public static string Name => Environment.MachineName;
    public static string Model => HostProfile.IsPhone ? Settings.Get(HostProfile.ModelKey, "Phone") : "Desktop";
    public static string System => RuntimeInformation.OSDescription;
    public static string Processor => $"{RuntimeInformation.ProcessArchitecture}, {Environment.ProcessorCount} cores";
    /// <summary>
    /// Shifting by 20 bits divides by 1,048,576, so 8,589,934,592 bytes give 8192. It is the memory
    /// that the garbage collector may count on, which a container's limit can make smaller than the
    /// machine's.
    /// </summary>
    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>The user's language in two letters, as it was when the program started.</summary>
    public static string Language { get; set; } = OperatingSystem.IsLinux() ? LanguageOf(Environment.GetEnvironmentVariable) : CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;

    /// <summary>
    /// A phone with no name in its settings falls back to the real card.
    /// </summary>
    public static string GraphicsName => HostProfile.IsPhone ? Settings.Get(HostProfile.GraphicsKey, graphicsName) : graphicsName;
    public static string GraphicsVendor { get; private set; } = "none";
    public static string GraphicsVersion { get; private set; } = "none";
    public static int TextureSize { get; private set; }

    public static GraphicsInterface Interface
    {
        get
        {
            if (!HostProfile.IsPhone) return Window.IsOpen ? GraphicsInterface.OpenGL : GraphicsInterface.None;
            // Case doesn't matter, so "vulkan" gives Vulkan. TryParse also takes bare numbers: "7"
            // would pass as a value without a name, and IsDefined turns it down.
            return Enum.TryParse(Settings.Get(HostProfile.InterfaceKey, ""), true, out GraphicsInterface told) && Enum.IsDefined(told) ? told : GraphicsInterface.OpenGLES3;
        }
    }

    /// <summary>How much shaders may ask for: 30 is the least for a good picture.</summary>
    public static int ShaderLevel => Interface switch
    {
        GraphicsInterface.None => 0,
        GraphicsInterface.OpenGLES2 => 25,
        GraphicsInterface.OpenGLES3 => 45,
        _ => 50,
    };

    /// <summary>Linux tells it in the first of these that is set, as "pt_BR.UTF-8".</summary>
    public static string LanguageOf(Func<string, string?> variable) =>
        new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(variable).FirstOrDefault(static locale => locale is { Length: > 0 })?.Split('_', '-', '.', '@')[0] is { Length: 2 } language ? language : "en";

    /// <summary>Asks the driver, once the window stands.</summary>
    internal static void ReadGraphics()
    {
        // With no library or no such function, the fields keep "none" and 0.
        if (!NativeLibrary.TryLoad(OperatingSystem.IsWindows() ? "opengl32" : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1", out nint library)
            || !NativeLibrary.TryGetExport(library, "glGetString", out nint address)) return;
        var getString = (delegate* unmanaged<int, nint>)address;
        graphicsName = Read(Renderer);
        GraphicsVendor = Read(Vendor);
        GraphicsVersion = Read(Version);
        // Asked separately, so that the three texts stand even where this function is not found.
        if (NativeLibrary.TryGetExport(library, "glGetIntegerv", out address))
        {
            // The driver writes through the pointer; if it writes nothing, the size stays 0.
            int size = 0;
            ((delegate* unmanaged<int, int*, void>)address)(LargestTexture, &size);
            TextureSize = size;
        }
        // OpenGL answers with a null pointer when it can't tell, which becomes "unknown", as
        // opposed to the "none" of a driver not reached. The text belongs to the driver: it is
        // copied here and must not be freed.
        string Read(int what) => Marshal.PtrToStringUTF8(getString(what)) ?? "unknown";
    }
}
