namespace Hollowmere.Tests;

/// <summary>The names of those who made it pass by, and the game is over for today.</summary>
internal sealed class TheEnd : Exception;
