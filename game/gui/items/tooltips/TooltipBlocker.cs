using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Where this lies, nothing explains itself.</summary>
public sealed class TooltipBlocker : Behaviour;
