using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A mark on colliders that the player's search for things to use passes over.</summary>
public sealed class SkipInteraction : Behaviour;
