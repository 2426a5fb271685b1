using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How hard the ground trembles, in world units, and how long.</summary>
[Shared]
public sealed class ShakePreset
{
    public float strength = 6;
    public float seconds = 0.5f;
}
