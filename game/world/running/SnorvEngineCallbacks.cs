namespace Hollowmere;

/// <summary>What the game wants to be told by <see cref="SnorvEngine"/>.</summary>
public class SnorvEngineCallbacks
{
    /// <summary>The item in hand for placing changed; either can be missing.</summary>
    public virtual void OnCurrentItemChanged(ItemDefinition? item, ItemDefinition? prev_item)
    {
    }
}
