using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A definition record. Its id is its key in its list and the localisation key of its name.</summary>
[Shared]
public abstract class BalanceBaseObject
{
    public string id = "";

    public override string ToString() => $"{GetType().Name} \"{id}\"";
}
