namespace Hollowmere;

/// <summary>How an object goes before another takes its place. This one goes at once.</summary>
public class DisappearAnimation : Engine.Behaviour
{
    public virtual void StartAnimation(NQCommons.VoidDelegate? on_done) => on_done?.Invoke();
}
