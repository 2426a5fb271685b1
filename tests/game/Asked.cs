namespace Hollowmere.Tests;

/// <summary>Numbers that whoever runs the tests may ask for, in the environment.</summary>
internal static class Asked
{
    public static int For(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out var asked) ? asked : otherwise;
}
