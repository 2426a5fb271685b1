// The engine's clock, scenes and input are one process-wide world, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

internal static class OwnUserData
{
    /// <summary>Tests never touch the settings and saves of whoever runs them, and take their temporary files with them.</summary>
    [System.Runtime.CompilerServices.ModuleInitializer]
    internal static void Use()
    {
        string folder = Directory.CreateTempSubdirectory("hollowmere-tests-").FullName;
        Environment.SetEnvironmentVariable("TMPDIR", folder);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        Hollowmere.Engine.UserData.Folder = Directory.CreateTempSubdirectory("user-").FullName;
    }
}
