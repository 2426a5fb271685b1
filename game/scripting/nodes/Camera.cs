using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

public sealed class Flow_CameraLetterbox : MyFlowNode
{
    private const float TIME = 1;

    protected override void RegisterPorts()
    {
        var show = In<bool>("Show");
        var (next, finished) = (Exit(), Exit("On Finished"));
        Enter(() =>
        {
            CameraTools.TweenLetterbox(show);
            After(TIME, finished.Fire);
            next.Fire();
        });
    }
}

/// <summary>The camera goes to somebody, stays and comes back.</summary>
public sealed class Flow_CameraCinematics : MyFlowNode
{
    private const float EASE_IN = 1;

    protected override void RegisterPorts()
    {
        var (target, hold) = (In<WorldGameObject>("WGO"), In<float>("Hold duration"));
        var (next, finished) = (Exit(), Exit("On Finished"));
        Enter(() =>
        {
            if (WGOParamOrSelf(target) is { } found) CameraTools.PlayCinematics(found, EASE_IN, hold, finished.Fire);
            else finished.Fire();
            next.Fire();
        });
    }
}

public sealed class Flow_AffectCinematic : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var show = In<bool>("Enable cinematic?");
        Do(() => GS.AffectCinematic(show));
    }
}
