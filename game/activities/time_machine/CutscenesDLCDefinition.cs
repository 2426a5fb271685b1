namespace Hollowmere;

/// <summary>A scene that can be seen again.</summary>
public sealed class CutscenesDLCDefinition : BalanceBaseObject
{
    /// <summary>Its icon pictures the scene.</summary>
    public string item = "";
    public string flow_script = "";
}
