using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets content write lists of lists of nodes.</summary>
public sealed class GOsList
{
    public List<Node> list;

    public GOsList() : this(null)
    {
    }

    public GOsList(List<Node>? list) => this.list = list ?? [];
}
