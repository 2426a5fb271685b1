namespace Hollowmere.Engine;

/// <summary>The picture's size in pixels: the window's, or what a test sets.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;

    /// <summary>Dots per inch.</summary>
    public static float Dpi => HostProfile.Dpi;

    /// <summary>The part that nothing covers, from the lower left corner.</summary>
    public static Rect SafeArea => new(HostProfile.Notch, 0, Width - HostProfile.Notch, Height);

    public static event Action? Resized;

    /// <summary>Tells the program of a new size. The window does this; without a window anybody may.</summary>
    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (Width, Height)) return;
        (Width, Height) = (width, height);
        Guard.Raise(Resized, "resizing");
    }
}
