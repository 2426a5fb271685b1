using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Marks what is shown while the game is being saved.</summary>
public sealed class DiskIndicatorGUI : Behaviour;
