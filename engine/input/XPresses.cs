using System.Numerics;
using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

/// <summary>
/// Counts every press of the mouse's buttons and every notch of its wheel, as the X server reports them. The window only
/// tells what is held when a frame begins, so what is shorter, such as a tap on a touchpad, would be lost.
/// </summary>
internal sealed unsafe partial class XPresses
{
    private const int GenericEvent = 35, RawButtonPress = 15, AllMasters = 1, Buttons = 8;
    private const string X = "libX11.so.6", Xi = "libXi.so.6";

    private readonly nint display;
    private readonly int extension;
    private readonly int[] pressed = new int[Buttons];

    /// <summary>Null where there is no X server.</summary>
    public static XPresses? Open()
    {
        if (!OperatingSystem.IsLinux()) return null;
        try
        {
            nint display = XOpenDisplay(null);
            int major = 2, minor = 2;
            if (display != 0 && XQueryExtension(display, "XInputExtension", out int extension, out _, out _) != 0 && XIQueryVersion(display, ref major, ref minor) == 0)
                return new(display, extension);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException) { }
        return null;
    }

    private XPresses(nint display, int extension)
    {
        (this.display, this.extension) = (display, extension);
        int bits = 1 << RawButtonPress;
        var mask = new EventMask { Device = AllMasters, Length = sizeof(int), Bits = &bits };
        _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
    }

    /// <summary>How far the wheel was turned since the last reading.</summary>
    public Vector2 Notches => new(pressed[6] - pressed[7], pressed[4] - pressed[5]);

    /// <summary>How often a button (1 left, 2 middle, 3 right) went down since the last reading.</summary>
    public int Pressed(int button) => pressed[button];

    /// <param name="ours">The pointer is over our window.</param>
    public void Read(bool ours)
    {
        Array.Clear(pressed);
        byte* map = stackalloc byte[Buttons];
        byte* any = stackalloc byte[192];
        for (bool mapped = false; XPending(display) > 0;)
        {
            _ = XNextEvent(display, any);
            var happened = (Event*)any;
            if (happened->Type != GenericEvent || happened->Extension != extension || XGetEventData(display, any) == 0) continue;
            int button = ((RawEvent*)happened->Data)->Detail;
            XFreeEventData(display, any);
            if (!mapped) mapped = XGetPointerMapping(display, map, Buttons) > 0;        // left-handed players swap them
            if (ours && button is > 0 and <= Buttons && map[button - 1] < Buttons) pressed[map[button - 1]]++;
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask { public int Device, Length; public int* Bits; }

    [StructLayout(LayoutKind.Sequential)]
    private struct Event { public int Type; public nuint Serial; public int Sent; public nint Display; public int Extension, Kind; public uint Cookie; public void* Data; }

    [StructLayout(LayoutKind.Sequential)]
    private struct RawEvent { public int Type; public nuint Serial; public int Sent; public nint Display; public int Extension, Kind; public nuint Time; public int Device, Source, Detail; }

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)] private static partial nint XOpenDisplay(string? name);
    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)] private static partial int XQueryExtension(nint display, string name, out int code, out int firstEvent, out int firstError);
    [LibraryImport(X)] private static partial nint XDefaultRootWindow(nint display);
    [LibraryImport(X)] private static partial int XPending(nint display);
    [LibraryImport(X)] private static partial int XNextEvent(nint display, byte* any);
    [LibraryImport(X)] private static partial int XGetEventData(nint display, byte* any);
    [LibraryImport(X)] private static partial void XFreeEventData(nint display, byte* any);
    [LibraryImport(X)] private static partial int XGetPointerMapping(nint display, byte* map, int length);
    [LibraryImport(Xi)] private static partial int XIQueryVersion(nint display, ref int major, ref int minor);
    [LibraryImport(Xi)] private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
