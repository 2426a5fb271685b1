using System.Diagnostics;

namespace Hollowmere.Tests;

/// <summary>All who play the game by themselves, at once, each in a process with a game of his own.</summary>
public sealed class PlayedLives : IDisposable
{
    private readonly Dictionary<string, (Process Process, Task<string> Diary, Task<string> Errors)> lives = Temper.All.Keys.ToDictionary(static name => name, Begin);

    public void Dispose()
    {
        foreach (var life in lives.Values)
        {
            life.Process.Kill();
            life.Process.Dispose();
        }
    }

    /// <summary>Waits until he has lived it, and shows the diary when something went wrong.</summary>
    internal void MustGoWell(string name)
    {
        var (process, diary, errors) = lives[name];
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, diary.Result + errors.Result);
    }

    private static (Process Process, Task<string> Diary, Task<string> Errors) Begin(string name)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Hollowmere.Player.dll");
        var process = Process.Start(new ProcessStartInfo("dotnet", [program, name]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        return (process, process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync());
    }
}
