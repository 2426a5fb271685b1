namespace Hollowmere;

/// <summary>Which tools work on something, each with its efficiency.</summary>
public sealed partial class ToolActions
{
    public List<ItemDefinition.ItemType> action_tools = [];
    public List<float> action_k = [];

    public bool no_actions => action_tools.Count == 0;
}
