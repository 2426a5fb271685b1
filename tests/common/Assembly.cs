// The engine's clock, scenes and input are one process-wide world, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

internal static class OwnUserData
{
    /// <summary>Tests never touch the settings and saves of whoever runs them, and take their temporary files with them.</summary>
    [System.Runtime.CompilerServices.ModuleInitializer]
    internal static void Use()
    {
        SweepUp();
        string folder = Directory.CreateTempSubdirectory("hollowmere-tests-").FullName;
        Environment.SetEnvironmentVariable("TMPDIR", folder);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        Hollowmere.Engine.UserData.Folder = Directory.CreateTempSubdirectory("user-").FullName;
    }

    /// <summary>On a busy machine the test host is ended before it has tidied up.</summary>
    private static void SweepUp()
    {
        foreach (string left in Directory.GetDirectories(Path.GetTempPath(), "hollowmere-tests-*"))
        {
            if (DateTime.UtcNow - Directory.GetLastWriteTimeUtc(left) < TimeSpan.FromHours(2)) continue;
            try { Directory.Delete(left, recursive: true); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }      // another run was quicker
        }
    }
}
