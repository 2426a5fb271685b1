/*
 * Turns the stage directions of a graph into YAML nodes, each tagged with the flow node that will
 * carry it out. Teach registers a handler for each word; a handler only writes nodes, and nothing
 * moves on the screen until the graph is played. Scene words give back a sequence of steps,
 * phrases a single node. Who and Place translate names into port values, Each and Together turn a
 * map of people into steps, and Wait wires a node so that the story holds until it is done.
 */
using System.Runtime.CompilerServices;
using Flowloom.Nodes;
using Hollowmere.Engine;
using YamlDotNet.RepresentationModel;

namespace Hollowmere;

/// <summary>
/// The words for what happens between the lines. Each waits by itself until it is done, and a story that has waited for
/// 20 seconds goes on without it: people get stuck, are elsewhere or no longer exist.
/// </summary>
internal static class SceneWords
{
    /// <summary>
    /// Kept as text because it goes straight into a YAML port.
    /// </summary>
    private const string PATIENCE = "20";
    private const string FADE_TIME = "0.5";
    private const string HERE = "self";
    private const string BACK = "back";

    [ModuleInitializer]
    internal static void Teach()
    {
        GraphWords.Scene("scene", static (steps, _) => [Write<SceneBegins>(), .. Steps(steps), Write<SceneEnds>()]);
        // In is the darkening, as in "dark" below, so the steps happen unseen between the two
        // fades.
        GraphWords.Scene("fade", static (steps, _) => [Fade(Flow_CameraFade.FadeType.In, FADE_TIME), .. Steps(steps), Fade(Flow_CameraFade.FadeType.Out, FADE_TIME)]);
        GraphWords.Scene("walk", static (people, _) => Together(people, static (who, place) => Wait<Flow_GoTo>("Came to dest", ("WGO", who), ("target", Place(place)))));
        // Two passes: everybody is fetched first, and only then do they all set off, so nobody
        // starts while another is still to be fetched.
        GraphWords.Scene("follow", static (people, _) => [.. Each(people, static (who, whom) => Write<Fetch>(("WGO", who), ("WGO to follow", Who(whom)))), .. Together(people, static (who, whom) => Wait<Flow_FollowWGO>("Came to dest", ("WGO", who), ("WGO to follow", Who(whom))))]);
        GraphWords.Scene("gesture", static (people, _) => Together(people, static (who, anim) => Wait<Flow_TriggerAnimation>("Finished", ("WGO", who), ("Anim", anim))));
        GraphWords.Scene("place", static (people, _) => Each(people, static (who, place) => Write<PlaceSomebody>(("WGO", who), ("Place", Place(place)))));
        GraphWords.Scene("look", static (people, _) => Each(people, Look));
        GraphWords.Scene("pose", static (people, _) => Each(people, static (who, pose) => Keep<HeldPose>(who, "pose", pose)));
        GraphWords.Scene("hold", static (people, _) => Each(people, static (who, thing) => Keep<HeldThing>(who, "holds", thing)));
        // The keys are things and not people, so they are passed on as written, without going
        // through Who.
        GraphWords.Scene("set_out", static (things, _) => ((YamlMappingNode)things).Children.Select(static pair => Write<SetOut>(("Thing", pair.Key), ("Place", Place(pair.Value)))));
        GraphWords.Phrase("clear_away", static thing => Write<ClearAway>(("Thing", thing)));
        GraphWords.Phrase("music", static music => Write<SceneMusic>(("Music", music)));
        GraphWords.Phrase("dark", static time => Fade(Flow_CameraFade.FadeType.In, time));
        GraphWords.Phrase("light", static time => Fade(Flow_CameraFade.FadeType.Out, time));
        // "back" writes the flight with no target at all; any other word becomes one through
        // Place.
        GraphWords.Phrase("camera", static place => Text(place) == BACK ? Wait<Flow_CameraFly>("On Finished") : Wait<Flow_CameraFly>("On Finished", ("Target GO", Place(place))));
        // A list needs two names or more, and only its first and last are used: [agnes, hob,
        // oswin] gives agnes and oswin. A single name serves as both ends.
        GraphWords.Phrase("close_up", static who => who is YamlSequenceNode { Children: [var one, .., var other] } ? CloseUpOf(one, other) : CloseUpOf(who, who));
        GraphWords.Phrase("call", Call);
        GraphWords.Node<DoFormula>("do");
        GraphWords.Phrase("when", When);
    }

    /// <summary>"pose: { hob: sit }" is held until "pose: { hob: none }".</summary>
    private enum HeldPose
    {
        /// <summary>
        /// These numbers are what the animator's "pose" parameter receives, so changing one changes
        /// the pose that is shown. Zero has to stay the neutral one, since a scene's end goes back
        /// to it.
        /// </summary>
        none = 0,
        sit = 1,
        kneel = 2,
        lie = 3,
        hold = 4,
        bow = 5,
        sleep = 6,
        vote = 7,
        drink = 8,
        work = 9,
        hammer = 10,
        write = 11,
    }

    /// <summary>"hold: { agnes: lantern }".</summary>
    private enum HeldThing
    {
        /// <summary>
        /// Sent as the "holds" parameter, under the same rule as the poses.
        /// </summary>
        none = 0,
        bowl = 1,
        lantern = 2,
        candle = 3,
        baby = 4,
        sack = 5,
        tally = 6,
        spoon = 7,
        ring = 8,
        mug = 9,
        book = 10,
        loaf = 11,
        crate = 12,
        net = 13,
        coffin = 14,
        rod = 15,
    }

    private static YamlMappingNode Keep<T>(YamlNode who, string parameter, YamlNode what) where T : struct, Enum
    {
        // The word must match an enum name in exact case, so a misspelt pose fails while the graph
        // is written and not in the middle of a scene.
        if (!Enum.TryParse<T>(Text(what), out var held)) throw new InvalidDataException($"nobody can {parameter} \"{Text(what)}\"");
        // "pose: { hob: sit }" becomes the INT parameter "pose" with the value 1, as the D format
        // writes the number instead of the name.
        return Write<Flow_SetAnimatorParam>(("WGO", who), ("Parameter name", parameter), ("Param type", "INT"), ("Value", $"{held:D}"), (nameof(Flow_SetAnimatorParam.for_the_scene), "true"));
    }

    /// <summary>
    /// The order decides what a word means: a direction in any case first, then a person, then a
    /// place. A cast member named like a direction would be read as the direction.
    /// </summary>
    private static YamlMappingNode Look(YamlNode who, YamlNode where) =>
        Enum.TryParse<Direction>(Text(where), true, out var direction) ? Write<Flow_SetCharacterDirection>(("WGO", who), ("Direction Enum", $"{direction}"))
        : IsPerson(where) ? Write<TurnTo>(("WGO", who), ("Partner", Who(where)))
        : Write<Flow_SetCharacterDirection>(("WGO", who), ("Direction to GameObject", Place(where)));

    private static YamlMappingNode Fade(Flow_CameraFade.FadeType type, YamlNode time) =>
        Wait<Flow_CameraFade>("On Finished", ("Fade type", $"{type}"), ("Time", time));

    private static YamlMappingNode CloseUpOf(YamlNode one, YamlNode other) => Write<CloseUp>(("First", Place(one)), ("Last", Place(other)));

    /// <summary>"call: greet", or "call: { script: house_found, house: osier }".</summary>
    private static YamlMappingNode Call(YamlNode called)
    {
        // A plain name is the script itself. In a map "script" is taken out and the rest is handed
        // over together: { script: house_found, house: osier } gives the script house_found and
        // the given { house: osier }.
        if (called is not YamlMappingNode terms) return Write<CallStory>(("script", called));
        var given = new YamlMappingNode();
        YamlNode script = "";
        foreach (var (name, value) in terms.Children)
            if (Text(name) == "script") script = value;
            else given.Add(name, value);
        return Write<CallStory>(("given", given), ("script", script));
    }

    /// <summary>"when: { "$buried > 2": way }" goes that way when it is so, else on.</summary>
    private static YamlMappingNode When(YamlNode ways)
    {
        // Only the first pair is read, so one "when" holds one condition; several need several
        // steps.
        var (formula, way) = ((YamlMappingNode)ways).Children[0];
        return Write<FormulaHolds>(("formula", formula), ("No", "next"), ("Yes", way));
    }

    private static IEnumerable<YamlNode> Steps(YamlNode steps) =>
        steps is YamlSequenceNode list ? list.Children : throw new InvalidDataException("what happens in it is written as a list");

    /// <summary>Several people do it at once.</summary>
    private static IEnumerable<YamlNode> Together(YamlNode people, Func<YamlNode, YamlNode, YamlNode> write)
    {
        // Made into an array because Each is lazy: counting and then listing it would otherwise
        // write the nodes twice. One person alone needs no "together" around him.
        var all = Each(people, write).ToArray();
        return all.Length == 1 ? all : [new YamlMappingNode { { "together", new YamlSequenceNode(all) } }];
    }

    /// <summary>
    /// The shape is checked at the call, but the steps are written only as the result is walked
    /// through.
    /// </summary>
    private static IEnumerable<YamlNode> Each(YamlNode people, Func<YamlNode, YamlNode, YamlNode> write) =>
        people is YamlMappingNode map ? map.Children.Select(pair => write(Who(pair.Key), pair.Value)) : throw new InvalidDataException("say who: \"{ oswin: ... }\"");

    /// <summary>
    /// The equals sign marks a reference instead of plain text: "oswin" becomes "=oswin", while
    /// "=oswin" stays as it is. The player and "self" become nodes that find them during play.
    /// </summary>
    private static YamlNode Who(YamlNode name) => Text(name) switch
    {
        KnownNPC.PLAYER => Write<Flow_GetPlayer>(),
        HERE => Write<Flow_GetCurWGO>(),
        ['=', ..] => name,
        var other => $"={other}",
    };

    /// <summary>A person, a value, or a marked point by its tag.</summary>
    private static YamlNode Place(YamlNode where) =>
        IsPerson(where) ? Who(where) : Text(where) is ['=', ..] ? where : Write<Flow_FindGDPoint>(("GD tag", where));

    /// <summary>
    /// Place takes a name outside the cast for the tag of a marked point, so the cast must be known
    /// before the steps are written.
    /// </summary>
    private static bool IsPerson(YamlNode name) => Text(name) is KnownNPC.PLAYER or HERE || GraphWords.IsInCast(Text(name));

    /// <summary>
    /// A list or map gives an empty text, which lets callers compare without checking the kind of
    /// node first.
    /// </summary>
    private static string Text(YamlNode node) => (node as YamlScalarNode)?.Value ?? "";

    private static YamlMappingNode Wait<T>(string exit, params ReadOnlySpan<(string Port, YamlNode Value)> ports)
    {
        var node = Write<T>(ports);
        // The ordinary exit fires as soon as the node has started, so it is stopped, and the story
        // goes on from the named exit. Left open, "gesture" would run on at once, for
        // Flow_TriggerAnimation fires both.
        node.Add("Out", "stop");
        node.Add(exit, "next");
        node.Add("within", PATIENCE);
        return node;
    }

    private static YamlMappingNode Write<T>(params ReadOnlySpan<(string Port, YamlNode Value)> ports) => PlayWords.Write<T>(ports);
}
