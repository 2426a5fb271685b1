using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>
/// A picture that cameras draw into. It is made on the graphics card when first used, and again after a change of size.
/// A target can have a second layer, for what shaders want to know of each pixel beside its colour.
/// </summary>
[Shared]
public sealed class RenderTarget(int width, int height, bool twoLayers = false)
{
    private uint frame;
    private Texture? texture, second;

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;

    public Texture Texture { get { Ready(); return texture!; } }

    internal Texture Second { get { Ready(); return second!; } }

    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height)) return;
        Unload();
        (Width, Height) = (Math.Max(width, 1), Math.Max(height, 1));
    }

    public void Unload()
    {
        texture?.Unload();
        second?.Unload();
        if (frame != 0 && Raylib.IsWindowReady()) Rlgl.UnloadFramebuffer(frame);
        (frame, texture, second) = (0, null, null);
    }

    /// <summary>What is drawn from now on goes into this picture.</summary>
    internal void Use()
    {
        Ready();
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    internal void Clear()
    {
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    private void Ready()
    {
        if (frame != 0) return;
        frame = Rlgl.LoadFramebuffer();
        texture = Attach(FramebufferAttachType.ColorChannel0);
        if (twoLayers) second = Attach(FramebufferAttachType.ColorChannel1);
        Rlgl.EnableFramebuffer(frame);              // attaching lets go of it
        Rlgl.ActiveDrawBuffers(twoLayers ? 2 : 1);
        if (!Rlgl.FramebufferComplete(frame)) Log.Error($"The graphics card refuses a picture of {Width}x{Height}.");
        Rlgl.DisableFramebuffer();
    }

    private unsafe Texture Attach(FramebufferAttachType place)
    {
        uint id = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.FramebufferAttach(frame, id, place, FramebufferAttachTextureType.Texture2D, 0);
        return Texture.Drawn(id, Width, Height);
    }
}
