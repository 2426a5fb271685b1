using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>A picture on the graphics card. It is read when first drawn, so that the game runs without a window too.</summary>
[Shared]
public sealed class Texture(string path, int width, int height)
{
    private Texture2D? loaded;

    public string Path { get; } = path;
    public int Width { get; } = width;
    public int Height { get; } = height;

    internal Texture2D Raylib => loaded ??= Raylib_cs.Raylib.LoadTexture(Path);

    /// <summary>Reads only the size, which stands at the start of every PNG file.</summary>
    public static Texture FromFile(string path)
    {
        Span<byte> head = stackalloc byte[24];
        using var file = File.OpenRead(path);
        if (file.ReadAtLeast(head, 24, false) < 24 || head[1] != 'P' || head[2] != 'N' || head[3] != 'G')
            throw new InvalidDataException("this is no PNG picture");
        return new(path, ReadInt(head[16..]), ReadInt(head[20..]));
    }

    private static int ReadInt(ReadOnlySpan<byte> from) => System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(from);
}
