namespace Hollowmere;

/// <summary>A list of cells that can lie in a list.</summary>
public sealed class IntVectors
{
    public List<IntVector2> list;

    public IntVectors() => list = [];

    public IntVectors(List<IntVector2> list) => this.list = list;
}
