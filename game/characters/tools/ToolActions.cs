using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Which tools work on something, each with its efficiency; in content <c>{ Axe: 1, Hand: 0.5 }</c>.</summary>
public sealed class ToolActions : INamedNumbers
{
    public List<ItemDefinition.ItemType> action_tools = [];
    public List<float> action_k = [];

    public bool no_actions => action_tools.Count == 0;

    /// <summary>How well a tool works here; false when it doesn't.</summary>
    public bool GetToolK(ItemDefinition.ItemType t, out float k)
    {
        var index = action_tools.IndexOf(t);
        k = index < 0 ? 0 : action_k[index];
        return index >= 0;
    }

    public bool HasToolK(ItemDefinition.ItemType t) => action_tools.Contains(t);

    void INamedNumbers.Set(string name, float value)
    {
        action_tools.Add(Enum<ItemDefinition.ItemType>.Parse(name));
        action_k.Add(value);
    }
}
