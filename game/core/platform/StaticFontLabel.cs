using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Marks a label that keeps its font in every language.</summary>
public sealed class StaticFontLabel : Behaviour
{
    /// <summary>Lets it follow the language after all.</summary>
    public bool AllowLocaleFont;
}
