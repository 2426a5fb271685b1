using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>The drawn frame as a file.</summary>
internal static class Screenshot
{
    /// <summary>A brighter pixel than this is something to see.</summary>
    private const int Dark = 12;

    /// <summary>Writes the picture; false when next to nothing is on it.</summary>
    public static unsafe bool Take(string path)
    {
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromScreen();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        Raylib.ExportImage(image, path);
        var pixels = new Span<byte>(image.Data, image.Width * image.Height * 4);
        int seen = 0;
        for (int i = 0; i < pixels.Length; i += 4) if (Math.Max(pixels[i], Math.Max(pixels[i + 1], pixels[i + 2])) > Dark) seen++;
        Raylib.UnloadImage(image);
        return seen > pixels.Length / 4 / 200;
    }
}
