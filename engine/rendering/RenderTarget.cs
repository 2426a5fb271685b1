using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>A picture that cameras draw into. It is made on the graphics card when first used, and again after a change of size.</summary>
[Shared]
public sealed class RenderTarget(int width, int height)
{
    private RenderTexture2D loaded;
    private Texture? texture;

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;

    /// <summary>What was drawn, for sprites and shaders. Its first row is the lowest, unlike a file's.</summary>
    public Texture Texture { get { Ready(); return texture!; } }

    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height)) return;
        Unload();
        (Width, Height) = (Math.Max(width, 1), Math.Max(height, 1));
    }

    public void Unload()
    {
        if (loaded.Id != 0) Raylib.UnloadRenderTexture(loaded);
        loaded = default;
        texture = null;
    }

    /// <summary>What is drawn from now on goes into this picture.</summary>
    internal void Use()
    {
        Ready();
        Rlgl.EnableFramebuffer(loaded.Id);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    private void Ready()
    {
        if (loaded.Id != 0) return;
        loaded = Raylib.LoadRenderTexture(Width, Height);
        texture = new("render target", loaded.Texture);
    }
}
