using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What people say that belongs to no errand. To write a line is all it takes: its text's id says who says it and when,
/// "say.smith.rain.2". Who is one of many also says what they all do: parishioner_1 what a parishioner does, door_smith what a door does.
/// </summary>
public static class Remarks
{
    private const string SAY = "say.";
    private const string PERSON = "npc_";

    /// <summary>How the occasions begin that hold on most days: such a line is no news. "any_buried" waits for the first burial.</summary>
    private const string ANY = "any", BEFORE = "before";

    /// <summary>Stands in a line for whoever was buried yesterday.</summary>
    private const string NAME = "%1";

    /// <summary>What fits the moment is heard so many times more often than what always does.</summary>
    private const int TIMELY = 4;

    private readonly record struct Line(string Text, string Occasion);

    private static readonly Dictionary<string, List<Line>> _lines = [];
    private static readonly HashSet<string> _said = [];
    private static readonly List<string> _choice = [];
    private static NQL? _language;

    /// <summary>Null for who has nothing to say.</summary>
    public static string? Pick(WorldGameObject who)
    {
        ReadLines();
        var id = who.obj_id.StartsWith(PERSON, StringComparison.Ordinal) ? who.obj_id[PERSON.Length..] : who.obj_id;
        var kind = id.LastIndexOf('_') is > 0 and var end ? id[..end] : "";
        for (var attempt = 0; attempt < 2; attempt++)
        {
            _choice.Clear();
            Collect(who, id);
            Collect(who, kind);
            if (_choice.Count > 0) break;
            Repeat(id);
            Repeat(kind);
        }
        if (_choice.Count == 0) return null;
        var picked = _choice[Chance.Range(0, _choice.Count)];
        _said.Add(picked);
        return Burials.Yesterday() is { } name && NQL.L(picked) is var text && text.Contains(NAME, StringComparison.Ordinal) ? text.Replace(NAME, name, StringComparison.Ordinal) : picked;
    }

    public static void Forget() => _said.Clear();

    /// <summary>He has said it all, and begins anew.</summary>
    private static void Repeat(string id)
    {
        if (_lines.TryGetValue(id, out var lines)) foreach (var line in lines) _said.Remove(line.Text);
    }

    private static void Collect(WorldGameObject who, string id)
    {
        if (!_lines.TryGetValue(id, out var lines)) return;
        foreach (var line in lines)
        {
            if (_said.Contains(line.Text) || !Occasions.Holds(line.Occasion, who)) continue;
            for (var i = FitsAlways(line.Occasion) ? 1 : TIMELY; i > 0; i--) _choice.Add(line.Text);
        }
    }

    private static bool FitsAlways(string occasion) => occasion == BEFORE || occasion.StartsWith(ANY, StringComparison.Ordinal);

    private static void ReadLines()
    {
        if (ReferenceEquals(_language, NQL.cur_lng)) return;
        _language = NQL.cur_lng;
        _lines.Clear();
        foreach (var text in _language!.dict.Keys.Where(static text => text.StartsWith(SAY, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            if (text.Split('.') is not [_, var who, var occasion, _] || !Occasions.Exists(occasion))
            {
                Log.Error($"Nobody will ever say \"{text}\": the id should be say.who.occasion.number");
                continue;
            }
            if (!_lines.TryGetValue(who, out var lines)) _lines[who] = lines = [];
            lines.Add(new(text, occasion));
        }
    }
}

public sealed class RemarksPart : GamePart
{
    public override void Forget() => Remarks.Forget();
}
