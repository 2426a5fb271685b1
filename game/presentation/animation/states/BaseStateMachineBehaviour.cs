using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Watches one state of an animation and tells the object's <see cref="AnimatedBehaviour"/> of each round.</summary>
public class BaseStateMachineBehaviour : StateBehaviour
{
    protected AnimatedBehaviour? behaviour;

    private Animator? cached_animator;
    private float normalized_time;
    private int loop_count;

    protected bool waiting_first_loop { get; private set; } = true;

    public override void OnEnter(Animator animator)
    {
        FindBehaviour(animator);
        normalized_time = 0;
        loop_count = 0;
        waiting_first_loop = true;
    }

    /// <summary>A round counts as over in the frame that ends nearest to its end, so nobody sees its beginning again.</summary>
    public override void OnUpdate(Animator animator)
    {
        if (behaviour is null) return;
        var rounds = (int)MathF.Floor(animator.Progress);
        var share = Math.Clamp(animator.Progress - rounds, 0, 1);
        var is_near_end = (1 - share) * animator.StateLength < Time.Delta;
        var done = is_near_end ? rounds + 1 : rounds;
        if (done > loop_count)
        {
            loop_count = done;
            normalized_time = 0;
            OnLoop();
        }
        else if (!is_near_end) normalized_time = share;
        behaviour?.OnUpdate(normalized_time);
    }

    /// <summary>Who waits for the end hears of it, also when the state was left early.</summary>
    public override void OnExit(Animator animator)
    {
        if (behaviour is null) return;
        behaviour.OnExit();
        if (waiting_first_loop) OnLoop();
    }

    protected virtual void OnLoop()
    {
        var is_first = waiting_first_loop;
        waiting_first_loop = false;
        behaviour!.OnLoop();
        if (is_first) behaviour.OnFirstLoop();
    }

    private void FindBehaviour(Animator animator)
    {
        if (behaviour is not null && ReferenceEquals(animator, cached_animator)) return;
        cached_animator = animator;
        var wgo = animator.Node.GetAbove<WorldGameObject>() ?? animator.Node.GetBelow<WorldGameObject>();
        behaviour = wgo?.components.animated_behaviour;
    }
}
