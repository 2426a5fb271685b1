namespace Hollowmere.Engine;

/// <summary>Writes files so that whoever stops the machine at any moment finds the old or the new one, never half of it.</summary>
public static class SafeFile
{
    private const double Patience = 1;

    /// <summary>Windows has two words for a full disk.</summary>
    private const int DiskFull = unchecked((int)0x80070070), HandleDiskFull = unchecked((int)0x80070027);

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string beside = path + ".new";
        WriteThrough(beside, content);
        Move(beside, path);
    }

    /// <summary>Whoever can't read a file for a moment shall not take it for damaged.</summary>
    public static byte[] Read(string path) => Patiently(() => File.ReadAllBytes(path));

    /// <summary>Takes the other's place.</summary>
    public static void Move(string from, string to) => Patiently(() =>
    {
        File.Move(from, to, overwrite: true);
        return to;
    });

    /// <summary>Returns only when the disk has it all. A file that could not be finished is removed.</summary>
    public static void WriteThrough(string path, ReadOnlySpan<byte> content)
    {
        try
        {
            using var file = Patiently(() => new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, 0));
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        catch
        {
            try { File.Delete(path); } catch (IOException) { }
            throw;
        }
    }

    /// <summary>On Windows a virus scanner looks into each new file, and until it has done so nobody else can write or move it; some don't even let others read. A full disk stays full.</summary>
    private static T Patiently<T>(Func<T> work)
    {
        for (double end = Time.Real + Patience; ; Thread.Sleep(10))
        {
            try { return work(); }
            catch (Exception error) when (OperatingSystem.IsWindows() && error is IOException { HResult: not (DiskFull or HandleDiskFull) } or UnauthorizedAccessException && Time.Real < end) { }
        }
    }
}
