/*
 * Small single steps for a mob's behaviour tree: an animation trigger, the activity before zero
 * health, a pause, an item in the hand and the spawning of another object. All but the pause do
 * their work in OnExecute and end there, so they never wait for its effects.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed class Action_AnimationTrigger : WGOBehaviourAction
{
    public string trigger_name = "";
    /// <summary>
    /// When off, the action fails although the trigger was set, which lets the tree go on as after
    /// a failure.
    /// </summary>
    public bool return_true = true;

    protected override void OnExecute()
    {
        self_wgo.components.animator.SetTrigger(trigger_name);
        EndAction(return_true);
    }
}

public sealed class Action_DoZeroHP : WGOBehaviourAction
{
    protected override void OnExecute()
    {
        self_wgo.DoPreZeroHPActivity();
        EndAction(true);
    }
}

/// <summary>Stands there until it can go on. Blows push it about, but don't rouse it any sooner.</summary>
public sealed class Action_DrawBreath : WGOBehaviourAction
{
    public float seconds = 1;

    /// <summary>Give or take so many.</summary>
    public float range;

    private float _left;

    protected override void OnExecute()
    {
        // With seconds 2 and range 0.5 the pause lasts between 1.5 and 2.5. A range above seconds
        // can give zero or less, and then the first update ends it.
        _left = seconds + Chance.Range(-range, range);
        self_ch.ChangeDamageFlagIgnoring(true);
    }

    protected override void OnUpdate()
    {
        if ((_left -= Time.Delta) <= 0) EndAction(true);
    }

    protected override void OnStop() => self_ch.ChangeDamageFlagIgnoring(false);
}

/// <summary>Puts something into its hand.</summary>
public sealed class Action_SetItem : WGOBehaviourAction
{
    public ItemDefinition.ItemType item;

    protected override void OnExecute()
    {
        self_wgo.SetCurrentItem(item);
        EndAction(true);
    }
}

/// <summary>Another one comes into the world beside it, and stays near the same place.</summary>
public sealed class Action_SpawnWGO : WGOBehaviourAction
{
    [Names(Target.Object)] public string obj_id = "";
    public string custom_tag = "";
    public bool set_yourself_as_anchor = true;
    public bool return_true = true;

    protected override void OnExecute()
    {
        if (obj_id == "")
        {
            Log.Error($"{self_wgo.Node.Name} is to spawn an object without an id");
            EndAction(false);
            return;
        }
        var spawned = GS.Spawn(obj_id, self_wgo.Node, custom_tag);
        // Hands on its own anchor if it has one, else itself. If A has no anchor and spawns B, B
        // is anchored to A, and what B spawns is anchored to A as well.
        if (set_yourself_as_anchor && spawned.components.character is { enabled: true } other)
            other.SetAnchor(self_ch is { enabled: true, anchor_obj: { } anchor } ? anchor : self_wgo.Node);
        EndAction(return_true);
    }
}
