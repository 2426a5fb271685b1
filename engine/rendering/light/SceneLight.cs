using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Draws a camera's view in art pixels and lights it. Beside the colours it keeps where each pixel's thing stands and
/// whether it shines, so lamps can light what stands behind them and only the edges of what stands before them.
/// </summary>
internal sealed class SceneLight
{
    private const float Flat = 0, Upright = 0.5f, Shining = 1;

    private readonly RenderTarget scene = new(1, 1, twoLayers: true), shade = new(1, 1);
    private readonly LampShadows lampShadows = new();
    private SeenVisuals seen = null!;
    private Matrix3x2 view;

    public void Draw(SpriteBatch batch, Camera camera, in Rect sight, RenderTarget into)
    {
        seen = camera.Seen;
        // The small shift keeps edges off the pixels' middles, where rounding would fray them.
        var middle = sight.Center + new Vector2(0.013f, 0.017f);
        view = Matrix3x2.CreateTranslation(-middle) * Matrix3x2.CreateRotation(-camera.Node.Rotation * (MathF.PI / 180))
            * Matrix3x2.CreateScale(2 / sight.Width, 2 / sight.Height);
        scene.Resize(into.Width, into.Height);
        shade.Resize(into.Width, into.Height);
        Announce(camera, sight);

        scene.Use();
        scene.Clear();
        DrawThings(batch, camera, sight);
        shade.Use();
        shade.Clear();
        DrawShadows(batch);
        into.Use();
        var everywhere = Shader.Named("light_everywhere");
        Renderer.Cover(batch, scene.Texture, scene.Texture.Whole, Daylight.Clouds * EffectShares.Clouds > 0 ? everywhere.With("CLOUDS") : everywhere);
        DrawLamps(batch);
    }

    public void Unload()
    {
        scene.Unload();
        shade.Unload();
    }

    /// <summary>Tells the shaders about this view.</summary>
    private void Announce(Camera camera, in Rect sight)
    {
        var values = ShaderValues.Global;
        values.Set("sightLow", sight.Y);
        values.Set("sightAt", sight.Min);
        values.Set("artPixel", camera.ArtPixel);
        values.Set("ambient", Daylight.Ambient);
        values.Set("afterglow", Daylight.Afterglow);
        values.Set("shadowColor", Daylight.ShadowColor);
        values.Set("clouds", Daylight.Clouds * EffectShares.Clouds);
        values.Set("scene", scene.Texture);
        values.Set("standings", scene.Second);
        values.Set("shade", shade.Texture);
    }

    private void DrawThings(SpriteBatch batch, Camera camera, in Rect sight)
    {
        batch.Begin(view, Shader.Named("draw_thing"));
        // What has been cleared is black and flat already.
        if (camera.Background.A > 0 && camera.Background != Color.Black) batch.Fill(sight.Grow(camera.ArtPixel), Matrix3x2.Identity, camera.Background);
        for (int i = 0; i < seen.Count; i++)
        {
            var visual = seen[i];
            if (!visual.Running || visual.Layer.Shadows) continue;
            batch.Standing = new(visual.Foot, visual.Shines ? Shining : visual.Layer.Flat ? Flat : Upright);
            visual.Draw(batch);
        }
        batch.End();
    }

    private void DrawShadows(SpriteBatch batch)
    {
        batch.Begin(view);
        batch.Shader = Shader.Named("draw_shadow");
        batch.Blend = Blend.Strongest;
        for (int i = 0; i < seen.Count; i++)
        {
            if (seen[i] is not SpriteView { Running: true } visual) continue;
            if (visual.Layer.Shadows) visual.DrawPlainly(batch);
            else visual.DrawShadow(batch, Daylight.ShadowSlant);
        }
        lampShadows.Draw(batch, seen);
        // By themselves, as they share one texture.
        for (int i = 0; i < seen.Count; i++) if (seen[i] is SpriteView { Running: true } visual) visual.DrawFooting(batch);
        batch.End();
    }

    private void DrawLamps(SpriteBatch batch)
    {
        if (Daylight.SeenOfLamps <= 0) return;
        batch.Begin(view);
        batch.Shader = Shader.Named("light_lamp");
        batch.Blend = Blend.Add;
        foreach (var lamp in seen.Lights) if (lamp.Running) lamp.Draw(batch);
        batch.End();
    }
}
