using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The files of one save slot. A new game is written beside the old one and takes its place when it is complete, so at
/// any moment at least one of <see cref="Candidates"/> is a whole game.
/// </summary>
public readonly struct SaveFiles(string folder, string name)
{
    private readonly string _path = Path.Combine(folder, name);

    public string info => _path + ".info";
    public string data => _path + ".dat";
    private string unfinished => data + ".new";
    private string backup_1 => data + ".backup.1";
    private string backup_2 => data + ".backup.2";

    /// <summary>Where the last good game can be, the newest first.</summary>
    public string[] Candidates => [data, unfinished, backup_1, backup_2];

    public bool Exist() => File.Exists(info) || Array.Exists(Candidates, File.Exists);

    public void WriteData(byte[] bytes)
    {
        // Stopped between the renames, the last save still lies here and is the newest good one.
        if (!File.Exists(data) && File.Exists(unfinished)) SafeFile.Move(unfinished, data);
        SafeFile.WriteThrough(unfinished, bytes);
        if (File.Exists(backup_1)) SafeFile.Move(backup_1, backup_2);
        if (File.Exists(data)) SafeFile.Move(data, backup_1);
        SafeFile.Move(unfinished, data);
    }

    /// <summary>The backups stay.</summary>
    public void Delete()
    {
        File.Delete(data);
        File.Delete(info);
    }
}
