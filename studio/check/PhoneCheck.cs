/*
 * Checks the two texts of the phone version. FindStrangers builds the windows once from a detached
 * copy and collects the names that the builder reports through its Unknown hook. FindTornRows
 * compares the number of separators in a row with that of the first row. A resource that can't be
 * loaded yields no finding.
 */
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Studio.Check;

/// <summary>A phone goes on when the text that changes its windows names something that isn't there, or a text lacks a language. Nobody should have to see it.</summary>
internal static class PhoneCheck
{
    private const string Windows = "windows/all";

    public static IEnumerable<string> Run() => FindStrangers().Concat(FindTornRows());

    private static IEnumerable<string> FindTornRows()
    {
        string[] rows = Resources.Load<string>(AndroidPortText.ResourceName)?.Split('\n') ?? [];
        for (int i = 1; i < rows.Length; i++)
            if (!string.IsNullOrWhiteSpace(rows[i]) && rows[i].Count('|') != rows[0].Count('|')) yield return $"texts/{AndroidPortText.ResourceName}.txt:{i + 1}: has more or fewer languages than the first row";
    }

    private static IReadOnlyCollection<string> FindStrangers()
    {
        if (Resources.Load<string>(AndroidMobileUiElements.ResourcePath) is not { } text || Resources.Load<Node>(Windows) is not { } windows) return [];
        string[] lines = text.Split('\n');
        var findings = new SortedDictionary<int, string>();
        // The hook is static, so it is set just for this one build and taken away after it.
        AndroidMobileUiElements.Unknown = Note;
        AndroidMobileUiElements.Build(windows.CopyDetached(), text);
        AndroidMobileUiElements.Unknown = null;
        return findings.Values;

        void Note(string name)
        {
            int line = Array.FindIndex(lines, line => line.Contains(name, StringComparison.Ordinal)) + 1;
            findings.TryAdd(line, $"texts/{AndroidMobileUiElements.ResourcePath}.txt:{line}: there is no \"{name.Replace('\t', ' ')}\"");
        }
    }
}
