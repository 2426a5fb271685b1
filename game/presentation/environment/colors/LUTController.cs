using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A colour table at a strength: what a kind of weather does to the picture.</summary>
public struct LUTAtom
{
    public Texture? lut_texture;
    public string lut_name;
    public float value;
}

/// <summary>The layers of colour that the weather lays over the picture.</summary>
public sealed class LUTController : Behaviour
{
    private const int COLOR_EFFECTS_ON_INIT = 4;

    public Node? main_camera;

    private readonly List<ColorGrading> color_effects = [];

    public void InitLUTController()
    {
        main_camera ??= Node;
        while (color_effects.Count < COLOR_EFFECTS_ON_INIT) AddColorEffect();
    }

    public void UpdateColorEffects(List<LUTAtom> layers)
    {
        while (color_effects.Count < layers.Count) AddColorEffect();
        for (var i = 0; i < color_effects.Count; i++)
        {
            var effect = color_effects[i];
            effect.Enabled = i < layers.Count;
            if (effect.Enabled) (effect.To, effect.Amount) = (layers[i].lut_texture, layers[i].value);
        }
    }

    private void AddColorEffect()
    {
        var effect = (main_camera ??= Node).Add<ColorGrading>();
        effect.Enabled = false;
        color_effects.Add(effect);
    }
}
