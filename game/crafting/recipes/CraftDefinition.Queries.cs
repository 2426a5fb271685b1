namespace Hollowmere;

// What a recipe is, and what may be done with it.
public partial class CraftDefinition
{
    public const string REMOVE = "_remove_";

    private const float SMALLEST_WEAR = 1e-5f;

    /// <summary>An ingredient is worn and given back, not used up.</summary>
    public bool takes_item_durability => Math.Abs(dur_needs_item) >= SMALLEST_WEAR;

    public bool IsBodyPartExtractionCraft() => id.StartsWith("ex:", StringComparison.Ordinal);
    public bool IsBodyPartInsertionCraft() => id.StartsWith("insert:", StringComparison.Ordinal);

    /// <summary>It gives the very organ that it was given, with one skull more: "organ_enhance_w_2" up to two white ones.</summary>
    public bool IsOrganEnhancement(out bool is_white)
    {
        is_white = id.StartsWith("organ_enhance_w_", StringComparison.Ordinal);
        return is_white || id.StartsWith("organ_enhance_r_", StringComparison.Ordinal);
    }

    public bool IsMultiqualityOutput() => output.Exists(static item => item.is_multiquality);

    /// <summary>It ends with a window that tells what was learnt, and the thing studied comes back.</summary>
    public bool IsStudy() => craft_type == CraftType.Survey && sub_type != CraftSubType.SurveySciencePoints;

    /// <summary>The first product that is a thing, not a point.</summary>
    public Item? GetFirstRealOutput() => output.Find(static item => !item.is_tech_point);

    public virtual string GetCraftIcon() => icon != "" ? icon : GetFirstRealOutput()?.GetIcon() ?? "";

    /// <summary>The player has yet to learn it, or may never make it again.</summary>
    public bool IsLocked()
    {
        var save = MainGame.me.save;
        return (needs_unlock && !save.unlocked_crafts.Contains(id)) || save.locked_crafts.Contains(id);
    }

    public bool CanEnqueue() => enqueue_type switch
    {
        EnqueueType.CanEnqueue => true,
        EnqueueType.NeverEnqueue => false,
        _ => change_wgo == "" && end_script == "" && end_event == "" && !IsMultiqualityOutput(),
    };

    /// <summary>Whether the player may ask for several at once.</summary>
    public bool CanCraftMultiple()
    {
        if (disable_multi_craft) return false;
        if (force_multi_craft) return true;
        if (takes_item_durability || IsMultiqualityOutput() || one_time_craft || id == REMOVE) return false;
        return (end_script == "" && change_wgo == "" && craft_after_finish == "" && end_event == "") || enqueue_type == EnqueueType.CanEnqueue;
    }
}
