/*
 * Loads the languages one after another through NQL and compares their texts with the English ones
 * by id. Run is an iterator: findings and notices come about only while somebody enumerates it. It
 * leaves NQL on the language loaded last, so the caller has to load its own again afterwards.
 */
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>Compares every language with English: values, emphasis, icons, keys and line breaks must all be there.</summary>
public static partial class LanguageCheck
{
    private const string English = "en";

    /// <summary>A new text is written in these two at once; the others follow.</summary>
    private static readonly string[] Complete = [English, "de"];

    /// <param name="notices">Receives what players of a language still read in English.</param>
    public static IEnumerable<string> Run(List<string>? notices = null)
    {
        var english = TextsOf(English);
        var icons = Resources.Load<InlineIcons>("interface/inline_icons")?.Icons.Keys.ToHashSet() ?? [];
        foreach (var code in NQL.LANGUAGES)
        {
            var texts = TextsOf(code);
            if (texts.Count == 0) continue;
            foreach (var (id, text) in texts) if (Compare(id, text) is { } finding) yield return $"language \"{code}\": {finding}";
            // A text that is empty in English too isn't missing anywhere.
            var missing = english.Keys.Where(id => texts.GetValueOrDefault(id) is null or "" && english[id] != "");
            if (Complete.Contains(code)) foreach (var id in missing) yield return $"language \"{code}\": there is no text \"{id}\"";
            else notices?.AddRange(missing.Select(id => $"language \"{code}\": \"{id}\" is missing"));
            if (code != English) notices?.AddRange(texts.Where(text => IsLeftInEnglish(text.Key, text.Value)).Select(text => $"language \"{code}\": \"{text.Key}\" is English"));
        }

        string? Compare(string id, string text)
        {
            if (!english.TryGetValue(id, out var original)) return $"the text \"{id}\" is not in English";
            return text == "" || MarksOf(text, icons).SequenceEqual(MarksOf(original, icons)) ? null : $"\"{id}\" has other values, tags, icons or keys than in English";
        }

        // Sentence wants three lower-case words in a row: an unchanged "the old mill" is noticed,
        // "Old Mill" isn't.
        bool IsLeftInEnglish(string id, string text) => Sentence().IsMatch(text) && text == english.GetValueOrDefault(id);
    }

    private static Dictionary<string, string> TextsOf(string code)
    {
        NQL.LoadLanguageResource(code);
        var language = NQL.cur_lng!;
        // If NQL ends up with another language than the one asked for, that counts as having no
        // texts, and Run skips it. Of a duplicate id the first text stays; ToDictionary would
        // throw on the second.
        return language.id == code ? language.txt_ids.Zip(language.txts).DistinctBy(static text => text.First).ToDictionary() : [];
    }

    /// <summary>
    /// Sorted, because another language may need another order: "%1 of %2" and "%2 von %1" have the
    /// same marks. A word in parentheses is a mark only if an icon has that name, so ordinary
    /// remarks may be translated.
    /// </summary>
    private static IEnumerable<string> MarksOf(string text, HashSet<string> icons) =>
        Marks().Matches(text).Where(mark => !mark.Groups["icon"].Success || icons.Contains(mark.Groups["icon"].Value)).Select(static mark => mark.Value).Order(StringComparer.Ordinal);

    [GeneratedRegex(@"%\d|<|>|\n|\[[^\]]*\]|\((?<icon>\w+)\)")]
    private static partial Regex Marks();

    /// <summary>Names and single words may well be the same in two languages.</summary>
    [GeneratedRegex(@"\p{Ll}+\W+\p{Ll}+\W+\p{Ll}+")]
    private static partial Regex Sentence();
}
