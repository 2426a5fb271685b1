using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Hands its sprite's shader a second picture, which tells how the surface lies.</summary>
public sealed class NormalMapSprite : MaterialPropertyModifier
{
    /// <summary>A batch can hold only one such picture, so each gets a shader of its own.</summary>
    private static readonly Dictionary<(string, Texture), Shader> _shaders = [];

    public Texture? normal_map;

    public override void UpdateRenderer()
    {
        if (normal_map is null || Get<SpriteView>() is not { Shader: { } shader } view) return;
        if (!_shaders.TryGetValue((shader.Name, normal_map), out var own))
        {
            own = _shaders[(shader.Name, normal_map)] = shader.Copy();
            own.Values.Set("_NormalDepth", normal_map);
        }
        view.Shader = own;
    }
}
