/*
 * Checks the log on disk in a temporary folder: markup is stripped, lines are there before the log
 * is closed, and the previous run's file is kept under another name. Failing to open or to write
 * must not end the program.
 */
namespace Hollowmere.Engine.Tests;

public sealed class LogFileTests
{
    private readonly string folder = Directory.CreateTempSubdirectory("hollowmere-log-").FullName;

    [Fact]
    public void Each_run_keeps_its_log_and_the_one_before_also_beside_another()
    {
        using (LogFile.Open(folder)) Log.Info("<color=green>Open GUI:</color> [c][3897FF]+5[-][/c] [12345678]");
        using (LogFile.Open(folder))
        {
            Log.Info("today");
            Assert.True(new FileInfo(Path.Combine(folder, "log.txt")).Length > 0, "a crash would lose the line");
            // Two logs are open at once, so the second takes its own file, and the warning reaches
            // both.
            using (LogFile.Open(folder)) Log.Warning("beside it");
        }
        Assert.Equal(["Open GUI: +5 [12345678]"], Read("log-before"));
        Assert.Equal(["today", "warning: beside it"], Read("log"));
        Assert.Equal(["warning: beside it"], Read("log-2"));
    }

    [Fact]
    public void Where_nothing_can_be_written_the_program_runs_without_one()
    {
        string file = Path.Combine(folder, "no folder");
        File.WriteAllText(file, "");
        Assert.Null(LogFile.Open(file));
    }

    [Fact]
    public void A_full_disk_doesnt_end_the_program_in_a_crash()
    {
        if (!File.Exists("/dev/full")) return;              // only Linux has one for trial
        File.CreateSymbolicLink(Path.Combine(folder, "log.txt"), "/dev/full");
        // Nothing is asserted: the test passes if neither writing nor closing throws.
        using (LogFile.Open(folder)) Log.Info("nowhere");
    }

    private string[] Read(string name) => File.ReadAllLines(Path.Combine(folder, name + ".txt"));
}
