/*
 * Passes its value unchanged to each parameter, in list order, on every update and whenever
 * Evaluate is called from outside.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Turns one number into many effects, such as drops, puddles and a sound.</summary>
public sealed class SmartController : Behaviour
{
    public float min;
    public float max = 1;
    public float value = 1;
    public List<SmartControllerParameter> parameters = [];

    /// <summary>
    /// The first match in the list wins; without one it logs an error and returns null, so callers
    /// must check.
    /// </summary>
    public SmartControllerParameter? FindParameterOfType(SmartControllerParameter.Action action)
    {
        foreach (var parameter in parameters) if (parameter.action == action) return parameter;
        Log.Error($"Couldn't find parameter with action = {action}");
        return null;
    }

    public void Evaluate()
    {
        foreach (var parameter in parameters) parameter.Evaluate(value);
    }

    protected override void OnUpdate() => Evaluate();
}
