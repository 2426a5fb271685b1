using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>A picture on the graphics card. It is read when first drawn, so that the game runs without a window too.</summary>
[Shared]
public sealed class Texture
{
    private readonly Func<uint> make;
    private uint id;
    private bool smooth;

    private Texture(string path, int width, int height, Func<uint> make) => (Path, Width, Height, this.make) = (path, width, height, make);

    public Texture(string path, int width, int height) : this(path, width, height, () => Read(path)) { }

    public string Path { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The whole picture as a source for drawing, right way up. Drawn pictures have their first row at the bottom, files at the top.</summary>
    public Rect Whole { get; private init; }

    /// <summary>One white pixel, for areas of one colour.</summary>
    public static Texture White { get; } = new("white", 1, 1, Rlgl.GetTextureIdDefault);

    /// <summary>Loud squares in place of a picture that is missing.</summary>
    public static Texture Missing { get; } = new("missing", 2, 2, Mark);

    /// <summary>A white disc, for pools of shade.</summary>
    internal static Texture Disc { get; } = new("disc", 32, 32, DrawDisc) { Whole = new(0, 0, 32, 32) };

    /// <summary>Reads the picture now, so that nobody waits for it when it is first drawn.</summary>
    public void Prepare()
    {
        if (Window.IsOpen) _ = Id;
    }

    internal uint Id
    {
        get
        {
            if (id == 0) id = make();
            else BeforeUse?.Invoke(id);
            return id;
        }
    }

    /// <summary>For pictures that change.</summary>
    internal Action<uint>? BeforeUse { get; set; }

    internal static void Register() => Resources.Room("textures", ".png", file => FromFile(file.Path));

    /// <summary>Reads only the size, which stands at the start of every PNG file.</summary>
    public static Texture FromFile(string path)
    {
        Span<byte> head = stackalloc byte[24];
        using var file = File.OpenRead(path);
        if (file.ReadAtLeast(head, 24, false) < 24 || head[1] != 'P' || head[2] != 'N' || head[3] != 'G')
            throw new InvalidDataException("this is no PNG picture");
        var (width, height) = (ReadInt(head[16..]), ReadInt(head[20..]));
        return new(path, width, height) { Whole = new(0, 0, width, height) };
    }

    /// <summary>A picture that the card itself draws.</summary>
    internal static Texture Drawn(uint id, int width, int height) => new("drawn", width, height, () => id) { Whole = new(0, height, width, -height) };

    /// <summary>A picture that the program makes when it is first drawn.</summary>
    internal static Texture Generated(string name, int width, int height, Func<uint> make) => new(name, width, height, make);

    /// <summary>From now on, what lies between its pixels is a mixture of them.</summary>
    public void Smooth()
    {
        if (smooth || !Raylib.IsWindowReady()) return;
        smooth = true;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }

    internal void Unload()
    {
        // Without the window its memory has gone already.
        if (id != 0 && Raylib.IsWindowReady()) Rlgl.UnloadTexture(id);
        (id, smooth) = (0, false);
    }

    /// <summary>The library gets the bytes: on Windows it finds no file whose path has an umlaut, as that of a player's folder may.</summary>
    internal static Image Unpack(string path)
    {
        try { return Raylib.LoadImageFromMemory(".png", File.ReadAllBytes(path)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return default; }
    }

    private static uint Read(string path)
    {
        var picture = ReadAhead.Take(path, Unpack);
        uint loaded = Raylib.LoadTextureFromImage(picture).Id;
        Raylib.UnloadImage(picture);
        if (loaded != 0) return loaded;
        Log.Error($"{path}: the picture is damaged or missing; its sprites show a mark.");
        return Missing.Id;
    }

    private static unsafe uint Mark()
    {
        uint* pixels = stackalloc uint[] { 0xffff00ff, 0xff201020, 0xff201020, 0xffff00ff };
        return Rlgl.LoadTexture(pixels, 2, 2, PixelFormat.UncompressedR8G8B8A8, 1);
    }

    private static unsafe uint DrawDisc()
    {
        uint* pixels = stackalloc uint[32 * 32];
        for (int i = 0; i < 32 * 32; i++)
        {
            float x = i % 32 - 15.5f, y = i / 32 - 15.5f;
            pixels[i] = x * x + y * y < 256 ? 0xffffffff : 0;
        }
        return Rlgl.LoadTexture(pixels, 32, 32, PixelFormat.UncompressedR8G8B8A8, 1);
    }

    private static int ReadInt(ReadOnlySpan<byte> from) => System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(from);
}
