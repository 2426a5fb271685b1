using System.Diagnostics;

namespace Hollowmere.Tests;

/// <summary>
/// All who play the game by themselves, at once, each in a process with a game of his own. The whole story would take longer
/// than all other tests, so two share it.
/// </summary>
public sealed class PlayedLives : IDisposable
{
    internal const string FirstHalf = "straight_road days=41", SecondHalf = "straight_road from=day-41";

    private readonly Dictionary<string, (Process Process, Task<string> Diary, Task<string> Errors)> lives =
        new[] { FirstHalf, SecondHalf, "wrong_order", "leaves_every_night", "only_trade", "only_churchyard" }.ToDictionary(static life => life, Begin);

    public void Dispose()
    {
        foreach (var life in lives.Values)
        {
            life.Process.Kill();
            life.Process.Dispose();
        }
    }

    /// <summary>Waits until he has lived it, and shows the diary when something went wrong.</summary>
    internal void MustGoWell(string life)
    {
        var (process, diary, errors) = lives[life];
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, diary.Result + errors.Result);
    }

    private static (Process Process, Task<string> Diary, Task<string> Errors) Begin(string life)
    {
        var start = new ProcessStartInfo("dotnet", ["Hollowmere.Player.dll", .. life.Split(' ')]) { WorkingDirectory = AppContext.BaseDirectory, RedirectStandardOutput = true, RedirectStandardError = true };
        var process = Process.Start(start)!;
        return (process, process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync());
    }
}
