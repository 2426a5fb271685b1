using System.Runtime.InteropServices;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>Windows builds Chinese and Japanese words of the letters that are typed, and keeps the keys from the window meanwhile.</summary>
internal static unsafe partial class WordBuilding
{
    /// <summary>Nobody writes words here, but many walk with W, A, S and D.</summary>
    public static void LeaveOff()
    {
        if (OperatingSystem.IsWindows()) _ = ImmAssociateContext((nint)Raylib.GetWindowHandle(), 0);
    }

    [LibraryImport("imm32.dll")] private static partial nint ImmAssociateContext(nint window, nint context);
}
