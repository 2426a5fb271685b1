/*
 * Keeps each game under a slot name in the user's folder, as game data with a summary beside it.
 * ReadSaveSlots builds the list that GetNewSlotFilename later checks along with the disk. SaveGame
 * and LoadGame do their file work a frame later, while listing and deleting run before the call
 * returns. A failed save answers with null; a failed load or deletion shows a dialog and does not
 * call back.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Listing, saving, loading and deleting games. File work begins a tick after the request and answers by callback.
public static partial class PlatformSpecific
{
    public delegate void OnCompleteReadSaveSlotsDelegate(List<SaveSlotData> slots);
    public delegate void OnSaveCompleteDelegate(SaveSlotData? slot);
    public delegate void OnGameLoadedDelegate(GameSave save);
    public delegate void OnCompleteDelegate();

    private const int MAX_SLOTS = 1001;

    /// <summary>The result of the last listing.</summary>
    public static List<SaveSlotData> slots { get; private set; } = [];

    public static string GetSaveFolder() => UserData.Folder + "/";

    private static SaveFiles FilesOf(string name) => new(UserData.Folder, name);

    /// <summary>A game whose summary is missing or damaged is listed by its name alone.</summary>
    public static void ReadSaveSlots(OnCompleteReadSaveSlotsDelegate on_complete)
    {
        // A new list, so one handed out by an earlier listing is not changed.
        slots = [];
        if (Directory.Exists(UserData.Folder))
        {
            // Summaries go first, because AddSlot ignores a name it already has. A damaged summary
            // gives null and is skipped, which leaves the name free for the second pass to add
            // with an empty summary.
            foreach (var path in Directory.EnumerateFiles(UserData.Folder, "*.info")) AddSlot(path, ReadSummary(path));
            foreach (var path in Directory.EnumerateFiles(UserData.Folder, "*.dat")) AddSlot(path, new());
        }
        on_complete(slots);
    }

    public static string? GetNewSlotFilename()
    {
        // Takes the lowest free number: with 1, 2 and 4 in use the answer is "3". The disk is
        // asked too, since the list may be older than the files. Null means that all 1001 names
        // are taken.
        for (var i = 1; i <= MAX_SLOTS; i++)
        {
            var name = i.ToString();
            if (!slots.Exists(slot => slot.filename_no_extension == name) && !FilesOf(name).Exist()) return name;
        }
        Log.Error("GetNewSlotFilename: too many iterations");
        return null;
    }

    /// <summary>Saves into a slot, or into a new one. The callback gets the slot, or nothing when the game was not saved.</summary>
    public static void SaveGame(SaveSlotData? slot, GameSave save, OnSaveCompleteDelegate on_complete)
    {
        // A guest writes nothing and gets the answer at once, without the frame's delay.
        if (CustomNetworkManager.is_guest)
        {
            on_complete(null);
            return;
        }
        var filename = slot?.filename_no_extension ?? "null";
        Log.Info($"SaveGame, slot = {slot}, filename = {filename}");
        Journal.Mark("save", $"started: {filename}");
        // A known slot is described now, at the moment of the request; a new one gets its
        // description in CreateSlot a frame later.
        if (slot != null)
        {
            ShowDiskAccessIndicator(DiskOperationType.Save, true);
            Describe(slot);
        }
        DelayByOneFrame(() =>
        {
            // If no name is free the new slot's filename is empty. SaveSlotInfoAndData then
            // refuses it, and the callback gets null.
            slot ??= CreateSlot(save);
            var saved = SaveSlotInfoAndData(slot, save);
            ShowDiskAccessIndicator(DiskOperationType.Save, false);
            Journal.Mark("save", $"{(saved ? "completed" : "failed")}: {slot.filename_no_extension}");
            if (saved) RunningGame.OnSafe();
            on_complete(saved ? slot : null);
        });
    }

    /// <summary>A summary that fails is no reason not to save.</summary>
    private static void Describe(SaveSlotData slot)
    {
        try
        {
            slot.PrepareForSave();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"describing the game of slot {slot}");
        }
    }

    /// <summary>The game goes first: a summary never promises what is not there.</summary>
    public static bool SaveSlotInfoAndData(SaveSlotData slot, GameSave save)
    {
        if (string.IsNullOrEmpty(slot.filename_no_extension))
        {
            Log.Error("SaveSlotData: Can't save without a slot filename");
            return false;
        }
        var files = FilesOf(slot.filename_no_extension);
        // Covers everything from preparing the game to writing the summary: an exception in any
        // step is shown to the player and gives false.
        try
        {
            save.PrepareForSave();
            // Beside the game, which goes on; tests would wait for it.
            if (FrameLoop.KeepsPace) GC.Collect(GC.MaxGeneration, GCCollectionMode.Default, blocking: false);
            Log.Info("Serializing save...");
            var bytes = save.ToBinary();
            Log.Info($"Serialized length: {bytes.Length}");
            Directory.CreateDirectory(UserData.Folder);
            files.WriteData(bytes);
            SafeFile.Write(files.info, System.Text.Encoding.UTF8.GetBytes(slot.ToJSON()));
            return true;
        }
        catch (Exception error)
        {
            ReportFailure("save_failed", error);
            return false;
        }
    }

    /// <summary>Loads the last good game of a slot. Without one the player reads why and is back in the main menu.</summary>
    public static void LoadGame(SaveSlotData slot, OnGameLoadedDelegate callback)
    {
        Log.Info($"Load game, slot = {slot}");
        Journal.Mark("load", $"started: {slot.filename_no_extension}");
        DelayByOneFrame(() =>
        {
            // When no file exists trouble stays null, and the journal then says "file not found"
            // instead of naming an exception.
            if (ReadLastGoodSave(slot.filename_no_extension, out var trouble) is not { } save)
            {
                Journal.Mark("load", $"failed: {trouble?.GetType().Name ?? "file not found"}");
                ShowLoadError();
                return;
            }
            // The slot is linked and made current before the callback, which can rely on both. A
            // failed load has returned by now and leaves save_slot as it was.
            slot.linked_save = save;
            MainGame.me.save_slot = slot;
            Journal.Mark("load", $"completed: {slot.filename_no_extension}");
            callback(save);
        });
    }

    public static void DeleteSlot(SaveSlotData slot, OnCompleteDelegate on_complete)
    {
        Log.Info($"DeleteSlot, slot = {slot}");
        try
        {
            // Only file and access errors are reported here; others go up to the caller. After a
            // reported one on_complete is not called.
            FilesOf(slot.filename_no_extension).Delete();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            ReportFailure("delete_failed", error);
            return;
        }
        on_complete();
    }

    private static SaveSlotData CreateSlot(GameSave save)
    {
        // The empty name stands for "none free" and is turned down when saving.
        var slot = new SaveSlotData { filename_no_extension = GetNewSlotFilename() ?? "", linked_save = save };
        if (MainGame.game_started) Describe(slot);          // the disk was full until now
        else slot.StampTime();                              // a new game has nothing else to be known by
        Log.Info($"Created a new save filename = {slot.filename_no_extension}");
        return slot;
    }

    private static void AddSlot(string path, SaveSlotData? slot)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        // Null comes from an unreadable summary. For a name found twice the first entry stays,
        // which is the one with the summary.
        if (slot == null || slots.Exists(known => known.filename_no_extension == name)) return;
        slot.filename_no_extension = name;
        // Taken from the file that listed the slot, whatever time its summary holds.
        slot.saved_at = File.GetLastWriteTimeUtc(path);
        slots.Add(slot);
    }

    private static SaveSlotData? ReadSummary(string path)
    {
        try
        {
            return SaveSlotData.FromJSON(System.Text.Encoding.UTF8.GetString(SafeFile.Read(path)));
        }
        catch (Exception error)
        {
            Log.Warning($"Error reading savegame information, file: {path}\n{error.Message}");
            return null;
        }
    }

    /// <param name="trouble">What is wrong with the newest file, if there is any.</param>
    private static GameSave? ReadLastGoodSave(string name, out Exception? trouble)
    {
        trouble = null;
        // The first candidate that can be read wins; missing and damaged ones are passed over.
        foreach (var path in FilesOf(name).Candidates)
        {
            if (!File.Exists(path) || ReadSave(path, ref trouble) is not { } save) continue;
            // Anything but the main data file is a backup, so the player is told which file was
            // used and when it was written.
            if (path != FilesOf(name).data) RunningGame.TellPlayer(NQL.L("save_from_backup", Path.GetFileName(path), NQL.DateAndTime(File.GetLastWriteTime(path))));
            return save;
        }
        // Reached also when files exist but none can be read; trouble is then set.
        Log.Error($"Save file not found: {FilesOf(name).data}");
        return null;
    }

    private static GameSave? ReadSave(string path, ref Exception? trouble)
    {
        try
        {
            return GameSave.FromBinary(SafeFile.Read(path));
        }
        catch (Exception error)
        {
            Log.Warning($"Error reading save file {path}\n{error.Message}");
            // Keeps the first error, so a damaged backup does not hide what was wrong with the
            // file tried before it.
            trouble ??= error;
            return null;
        }
    }

    public static void ShowLoadError()
    {
        // The loading screen must go and the title scene come back first, as the dialog opens over
        // them. The menu follows only after OK, with its music started anew.
        LoadingGUI.HideImmediate();
        LoadingGUI.ShowBlackBackground(false, animated: false);
        TitleScreen.Show();
        var message = $"{NQL.L("LoadErrorPrompt header")}\n\n{NQL.L("LoadErrorPrompt body")}";
        GUIElements.me?.dialog?.OpenOK(message, () => GUIElements.me.main_menu?.Open(switch_music: true));
    }

    /// <summary>The player reads what happened, the log why.</summary>
    private static void ReportFailure(string text_id, Exception error)
    {
        // The same id marks the log entry and selects the dialog's text. Without a GUI only the
        // log gets it.
        Log.Error($"{text_id}: {error.Message}");
        GUIElements.me?.dialog?.OpenOK(text_id);
    }
}
