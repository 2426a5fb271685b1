/*
 * Checks with real files in a temporary folder that a good game can still be loaded after files
 * were deleted or damaged, the disk was full, or the saving program was stopped midway. Save and
 * Load let frames pass until PlatformSpecific has done its work. Each save carries its own day, so
 * the loaded day tells which file was read. The last test watches a second program that saves by
 * itself, and it needs Linux for its signals and /proc.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class SaveFilesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("hollowmere-saves-").FullName;

    public SaveFilesTests()
    {
        FrameLoop.Reset();
        var stage = Node.Create("stage");
        stage.SetActive(false);
        MainGame.me = stage.Add<MainGame>();
        UserData.Folder = folder;
        PlatformSpecific.ReadSaveSlots(_ => { });
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static SaveSlotData? Save(SaveSlotData? slot, int day)
    {
        SaveSlotData? answer = null;
        // Kept apart from the answer, because a failed save answers with null and must not look
        // like one still under way.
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
        for (int day = 2; day <= 4; day++) Assert.Same(slot, Save(slot, day));
        Assert.Equal(["1.dat", "1.dat.backup.1", "1.dat.backup.2", "1.info"], Files);
        // Day 4 is in 1.dat, day 3 in the first backup and day 2 in the second; day 1 is gone.
        // Each file lost below makes the load fall back by one day.
        Assert.Equal(4, Load("1"));
        File.Delete(In("1.dat"));
        Assert.Equal(3, Load("1"));
        File.WriteAllText(In("1.dat.backup.1"), "damaged");
        Assert.Equal(2, Load("1"));
    }

    [Fact]
    public void A_name_is_free_only_when_no_file_of_it_is_left()
    {
        PlatformSpecific.DeleteSlot(Save(null, 1)!, () => { });
        // A leftover backup keeps the name 1 taken and an unfinished .new file keeps 2, so the
        // next game is called 3.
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
    public void A_full_disk_is_no_saved_game()
    {
        var slot = Save(null, 1)!;
        // Every write to /dev/full fails for lack of space, and the link leads the new file there.
        // Day 3 can be saved afterwards only if the link no longer stands in the way.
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
        // Now the only copy is 1.dat.new. The save of day 2 must turn it into a backup, or day 1
        // could not be loaded once 1.dat is deleted.
        File.Move(In("1.dat"), In("1.dat.new"));
        Assert.Equal(1, Load("1"));
        Assert.Same(slot, Save(slot, 2));
        File.Delete(In("1.dat"));
        Assert.Equal(1, Load("1"));
    }

    /// <summary>What lies on the disk while a program stands still is what it would leave behind if it were killed there.</summary>
    [Fact]
    public void A_game_killed_while_saving_finds_the_last_good_save()
    {
        // In reads this folder at each call, so from here on it points to the other program's
        // files; Dispose still deletes the parent with all of it.
        UserData.Folder = Path.Combine(folder, "saver");
        string reports = In("reports");
        string program = Path.Combine(AppContext.BaseDirectory.Replace("tests/game", "tests/saver"), "Hollowmere.Saver.dll");
        using var saver = Process.Start("dotnet", [program, UserData.Folder, reports]);
        try
        {
            Assert.True(SpinWait.SpinUntil(() => LastReport(reports) > 0, 30_000));
            for (int i = 0; i < 300; i++)
            {
                // Pauses run from 0 to 9.8 ms, six times over, so the stops fall at different
                // moments of a save.
                Thread.Sleep(TimeSpan.FromMilliseconds(i % 50 * 0.2));
                Signal(saver.Id, Stop);
                // The signal is only sent by now; state T shows that the process stands still and
                // its files no longer change.
                Assert.True(SpinWait.SpinUntil(() => File.ReadAllText($"/proc/{saver.Id}/stat").Contains(") T "), 10_000));
                int safeDay = LastReport(reports);
                // A save can be finished before it is reported: with 12 reported, 12 or 13 may
                // load.
                Assert.InRange(Load("1"), safeDay, safeDay + 1);
                Signal(saver.Id, Continue);
            }
        }
        finally
        {
            saver.Kill();
            saver.WaitForExit();
        }
        Assert.InRange(Load("1"), LastReport(reports), LastReport(reports) + 1);
    }

    private const int Stop = 19, Continue = 18;

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int Signal(int process, int signal);

    /// <summary>The last day that was reported as saved.</summary>
    private static int LastReport(string file)
    {
        if (!File.Exists(file)) return 0;
        string[] lines = File.ReadAllText(file).Split('\n');
        // The piece after the last newline is empty or half written, so the one before it counts:
        // "7\n8\n9" gives 8.
        return lines.Length < 2 ? 0 : int.Parse(lines[^2]);
    }
}
