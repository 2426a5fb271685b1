using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>
/// How pixels are coloured: a fragment shader of <c>content/shaders</c>, by the file's name, compiled when first used.
/// All of them begin with <c>common.glsl</c>, which tells what they can read and how they show their colour.
/// </summary>
[Shared]
public sealed class Shader(string name, string fragmentFile)
{
    private static readonly Dictionary<string, string> Defined = [];
    private static int definitions;

    private readonly List<int> globalLocations = [];
    private readonly List<int> ownLocations = [];
    private readonly Dictionary<string, Shader> variants = [];
    private int globalsSent, ownSent;
    private int viewX, viewY;
    private uint program;
    private int compiledFor;
    private string source = "", ownWord = "";

    public string Name { get; } = name;

    /// <summary>This shader's own values; they win over the global ones.</summary>
    public ShaderValues Values { get; } = new();

    internal bool IsCompiled => program != 0 && compiledFor == definitions;

    /// <summary>The shader of everything that asks for none.</summary>
    public static Shader Plain => Named("draw_sprite");

    /// <summary>One of the engine's own shaders.</summary>
    public static Shader Named(string name) => Resources.Load(name) as Shader ?? Missing;

    private static readonly Shader Missing = new("missing", "");

    /// <summary>Defines a word for the shaders that ask for it; they are compiled anew. So a weak device does only what it shows.</summary>
    public static void Define(string word, string value)
    {
        if (Defined.TryGetValue(word, out string? before) && before == value) return;
        Defined[word] = value;
        definitions++;
    }

    /// <summary>The same shader, with values of its own.</summary>
    public Shader Copy() => new(Name, fragmentFile);

    /// <summary>The same with one more word defined, compiled apart: for what only some pictures need, so that the others do without the work.</summary>
    internal Shader With(string word)
    {
        if (!variants.TryGetValue(word, out var variant)) variants[word] = variant = new(Name, fragmentFile) { ownWord = word };
        return variant;
    }

    internal static void Register() => Resources.Room("shaders", ".frag", file => new Shader(file.Name, file.Path));

    /// <summary>Makes this the shader of what is drawn next, with all its values.</summary>
    internal void Use(in Matrix3x2 view)
    {
        if (!IsCompiled) Compile();
        Rlgl.EnableShader(program);
        Send(viewX, new(view.M11, view.M21, view.M31, 0), ShaderUniformDataType.Vec3);
        Send(viewY, new(view.M12, view.M22, view.M32, 0), ShaderUniformDataType.Vec3);
        int slot = 1;                               // slot 0 is the sprite's own picture
        bool globalsChanged = Send(ShaderValues.Global, globalLocations, ref globalsSent, ref slot, false);
        Send(Values, ownLocations, ref ownSent, ref slot, globalsChanged);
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
        Rlgl.SetUniform(location, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    private static unsafe void Send(int location, Vector4 value, ShaderUniformDataType type) => Rlgl.SetUniform(location, &value, (int)type, 1);

    private unsafe int Location(string uniform)
    {
        Span<byte> text = stackalloc byte[uniform.Length + 1];
        System.Text.Encoding.ASCII.GetBytes(uniform, text);
        fixed (byte* start = text) return Rlgl.GetLocationUniform(program, (sbyte*)start);
    }

    private void Compile()
    {
        compiledFor = definitions;
        uint before = program;
        program = Build();
        if (program != 0 && program == before) return;
        if (before != 0) Rlgl.UnloadShaderProgram(before);
        globalLocations.Clear();
        ownLocations.Clear();
        globalsSent = ownSent = 0;
        if (program == 0)
        {
            Log.Error($"{fragmentFile}: the shader \"{Name}\" is missing or does not compile; its sprites are drawn plainly.");
            program = Raylib.LoadShaderFromMemory(LastVertex, LastFragment).Id;
        }
        viewX = Location("viewX");
        viewY = Location("viewY");
    }

    private uint Build()
    {
        string folder = Path.Combine(Resources.Root, "shaders");
        string vertex = Path.Combine(folder, "sprite.vert"), common = Path.Combine(folder, "common.glsl");
        if (!File.Exists(vertex) || !File.Exists(common) || !File.Exists(fragmentFile)) return 0;
        // The line count begins again, so that the compiler's messages fit the file.
        string fragment = File.ReadAllText(fragmentFile), own = ownWord == "" ? "" : $"\n#define {ownWord}";
        string whole = Begin(File.ReadAllText(common), fragment) + own + "\n#line 1\n" + fragment;
        if (whole == source) return program;
        source = whole;
        uint built = Raylib.LoadShaderFromMemory(File.ReadAllText(vertex), whole).Id;
        Log.Info($"Shader compiled: {Name} {ownWord}");
        return built == Rlgl.GetShaderIdDefault() ? 0 : built;
    }

    /// <summary>Only those that the shader asks for. The first line tells the version and must stay the first.</summary>
    private static string Begin(string common, string fragment)
    {
        foreach (var (word, value) in Defined) if (fragment.Contains(word)) common = common.Insert(common.IndexOf('\n') + 1, $"#define {word} {value}\n");
        return common;
    }

    // What still draws when the content's shaders are gone.
    private const string LastVertex = """
        #version 330
        layout(location = 0) in vec2 position; layout(location = 1) in vec2 uv; layout(location = 2) in vec4 tint;
        uniform vec3 viewX, viewY; out vec2 at; out vec4 color;
        void main() { at = uv; color = tint; gl_Position = vec4(dot(viewX, vec3(position, 1)), dot(viewY, vec3(position, 1)), 0, 1); }
        """;
    private const string LastFragment = """
        #version 330
        in vec2 at; in vec4 color; uniform sampler2D picture; out vec4 result;
        void main() { result = texture(picture, at) * color; }
        """;
}
