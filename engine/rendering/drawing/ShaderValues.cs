/*
 * Holds named values in a list that Shader.Use walks at each draw. Numbers are widened to a
 * Vector4, and a shader sends them again only when Version differs from the one it last sent.
 */
using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>Named values for shaders: one shader's own, or the global ones that reach every shader that declares them.</summary>
public sealed class ShaderValues
{
    /// <summary>Numbers to send; a texture instead when there is one.</summary>
    internal record struct Entry(string Name, Vector4 Numbers, ShaderUniformDataType Type, Texture? Texture);

    /// <summary>
    /// Shaders remember uniform locations by index in this list, so entries are replaced in place,
    /// never removed or reordered.
    /// </summary>
    internal readonly List<Entry> Entries = [];

    public static ShaderValues Global { get; } = new();

    /// <summary>
    /// Starts at 1 because a newly compiled shader remembers 0, so its first use sends the numbers.
    /// </summary>
    internal int Version { get; private set; } = 1;

    public void Set(string name, float value) => Put(new(name, new(value, 0, 0, 0), ShaderUniformDataType.Float, null));
    public void Set(string name, Vector2 value) => Put(new(name, new(value, 0, 0), ShaderUniformDataType.Vec2, null));
    public void Set(string name, Vector3 value) => Put(new(name, new(value, 0), ShaderUniformDataType.Vec3, null));
    public void Set(string name, Vector4 value) => Put(new(name, value, ShaderUniformDataType.Vec4, null));
    public void Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));
    public void Set(string name, Texture value) => Put(new(name, default, ShaderUniformDataType.Sampler2D, value));

    private void Put(in Entry entry)
    {
        int at = 0;
        while (at < Entries.Count && Entries[at].Name != entry.Name) at++;
        if (at == Entries.Count) Entries.Add(entry);
        else if (Entries[at] == entry) return;
        else Entries[at] = entry;
        // An equal entry has returned already: setting 0.5 twice raises this once.
        Version++;
    }
}
