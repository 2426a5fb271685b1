/*
 * Keeps a connection to the X server and learns from it the mouse presses and the keyboard layout
 * in use. Open checks for XInput 2.2, and the constructor then asks for raw button presses and
 * layout changes. Read drains the queue; Notches and Pressed give what the last Read counted.
 * SignOn goes by the layout that FindLayout stored last, so it too relies on Read being called
 * regularly.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

/// <summary>What the X server knows and the window doesn't tell: all that the mouse does, and the letters on the keys.</summary>
internal sealed unsafe partial class XServer : IMouseCounter
{
    private const int GenericEvent = 35, RawButtonPress = 15, AllMasters = 1, Buttons = 8;
    private const int KeyboardInUse = 0x100, StateChanged = 2, Layout = 1 << 4;
    private const string X = "libX11.so.6", Xi = "libXi.so.6";

    private readonly nint display;
    private readonly int extension;
    private readonly int[] pressed = new int[Buttons];
    private int layout;

    /// <summary>Null where there is no X server.</summary>
    public static XServer? Open()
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

    private XServer(nint display, int extension)
    {
        (this.display, this.extension) = (display, extension);
        // Bit 15 fits into one int, hence the mask's length. Read doesn't look at Kind, because
        // this is the only kind selected; a second bit here would need that check.
        int bits = 1 << RawButtonPress;
        var mask = new EventMask { Device = AllMasters, Length = sizeof(int), Bits = &bits };
        // Raw events go to root windows only and come whichever window has the focus, so Read has
        // to be told whether they are ours.
        _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        _ = XkbSelectEventDetails(display, KeyboardInUse, StateChanged, Layout, Layout);
        // Events tell only of later changes, so the first layout has to be fetched.
        FindLayout();
    }

    /// <summary>
    /// The wheel arrives as button presses: 4 up, 5 down, 6 left, 7 right. Three of 4 and one of 5
    /// give a Y of 2.
    /// </summary>
    public Vector2 Notches => new(pressed[6] - pressed[7], pressed[4] - pressed[5]);

    public int Pressed(int button) => pressed[button];

    /// <summary>The sign that a key gives without Shift; a number above 255 when it is no Latin one.</summary>
    public uint SignOn(int key) => (uint)XkbKeycodeToKeysym(display, (byte)key, layout, 0);

    private void FindLayout()
    {
        byte* state = stackalloc byte[32];
        // The state's first byte is the layout group in effect. If the call fails, the old layout
        // stays.
        if (XkbGetState(display, KeyboardInUse, state) == 0) layout = state[0];
    }

    /// <summary>
    /// Empties the queue even when the presses are not ours, so that they are dropped now and not
    /// counted by a later call.
    /// </summary>
    public void Read(bool ours)
    {
        Array.Clear(pressed);
        byte* map = stackalloc byte[Buttons];
        byte* any = stackalloc byte[192];
        for (bool mapped = false; XPending(display) > 0;)
        {
            _ = XNextEvent(display, any);
            var happened = (Event*)any;
            if (happened->Type != GenericEvent) FindLayout();       // the player has chosen another
            if (happened->Type != GenericEvent || happened->Extension != extension || XGetEventData(display, any) == 0) continue;
            // Copied before the data is freed, as it lies in the memory that Data points to.
            int button = ((RawEvent*)happened->Data)->Detail;
            XFreeEventData(display, any);
            if (!mapped) mapped = XGetPointerMapping(display, map, Buttons) > 0;        // left-handed players swap them
            // Raw events carry physical numbers, the counts logical ones: with the mapping 3, 2, 1
            // physical button 1 counts in slot 3. Logical numbers from 8 up have no slot and are
            // dropped.
            if (ours && button is > 0 and <= Buttons && map[button - 1] < Buttons) pressed[map[button - 1]]++;
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask { public int Device, Length; public int* Bits; }

    [StructLayout(LayoutKind.Sequential)]
    private struct Event { public int Type; public nuint Serial; public int Sent; public nint Display; public int Extension, Kind; public uint Cookie; public void* Data; }

    /// <summary>
    /// Read only through a pointer, so it may end at Detail; the fields up to there must keep
    /// Xlib's order and sizes.
    /// </summary>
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
    [LibraryImport(X)] private static partial int XkbSelectEventDetails(nint display, uint device, uint kind, nuint details, nuint wanted);
    [LibraryImport(X)] private static partial int XkbGetState(nint display, uint device, byte* state);
    [LibraryImport(X)] private static partial nuint XkbKeycodeToKeysym(nint display, byte key, int layout, int level);
    [LibraryImport(Xi)] private static partial int XIQueryVersion(nint display, ref int major, ref int minor);
    [LibraryImport(Xi)] private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
