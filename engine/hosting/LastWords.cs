using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

/// <summary>What the player must know when there is no window to say it in.</summary>
internal static partial class LastWords
{
    private const uint ErrorSign = 0x10;

    /// <summary>Besides the log: a copy for players has no console on Windows, and would end without a word.</summary>
    public static void Say(string text)
    {
        Log.Error(text);
        if (OperatingSystem.IsWindows() && GetConsoleWindow() == 0) _ = MessageBox(0, text, UserData.ProgramName, ErrorSign);
    }

    [LibraryImport("kernel32.dll")] private static partial nint GetConsoleWindow();
    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)] private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
