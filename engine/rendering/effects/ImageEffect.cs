namespace Hollowmere.Engine;

/// <summary>
/// Passes the finished picture of the camera beside it through a shader. Several work one after the other, in their
/// order on the node. Derive from it to set values of your own.
/// </summary>
public class ImageEffect : Behaviour
{
    public Shader? Shader;

    /// <summary>Comes before each picture: set the shader's values here. False leaves the picture as it is.</summary>
    protected internal virtual bool Prepare(ShaderValues values) => true;
}
