using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A line of the credits.</summary>
public sealed class CreditsLine : Behaviour
{
    public Label? left;
    public Label? right;
}
