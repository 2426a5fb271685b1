using Hollowmere.Engine;

namespace Hollowmere;

// What the object does when somebody works at it.
public partial class WorldGameObject
{
    private const string WORK_ACTION = "work_action";
    private const string WORKSHOP_STATE = "mf_state";
    private const int RESTING = 0, CRAFTING = 1, WORKED_AT = 2;
    private const float SECONDS_BETWEEN_SHAKES = 0.5f;
    private const float CRAFT_DELAY = 0.1f;

    private static readonly List<InteractionAnimation> _interaction_animations = [];

    /// <summary>A script lets the player work as if the key were held.</summary>
    [Runtime] public bool temp_do_work;

    private double _next_anim_action;
    private NQTimer? _craft_to_come;

    /// <summary>One step of work. True when it has finished something.</summary>
    public bool DoAction(WorldGameObject other_obj, float delta_time = -1) => !CheckIfDisabledInTutorial() && Act(other_obj, delta_time);

    private void DoActionNetSynced(WorldGameObject other_obj, float delta_time) => Act(other_obj, delta_time);

    private bool Act(WorldGameObject other_obj, float delta_time)
    {
        var done = components.DoAction(other_obj, delta_time < 0 ? Time.Delta : delta_time);
        DoAnimAction();
        return done;
    }

    /// <summary>The object shakes under the blows, at most twice a second.</summary>
    public void DoAnimAction()
    {
        if (Time.Now < _next_anim_action) return;
        _next_anim_action = Time.Now + SECONDS_BETWEEN_SHAKES;
        _interaction_animations.Clear();
        Node.GetAllBelow(_interaction_animations);
        foreach (var animation in _interaction_animations) animation.DoAction();
    }

    public void OnWorkAction()
    {
        if (!Node.ActiveSelf) Node.SetActive(true);
        if (FindOwnAnimator() is not { } animator) return;
        if (animator.HasParam(WORK_ACTION)) animator.SetTrigger(WORK_ACTION);
        if (components.craft is { enabled: true, is_crafting: true } && !is_removing && animator.HasParam(WORKSHOP_STATE)) animator.SetInt(WORKSHOP_STATE, WORKED_AT);
    }

    public void OnWorkFinished()
    {
        if (components.craft is { enabled: true }) UpdateCraftStateAnim();
    }

    public void UpdateCraftStateAnim()
    {
        if (components.craft is not { enabled: true } craft || FindOwnAnimator() is not { } animator || !animator.HasParam(WORKSHOP_STATE)) return;
        animator.SetInt(WORKSHOP_STATE, craft.is_crafting ? CRAFTING : RESTING);
    }

    public void OnCraftStateChanged()
    {
        UpdateCraftStateAnim();
        RedrawBubble();
    }

    /// <summary>A little later, when what is going on is over.</summary>
    public void TryStartCraft(string craft_name)
    {
        if (craft_name != "") _craft_to_come = NQTimer.AddTimer(CRAFT_DELAY, () => StartCraft(craft_name));
    }

    /// <summary>It rests only for a moment.</summary>
    public bool has_craft_to_come => _craft_to_come != null;

    /// <summary>A save knows no timers: what would begin in a moment begins now.</summary>
    public static void StartCraftsToCome()
    {
        foreach (var wgo in WorldMap.objs.FindAll(static wgo => wgo._craft_to_come != null)) wgo._craft_to_come!.OnComplete();
    }

    private void StartCraft(string craft_name)
    {
        if (this == null || is_removed) return;
        if (GameBalance.me.GetDataOrNull<CraftDefinition>(craft_name) is not { } craft) Log.Error($"Craft definition [{craft_name}] is null!");
        else if (components.craft.Craft(craft)) Log.Info($"Started craft: {craft.id}");
        else Log.Warning($"{obj_id} can no longer make {craft.id}: somebody has taken what it needs");
    }

    private Animator? FindOwnAnimator() => (wop.Alive()?.Node ?? Node).GetBelow<Animator>(inactiveToo: true);
}
