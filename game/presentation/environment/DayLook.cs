using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How the hours outside look. Everything runs over the share of the day that has passed.</summary>
[Shared]
public sealed class DayLook
{
    /// <summary>The light at the picture's right edge, where the morning comes from, and at its left, where the evening goes.</summary>
    public Gradient ambient_grd = new();
    public Gradient afterglow = new();

    /// <summary>Of halos and shafts of light.</summary>
    public Gradient light_sprites = new();

    public Curve shadow_alpha = new();

    /// <summary>How far the shadow of a thing one unit high reaches, to the right and up the screen.</summary>
    public Curve shadow_x = new();
    public Curve shadow_y = new();

    /// <summary>Of the lamps.</summary>
    public Curve light_intensity = new();

    public Curve grain_intensity = new();

    /// <summary>Where the colour tables sit in the day, rising, and which they are.</summary>
    public List<float> lut_times = [];
    public List<Texture> lut_textures = [];
}
