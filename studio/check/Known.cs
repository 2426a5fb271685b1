/*
 * Gathers names by running regular expressions over the raw text of content files and of the
 * program's sources, without parsing either. Read builds a whole new set and puts it into Names,
 * so a later check sees changed files. The sets are generous: a name counts as known if it merely
 * occurs in a fitting place.
 */
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>Names that are given where something stands or is painted, and not in the balance. Read once for each check.</summary>
internal sealed partial class Known
{
    private const string Lessons = "windows/story/lessons";
    private const string Illustrations = "windows/story/illustrations";

    /// <summary>
    /// Null until Read has run, so Read must come before whatever looks names up here.
    /// </summary>
    public static Known Names { get; private set; } = null!;

    /// <summary>What the balance and the program speak of, by whatever means.</summary>
    public HashSet<string> Words { get; }

    /// <summary>Tags of marked points.</summary>
    public HashSet<string> Places { get; } = Find(PlaceTag, "templates", "scenes");

    /// <summary>Tags of objects; a story gives some, and the program.</summary>
    public HashSet<string> Tags { get; }

    /// <summary>
    /// Two steps: Triggers takes what stands between the brackets, then Word splits it. "triggers:
    /// [wave, bow]" gives wave and bow.
    /// </summary>
    public HashSet<string> Gestures { get; } = [.. Find(Triggers, "animations").SelectMany(static list => Word.Matches(list)).Select(static name => name.Value)];

    /// <summary>Whatever somebody listens for.</summary>
    public HashSet<string> Keys { get; }

    /// <summary>Numbers that the player may have.</summary>
    public HashSet<string> Numbers { get; }

    public HashSet<string> LessonPages { get; } = ChildrenIn(Lessons);
    public HashSet<string> Pictures { get; } = ChildrenIn(Illustrations);

    private Known()
    {
        // Words must be filled first, because the three sets below take it in.
        Words = [.. Find(Word, "data"), .. TextsOfProgram()];
        Tags = [.. Find(ObjectTag, "templates", "scenes"), .. Find(GivenTag, "graphs"), .. Words];
        Keys = [.. Find(Event, "graphs"), .. Words];
        Numbers = [.. Find(Remembered, "graphs"), .. Words];
    }

    public static void Read() => Names = new();

    [GeneratedRegex(@"gd_tag: ""?(\w+)")]
    private static partial Regex PlaceTag { get; }

    [GeneratedRegex(@"custom_tag: ""?(\w+)")]
    private static partial Regex ObjectTag { get; }

    [GeneratedRegex(@"Custom tag: ""?(\w+)")]
    private static partial Regex GivenTag { get; }

    [GeneratedRegex(@"triggers: \[([^\]]*)\]")]
    private static partial Regex Triggers { get; }

    [GeneratedRegex(@"(?:\$|remember: |Param name: )(\w+)")]
    private static partial Regex Remembered { get; }

    [GeneratedRegex(@"^on (\w+):", RegexOptions.Multiline)]
    private static partial Regex Event { get; }

    /// <summary>
    /// The indent decides what counts as a child: two to six spaces. A key at the start of a line
    /// or eight spaces deep is passed over.
    /// </summary>
    [GeneratedRegex(@"^ {2,6}(\w+):", RegexOptions.Multiline)]
    private static partial Regex Child { get; }

    /// <summary>
    /// Takes only lower-case names, so "work_sfx" counts, but "Craft" and "two words" don't.
    /// </summary>
    [GeneratedRegex("\"([a-z_][a-z0-9_]*)\"")]
    private static partial Regex Quoted { get; }

    /// <summary>
    /// The group is needed although it spans the whole match, since Find reads group 1 of the
    /// pattern it is given.
    /// </summary>
    [GeneratedRegex(@"(\w+)")]
    private static partial Regex Word { get; }

    private static IEnumerable<string> TextsOfProgram()
    {
        // The sources are expected in a folder next to the content; where it is absent, only the
        // data files supply words.
        var room = Path.Combine(Resources.Root, "..", "game");
        return Directory.Exists(room) ? Directory.EnumerateFiles(room, "*.cs", SearchOption.AllDirectories).SelectMany(static file => Quoted.Matches(File.ReadAllText(file))).Select(static text => text.Groups[1].Value) : [];
    }

    private static HashSet<string> ChildrenIn(string template) =>
        [.. Resources.InRoom("templates").Where(file => file.Name == template).SelectMany(static file => Child.Matches(File.ReadAllText(file.Path))).Select(static child => child.Groups[1].Value)];

    private static HashSet<string> Find(Regex name, params ReadOnlySpan<string> rooms)
    {
        var found = new HashSet<string>();
        foreach (var room in rooms)
            foreach (var file in Resources.InRoom(room))
                foreach (Match match in name.Matches(File.ReadAllText(file.Path))) found.Add(match.Groups[1].Value);
        return found;
    }
}
