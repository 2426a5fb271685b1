namespace Hollowmere.Engine.Graphs;

/// <summary>Begins as soon as the graph starts. A chain called "start" has one of these by itself.</summary>
public sealed class StartEvent : EventNode
{
    private FlowOutput next = null!;

    protected override void RegisterPorts() => next = Exit();

    protected internal override void OnGraphStarted() => next.Fire();
}

/// <summary>Begins when the graph is told of an event. A chain called "on bell" has one for "bell" by itself.</summary>
public sealed class CustomEvent : EventNode
{
    public string EventId = "";

    private FlowOutput next = null!;
    private string? told;

    protected override void RegisterPorts()
    {
        next = Exit();
        Out("Value", () => told ?? "");
    }

    protected internal override void OnEvent(string id, string? value)
    {
        if (id != EventId) return;
        told = value;
        next.Fire();
    }
}
