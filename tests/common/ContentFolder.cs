/*
 * Points the engine's Resources at a temporary folder and gathers log messages until disposed.
 * Both Resources.Root and Log.Written are static, so only one instance should live at a time, and
 * Dispose must run to detach the listener and delete the folder.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests.Common;

/// <summary>Content of a test's own, in place of the game's, and all that is complained about meanwhile.</summary>
internal sealed class ContentFolder : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("hollowmere-content-").FullName;

    public ContentFolder()
    {
        Resources.Root = folder;
        Log.Written += Listen;
    }

    public List<string> Errors { get; } = [];
    public List<string> ErrorsAndWarnings { get; } = [];

    public void Write(string name, string text) => File.WriteAllText(Place(name), text);

    public void Write(string name, byte[] bytes) => File.WriteAllBytes(Place(name), bytes);

    public void Dispose()
    {
        Log.Written -= Listen;
        Resources.Root = null!;
        Directory.Delete(folder, true);
    }

    private string Place(string name)
    {
        string path = Path.Combine(folder, name);
        // Names may hold subfolders, which must exist before a file is written.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    private void Listen(string text, LogLevel level, string? stack)
    {
        // An error lands in both lists.
        if (level == LogLevel.Error) Errors.Add(text);
        if (level != LogLevel.Information) ErrorsAndWarnings.Add(text);
    }
}
