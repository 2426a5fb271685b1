namespace Hollowmere.Engine;

/// <summary>Looks for what a reader of a graph would miss: steps that nobody reaches, and ways that lead nowhere.</summary>
public static class GraphCheck
{
    /// <param name="mustEnd">Each way has to reach a step without exits, or a "stop".</param>
    public static IEnumerable<string> Problems(FlowGraph graph, bool mustEnd)
    {
        var reached = Reach(graph);
        if (graph.Events.Count == 0) yield return $"{graph.Name}: has no \"start\" and no \"on ...\"";
        foreach (var plan in graph.Plans)
        {
            if (IsToldTwice(plan)) yield return $"{graph.Name}:{plan.Line}: {plan.Type.Name} goes on at once, and once more when it is done; write \"Out: stop\"";
            if (!reached.Contains(plan)) yield return $"{graph.Name}:{plan.Line}: nobody reaches this {plan.Type.Name}";
            else if (mustEnd && !plan.Stops && plan.Flows.Count == 0 && plan.Pattern.Find<FlowOutput>() is not null)
                yield return $"{graph.Name}:{plan.Line}: the story gets stuck behind this {plan.Type.Name}; write \"end\" or \"stop\"";
        }
        if (mustEnd && FindIdleCircle(reached) is { } circle) yield return $"{graph.Name}:{circle.Line}: the story only waits here, and never ends";
    }

    /// <summary>Steps that lead to nothing but each other. One that does something every time is a life and no mistake.</summary>
    private static NodePlan? FindIdleCircle(HashSet<NodePlan> reached)
    {
        var circle = reached.Where(static plan => !plan.Stops && plan.Flows.Count > 0).ToHashSet();
        while (circle.RemoveWhere(plan => plan.Next.Any(next => !circle.Contains(next))) > 0)
        {
        }
        while (circle.RemoveWhere(plan => !circle.Any(other => other.Next.Contains(plan))) > 0)
        {
        }
        return circle.All(static plan => plan.Pattern is Graphs.Wait || plan.Pattern.Ports.OfType<FlowOutput>().Skip(1).Any()) ? circle.MinBy(static plan => plan.Line) : null;
    }

    /// <summary>An exit called "Out" always lets the story through. Where another one leads to the same steps, they happen twice.</summary>
    private static bool IsToldTwice(NodePlan plan)
    {
        if (plan.Pattern is Graphs.Branches || !plan.Flows.TryGetValue("Out", out var always)) return false;
        var after = always.ConvertAll(static tie => tie.To);
        return plan.Flows.Any(flow => flow.Key != "Out" && flow.Value.Exists(tie => after.Contains(tie.To)));
    }

    private static HashSet<NodePlan> Reach(FlowGraph graph)
    {
        var reached = new HashSet<NodePlan>();
        var open = new Stack<NodePlan>(graph.Events);
        while (open.TryPop(out var plan))
        {
            if (!reached.Add(plan)) continue;
            foreach (var tie in plan.Flows.Values.SelectMany(t => t)) open.Push(tie.To);
            foreach (var tie in plan.Sources.Values) open.Push(tie.From);
        }
        return reached;
    }
}
