namespace Hollowmere;

/// <summary>A scene that can be seen again.</summary>
public sealed class CutscenesDLCDefinition : BalanceBaseObject
{
    /// <summary>Its icon pictures the scene.</summary>
    [Names(Target.Item)] public string item = "";
    public string flow_script = "";

    public string GetIconName() => GameBalance.me.GetData<ItemDefinition>(item)?.GetIcon() ?? "";
}
