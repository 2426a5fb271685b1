namespace Hollowmere.Tests;

/// <summary>Whatever he does, the day doesn't end. His diary tells what he tried.</summary>
internal sealed class Stuck : Exception;
