/*
 * Hands a value from one node to another without a wire. The output searches its owner for an
 * input with the same T and identifier; the sealed pairs fix T, so an item output never meets an
 * object input.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Carries a value across a graph: outputs of the same identifier give what comes in here.</summary>
public abstract class RelayInput<T> : FlowNode
{
    public string identifier = "MyInternalVarName";

    internal ValueInput<T> value = null!;

    protected override void RegisterPorts() => value = In<T>("Value");
}

public abstract class RelayOutput<T> : FlowNode
{
    public string identifier = "MyInternalVarName";

    /// <summary>
    /// Searches anew on each read, so nothing is stored here; without a match it gives the default
    /// of T.
    /// </summary>
    protected override void RegisterPorts() => Out("Value", () => Owner.Find<RelayInput<T>>(source => source.identifier == identifier) is { } source ? source.value.Value : default!);
}

public sealed class RelayItemInput : RelayInput<Item>;

public sealed class RelayItemOutput : RelayOutput<Item>;

public sealed class RelayWGOInput : RelayInput<WorldGameObject>;

public sealed class RelayWGOOutput : RelayOutput<WorldGameObject>;

public sealed class RelayWGOsListInput : RelayInput<List<WorldGameObject>>;

public sealed class RelayWGOsListOutput : RelayOutput<List<WorldGameObject>>;
