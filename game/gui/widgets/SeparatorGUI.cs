using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Marks the lines between the parts of a list, which are removed with the list's rows.</summary>
public sealed class SeparatorGUI : Behaviour;
