namespace Hollowmere;

/// <summary>
/// Hands on what an object's animation does: that it has played through, how far it is. The states of the animation tell
/// it (<see cref="BaseStateMachineBehaviour"/>), and whoever waits for them subscribes here.
/// </summary>
public sealed class AnimatedBehaviour : WorldGameObjectComponent
{
    public delegate void OnItemAnimationEvent(ItemDefinition.ItemType item_type, bool flag);
    public delegate void OnAnimUpdate(float normalized_time);

    public event Action? on_loop;
    public event Action? on_first_loop;
    public event Action? on_exit;
    public event OnItemAnimationEvent? on_item_loop;
    public event OnItemAnimationEvent? on_item_first_loop;
    public event OnAnimUpdate? on_update;

    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) =>
        enabled = wgo.is_player || obj_type is ObjectDefinition.ObjType.Mob or ObjectDefinition.ObjType.NPC;

    public void SetCallbacks(OnAnimUpdate update, Action loop)
    {
        on_update += update;
        on_loop += loop;
    }

    public void RemoveCallbacks(OnAnimUpdate update, Action loop)
    {
        on_update -= update;
        on_loop -= loop;
    }

    public void OnLoop() => on_loop?.Invoke();
    public void OnFirstLoop() => on_first_loop?.Invoke();
    public void OnExit() => on_exit?.Invoke();
    public void OnUpdate(float normalized_time) => on_update?.Invoke(normalized_time);
    public void OnItemLoop(ItemDefinition.ItemType item_type, bool flag) => on_item_loop?.Invoke(item_type, flag);
    public void OnItemFirstLoop(ItemDefinition.ItemType item_type, bool flag) => on_item_first_loop?.Invoke(item_type, flag);
}
