namespace Hollowmere.Engine;

/// <summary>Writes files so that whoever stops the machine at any moment finds the old or the new one, never half of it.</summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string beside = path + ".new";
        WriteThrough(beside, content);
        File.Move(beside, path, overwrite: true);
    }

    /// <summary>Returns only when the disk has it all. A file that could not be finished is removed.</summary>
    public static void WriteThrough(string path, ReadOnlySpan<byte> content)
    {
        try
        {
            using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, 0);
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        catch
        {
            try { File.Delete(path); } catch (IOException) { }
            throw;
        }
    }
}
