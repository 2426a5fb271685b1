using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// One camera's way from what it sees to the window. A plain camera draws straight into it. One with art pixels draws a
/// small picture of exactly those pixels, lights it, passes it through the image effects and enlarges it, so that
/// everything stays crisp and cheap whatever the size of the window.
/// </summary>
internal sealed class CameraPicture(Camera camera)
{
    private readonly SceneLight light = new();
    private readonly RenderTarget front = new(1, 1), back = new(1, 1);

    /// <summary>The next picture also passes through those effects that have never worked, and nobody sees what they do.</summary>
    public bool TriesEffects { get; set; }

    public void Draw(SpriteBatch batch)
    {
        for (int i = 0; i < camera.Seen.Count; i++) if (camera.Seen[i] is { Running: true } visual) visual.Prepare(batch);
        if (camera.ArtPixel <= 0) DrawStraight(batch);
        else DrawSmall(batch);
    }

    /// <summary>Gives back the memory of the graphics card.</summary>
    public void Unload()
    {
        light.Unload();
        front.Unload();
        back.Unload();
    }

    private void DrawStraight(SpriteBatch batch)
    {
        Aim();
        batch.Begin(camera.View);
        if (camera.Background.A > 0) batch.Fill(camera.Sight, Matrix3x2.Identity, camera.Background);
        for (int i = 0; i < camera.Seen.Count; i++) if (camera.Seen[i] is { Running: true } visual) visual.Draw(batch);
        batch.End();
        DrawVeil(batch);
    }

    private void DrawSmall(SpriteBatch batch)
    {
        float pixel = camera.ArtPixel;
        var view = new Vector2(camera.HalfWidth, camera.HalfHeight) * 2 / pixel;
        // Even sizes put the middle between two pixels; the spare ones let the view slide by less than one.
        float room = camera.RoomFor > camera.HalfHeight ? camera.RoomFor / camera.HalfHeight : 1;
        int width = Even(view.X * room), height = Even(view.Y * room);
        front.Resize(width, height);
        var position = camera.Node.Position;
        if (camera.Steady.Alive() is { } steady) position += OnPixels(steady.Position) - steady.Position;
        var middle = OnPixels(position);
        var sight = Rect.Around(middle, new Vector2(width, height) * pixel);

        light.Draw(batch, camera, sight, front);
        var picture = PassThroughEffects(batch);
        Aim();
        var center = new Vector2(width, height) / 2 + (position - middle) / pixel;
        float scale = camera.Pixels.Height / view.Y;
        center = new(MathF.Round(center.X * scale) / scale, MathF.Round(center.Y * scale) / scale);
        var seen = Rect.Around(center, view);
        bool whole = MathF.Abs(scale - MathF.Round(scale)) < 0.001f;
        Renderer.Cover(batch, picture.Texture, new(seen.X, seen.Top, seen.Width, -seen.Height), whole ? Shader.Plain : Shader.Named("enlarge"));
        DrawVeil(batch);
    }

    private RenderTarget PassThroughEffects(SpriteBatch batch)
    {
        var (from, to) = (front, back);
        foreach (var behaviour in camera.Node.Behaviours)
        {
            if (behaviour is not ImageEffect { Shader: { } shader } effect) continue;
            bool isTried = TriesEffects && !shader.IsCompiled;
            if (!effect.Running && !isTried) continue;
            bool isSeen = effect.Prepare(shader.Values) && effect.Running;
            if (!isSeen && !isTried) continue;
            to.Resize(from.Width, from.Height);
            to.Use();
            Renderer.Cover(batch, from.Texture, from.Texture.Whole, shader);
            if (isSeen) (from, to) = (to, from);
        }
        TriesEffects = false;
        return from;
    }

    /// <summary>Draws into the camera's part of its target from now on.</summary>
    private void Aim()
    {
        if (camera.Target is { } target)
        {
            target.Use();
            if (camera.Background.A < 1) target.Clear();        // nobody else has painted there
            Renderer.Aim(camera.Pixels);
        }
        else Renderer.UseWindow(camera.Pixels);
    }

    private void DrawVeil(SpriteBatch batch)
    {
        if (camera.Veil.A <= 0) return;
        batch.Begin(Matrix3x2.Identity);
        batch.Fill(new(-1, -1, 2, 2), Matrix3x2.Identity, camera.Veil);
        batch.End();
    }

    private Vector2 OnPixels(Vector2 place) =>
        new(MathF.Round(place.X / camera.ArtPixel) * camera.ArtPixel, MathF.Round(place.Y / camera.ArtPixel) * camera.ArtPixel);

    private static int Even(float pixels) => ((int)MathF.Ceiling(pixels) + 3) / 2 * 2;
}
