using YamlDotNet.Core;
using YamlDotNet.Core.Events;

namespace Hollowmere.Engine;

/// <summary>Passes over a key that its mapping has already, with its value: the parser would give up the whole file for it.</summary>
internal sealed class KeysOnce(IParser parser, Action<Scalar> report) : IParser
{
    /// <summary>What has begun and not ended, the innermost on top. A list has no keys.</summary>
    private readonly Stack<Mapping?> open = [];

    public ParsingEvent? Current => parser.Current;

    public bool MoveNext()
    {
        while (parser.MoveNext())
        {
            if (Current is not Scalar key || !open.TryPeek(out var around) || around is not { AwaitsKey: true } || around.Keys.Add(key.Value))
            {
                Follow(Current!);
                return true;
            }
            report(key);
            SkipValue();
        }
        return false;
    }

    private void Follow(ParsingEvent next)
    {
        if (next is NodeEvent or AnchorAlias && open.TryPeek(out var around) && around is not null) around.AwaitsKey = !around.AwaitsKey;
        if (next is MappingStart or SequenceStart) open.Push(next is MappingStart ? new() : null);
        else if (next is MappingEnd or SequenceEnd) open.Pop();
    }

    private void SkipValue()
    {
        int depth = 0;
        while (parser.MoveNext() && (depth += Current!.NestingIncrease) > 0) { }
    }

    private sealed class Mapping
    {
        public readonly HashSet<string> Keys = [];
        public bool AwaitsKey = true;
    }
}
