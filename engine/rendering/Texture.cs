using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>A picture on the graphics card. It is read when first drawn, so that the game runs without a window too.</summary>
[Shared]
public sealed class Texture(string path, int width, int height)
{
    private uint id;

    public string Path { get; } = path;
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>A picture that is already on the card, such as a render target's.</summary>
    internal Texture(string name, Texture2D loaded) : this(name, loaded.Width, loaded.Height) => id = loaded.Id;

    /// <summary>One white pixel, for areas of one colour.</summary>
    public static Texture White { get; } = new("white", 1, 1);

    internal uint Id => id != 0 ? id : id = Read();

    /// <summary>Reads only the size, which stands at the start of every PNG file.</summary>
    public static Texture FromFile(string path)
    {
        Span<byte> head = stackalloc byte[24];
        using var file = File.OpenRead(path);
        if (file.ReadAtLeast(head, 24, false) < 24 || head[1] != 'P' || head[2] != 'N' || head[3] != 'G')
            throw new InvalidDataException("this is no PNG picture");
        return new(path, ReadInt(head[16..]), ReadInt(head[20..]));
    }

    private uint Read()
    {
        if (ReferenceEquals(this, White)) return Rlgl.GetTextureIdDefault();
        uint loaded = Raylib.LoadTexture(Path).Id;
        if (loaded != 0) return loaded;
        Log.Error($"{Path}: the picture is damaged or missing; its sprites show a mark.");
        return Mark();
    }

    /// <summary>Four loud squares that nobody overlooks.</summary>
    private static unsafe uint Mark()
    {
        uint* pixels = stackalloc uint[] { 0xffff00ff, 0xff201020, 0xff201020, 0xffff00ff };
        return Rlgl.LoadTexture(pixels, 2, 2, PixelFormat.UncompressedR8G8B8A8, 1);
    }

    private static int ReadInt(ReadOnlySpan<byte> from) => System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(from);
}
