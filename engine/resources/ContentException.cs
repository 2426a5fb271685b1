using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>A mistake in the content, with its place, in one line that a content author can act on.</summary>
public sealed class ContentException(string file, long line, string message) : Exception($"{file}:{line}: {message}")
{
    public string File { get; } = file;
    public long Line { get; } = line;

    internal ContentException(string file, YamlNode at, string message) : this(file, at.Start.Line, message) { }
}
