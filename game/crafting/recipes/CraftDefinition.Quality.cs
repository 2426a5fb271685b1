/*
 * Works out the star chances of a product. GetMultiqualityResult adds the mean quality of the
 * ingredients to what perks and buffs give, takes off the difficulty and spreads the rest over
 * three chances. Perks and buffs count only if the save holds them; otherwise they give 0.
 */
namespace Hollowmere;

// How good the product will be.
public partial class CraftDefinition
{
    private const float QUALITY_THAT_COUNTS = 0.5f;

    public List<string> GetNeededPerks() => linked_perks;

    public float GetPerkValue(string perk_id) =>
        MainGame.me.save.unlocked_perks.Contains(perk_id) ? GameBalance.me.GetDataOrNull<PerkDefinition>(perk_id)?.stars ?? 0 : 0;

    public float GetBuffValue(string buff_id) =>
        MainGame.me.save.buffs.Exists(buff => buff.buff_id == buff_id) ? GameBalance.me.GetDataOrNull<BuffDefinition>(buff_id)?.craft_q ?? 0 : 0;

    /// <summary>Takes the chosen ingredients by the places of the needs. None for a product without qualities.</summary>
    /// <param name="seed_stars">Stand for the ingredients of what grows by itself.</param>
    public MultiqualityCraftResult? GetMultiqualityResult(List<string>? multiquality_ids = null, float seed_stars = 0)
    {
        if (!IsMultiqualityOutput()) return null;
        var result = new MultiqualityCraftResult
        {
            value_items = needs.Count == 0 ? seed_stars : GetMeanQuality(multiquality_ids ?? []),
            value_perks = linked_perks.Sum(GetPerkValue) + linked_buffs.Sum(GetBuffValue),
            value_difficulty = difficulty,
        };
        var value = result.value_result;
        // Each chance covers one unit of the value: 2.5 gives 1, 1 and 0.5, and zero or less gives
        // 0 for all three. They overlap, so they need not add up to 1.
        result.SetProbabilities(Math.Clamp(value, 0, 1), Math.Clamp(value - 1, 0, 1), Math.Clamp(value - 2, 0, 1));
        return result;
    }

    private float GetMeanQuality(List<string> chosen)
    {
        var (sum, count) = (0f, 0);
        for (var i = 0; i < needs.Count; i++)
        {
            var need = needs[i];
            var is_chosen = i < chosen.Count;
            // Needs without a choice that fall below the threshold are left out and don't lower
            // the mean: a chosen quality of 3 with fixed ones of 1 and 0 gives (3 + 1) / 2 = 2.
            if (!(is_chosen && need.is_multiquality) && need.definition is not { quality: >= QUALITY_THAT_COUNTS }) continue;
            var id = is_chosen && chosen[i] != "" ? chosen[i] : need.id;
            sum += GameBalance.me.GetDataOrNull<ItemDefinition>(id)?.quality ?? 0;
            count++;
        }
        return count == 0 ? 0 : sum / count;
    }
}
