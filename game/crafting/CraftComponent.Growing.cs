/*
 * Carries on the crafts that run by themselves. Craft and DeserializeCraft hand a definition to
 * Grow, which enters the component in one static list; UpdateAllCrafts goes through that list, and
 * UpdateGrowth adds to the progress kept in wgo.data. At 1 the output drops, the object may be
 * replaced, and the next craft is tried.
 */
namespace Hollowmere;

// What needs nobody's hand: bushes bear again, veins settle, stumps become trees. It goes on far from the camera too.
public partial class CraftComponent
{
    private static readonly List<CraftComponent> _growing = [];

    public CraftDefinition? current_craft { get; private set; }
    public bool is_crafting;

    // Seam: crafts that somebody has to work at, or to pay for, are refused.
    public bool Craft(CraftDefinition craft)
    {
        if (is_crafting || !craft.is_auto || craft.needs.Count > 0) return false;
        wgo.data.progress = 0;
        Grow(craft);
        return true;
    }

    public static void ClearCraftsListOnGameStart() => _growing.Clear();

    public static void UpdateAllCrafts(float delta_time)
    {
        // Backwards, because entries are removed on the way; what is added meanwhile waits for the
        // next round.
        for (var i = _growing.Count - 1; i >= 0; i--)
        {
            var component = _growing[i];
            if (component.wgo == null || component.wgo.is_removed || component.current_craft is null) _growing.RemoveAt(i);
            else component.UpdateGrowth(delta_time);
        }
    }

    public SerializableWGO.SerializableCraft SerializeCraft() => new() { available = enabled, is_crafting = is_crafting, cur_craft_id = current_craft?.id };

    public void DeserializeCraft(in SerializableWGO.SerializableCraft saved)
    {
        // The progress is not reset here, as Craft does, so growth goes on from what wgo.data
        // holds. An unknown id starts nothing.
        if (saved.is_crafting && GameBalance.me.GetDataOrNull<CraftDefinition>(saved.cur_craft_id ?? "") is { } craft) Grow(craft);
    }

    private void Grow(CraftDefinition craft)
    {
        (current_craft, is_crafting) = (craft, true);
        // Listed twice, it would grow twice as fast.
        if (!_growing.Contains(this)) _growing.Add(this);
    }

    private void UpdateGrowth(float delta_time)
    {
        var craft = current_craft!;
        // With a craft time of 20, a step of 0.5 adds 0.025. The lower bound keeps a time of zero
        // from dividing by zero.
        wgo.data.progress += delta_time / Math.Max(0.01f, craft.craft_time.EvaluateFloat(wgo));
        if (wgo.data.progress < 1) return;
        (current_craft, is_crafting) = (null, false);
        // Cleared before the steps below, so that they cannot wipe out a craft begun there.
        wgo.data.progress = 0;
        wgo.DropItems(ResModificator.ProcessItemsListBeforeDrop(craft.output, wgo, MainGame.me.player));
        if (craft.change_wgo != "") wgo.ReplaceWithObject(craft.change_wgo, craft.puff_when_replaced);
        wgo.TryStartCraft(craft.craft_after_finish);
    }
}
