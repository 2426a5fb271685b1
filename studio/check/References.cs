/*
 * Looks up names among the game's records, texts, resources and known names, and finds the first
 * mistake in a formula. MistakeIn parses the formula, lets IdsIn pick out the quoted arguments
 * whose parameter names a Target, and hands each to Exists, which chooses the lookup for that
 * kind. Only when all of them are found is the formula itself tried on Sample. Exists and HasText
 * read the current balance and language from static state, so their answers depend on what is
 * loaded.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>Whether the targets of the records' references exist.</summary>
internal static partial class References
{
    private const string Scripts = "Flowloom/";
    private const string ObjectScripts = "Flowloom/WGO Scripts/";

    /// <summary>
    /// One object serves all formula checks, so none may count on finding it fresh.
    /// </summary>
    private static readonly WorldGameObject Sample = new();

    /// <summary>A call with nothing but numbers and texts in it.</summary>
    [GeneratedRegex("""(\w+) *\( *((?:[^()"']|"[^"]*"|'[^']*')*)\)""")]
    private static partial Regex PlainCall { get; }

    /// <summary>
    /// Splits arguments at commas, but not at those within quotes: "a,b", 2 gives two arguments,
    /// not three.
    /// </summary>
    [GeneratedRegex("""(?:[^,"']|"[^"]*"|'[^']*')+""")]
    private static partial Regex Argument { get; }

    /// <summary>What the functions in a formula are given by name.</summary>
    public static IEnumerable<(Target Target, string Id)> IdsIn(string formula)
    {
        // Brackets outside quotes can't be part of a match, so of nested calls the innermost is
        // found: f(g("a")) gives g("a").
        foreach (Match call in PlainCall.Matches(formula))
        {
            // The texts given to a function that the book doesn't know are passed over.
            if (FunctionBook.Find(call.Groups[1].Value) is not { } function) continue;
            var arguments = Argument.Matches(call.Groups[2].Value);
            for (var i = 0; i < arguments.Count; i++)
            {
                var text = arguments[i].Value.Trim();
                // Either kind of quote will do, and the first and last characters are cut off:
                // 'bread' becomes bread. The position decides the target, so i counts numbers too;
                // a parameter without a target yields nothing.
                if (text is ['"' or '\'', .. var id, _] && function.ParameterAt(i)?.names is { } target) yield return (target, id);
            }
        }
    }

    public static Target? TargetOf(FieldInfo field) => field.GetCustomAttribute<NamesAttribute>()?.target;

    public static bool Exists(Target target, string id)
    {
        var balance = GameBalance.me;
        return target switch
        {
            Target.Item => IsRecord<ItemDefinition>(id) || balance.GetItemsOfBaseName(id).Count > 0 || TechDefinition.TECH_POINTS.Contains(id),
            Target.Window => typeof(IStationWindow).Assembly.GetType($"Hollowmere.{id}")?.IsAssignableTo(typeof(IStationWindow)) == true,
            Target.Object => IsRecord<ObjectDefinition>(id),
            Target.Craft => IsRecord<CraftDefinition>(id.TrimStart('@')) || IsRecord<ObjectCraftDefinition>(id.TrimStart('@')),
            Target.Group => IsRecord<ObjectGroupDefinition>(id.TrimStart('@')),
            Target.Zone => IsRecord<WorldZoneDefinition>(id),
            Target.ProductType => IsRecord<ProductTypeDefinition>(id),
            Target.Work => IsRecord<WorkDefinition>(id),
            Target.Buff => IsRecord<BuffDefinition>(id) || IsRecord<ItemDefinition>(id),       // rats take theirs as an item
            Target.Perk => IsRecord<PerkDefinition>(id.TrimStart('@')),
            Target.Technology => IsRecord<TechDefinition>(id),
            Target.Job => balance.jobs_data.Exists(job => job.id == id),
            Target.Reservoir => IsRecord<ReservoirsDefinition>(id),
            Target.PrayEvent => IsRecord<PrayEventDefinition>(id),
            Target.Rule => IsRecord<LogicDefinition>(id),
            Target.Script => Resources.Exists(Scripts + id) || Resources.Exists(ObjectScripts + id),
            Target.Sprite => Sprites.Get(id) != null,
            Target.Sound => Audio.Book.Groups.ContainsKey(id),
            Target.Music => SmartAudioEngine.IsOvrMusic(id),
            Target.Quest => IsRecord<QuestDefinition>(id),
            Target.Errand => HasText($"task_{id}"),
            Target.Lesson => HasText(id) && HasText($"{id}_d") && Known.Names.LessonPages.Contains(id),
            Target.Illustration => Known.Names.Pictures.Contains(id),
            Target.Place => Known.Names.Places.Contains(id) || id.EndsWith('_') && Known.Names.Places.Any(tag => tag.StartsWith(id, StringComparison.Ordinal)),            // any of them
            Target.Tag => Known.Names.Tags.Contains(id),
            Target.Person => IsRecord<ObjectDefinition>(id) || Known.Names.Tags.Contains(id),
            Target.Gesture => Known.Names.Gestures.Contains(id),
            Target.Stage => Resources.Exists($"stage/{id}"),
            Target.Key => Known.Names.Keys.Contains(id),
            _ => HasText(id),
        };
    }

    /// <summary>As a finding says it.</summary>
    public static string NameOf(Target target) => target.ToString().ToLowerInvariant();

    /// <summary>What can't be reckoned, or names nobody.</summary>
    public static string? MistakeIn(string formula)
    {
        // What doesn't parse to an expression has no mistake to report.
        if (SmartExpression.ParseExpression(formula) is not { } parsed) return null;
        // Names go first, so an unknown one is reported before anything FindMistake has to say,
        // and the first one ends the search.
        foreach (var (target, id) in IdsIn(parsed.GetRawExpressionString())) if (!Exists(target, id)) return $"there is no {NameOf(target)} \"{id}\"";
        return parsed.FindMistake(Sample, []);
    }

    /// <summary>
    /// An alias counts as a text. With no language loaded the answer is false for every id.
    /// </summary>
    public static bool HasText(string id) => NQL.cur_lng is { } texts && (texts.dict.ContainsKey(id) || texts.aliases_1.Contains(id));

    private static bool IsRecord<T>(string id) where T : BalanceBaseObject => GameBalance.me.GetDataOrNull<T>(id) != null;
}
