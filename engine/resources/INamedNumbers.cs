namespace Hollowmere.Engine;

/// <summary>A record that content writes as a mapping of names of its own choice to numbers.</summary>
public interface INamedNumbers
{
    void Set(string name, float value);
}
