using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Two running games would write over each other's saves; only the first one holds this.</summary>
public static class SaveFolderLock
{
    private static FileStream? _held;

    /// <summary>False when another game is running. A folder that refuses the file itself is told of when saving fails.</summary>
    public static bool Take()
    {
        if (_held is not null) return true;
        var path = Path.Combine(UserData.Folder, "running.lock");
        try
        {
            Directory.CreateDirectory(UserData.Folder);
            _held = new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (UnauthorizedAccessException error)
        {
            Log.Warning(error.Message);
        }
        catch (IOException error)
        {
            Log.Warning($"Another game is running: {error.Message}");
            return false;
        }
        return true;
    }
}
