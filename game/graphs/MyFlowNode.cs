using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>A step that knows the game: whose script it belongs to, and what that script remembers.</summary>
public abstract class MyFlowNode : FlowNode
{
    /// <summary>Who waits for the player asks again after so many seconds.</summary>
    protected const float ASK_AGAIN = 0.2f;

    /// <summary>A window lies over the game, a question is open, the keeper lies dead, or another story has his attention.</summary>
    protected bool is_screen_taken =>
        !OpenWindows.none || IWindows.me is { is_loading: true } or { has_answers: true } || CameraTools.is_fading || MainGame.me.player.Alive() is { is_dead: true }
        || (cfs is { } own && Borrowed.IsTakenByOther(own));

    /// <summary>No scene can begin just now. Whoever works isn't torn from it.</summary>
    protected bool is_stage_taken => is_screen_taken || Conversation.KeepsFrom(cfs) || MainGame.me.player_char is { is_at_work: true };

    /// <summary>The world object that the graph belongs to.</summary>
    protected WorldGameObject? wgo => GetWGOFromNode(this);

    /// <summary>The run script that the graph belongs to; graphs of the scene and of objects have none.</summary>
    protected CustomFlowScript? cfs => Owner.Get<CustomFlowScript>();

    public static WorldGameObject? GetWGOFromNode(FlowNode node) => GetWGO(node).Alive();

    private static WorldGameObject? GetWGO(FlowNode node) =>
        node.Owner.Alive() is not { } owner ? null : owner.Get<WorldGameObject>() ?? owner.Node.Parent?.Get<WorldGameObject>();

    /// <summary>An object that is not named is the one that the script belongs to.</summary>
    protected WorldGameObject? WGOParamOrSelf(ValueInput<WorldGameObject> param)
    {
        var found = param.Value.Alive() ?? wgo;
        if (found == null) Log.Error("WGO is null");
        return found;
    }

    protected T GetVariable<T>(string name) => cfs!.storage.Get<T>(name);
    protected void SetVariable<T>(string name, T value) => cfs!.storage.Set(name, value);

    /// <summary>The usual step with an object. Without one it says so, and the story goes on: nobody may wait for somebody who isn't there.</summary>
    protected void DoWith(ValueInput<WorldGameObject> param, Action<WorldGameObject> work, string? error = null)
    {
        var next = Exit();
        Enter(() =>
        {
            if (WGOParamOrSelf(param) is { } target) work(target);
            else if (error != null) Log.Error(error);
            next.Fire();
        });
    }
}

/// <summary>A value that has to do with the graph's own object.</summary>
public abstract class MyPureFunctionNode<T> : FlowNode
{
    protected WorldGameObject? wgo => MyFlowNode.GetWGOFromNode(this);

    protected abstract T Invoke();

    protected override void RegisterPorts() => Out("Value", Invoke);
}

public static class MyFlowloomExtensions
{
    /// <summary>Whether the input carries something: an object only when one is tied to it, anything else also when the graph stores it.</summary>
    public static bool HasValue<T>(this ValueInput<T> input)
    {
        if (typeof(EngineObject).IsAssignableFrom(typeof(T))) return input.Connected && input.Value is EngineObject { IsDestroyed: false };
        return input.Connected || input.HasStored;
    }
}
