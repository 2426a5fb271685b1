using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Two running games would write over each other's saves; only the first that lists them holds this. Who merely visits
/// somebody's world writes none.
/// </summary>
public static class SaveFolderLock
{
    /// <summary>A long game takes this much, with its backups.</summary>
    private const int ROOM_FOR_A_SAVE = 2 << 20;

    private static FileStream? _held;

    /// <summary>What the player should know before he plays for hours: the saves have no room, or another game writes them too.</summary>
    public static string? FindTrouble()
    {
        if (_held is not null) return null;
        if (!CanWrite()) return NQL.L("saves_cannot_be_written", UserData.Folder);
        try
        {
            _held = new(Path.Combine(UserData.Folder, "running.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (UnauthorizedAccessException error)
        {
            Log.Warning(error.Message);
        }
        catch (IOException error)
        {
            Log.Warning($"Another game is running: {error.Message}");
            return NQL.L("second_game_runs");
        }
        return null;
    }

    private static bool CanWrite()
    {
        try
        {
            Directory.CreateDirectory(UserData.Folder);
            var trial = Path.Combine(UserData.Folder, $"trial-{Environment.ProcessId}");
            using var file = new FileStream(trial, FileMode.Create, FileAccess.Write, FileShare.None, 0, FileOptions.DeleteOnClose);
            file.Write(new byte[ROOM_FOR_A_SAVE]);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning(error.Message);
            return false;
        }
    }
}
