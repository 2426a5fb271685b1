namespace Hollowmere.Engine;

/// <summary>
/// The whole log of this run as a file, and beside it that of the run before. Each line is written at once: what came right
/// before a crash matters most.
/// </summary>
public sealed class LogFile : IDisposable
{
    /// <summary>A fault that comes with every frame shall not take the room of the saves.</summary>
    private const long Longest = 64 << 20;

    /// <summary>Programs that run side by side write one each.</summary>
    private static readonly string[] Names = ["log", "log-2", "log-3"];

    /// <summary>Nobody else writes, but anybody may read. Unix only knows whether a file is shared at all, and other readers don't ask.</summary>
    private static readonly FileShare Alone = OperatingSystem.IsWindows() ? FileShare.Read : FileShare.None;

    private readonly FileStream file;
    private readonly StreamWriter lines;

    private LogFile(string path)
    {
        file = new(path + ".txt", FileMode.OpenOrCreate, FileAccess.ReadWrite, Alone, bufferSize: 0);         // what a full disk refuses is not tried again at the end
        if (file.Length > 0) KeepBefore(path + "-before.txt");
        lines = new(file) { AutoFlush = true };
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteEnd;
    }

    /// <summary>Null where nothing can be written; the program runs without it.</summary>
    public static LogFile? Open(string folder)
    {
        string trouble = "";
        foreach (string name in Names)
        {
            try
            {
                Directory.CreateDirectory(folder);
                return new(Path.Combine(folder, name));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { trouble = error.Message; }
        }
        Log.Warning($"The log cannot be kept: {trouble}");
        return null;
    }

    public void Dispose()
    {
        Stop();
        file.Dispose();
    }

    private void KeepBefore(string path)
    {
        using (var before = File.Create(path)) file.CopyTo(before);
        file.SetLength(0);
    }

    private void Stop()
    {
        Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteEnd;
    }

    private void Write(string text, LogLevel level, string? stack)
    {
        try
        {
            lines.WriteLine(Log.ToLine(text, level, stack));
            if (file.Position > Longest) Stop();
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException) { Stop(); }          // the disk is full, or the program ends
    }

    /// <summary>The console has it from the system.</summary>
    private void WriteEnd(object? sender, UnhandledExceptionEventArgs crash) => Write($"{crash.ExceptionObject}", LogLevel.Error, null);
}
