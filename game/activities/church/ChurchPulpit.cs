using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The pulpit's part in a sermon: its animation says how far the keeper has come, and shows what it was about.</summary>
public sealed class ChurchPulpit : Behaviour
{
    public SpriteView? buff_spr;
    public Animator? animator;

    private static PrayCraftGUI? window => GUIElements.me.Alive()?.pray_craft.Alive();

    public static void OnMiddleAnimation() => window?.OnMiddlePrayBuffAnimation();

    public void OnPrayAnimationDone()
    {
        if (buff_spr != null) buff_spr.Sprite = null;
        MainGame.me.player_char?.SetAnimationState(CharAnimState.Idle);
        window?.OnFinishedPrayBuffAnimation();
    }

    /// <summary>They listened: the blessing rises, and what else there is falls.</summary>
    public void DoBuffSuccessAnimation()
    {
        if (buff_spr != null) MainGame.me.player_component?.CreatePrayBuffFlyingObject(buff_spr.Node.Position);
        PrayLogics.DropPrayItems();
    }
}

/// <summary>Marks the two states of the pulpit's animation whose end others wait for.</summary>
public sealed class OnPulpitPrayAnimationState : StateBehaviour
{
    public enum Type
    {
        EndOfAnimation = 0,
        MiddleOfAnimation = 1,
    }

    public Type type;

    public override void OnExit(Animator animator)
    {
        if (animator.Node.GetAbove<ChurchPulpit>() is not { } pulpit) Log.Error($"Not found ChurchPulpit for {animator.Node.Name}");
        else if (type == Type.MiddleOfAnimation) ChurchPulpit.OnMiddleAnimation();
        else pulpit.OnPrayAnimationDone();
    }
}
