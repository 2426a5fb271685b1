using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A field whose value is worth watching while the game runs.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RuntimeValueAttribute(string header, bool read_only = false) : Attribute
{
    public readonly string header = header;
    public readonly bool read_only = read_only;

    public RuntimeValueAttribute() : this("")
    {
    }

    public RuntimeValueAttribute(bool read_only) : this("", read_only)
    {
    }
}

/// <summary>The sensible limits of a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MinMaxRangeAttribute(float min_limit, float max_limit) : Attribute
{
    public readonly float minLimit = min_limit;
    public readonly float maxLimit = max_limit;
}

[AttributeUsage(AttributeTargets.All)]
public sealed class HubMenuItemAttribute(string icon_name, string text = "", string tooltip = "") : Attribute
{
    public readonly string icon_name = icon_name;
    public readonly string text = text;
    public readonly string tooltip = tooltip;
}

/// <summary>A mark for the editor.</summary>
public sealed class ConsiderChildren : Behaviour;
