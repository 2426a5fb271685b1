namespace Hollowmere.Tests;

/// <summary>Why something can't be done now. He writes it down and tries again another time.</summary>
internal sealed class Cannot(string reason) : Exception(reason);
