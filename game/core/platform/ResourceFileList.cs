using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Folders whose resources are loaded ahead of need.</summary>
[Shared]
public sealed class ResourceFileList
{
    public List<string> folders = [];

    public IEnumerable<string> names => folders.SelectMany(static folder => Resources.Names($"{folder}/"));
}
