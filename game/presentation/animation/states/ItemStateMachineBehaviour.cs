namespace Hollowmere;

/// <summary>The same for a state that swings a tool.</summary>
public sealed class ItemStateMachineBehaviour : BaseStateMachineBehaviour
{
    public ItemDefinition.ItemType item_type;

    /// <summary>The swing hits nothing.</summary>
    public bool failed;

    protected override void OnLoop()
    {
        behaviour!.OnItemLoop(item_type, failed);
        if (waiting_first_loop) behaviour.OnItemFirstLoop(item_type, failed);
        base.OnLoop();
    }
}
