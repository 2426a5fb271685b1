namespace Hollowmere.Engine.Graphs;

/// <summary>Goes on after some seconds of game time.</summary>
public sealed class Wait : FlowNode
{
    protected override void RegisterPorts()
    {
        var seconds = In<float>("Seconds");
        var next = Exit();
        Enter(() => After(seconds, next.Fire));
    }
}

/// <summary>One of two ways.</summary>
public sealed class If : FlowNode
{
    protected override void RegisterPorts()
    {
        var condition = In<bool>("Condition");
        var (yes, no) = (Exit("Yes"), Exit("No"));
        Enter(() => (condition ? yes : no).Fire());
    }
}
