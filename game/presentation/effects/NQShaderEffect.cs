using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Passes the camera's picture through a shader, whose values a derived class sets before each picture.</summary>
public abstract class NQShaderEffect : ImageEffect
{
    protected abstract void SetValues(ShaderValues mat);

    protected override bool Prepare(ShaderValues values)
    {
        if (Shader is null) return false;
        SetValues(values);
        return true;
    }
}
