namespace Hollowmere.Engine;

/// <summary>What a thought has come to.</summary>
public enum Outcome { Running, Success, Failure }

/// <summary>
/// A part of a <see cref="BehaviourTree"/>: it is asked in each frame until it has succeeded or failed, and may be cut
/// short at any time.
/// </summary>
public abstract class Thought
{
    /// <summary>Fields whose values stand in the tree's memory: the field and the name there.</summary>
    public Dictionary<string, string> Bound = [];

    protected BehaviourTree Tree { get; private set; } = null!;

    internal Outcome Think(BehaviourTree tree)
    {
        Tree = tree;
        if (Bound.Count > 0) Remember();
        return Think();
    }

    protected abstract Outcome Think();

    /// <summary>Somebody else has the word now. The next time it begins afresh.</summary>
    internal abstract void Stop();

    private void Remember()
    {
        foreach (var (field, name) in Bound)
        {
            if (ContentMember.Find(GetType(), field) is not { } member) Log.Error($"{GetType().Name} has no field \"{field}\"");
            else if (Tree.Memory.TryGetValue(name, out var value)) member.Set(this, value);
        }
    }
}

/// <summary>Something to do. It lasts until it calls <see cref="EndAction"/>, at once or later, or until the tree stops it.</summary>
public abstract class ActionTask : Thought
{
    private enum Stage { Idle, Running, Ended }

    private Stage stage;
    private bool success;
    private Action? succeed, fail;

    protected bool IsRunning => stage == Stage.Running;

    protected virtual void OnExecute() { }
    protected virtual void OnUpdate() { }

    /// <summary>Comes once for each beginning, however it ends.</summary>
    protected virtual void OnStop() { }

    /// <summary>To hand to others, who then end the action when it suits them.</summary>
    protected Action Succeed => succeed ??= () => EndAction(true);
    protected Action Fail => fail ??= () => EndAction(false);

    protected void EndAction(bool success)
    {
        if (!IsRunning) return;
        (stage, this.success) = (Stage.Ended, success);
        OnStop();
    }

    protected sealed override Outcome Think()
    {
        if (stage == Stage.Idle)
        {
            stage = Stage.Running;
            OnExecute();
        }
        if (IsRunning) OnUpdate();
        if (IsRunning) return Outcome.Running;
        stage = Stage.Idle;
        return success ? Outcome.Success : Outcome.Failure;
    }

    internal sealed override void Stop()
    {
        var was_running = IsRunning;
        stage = Stage.Idle;
        if (was_running) OnStop();
    }
}

/// <summary>Something to find out.</summary>
public abstract class ConditionTask : Thought
{
    /// <summary>Turns the answer round.</summary>
    public bool Invert;

    protected abstract bool OnCheck();

    protected sealed override Outcome Think() => OnCheck() != Invert ? Outcome.Success : Outcome.Failure;

    internal sealed override void Stop() { }
}
