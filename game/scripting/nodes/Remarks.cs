using Hollowmere;

namespace Flowloom.Nodes;

/// <summary>Finds something that the script's object could say just now.</summary>
public sealed class Flow_GetRemark : MyFlowNode
{
    private string _text = "";

    protected override void RegisterPorts()
    {
        var speaker = In<WorldGameObject>("WGO");
        var (found, none) = (Exit("Found"), Exit("None"));
        Out("text", () => _text);
        Enter(() =>
        {
            _text = WGOParamOrSelf(speaker) is { } who ? Remarks.Pick(who) ?? "" : "";
            (_text == "" ? none : found).Fire();
        });
    }
}
