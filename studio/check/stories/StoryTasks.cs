/*
 * Gathers the steps that set a task's state from all graphs at once and reports each one whose
 * task no step sets to Complete, so one story may open a task and another close it.
 */
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>What a story writes on somebody's page, another one has to strike out.</summary>
internal static class StoryTasks
{
    public static IEnumerable<string> Problems(List<FlowGraph> graphs, StoryCasts casts)
    {
        var steps = (
            from graph in graphs
            from plan in graph.Nodes
            where plan.Pattern is Flow_SetTaskState
            from task in casts.Fill(graph, plan.Text("Task") ?? "")
            select (Task: task, Ends: plan.Stored("State") is KnownNPC.TaskState.State.Complete, Place: $"{graph.Name}:{plan.Line}")).ToList();
        // A task set at two places and ended nowhere gives two lines.
        return steps.Where(given => !steps.Exists(step => step.Ends && step.Task == given.Task)).Select(static given => $"{given.Place}: nothing ever ends the task \"{given.Task}\"");
    }
}
