using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>Collects quads and hands them to the graphics card: one upload a flush, one draw call for each run of one texture.</summary>
internal sealed class QuadBuffer
{
    private const int Capacity = 16384;             // 16-bit indices reach four corners of each
    private const int CornerSize = 44;

    private readonly struct Vertex(in Corner corner, Vector2 standing)
    {
        public readonly Corner Corner = corner;
        public readonly Vector2 Standing = standing;
    }

    private readonly Vertex[] vertices = GC.AllocateUninitializedArray<Vertex>(Capacity * 4, pinned: true);
    private readonly List<(uint Texture, int End)> runs = [];
    private int first, end;                         // the quads not drawn yet; those before them may still be in use by the card
    private uint vertexArray, vertexBuffer;

    public Vector2 Standing;

    public long DrawCalls { get; private set; }

    /// <summary>A clipped quad can become three.</summary>
    public bool IsFull => end + 4 > Capacity;

    public void Add(uint texture, in Corner a, in Corner b, in Corner c, in Corner d)
    {
        int at = end++ * 4;
        vertices[at] = new(a, Standing);
        vertices[at + 1] = new(b, Standing);
        vertices[at + 2] = new(c, Standing);
        vertices[at + 3] = new(d, Standing);
        if (runs.Count > 0 && runs[^1].Texture == texture) runs[^1] = (texture, end);
        else runs.Add((texture, end));
    }

    public unsafe void Draw(Shader shader, in Matrix3x2 view, Blend blend)
    {
        if (end == first) return;
        if (vertexArray == 0) Create();
        fixed (Vertex* start = &vertices[first * 4])
            Rlgl.UpdateVertexBuffer(vertexBuffer, start, (end - first) * 4 * CornerSize, first * 4 * CornerSize);
        Mix(blend);                                 // first: it makes Raylib draw its own batch, which lets go of the shader
        shader.Use(view);
        Rlgl.DisableBackfaceCulling();              // mirrored sprites turn their backs
        Rlgl.EnableVertexArray(vertexArray);
        foreach (var (texture, runEnd) in runs)
        {
            Rlgl.EnableTexture(texture);
            Rlgl.DrawVertexArrayElements(first * 6, (runEnd - first) * 6, null);
            first = runEnd;
            DrawCalls++;
        }
        runs.Clear();
        Rlgl.DisableVertexArray();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableShader();
        if (end > Capacity * 3 / 4) first = end = 0;
    }

    private static void Mix(Blend blend)
    {
        switch (blend)
        {
            // Alpha adds up by itself, so that a picture drawn on a clear ground keeps its edges.
            case Blend.Normal: Factors(Rlgl.SRC_ALPHA, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD); break;
            case Blend.Add: Factors(Rlgl.SRC_ALPHA, Rlgl.ONE, Rlgl.FUNC_ADD); break;
            case Blend.Multiply: Factors(Rlgl.DST_COLOR, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD); break;
            case Blend.Replace: Rlgl.DisableColorBlend(); break;
            case Blend.Strongest: Factors(Rlgl.ONE, Rlgl.ONE, Rlgl.MAX); break;
        }
    }

    private static void Factors(int source, int target, int equation)
    {
        Rlgl.SetBlendFactorsSeparate(source, target, Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA, equation, equation);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    private unsafe void Create()
    {
        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        vertexBuffer = Rlgl.LoadVertexBuffer(null, Capacity * 4 * CornerSize, true);
        Attribute(0, 2, Rlgl.FLOAT, false, 0);
        Attribute(1, 2, Rlgl.FLOAT, false, 8);
        Attribute(2, 4, Rlgl.UNSIGNED_BYTE, true, 16);
        Attribute(3, 4, Rlgl.FLOAT, false, 20);
        Attribute(4, 2, Rlgl.FLOAT, false, 36);
        var indices = new ushort[Capacity * 6];
        for (int i = 0; i < Capacity; i++)
        {
            ReadOnlySpan<int> two = [0, 1, 2, 0, 2, 3];
            for (int k = 0; k < 6; k++) indices[i * 6 + k] = (ushort)(i * 4 + two[k]);
        }
        fixed (ushort* start = indices) Rlgl.LoadVertexBufferElement(start, indices.Length * 2, false);
        Rlgl.DisableVertexArray();
    }

    private static void Attribute(uint index, int count, int type, bool normalized, int offset)
    {
        Rlgl.SetVertexAttribute(index, count, type, normalized, CornerSize, offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
