/*
 * Counts mouse presses and wheel turns that a look once a frame would miss. Open hooks the calling
 * thread, so it must run on the window's; from then on Windows calls Hear, which adds to the
 * static tallies. Once a frame Read moves these into the instance and empties them, and Pressed
 * and Notches answer from that until the next Read.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

/// <summary>Reads along when Windows tells our window of the mouse.</summary>
internal sealed unsafe partial class WindowsMouse : IMouseCounter
{
    private const int MouseMessages = 7;
    private const nuint LeftDown = 0x201, RightDown = 0x204, MiddleDown = 0x207, Wheel = 0x20a, SideWheel = 0x20e;
    private const float Notch = 120;

    // Windows calls a function, no object. It does so on the window's own thread, so nothing is counted while we read.
    private static readonly int[] Told = new int[4];
    private static Vector2 toldWheel;

    private readonly int[] pressed = new int[4];

    /// <summary>Null on other systems.</summary>
    public static WindowsMouse? Open() =>
        OperatingSystem.IsWindows() && SetWindowsHookEx(MouseMessages, &Hear, 0, GetCurrentThreadId()) != 0 ? new() : null;

    public Vector2 Notches { get; private set; }

    public int Pressed(int button) => pressed[button];

    public void Read(bool ours)
    {
        Array.Clear(pressed);
        // Copied before the tallies are emptied below. That happens even when the pointer is
        // elsewhere, so those presses do not turn up later.
        if (ours) Told.CopyTo(pressed);
        Notches = ours ? toldWheel : default;
        Array.Clear(Told);
        toldWheel = default;
    }

    [UnmanagedCallersOnly]
    private static nint Hear(int kind, nuint message, Happening* mouse)
    {
        if (kind == 0)                      // else somebody has only looked whether there is news
            switch (message)
            {
                case LeftDown: Told[1]++; break;
                case MiddleDown: Told[2]++; break;
                case RightDown: Told[3]++; break;
                // Turning back gives a negative amount; a fine wheel may send 30, which adds 0.25.
                case Wheel: toldWheel.Y += mouse->Turned / Notch; break;
                // Windows counts to the right as positive; here left is, as in XPresses.
                case SideWheel: toldWheel.X -= mouse->Turned / Notch; break;
            }
        return CallNextHookEx(0, kind, message, mouse);
    }

    /// <summary>
    /// Windows fills this, so the order and sizes of the fields must stay.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Happening { public int X, Y; public nint Window; public uint Part; public nuint More; public short Button, Turned; }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowsHookExW")] private static partial nint SetWindowsHookEx(int what, delegate* unmanaged<int, nuint, Happening*, nint> hear, nint library, uint thread);
    [LibraryImport("user32.dll")] private static partial nint CallNextHookEx(nint hook, int kind, nuint message, Happening* mouse);
    [LibraryImport("kernel32.dll")] private static partial uint GetCurrentThreadId();
}
