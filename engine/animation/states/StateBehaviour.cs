namespace Hollowmere.Engine;

/// <summary>
/// Code that content attaches to an animation state by its class name. Each animator has a copy of its own, so it may
/// remember things. The animator still tells of the old state while that is being left.
/// </summary>
public abstract class StateBehaviour
{
    public virtual void OnEnter(Animator animator) { }

    /// <summary>In each frame after the first.</summary>
    public virtual void OnUpdate(Animator animator) { }

    public virtual void OnExit(Animator animator) { }

    internal StateBehaviour Clone() => (StateBehaviour)MemberwiseClone();
}

/// <summary>A behaviour on an animator's node or above that wants to know what all its states do.</summary>
public interface IStateListener
{
    void OnStateEnter(Animator animator) { }
    void OnStateUpdate(Animator animator) { }
    void OnStateExit(Animator animator) { }
}
