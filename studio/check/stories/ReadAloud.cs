/*
 * Writes one story to the console in the chosen language. The public Print loads the balance and
 * the language, then the graph, and hands its steps to the private Print, which chooses a layout
 * by the kind of step and asks SpeakerOf for the name.
 */
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>Prints a story as a script to read aloud: who says what, and what can be answered.</summary>
internal static class ReadAloud
{
    public static void Print(string name, string language)
    {
        GameBalance.LoadGameBalance();
        NQL.LoadLanguageResource(language);
        if (Resources.Load<FlowGraph>($"Flowloom/{name}") is not { } graph)
        {
            Console.WriteLine($"there is no story \"{name}\"");
            return;
        }
        // Steps come in the order of their lines, not as they are played: the ways after a fork
        // stand one below the other.
        foreach (var plan in graph.Nodes.OrderBy(static p => p.Line)) Print(plan);
    }

    private static void Print(NodePlan plan)
    {
        // Kinds of step not named here print nothing.
        if (plan.Pattern is Flow_MultiAnswer ask) foreach (var answer in ask.answers) Console.WriteLine($"    > {NQL.L(answer)}");
        else if (plan.Pattern is Flow_Talk) Console.WriteLine($"{SpeakerOf(plan)}: {NQL.L(plan.Text("Text") ?? "...")}");
        else if (plan.Pattern is Flow_ShowTextWindow or Flow_CornerTalk) Console.WriteLine($"  [{NQL.L(plan.Text("Text") ?? "")}]");
        else if (plan.Pattern is Flow_TriggerAnimation or Flow_SetAnimatorParam or PlaceSomebody or Flow_GoTo or Flow_FollowWGO or CallStory)
            Console.WriteLine($"  ({plan.Type.Name.Replace("Flow_", "")} {SpeakerOf(plan)} {string.Join(' ', StoryNames.TextsOf(plan))})");
    }

    /// <summary>
    /// Without a "WGO" source the name is empty; a source with an "obj_id" gives its translated
    /// name, the player is "You", and whoever else is "He".
    /// </summary>
    private static string SpeakerOf(NodePlan plan) =>
        plan.SourceOf("WGO") is { } who ? who.Text("obj_id") is { } id ? NQL.L(id) : who.Pattern is Flow_GetPlayer ? "You" : "He" : "";
}
