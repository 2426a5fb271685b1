using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Which tools work on something, each with its efficiency; in content <c>{ Axe: 1, Hand: 0.5 }</c>.</summary>
public sealed partial class ToolActions : INamedNumbers
{
    public List<ItemDefinition.ItemType> action_tools = [];
    public List<float> action_k = [];

    public bool no_actions => action_tools.Count == 0;

    void INamedNumbers.Set(string name, float value)
    {
        action_tools.Add(Enum<ItemDefinition.ItemType>.Parse(name));
        action_k.Add(value);
    }
}
