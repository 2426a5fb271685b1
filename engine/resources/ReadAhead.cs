using System.Collections.Concurrent;

namespace Hollowmere.Engine;

/// <summary>Reads files on two threads while the window opens, so that the first frames need not.</summary>
internal static class ReadAhead
{
    private const int Readers = 2;

    private static readonly ConcurrentDictionary<string, Lazy<object?>> Files = [];

    public static void Begin(IEnumerable<(string Path, Func<string, object?> Read)> files)
    {
        var order = new List<Lazy<object?>>();
        foreach (var (path, read) in files) order.Add(Files[path] = new(() => read(path)));
        int next = -1;
        for (int i = 0; i < Readers; i++)
            Task.Run(() =>
            {
                for (int at; (at = Interlocked.Increment(ref next)) < order.Count;) Read(order[at]);
            });
    }

    /// <summary>Hands out what was read, once. A file that has not had its turn yet is read here and now, as one is that nobody has begun.</summary>
    public static T Take<T>(string path, Func<string, T> read) => Files.TryRemove(path, out var file) ? (T)file.Value! : read(path);

    private static void Read(Lazy<object?> file)
    {
        try { _ = file.Value; }
        catch { }                           // whoever takes it meets the mistake again, and reports it
    }
}
