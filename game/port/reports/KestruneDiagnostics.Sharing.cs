using System.Globalization;
using System.IO.Compression;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

// Files that the player may send to somebody. There is nobody here to send them for him, so he reads where they lie.
public static partial class KestruneDiagnostics
{
    public const string ShareFolder = "kestrune-diagnostics";

    /// <summary>Packs a saved game. Whoever asks for it tells the player when it fails.</summary>
    public static void ShareSave(SaveSlotData? slot)
    {
        string archive = NewSharePath("Kestrune-QH1-save", ".zip");
        CreateSaveArchive(PlatformSpecific.GetSaveFolder(), slot?.filename_no_extension, archive);
        TellWhere();
    }

    public static void CreateSaveArchive(string saveFolder, string? slot, string archive)
    {
        if (string.IsNullOrWhiteSpace(slot) || slot is "." or ".." || slot.AsSpan().ContainsAny('/', '\\', ':') || slot != Path.GetFileName(slot))
            throw new ArgumentException("Invalid save slot.", nameof(slot));
        string path = Path.Combine(saveFolder, slot);
        using var info = File.OpenRead(path + ".info");
        using var data = File.OpenRead(path + ".dat");
        if (info.Length == 0 || data.Length == 0) throw new InvalidDataException("The selected save is incomplete.");
        using var file = new FileStream(archive, FileMode.CreateNew, FileAccess.Write, FileShare.None);
        using var zip = new ZipArchive(file, ZipArchiveMode.Create);
        Pack(info, slot + ".info");
        Pack(data, slot + ".dat");

        void Pack(FileStream from, string name)
        {
            using var entry = zip.CreateEntry(name, CompressionLevel.Fastest).Open();
            from.CopyTo(entry);
        }
    }

    /// <summary>Two files of the same moment have different names.</summary>
    private static string NewSharePath(string name, string extension)
    {
        string folder = Directory.CreateDirectory(Path.Combine(UserData.Folder, ShareFolder)).FullName;
        return Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{name}-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}-{Guid.NewGuid().ToString("N")[..8]}{extension}"));
    }

    /// <summary>In lines of their own, as no message is wide enough for the whole path.</summary>
    private static void TellWhere() => GUIElements.me.dialog.OpenOK(
        $"{AndroidPortText.Get("O arquivo está nesta pasta:", "The file is in this folder:")}\n{UserData.Folder}{Path.DirectorySeparatorChar}\n{ShareFolder}");
}
