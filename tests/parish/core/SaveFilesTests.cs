/*
 * Checks that saved games outlast damage, full disks and sudden ends. Save and Load wrap the calls
 * of PlatformSpecific, which answer through callbacks, and run frames until the answer is in. The
 * tests then delete, damage or rename files in the user folder and look at which day loads, as the
 * day tells one save from another. The last test starts a separate program that saves again and
 * again, and kills it at different moments.
 */
using System.Diagnostics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class SaveFilesTests
{
    public SaveFilesTests()
    {
        FreshGame.Begin();
        var stage = Node.Create("stage");
        // The stage is inactive before MainGame is added; the tests need the object and its save,
        // not a running game.
        stage.SetActive(false);
        MainGame.me = stage.Add<MainGame>();
    }

    private static SaveSlotData? Save(SaveSlotData? slot, int day)
    {
        // A null answer means that saving failed, so a separate flag tells whether the callback
        // has come.
        SaveSlotData? answer = null;
        bool answered = false;
        PlatformSpecific.SaveGame(slot, new GameSave { day = day }, saved => (answer, answered) = (saved, true));
        Assert.True(Headless.Until(() => answered, 1));
        return answer;
    }

    /// <summary>The day of the loaded game; 0 when there was none to load.</summary>
    private static int Load(string name)
    {
        int day = 0;
        PlatformSpecific.LoadGame(new() { filename_no_extension = name }, save => day = save.day);
        Headless.Frames(5);
        return day;
    }

    private static string[] Files => [.. Directory.GetFiles(UserData.Folder).Select(f => Path.GetFileName(f)!).Order(StringComparer.Ordinal)];

    private static string In(string file) => Path.Combine(UserData.Folder, file);

    [Fact]
    public void Each_save_keeps_the_two_before_it()
    {
        var slot = Save(null, 1)!;
        Assert.Equal(["1.dat", "1.info"], Files);
        // Each save moves the older ones back by one: after day 4 the backups hold days 3 and 2,
        // and day 1 is gone.
        for (int day = 2; day <= 4; day++) Assert.Same(slot, Save(slot, day));
        Assert.Equal(["1.dat", "1.dat.backup.1", "1.dat.backup.2", "1.info"], Files);
        Assert.Equal(4, Load("1"));
        File.Delete(In("1.dat"));
        Assert.Equal(3, Load("1"));
        File.WriteAllText(In("1.dat.backup.1"), "damaged");
        // With the main file gone and the first backup damaged, loading goes on to the second.
        Assert.Equal(2, Load("1"));
    }

    [Fact]
    public void A_failed_load_is_noted_with_its_reason()
    {
        List<string> marks = [];
        Journal.marked += Note;
        Load("1");
        File.WriteAllText(In("1.dat.backup.1"), "damaged");
        Load("1");
        Journal.marked -= Note;
        // With no file at all the reason is "file not found"; with only a damaged backup it is the
        // type of the exception.
        Assert.Equal(["load started: 1", "load failed: file not found", "load started: 1", "load failed: InvalidDataException"], marks);

        void Note(string operation, string state) => marks.Add($"{operation} {state}");
    }

    [Fact]
    public void A_name_is_free_only_when_no_file_of_it_is_left()
    {
        PlatformSpecific.DeleteSlot(Save(null, 1)!, () => { });
        // Even an empty leftover blocks its number: a backup holds 1 and an unfinished save holds
        // 2, so the new slot becomes 3.
        File.WriteAllText(In("1.dat.backup.1"), "");
        File.WriteAllText(In("2.dat.new"), "");
        Assert.Equal("3", Save(null, 1)!.filename_no_extension);
    }

    [Fact]
    public void A_damaged_summary_does_not_hide_the_game()
    {
        Save(null, 7);
        File.WriteAllText(In("1.info"), "{ damaged");
        PlatformSpecific.ReadSaveSlots(_ => { });
        Assert.Equal("1", Assert.Single(PlatformSpecific.slots).filename_no_extension);
    }

    [Fact]
    public void A_game_that_cannot_be_summed_up_is_saved_all_the_same()
    {
        var slot = Save(null, 1)!;
        // Without a current save there is nothing to draw the summary from, but the game passed to
        // SaveGame must still be written.
        MainGame.me.save = null!;
        Assert.Same(slot, Save(slot, 2));
        Assert.Equal(2, Load("1"));
    }

    [Fact]
    public void A_full_disk_is_no_saved_game()
    {
        if (!File.Exists("/dev/full")) return;              // only Linux has one for trial
        var slot = Save(null, 1)!;
        // New data goes to the .new file first. The link sends it to a device that reports a full
        // disk on writing, so 1.dat must stay as it was.
        File.CreateSymbolicLink(In("1.dat.new"), "/dev/full");
        Assert.Null(Save(slot, 2));
        Assert.Equal(1, Load("1"));
        Assert.Same(slot, Save(slot, 3));
        Assert.Equal(3, Load("1"));
    }

    [Fact]
    public void A_save_that_was_stopped_between_the_renames_is_kept_like_any_other()
    {
        var slot = Save(null, 1)!;
        // This is the state between two renames: the old file has moved away and the new one has
        // not yet taken its name.
        File.Move(In("1.dat"), In("1.dat.new"));
        Assert.Equal(1, Load("1"));
        Assert.Same(slot, Save(slot, 2));
        File.Delete(In("1.dat"));
        // The rescued day 1 became a backup of the save for day 2, so it is still there when 1.dat
        // is lost.
        Assert.Equal(1, Load("1"));
    }

    [Fact]
    public void A_game_killed_while_saving_finds_the_last_good_save()
    {
        const int kills = 50;
        var folders = new string[kills];
        var safeDays = new int[kills];
        Parallel.For(0, kills, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
        {
            folders[i] = Directory.CreateTempSubdirectory("hollowmere-killed-").FullName;
            safeDays[i] = SaveAndKill(folders[i], TimeSpan.FromMilliseconds(i * 0.7));
        });
        // Loading runs one by one, since UserData.Folder is static, while the saving programs each
        // had a folder of their own and could run side by side.
        for (int i = 0; i < kills; i++)
        {
            UserData.Folder = folders[i];
            // One day more is allowed: the kill may fall after a save was finished but before it
            // was reported.
            Assert.InRange(Load("1"), safeDays[i], safeDays[i] + 1);
            Directory.Delete(folders[i], recursive: true);
        }
    }

    /// <summary>The last day that was reported as saved before the end.</summary>
    private static int SaveAndKill(string folder, TimeSpan life)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Hollowmere.Saver.dll");
        using var saver = Process.Start(new ProcessStartInfo("dotnet", [program, folder]) { RedirectStandardOutput = true })!;
        // Waiting for the first line makes sure that at least one save is complete before the time
        // to the kill begins, which ranges from 0 to 34.3 ms.
        int day = int.Parse(saver.StandardOutput.ReadLine()!);
        Thread.Sleep(life);
        // Lines written before the kill can still be read from the pipe, so the rest is drained to
        // find the last reported day.
        saver.Kill();
        while (saver.StandardOutput.ReadLine() is { Length: > 0 } line) day = int.Parse(line);
        saver.WaitForExit();
        return day;
    }
}
