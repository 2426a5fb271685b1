using Hollowmere.Engine;
using UiNode = Hollowmere.Engine.Node;

namespace Kestrune.Port;

/// <summary>
/// Fits the desktop's windows to fingers, as the text "Kestrune/MobileUiElements" says. Its head explains the lines. They
/// add nodes and behaviours to the interface and change what is there: once, before any window is initialised. They may
/// set any field and name any method, so they are read from the game's own content only.
/// </summary>
public static partial class AndroidMobileUiElements
{
    public const string ResourcePath = "Kestrune/MobileUiElements", SpriteFolder = "Kestrune/MobileSprites/";
    public const char Separator = '\u00a6';

    private const string Tag = "KESTRUNE_MOBILE_UI_ELEMENTS ";

    /// <summary>Behaviours of a build whose anchors are settled at its end, with the line that ties them.</summary>
    private readonly record struct Anchored(Box Box, string[]? Line);

    public static bool Enabled { get; set; } = true;

    public static Result Build(UiNode? uiRoot)
    {
        if (!Enabled || uiRoot is null || Resources.Load<string>(ResourcePath) is not { } text) return new();
        var result = Build(uiRoot, text);
        Log.Info(Tag + result);
        return result;
    }

    public static Result Build(UiNode uiRoot, string text)
    {
        var result = new Result();
        var (elements, edits, anchored) = (new List<Element>(), new List<string[]>(), new List<Anchored>());
        Read(text, elements, edits);
        result.Nodes = elements.Count;
        pendingDelegates = [];

        foreach (var element in elements) Try([element.Path], () => Create(uiRoot, element, result));
        ForEachLine(elements, (node, line) => AddComponent(uiRoot, node, line, anchored, result));
        ForEachLine(elements, (node, line) => { if (line[0] == "S") ApplyScript(uiRoot, node, line, result); });
        BindPending(uiRoot, result);
        foreach (var (box, line) in anchored) Try(line!, () => ApplyAnchors(uiRoot, box, line!));
        foreach (var element in elements) element.Node?.SetActive(element.Active);
        ForEachLine(elements, static (node, line) => { if (line[0] == "P") node.Get<Hollowmere.PlatformDependentElement>()?.Init(Hollowmere.BaseGUI.for_gamepad); });
        foreach (var edit in edits) Try(edit, () => Change(uiRoot, edit, anchored, result));
        foreach (var (box, line) in anchored) Settle(box, line);
        return result;
    }

    /// <summary>Lines that add something belong to the node named before them, the others change what is there.</summary>
    private static void Read(string text, List<Element> elements, List<string[]> edits)
    {
        foreach (string raw in text.Split('\n'))
        {
            string line = raw.TrimEnd('\r');
            if (line.Length == 0 || line[0] == '#') continue;
            string[] fields = line.Split('\t');
            if (fields[0] == "N") elements.Add(new(fields));
            else if (fields[0] is "F" or "H" or "M" or "R" or "X") edits.Add(fields);
            else if (elements.Count > 0) elements[^1].Lines.Add(fields);
        }
    }

    private static void ForEachLine(List<Element> elements, Action<UiNode, string[]> apply)
    {
        foreach (var element in elements)
            if (element.Node is { } node) foreach (string[] line in element.Lines) Try(line, () => apply(node, line));
    }

    private static void Create(UiNode uiRoot, Element element, Result result)
    {
        int last = element.Path.LastIndexOf(Separator);
        var parent = last < 0 ? uiRoot : FindPath(uiRoot, element.Path[..last]);
        string name = element.Path[(last + 1)..];
        if (parent is null) result.MissingParent++;
        else if (FindChild(parent, name) is { } known) element.Node = known;
        else
        {
            element.Node = element.Make(parent, name);
            result.Created++;
        }
    }

    private static void Change(UiNode uiRoot, string[] edit, List<Anchored> anchored, Result result)
    {
        switch (edit[0])
        {
            case "F": Link(uiRoot, edit, result); break;
            case "H": Hide(uiRoot, edit, result); break;
            case "M": Modify(uiRoot, edit, anchored, result); break;
            case "R": Rewire(uiRoot, edit, result); break;
            default: Disable(uiRoot, edit, result); break;
        }
    }

    /// <summary>A slip of the pen spoils its own line only.</summary>
    private static void Try(string[] line, Action apply)
    {
        try { apply(); }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException or IndexOutOfRangeException)
        {
            Unknown?.Invoke(string.Join('\t', line));
            Log.Warning($"{Tag}linha inválida: {string.Join(' ', line)}: {error.Message}");
        }
    }

    /// <summary>What is missing is counted and told; the rest is applied all the same.</summary>
    private static void Miss(ref int counter, string what)
    {
        counter++;
        Log.Warning(Tag + what);
    }
}
