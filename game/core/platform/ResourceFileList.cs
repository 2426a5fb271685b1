using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Names of resources that are loaded ahead of need.</summary>
[Shared]
public sealed class ResourceFileList
{
    public List<string> files = [];
}
