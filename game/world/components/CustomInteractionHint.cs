using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A hint that stands in place of the one of the object's kind.</summary>
public sealed class CustomInteractionHint : Behaviour
{
    public string hint = "";

    public bool has_hint => hint != "";

    public string GetHint() => hint;
}
