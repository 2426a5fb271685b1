using System.Text.RegularExpressions;

namespace Hollowmere.Engine;

public enum LogLevel { Information, Warning, Error }

/// <summary>
/// The engine's log, usable from any thread. Each line goes to the console and to whoever listens; a program in a window
/// keeps it in a <see cref="LogFile"/>.
/// </summary>
public static partial class Log
{
    private static readonly Lock Gate = new();

    /// <summary>Text, level and, for errors with an exception, its stack.</summary>
    public static event Action<string, LogLevel, string?>? Written;

    public static LogLevel ConsoleLevel { get; set; } = LogLevel.Information;

    public static void Info(string text) => Write(text, LogLevel.Information, null);
    public static void Warning(string text) => Write(text, LogLevel.Warning, null);
    public static void Error(string text) => Write(text, LogLevel.Error, null);

    public static void Exception(Exception error, object? source = null) =>
        Write(source is null ? error.Message : $"{source}: {error.GetType().Name}: {error.Message}", LogLevel.Error, error.InnerException is null ? error.StackTrace : error.ToString());

    private static void Write(string text, LogLevel level, string? stack)
    {
        lock (Gate)
        {
            if (level >= ConsoleLevel)
            {
                var to = level == LogLevel.Error ? Console.Error : Console.Out;
                to.WriteLine(ToLine(text, level, stack));
            }
            foreach (var listener in Delegate.EnumerateInvocationList(Written))
            {
                // Logging is how failures end, so it must not fail itself.
                try { listener(text, level, stack); }
                catch (Exception error) { Console.Error.WriteLine("error: a listener of the log fails: " + error); }
            }
        }
    }

    /// <summary>As it is printed. Some texts bring their colours along.</summary>
    internal static string ToLine(string text, LogLevel level, string? stack)
    {
        string line = Colours().Replace(text, "");
        if (level != LogLevel.Information) line = $"{(level == LogLevel.Error ? "error" : "warning")}: {line}";
        return stack is null ? line : $"{line}{Environment.NewLine}{stack}";
    }

    [GeneratedRegex(@"</?color[^>]*>|\[/?c\]|\[[0-9a-fA-F]{6,8}\](?=.*\[-\])|\[-\]")] private static partial Regex Colours();
}
