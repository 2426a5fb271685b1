using UiNode = Hollowmere.Engine.Node;

namespace Kestrune.Port;

// What is read from the text, and what has become of it.
public static partial class AndroidMobileUiElements
{
    /// <summary>A node that the text names, with the lines that belong to it. Its place only counts when it is new.</summary>
    private sealed class Element(string[] fields)
    {
        public string Path => fields[1];
        public bool Active => Field(3, "1") == "1";
        public List<string[]> Lines { get; } = [];
        public UiNode? Node { get; set; }

        public UiNode Make(UiNode parent, string name)
        {
            var node = UiNode.Create(name, parent);
            node.SetActive(false);
            node.Layer = Int(Field(4, "0"));
            node.LocalPosition3 = V3(Field(5, "0,0,0"));
            node.LocalScale = V2(Field(6, "1,1"));
            node.LocalRotation = Degrees(Q(Field(7, "0,0,0,1")));
            if (Int(Field(2, "-1")) is >= 0 and var sibling) node.SiblingIndex = sibling;
            return node;
        }

        private string Field(int index, string otherwise) => index < fields.Length ? fields[index] : otherwise;
    }

    /// <summary>Counts what a build has done, and what it couldn't.</summary>
    public sealed class Result
    {
        public int Nodes, Created, MissingParent, Widgets, Sprites, SpritesMissing, Fonts, FontsMissing, Delegates, DelegatesMissing,
            Fields, FieldsMissing, Hidden, Modified, ModifiedMissing, Scripts, ScriptsMissing, Disabled;

        public override string ToString() =>
            string.Join(';', typeof(Result).GetFields().OrderBy(static field => field.MetadataToken).Select(field => $"{char.ToLowerInvariant(field.Name[0])}{field.Name[1..]}={field.GetValue(this)}"));
    }
}
