/*
 * Climbs from the directory of the running program to the first ancestor that holds
 * Hollowmere.slnx, and takes the content folder beside it; the static property does so once.
 */
namespace Hollowmere.Studio;

/// <summary>Finds the content folder from wherever the studio is started.</summary>
public static class Workspace
{
    public static string Content { get; } = Path.Combine(Root(), "content");

    private static string Root()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Hollowmere.slnx"))) return folder.FullName;
        throw new DirectoryNotFoundException("The studio must be run from within the sources.");
    }
}
