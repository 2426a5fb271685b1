/*
 * Works out which fish can be met in each of the three zones and draws the one that bites.
 * UpdateFishesWithWeights fills a list for each zone from the spot, the hour, the rod and the
 * bait; GetRandomFish refreshes the lists and draws by weight. A fish that would bite only under
 * other conditions is listed too, so a throw into its zone is allowed though nothing may bite.
 */
using System.Globalization;
using Fishing;
using Hollowmere.Engine;

namespace Hollowmere;

// Who lives in the near, the middle and the far water, and who bites.
public sealed partial class FishingGUI
{
    private const string ROD = "fishing_rod_";
    private const float BITES = 0.01f;
    private const int ROD_LEVELS = 3;

    public readonly List<FishWithWeight>[] fishes_with_weights = [[], [], []];

    public void UpdateFishesWithWeights(bool update_gui)
    {
        foreach (var list in fishes_with_weights) list.Clear();
        // The lists are already empty here, so with an unreadable rod no zone can be thrown to.
        if (!TryGetRodLevel(out var rod_lvl)) return;
        foreach (var fish in GameBalance.me.fishes_data)
        {
            for (var distance = 1; distance <= fishes_with_weights.Length; distance++)
            {
                if (!reservoir_data!.dist_avaliables[distance - 1]) continue;
                var weight = fish.GetTotalWeight(_fishing_spot_wgo.obj_id, TimeOfDay.is_night, distance, rod_lvl, cur_bait);
                if (weight >= BITES || LivesHere(fish, distance)) fishes_with_weights[distance - 1].Add(new(fish, weight));
            }
        }
        if (update_gui) distance_choosing_bar.UpdateBar();
    }

    /// <summary>Null when nothing bites just now.</summary>
    public FishDefinition? GetRandomFish(out float waiting_time)
    {
        // Time passes between the choice of bait and the bite, and night or day changes the
        // weights.
        UpdateFishesWithWeights(false);
        waiting_time = 0;
        var list = fishes_with_weights[_throwing_distance_int - 1];
        var total = list.Sum(static entry => entry.weight);
        // Happens when the zone's fish all have zero weight just now.
        if (total <= 0) return null;
        if (Draw(list, Chance.Range(0f, total)) is not { } fish)
        {
            Log.Error("FATAL ERROR while fishing! random_fish not found");
            return null;
        }
        // A bait that this fish has no entry for counts as no bait.
        var usual = (cur_bait == "" ? null : fish.baits_mod.Find(bait => bait.bait_name == cur_bait)) ?? fish.no_bait_mod;
        // Up to a tenth shorter or longer: 10 seconds become 9 to 11.
        waiting_time = usual.wait_time * Chance.Range(0.9f, 1.1f);
        Log.Info($"#fishing# Total_weight={total}, fish={fish.id}, delay={waiting_time}, of {string.Join(", ", list.Where(static entry => entry.weight > 0).Select(static entry => entry.fish.id))}");
        return fish;
    }

    private static FishDefinition? Draw(List<FishWithWeight> list, float drawn)
    {
        var sum = 0f;
        foreach (var (fish, weight) in list)
        {
            sum += weight;
            // With weights 1 and 3, a draw of 0.5 takes the first fish and 2 the second. The
            // strict comparison passes over a fish of zero weight even when 0 is drawn.
            if (sum > drawn) return fish;
        }
        return null;
    }

    private bool TryGetRodLevel(out int level)
    {
        level = 0;
        var id = _equipped_fishing_rod.id;
        if (!id.StartsWith(ROD)) Log.Error($"Wrong equipped fishing rod: \"{id}\"");
        // "fishing_rod_2" splits into an empty part and "2"; an id without the prefix stays whole
        // and fails here.
        if (id.Split(ROD) is not [_, var text, ..]) return false;
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out level)) return true;
        Log.Error($"Wrong equipped fishing rod: can not parse rod_lvl \"{text}\"");
        return false;
    }

    /// <summary>It would bite at some hour, with some rod and some bait.</summary>
    private bool LivesHere(FishDefinition fish, int distance)
    {
        // Tries each rod level without bait and with each bait in the game, carried or not, and
        // stops at the first that works.
        for (var rod_lvl = 0; rod_lvl < ROD_LEVELS; rod_lvl++)
        {
            if (Bites("", rod_lvl)) return true;
            foreach (var item in GameBalance.me.items_data)
                if (item.type == ItemDefinition.ItemType.Bait && Bites(item.id, rod_lvl)) return true;
        }
        return false;

        // Night and day are added up, so a bite at either is enough.
        bool Bites(string bait, int rod_lvl) =>
            fish.GetTotalWeight(_fishing_spot_wgo.obj_id, true, distance, rod_lvl, bait) + fish.GetTotalWeight(_fishing_spot_wgo.obj_id, false, distance, rod_lvl, bait) > 0;
    }
}
