/*
 * Walks a record and the YAML it was read from side by side: the node tells which fields were
 * written and on which line, the object holds the values made of them. Check first asks Demands
 * what is missing around the record, then CheckFields and CheckValue call each other down to the
 * last id or formula. Findings go into the list that the caller handed in.
 */
using System.Collections;
using System.Reflection;
using Hollowmere.Engine;
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Studio.Check;

/// <summary>Walks the fields that content gives to one record, however deep they lie.</summary>
internal sealed class RecordCheck(BalanceReader.Source source, List<string> findings, ICollection<string>? unwritten)
{
    private static readonly WorldGameObject SampleObject = new();

    /// <summary>
    /// A craft's formulas are tried with its own output; for other records the list is empty.
    /// </summary>
    private readonly List<Item> sampleItems = source.record is CraftDefinition craft ? craft.output : [];

    public void Check()
    {
        // A pattern isn't asked for texts and pictures, but its fields are checked all the same.
        if (!source.is_pattern) foreach (var missing in Demands.MissingFor(source.record)) Report(source.line, "", missing);
        CheckFields(source.record, source.fields, "");
    }

    private void CheckFields(object owner, YamlMappingNode fields, string path)
    {
        foreach (var (key, node) in fields.Children)
        {
            // Only what content writes is looked at, so defaults are never reported. A key without
            // a field of that name, or a field that is null, is passed over.
            var field = FindField(owner.GetType(), key.ToString());
            if (field?.GetValue(owner) is { } value)
                CheckValue(value, node, $"{path}.{field.Name}", References.TargetOf(field));
        }
    }

    private void CheckValue(object value, YamlNode node, string path, Target? target)
    {
        // The order of the cases counts: scripts are strings too and must be caught before the
        // general case for ids.
        switch (value)
        {
            case SmartExpression formula:
                CheckFormula(formula, node, path);
                break;
            // An object's script whose name begins with a colon is a formula.
            case string script when target == Target.Script:
                // ":OpenCraft()" is parsed as "OpenCraft()" and checked as a formula; a name
                // without a colon is only noted.
                if (!script.StartsWith(':')) NoteScript(script);
                else if (SmartExpression.ParseExpression(script[1..]) is { } action) CheckFormula(action, node, path);
                break;
            case string id:
                // A string whose field has no target is free text and can't be wrong here.
                if (id != "" && target is { } wanted) CheckId(wanted, id, node, path);
                break;
            case IList list when node is YamlSequenceNode nodes:
                // List and nodes may differ in length, so only pairs that exist on both sides are
                // compared. The elements inherit the target of the list.
                for (int i = 0; i < Math.Min(list.Count, nodes.Children.Count); i++)
                    if (list[i] is { } element) CheckValue(element, nodes[i], $"{path}[{i}]", target);
                break;
            case Item item:
                CheckId(Target.Item, item.id, node, path);
                if (node is YamlMappingNode itemFields) CheckFields(item, itemFields, path);
                break;
            case ChancedStringValue when node is YamlScalarNode id:
                // Written as a bare scalar, it is checked as the plain id it stands for, under the
                // same target.
                CheckValue(id.Value!, node, path, target);
                break;
            default:
                if (node is YamlMappingNode inner && value is not GameRes and not ToolActions) CheckFields(value, inner, path);
                break;
        }
    }

    private void CheckFormula(SmartExpression formula, YamlNode node, string path)
    {
        // A formula can yield both a mistake and unknown ids; the ids are read from its raw text,
        // so they are checked even if it doesn't evaluate.
        if (formula.FindMistake(SampleObject, sampleItems) is { } mistake) Report(node, path, mistake);
        foreach (var (target, id) in References.IdsIn(formula.GetRawExpressionString())) CheckId(target, id, node, path);
    }

    /// <summary>Stories are written after the things that start them, so a missing one is no mistake yet.</summary>
    private void NoteScript(string name)
    {
        if (name.StartsWith("g:")) name = name[2..];                 // a story of the whole world
        // The comparison with false holds only if a collection was given and lacks the name;
        // without one nothing is noted.
        if (name != "" && !References.Exists(Target.Script, name) && unwritten?.Contains(name) == false) unwritten.Add(name);
    }

    private void CheckId(Target target, string id, YamlNode node, string path)
    {
        if (id.Contains('{')) return;           // filled in with numbers of the object
        if (!References.Exists(target, id)) Report(node, path, $"there is no {target.ToString().ToLowerInvariant()} \"{id}\"");
    }

    /// <summary>
    /// Unlike the search in PlaceCheck, this one minds case and also finds fields that aren't
    /// public.
    /// </summary>
    private static FieldInfo? FindField(Type type, string name) =>
        type.GetField(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

    private void Report(YamlNode node, string path, string message) => Report(node.Start.Line, path, message);

    /// <summary>
    /// The path brings its own dot, so the record and ".needs[0]" read as one name; for missing
    /// things around the record it is empty.
    /// </summary>
    private void Report(long line, string path, string message) =>
        findings.Add($"{Path.GetRelativePath(Resources.Root, source.file)}:{line}: {source.record}{path}: {message}");
}
