using System.Runtime.CompilerServices;
using Flowloom.Nodes;
using Hollowmere.Engine;
using YamlDotNet.RepresentationModel;

namespace Hollowmere;

/// <summary>The words that let a graph read like a play: "oswin: priest_1" is a line, "ask:" a choice, "end" the end.</summary>
internal static class PlayWords
{
    private const string SELF = "self";
    private const string WHEN = "when";

    [ModuleInitializer]
    internal static void Teach()
    {
        GraphWords.Node<Flow_EndScript>("end");
        GraphWords.Node<Flow_RunScript>("run");
        GraphWords.Node<Flow_CheckKeyQuest>("tell_quests");
        GraphWords.Speech = Speak;
        GraphWords.Phrase("ask", Ask);
        GraphWords.Phrase("relation", static change => Write<Flow_AddRelation>(("Value", change)));
        GraphWords.Phrase("remember", static flag => Write<Flow_SetPlayerParam>(("Param name", flag), ("Value", "1")));
        GraphWords.Phrase("if_known", IfKnown);
        GraphWords.Phrase("page", static text => Write<Flow_ShowTextWindow>(("Text", text), ("Out", "stop"), ("On Closed", "next")));
        GraphWords.Phrase("task", static id => Write<Flow_SetTaskState>(("Task", id), ("State", "Visible")));
        GraphWords.Phrase("task_done", static id => WithStory(Write<Flow_SetTaskState>(("Task", id), ("State", "Complete"))));
        GraphWords.Phrase("errand_done", static id => WithStory(Write<Flow_FinishErrand>(("Quest ID", id))));
        GraphWords.Phrase("lesson", static id => Write<Flow_TutorialWindow>(("id", id), (nameof(Flow_TutorialWindow.once), "true")));
    }

    /// <summary>What a favour is worth to whoever writes it down: mostly a plain story, now and then a great one.</summary>
    private static YamlMappingNode WithStory(YamlMappingNode favour)
    {
        favour.Add("Story brnz", "6");
        favour.Add("Story silv", "3");
        favour.Add("Story gold", "1");
        return favour;
    }

    private static YamlMappingNode Speak(string who, YamlNode line)
    {
        var talk = New<Flow_Talk>();
        if (who == KnownNPC.PLAYER) talk.Add("Player talk", "true");
        else if (who != SELF) talk.Add("WGO", $"={who}");
        talk.Add("Text", line);
        return talk;
    }

    /// <summary>"if_known: { met_oswin: again }" goes that way when it was remembered, else on.</summary>
    private static YamlMappingNode IfKnown(YamlNode flags)
    {
        var (flag, way) = ((YamlMappingNode)flags).Children[0];
        return Write<Flow_PlayerFlag>(("param", flag), ("== 0", "next"), (">= 1", way));
    }

    /// <summary>
    /// Each reply leads to a name or to steps of its own, and from there on to what follows the question. One that costs,
    /// needs or gives something says so: <c>{ price: money 2, lock: _rel 20, reward: bread, then: thanks }</c>. It may have
    /// several prices, and a formula that says when it is offered at all: <c>{ when: $lost == 1, price: [wood, nails 4] }</c>.
    /// </summary>
    private static YamlMappingNode Ask(YamlNode replies)
    {
        var ask = New<Flow_MultiAnswer>();
        var (ids, conditions) = (new YamlSequenceNode(), new YamlMappingNode());
        ask.Add("answers", ids);
        ask.Add("conditions", conditions);
        ask.Add("Out", "stop");
        ask.Add("Talker", New<Flow_GetCurWGO>());
        foreach (var (id, reply) in ((YamlMappingNode)replies).Children)
        {
            var k = ids.Children.Count;
            ids.Add(id);
            var way = reply;
            if (reply is YamlMappingNode terms)
            {
                if (terms.Children.TryGetValue(WHEN, out var formula)) conditions.Add(id, formula);
                ask.Add($"<color=#A08030>#{k}</color>", Terms(terms, out way));
            }
            ask.Add($"out_{k}", way is YamlScalarNode { Value: null or "" or "~" } ? "next" : way);
        }
        return ask;
    }

    private static YamlMappingNode Terms(YamlMappingNode terms, out YamlNode way)
    {
        var answer = New<Flow_Answer>();
        way = "next";
        foreach (var (name, value) in terms.Children)
            if (name is YamlScalarNode { Value: "then" }) way = value;
            else if (name is not YamlScalarNode { Value: WHEN }) answer.Add(name, value);
        return answer.Children.Values.Any(static value => value is YamlSequenceNode) ? Bundle(answer) : answer;
    }

    /// <summary>Each price and each lock is a part of its own.</summary>
    private static YamlMappingNode Bundle(YamlMappingNode answer)
    {
        var terms = new List<YamlMappingNode>();
        foreach (var kind in (string[])["price", "lock"])
            if (answer.Children.TryGetValue(kind, out var asked))
                foreach (var one in asked is YamlSequenceNode several ? several.Children : [asked]) terms.Add(Write<Flow_Answer>((kind, one)));
        var parts = New<Flow_AnswersArray>();
        parts.Add(nameof(Flow_AnswersArray.count), $"{terms.Count}");
        for (var k = 0; k < terms.Count; k++) parts.Add($"<color=#A08030>#{k}</color>", terms[k]);
        var bundle = Write<Flow_MultipleAnswer>(("datas", parts));
        if (answer.Children.TryGetValue("reward", out var reward)) bundle.Add("reward", reward);
        return bundle;
    }

    internal static YamlMappingNode Write<T>(params ReadOnlySpan<(string Port, YamlNode Value)> ports)
    {
        var node = New<T>();
        foreach (var (port, value) in ports) node.Add(port, value);
        return node;
    }

    private static YamlMappingNode New<T>() => new() { Tag = $"!{typeof(T).Name}" };
}
