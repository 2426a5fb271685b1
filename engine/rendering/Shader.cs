/*
 * Builds a program from a fragment shader and the shared vertex stage, and loads it with its
 * values before drawing. Use is the way in: it compiles on the first call, enables the program,
 * then sends the view, the global values and the shader's own. Numbers stay in the program, so
 * they go out again only after a change, while textures are bound on each call.
 */
using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>
/// How pixels are coloured: a fragment shader of <c>content/shaders</c>, by the file's name, compiled when first used.
/// All of them share <c>sprite.vert</c>, whose outputs they can read.
/// </summary>
[Shared]
public sealed class Shader(string name, string fragmentFile)
{
    private static Shader? plain;

    /// <summary>
    /// Location i belongs to entry i of the matching ShaderValues, so entries must keep their index
    /// once they were sent.
    /// </summary>
    private readonly List<int> globalLocations = [];
    private readonly List<int> ownLocations = [];
    private int globalsSent, ownSent;
    private int viewX, viewY;
    private uint program;

    public string Name { get; } = name;

    /// <summary>This shader's own values; they win over the global ones.</summary>
    public ShaderValues Values { get; } = new();

    /// <summary>The shader of everything that asks for none.</summary>
    public static Shader Plain => plain ??= Resources.Load<Shader>("draw_sprite") ?? new("draw_sprite", "");

    internal static void Register() => Resources.Room("shaders", ".frag", file => new Shader(file.Name, file.Path));

    /// <summary>Makes this the shader of what is drawn next, with all its values.</summary>
    internal void Use(in Matrix3x2 view)
    {
        if (program == 0) Compile();
        Rlgl.EnableShader(program);
        // Each vector holds the factors of one output coordinate: x becomes x * M11 + y * M21 +
        // M31.
        Send(viewX, new(view.M11, view.M21, view.M31, 0), ShaderUniformDataType.Vec3);
        Send(viewY, new(view.M12, view.M22, view.M32, 0), ShaderUniformDataType.Vec3);
        int slot = 1;                               // slot 0 is the sprite's own picture
        bool globalsChanged = Send(ShaderValues.Global, globalLocations, ref globalsSent, ref slot, false);
        // Own values follow the global ones and are repeated when those were sent, since a global
        // of the same name has just overwritten them.
        Send(Values, ownLocations, ref ownSent, ref slot, globalsChanged);
        // Leaves the sprite's slot active, so that a texture enabled later doesn't replace the
        // last one bound here.
        Rlgl.ActiveTextureSlot(0);
    }

    private bool Send(ShaderValues values, List<int> locations, ref int sent, ref int slot, bool again)
    {
        bool changed = again || sent != values.Version;
        sent = values.Version;
        for (int i = 0; i < values.Entries.Count; i++)
        {
            var entry = values.Entries[i];
            if (i == locations.Count) locations.Add(Location(entry.Name));
            // The program has no uniform of this name; the entry is skipped and takes up no slot.
            if (locations[i] < 0) continue;
            if (entry.Texture is { } texture) Bind(locations[i], texture, slot++);
            else if (changed) Send(locations[i], entry.Numbers, entry.Type);
        }
        return changed;
    }

    private static unsafe void Bind(int location, Texture texture, int slot)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture.Id);
        // A sampler is given the number of its slot, not the texture's id.
        Rlgl.SetUniform(location, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    private static unsafe void Send(int location, Vector4 value, ShaderUniformDataType type) => Rlgl.SetUniform(location, &value, (int)type, 1);

    private unsafe int Location(string uniform)
    {
        // One byte more than the name, for the zero that ends a C string.
        Span<byte> text = stackalloc byte[uniform.Length + 1];
        System.Text.Encoding.ASCII.GetBytes(uniform, text);
        fixed (byte* start = text) return Rlgl.GetLocationUniform(program, (sbyte*)start);
    }

    private void Compile()
    {
        string vertexFile = Path.Combine(Resources.Root, "shaders", "sprite.vert");
        bool found = File.Exists(vertexFile) && File.Exists(fragmentFile);
        if (found) program = Raylib.LoadShaderFromMemory(File.ReadAllText(vertexFile), File.ReadAllText(fragmentFile)).Id;
        // A failed compilation can also yield the default shader's id, so both values count as
        // failure.
        if (program == 0 || program == Rlgl.GetShaderIdDefault())
        {
            Log.Error($"{fragmentFile}: the shader \"{Name}\" {(found ? "does not compile" : "is missing")}; its sprites are drawn plainly.");
            // The plain shader can't borrow from itself: with no program yet, Ready would call
            // Compile again without end.
            if (!ReferenceEquals(this, Plain)) program = Plain.Ready();
        }
        viewX = Location("viewX");
        viewY = Location("viewY");
    }

    private uint Ready()
    {
        if (program == 0) Compile();
        return program;
    }
}
