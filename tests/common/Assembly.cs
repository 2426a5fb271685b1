// The engine's clock, scenes and input are one process-wide world, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

internal static class OwnUserData
{
    /// <summary>Tests never touch the settings and saves of whoever runs them.</summary>
    [System.Runtime.CompilerServices.ModuleInitializer]
    internal static void Use() => Hollowmere.Engine.UserData.Folder = Directory.CreateTempSubdirectory("hollowmere-tests-").FullName;
}
