using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

/// <summary>Asks the system for the letter on a key.</summary>
internal static partial class KeyCaps
{
    /// <summary>
    /// The keys in the order of their scan codes, which name the same places on every keyboard. Figures are left out: they
    /// are printed also where they need Shift.
    /// </summary>
    private const string Places = "-=  qwertyuiop[]  asdfghjkl;'` \\zxcvbnm,./";
    private const int FirstCode = 12, FirstXCode = FirstCode + 8;
    private const uint FromCode = 1, ToSign = 2;

    /// <summary>Null also for other scripts: their keyboards have the Latin letters as well, in the American places.</summary>
    public static string? Find(Key key, XServer? server)
    {
        int place = Places.IndexOf((char)key);
        if (place < 0) return null;
        uint sign = server?.SignOn(FirstXCode + place) ?? (OperatingSystem.IsWindows() ? AskWindows((uint)(FirstCode + place)) : 0);
        return sign is > ' ' and <= 'ÿ' && char.ToUpperInvariant((char)sign) is <= 'ß' and var printed ? printed.ToString() : null;
    }

    private static uint AskWindows(uint code)
    {
        nint layout = GetKeyboardLayout(0);
        return MapVirtualKeyEx(MapVirtualKeyEx(code, FromCode, layout), ToSign, layout);
    }

    [LibraryImport("user32.dll")] private static partial nint GetKeyboardLayout(uint thread);
    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyExW")] private static partial uint MapVirtualKeyEx(uint code, uint kind, nint layout);
}
