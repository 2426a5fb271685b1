using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How a place looks that does not look like outdoors: a record in <c>content/data/Environment presets</c>.</summary>
[Shared]
public sealed class EnvironmentPreset
{
    private const string FOLDER = "Environment presets/";

    public Texture? lut;

    /// <summary>How fast the colours change to this table's, in whole changes a second.</summary>
    public float lut_morph_speed = 4;
    public bool disable_timeofday_lut = true;

    public bool ambient_light_override;
    public Gradient ambient_grd = new();
    public bool light_sprites_override;
    public Gradient light_sprites = new();

    /// <summary>The hour that is always shown here.</summary>
    public bool force_static_time;
    public float static_time_value;

    public bool force_shadows_alpha;
    public float shadows_alpha;
    public bool force_light_intensity;
    public float light_intensity;
    public bool force_global_shadows_alpha;
    public float global_shadows_alpha;

    /// <summary>One whose name contains "_none_" stands for no preset.</summary>
    [Runtime] public string name = "";

    public static EnvironmentPreset? Load(string id)
    {
        if (string.IsNullOrEmpty(id)) return null;
        var preset = Resources.Load<EnvironmentPreset>(FOLDER + id);
        if (preset is null) Log.Error($"Couldn't load env.preset = {id}");
        else preset.name = id;
        return preset;
    }
}
