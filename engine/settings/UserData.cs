namespace Hollowmere.Engine;

/// <summary>The folder in which the program keeps what belongs to its user.</summary>
public static class UserData
{
    private static string? folder;

    /// <summary>By default "Hollowmere" in the place that the system has for such data.</summary>
    public static string Folder
    {
        get => folder ??= Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), ProgramName);
        set { folder = value; Settings.Forget(); }
    }

    public static string ProgramName { get; set; } = "Hollowmere";
}
