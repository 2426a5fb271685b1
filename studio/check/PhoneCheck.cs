using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Studio.Check;

/// <summary>A phone goes on when the text that changes its windows names something that isn't there. Nobody should have to see it.</summary>
internal static class PhoneCheck
{
    private const string Windows = "windows/all";

    public static IReadOnlyCollection<string> Run()
    {
        if (Resources.Load<string>(AndroidMobileUiElements.ResourcePath) is not { } text || Resources.Load<Node>(Windows) is not { } windows) return [];
        string[] lines = text.Split('\n');
        var findings = new SortedDictionary<int, string>();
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
