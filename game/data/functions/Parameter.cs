namespace Hollowmere;

/// <summary>What a formula's function takes: how it is read, and what an id there names.</summary>
public abstract class Parameter
{
    public Target? names { get; protected init; }

    /// <summary>Fails where something else stands.</summary>
    internal abstract void Try(IExpression argument, IDictionary<string, Value>? variables);
}

public sealed class Parameter<T> : Parameter
{
    internal readonly Func<IExpression, IDictionary<string, Value>?, T> Read;

    internal Parameter(Func<IExpression, IDictionary<string, Value>?, T> read, Target? names = null) => (Read, this.names) = (read, names);

    internal override void Try(IExpression argument, IDictionary<string, Value>? variables) => Read(argument, variables);
}
