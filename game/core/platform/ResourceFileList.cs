using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What is loaded ahead of need: whole folders, and single files.</summary>
[Shared]
public sealed class ResourceFileList
{
    public List<string> folders = [];
    public List<string> files = [];

    public IEnumerable<string> names => folders.SelectMany(static folder => Resources.Names($"{folder}/")).Concat(files);
}
