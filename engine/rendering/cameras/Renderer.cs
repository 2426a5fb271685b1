using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>Draws what the cameras see, one camera after the other, and the interface over it.</summary>
public static class Renderer
{
    private static readonly SpriteBatch Batch = new();

    /// <summary>Draw calls of the last frame.</summary>
    public static int DrawCalls { get; private set; }

    public static void Draw()
    {
        long before = Batch.DrawCalls;
        ShaderValues.Global.Set("time", (float)(Time.Now % 3600));
        foreach (var camera in Camera.InOrder)
        {
            try { camera.Picture.Draw(Batch); }
            catch (Exception error) { Log.Exception(error, camera); }
        }
        UseWindow(new(0, 0, Screen.Width, Screen.Height));
        InterfacePainter.Draw(Batch);
        DrawCalls = (int)(Batch.DrawCalls - before);
    }

    /// <summary>Empties the window, unless some camera paints all of it anyway.</summary>
    internal static void ClearWindow()
    {
        foreach (var camera in Camera.InOrder) if (camera.CoversWindow) return;
        Raylib.ClearBackground(Raylib_cs.Color.Black);
    }

    /// <summary>What is drawn from now on goes to this part of the window.</summary>
    internal static void UseWindow(in Rect part)
    {
        Rlgl.DisableFramebuffer();
        Aim(part, Window.PixelsInOne);
    }

    /// <summary>What is drawn from now on fills this part of the target.</summary>
    internal static void Aim(in Rect part, float scale = 1) =>
        Rlgl.Viewport((int)(part.X * scale), (int)(part.Y * scale), (int)(part.Width * scale), (int)(part.Height * scale));

    /// <summary>Paints a picture with nothing but a shader. Not while a batch is drawing.</summary>
    internal static void Fill(RenderTarget target, Shader shader)
    {
        target.Use();
        Cover(Batch, Texture.White, Texture.White.Whole, shader);
    }

    /// <summary>Covers the whole target with a picture, or with the part of it that a source rectangle gives.</summary>
    internal static void Cover(SpriteBatch batch, Texture picture, in Rect source, Shader shader, Blend blend = Blend.Replace)
    {
        batch.Begin(Matrix3x2.Identity);
        batch.Shader = shader;
        batch.Blend = blend;
        batch.DrawPicture(picture, source, Matrix3x2.Identity, new(-1, -1, 2, 2), Paint.Plain);
        batch.End();
    }
}
