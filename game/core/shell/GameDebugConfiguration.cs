using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Switches for developers, in the GUI scene.</summary>
public sealed class GameDebugConfiguration : Behaviour
{
    public bool multiplayer;
}
