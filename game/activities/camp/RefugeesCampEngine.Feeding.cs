/*
 * Turns a stretch of days into a change of the camp's happiness. Needs grow with heads and time;
 * what the stores can cover becomes one satiety for water and one for energy, and both are weighed
 * against the time passed. NeedWaterFromStorage and NeedEnergyMealFromStorage only reckon, while
 * their Get counterparts call them and then take the goods out, so a forecast and a real meal
 * share one calculation. Whoever calls in must first make sure that camp_storage exists.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// They eat what lies in the larder, the best first.
public static partial class RefugeesCampEngine
{
    public const float WATER_NEEDS_FOR_REFUGEE_PER_DAY = 3;
    public const float ENERGY_NEEDS_FOR_REFUGEE_PER_DAY = 30;

    [Names(Target.Item)] private const string WATER = "water";
    private const string ENERGY = "energy";
    private const float MOST_SATIETY = 2;
    private const int DISHES_TO_CHOOSE_FROM = 4;

    public static void FeedRefugeeForCycle(float time_in_days)
    {
        if (refugees_count == 0 || camp_storage is null) return;
        var delta = CalculateOverallHappinessDelta(FeedRefuge(time_in_days), time_in_days);
        Log.Info($"happiness_delta: {delta}");
        // The number must lead here. If the tokens decided, 2.9 + 0.2 = 3.1 with two tokens on the
        // board would fall back to 2.1.
        UpdateRefugeeCampValues(delta, UpdateHappinessItemsMode.GameResUpdatesItem);
    }

    public static RefugeeWealth FeedRefuge(float time_in_days)
    {
        GetRefugeeNeeds(time_in_days, out var water, out var energy);
        // Water is asked for in whole units, so one head for half a day needs 1.5 and gets 2. The
        // cap matters for energy, where a single dish of 100 against a need of 30 gives 3.33 and
        // counts as 2.
        return new(Math.Min(MOST_SATIETY, GetWaterFromStorage((int)MathF.Ceiling(water))), Math.Min(MOST_SATIETY, GetEnergyFromMealInStorage(energy)), refugees_count);
    }

    public static void GetRefugeeNeeds(float time_in_days, out float total_water_need_for_cycle, out float total_energy_need_for_cycle)
    {
        total_water_need_for_cycle = refugees_count * WATER_NEEDS_FOR_REFUGEE_PER_DAY * time_in_days;
        total_energy_need_for_cycle = refugees_count * ENERGY_NEEDS_FOR_REFUGEE_PER_DAY * time_in_days;
    }

    /// <summary>
    /// With both satieties at 1 over one day, ten heads gain (0.02 + 0.02) * 10 = 0.4; with nothing
    /// to eat or drink they lose 0.2.
    /// </summary>
    public static float CalculateOverallHappinessDelta(RefugeeWealth wealth, float time_in_days) =>
        (GetHappinessFrom(wealth.energy_satiety_coeff, time_in_days) + GetHappinessFrom(wealth.water_satiety_coeff, time_in_days)) * wealth.refugees_count;

    /// <summary>Food and water each do their half, for each head; either can make up for the other.</summary>
    public static float GetHappinessFrom(float satiety, float time_in_days) => ((satiety * 3) - time_in_days) / 100;

    /// <summary>What the next meal would do, without touching the larder.</summary>
    public static float PredictRefugeeHappinessChange(float time_in_days) =>
        refugees_count == 0 || camp_storage is null ? 0 : CalculateOverallHappinessDelta(PredictRefugeeFeeding(time_in_days), time_in_days);

    /// <summary>
    /// Mirrors FeedRefuge but throws away the lists of what to remove. With more than four kinds of
    /// dish the pick is random, so the real meal can turn out differently.
    /// </summary>
    public static RefugeeWealth PredictRefugeeFeeding(float time_in_days)
    {
        GetRefugeeNeeds(time_in_days, out var water, out var energy);
        return new(Math.Min(MOST_SATIETY, NeedWaterFromStorage((int)MathF.Ceiling(water), out _)), Math.Min(MOST_SATIETY, NeedEnergyMealFromStorage(energy, out _)), refugees_count);
    }

    public static float NeedWaterFromStorage(int water_amount_need, out int water_amount_to_remove)
    {
        water_amount_to_remove = Math.Min(water_amount_need, CampStores().GetTotalCount(WATER));
        // No need counts as fully met, which also keeps zero out of the divisor.
        return water_amount_need <= 0 ? 1 : water_amount_to_remove / (float)water_amount_need;
    }

    public static float GetWaterFromStorage(int water_amount_need)
    {
        var satiety = NeedWaterFromStorage(water_amount_need, out var drunk);
        if (drunk > 0) CampStores().RemoveItem(WATER, drunk);
        Log.Info($"water satiety: {satiety}");
        return satiety;
    }

    /// <summary>The last dish may be more than they need; nobody leaves half of it.</summary>
    public static float NeedEnergyMealFromStorage(float energy_amount, out List<SimplifiedItem> items_for_remove)
    {
        items_for_remove = [];
        var (menu, hungry) = (ReadMenu(), energy_amount);
        while (hungry > 0 && menu.Count > 0)
        {
            // The menu is sorted, so this draws from the four most filling kinds; with four or
            // fewer it takes the strongest.
            var dish = menu[menu.Count > DISHES_TO_CHOOSE_FROM ? Chance.Range(0, DISHES_TO_CHOOSE_FROM) : 0];
            if (items_for_remove.Find(eaten => eaten.id == dish.id) is { } known) known.count++;
            else items_for_remove.Add(new(dish.id, 1, dish.give_energy));
            // Counts down the menu's own copy, not the stack in the larder.
            if (--dish.count == 0) menu.Remove(dish);
            hungry -= dish.give_energy;
        }
        // For a need of 30, two dishes of 20 leave hungry at -10, which gives 40 / 30 = 1.33.
        return energy_amount <= 0 ? 1 : (energy_amount - hungry) / energy_amount;
    }

    public static float GetEnergyFromMealInStorage(float energy_amount)
    {
        var satiety = NeedEnergyMealFromStorage(energy_amount, out var meals);
        // Meals leave the larder's own data, where ReadMenu found them, not CampStores as water
        // does.
        foreach (var meal in meals)
            if (!camp_storage!.data.RemoveItem(meal.id, meal.count)) Log.Error($"FATAL ERROR: can not remove item id={meal.id}, count={meal.count}");
        Log.Info($"energy satiety: {satiety}");
        return satiety;
    }

    private static MultiInventory CampStores() => camp_storage!.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.ExcludePlayer);

    /// <summary>All that can be eaten, the most filling first.</summary>
    private static List<SimplifiedItem> ReadMenu()
    {
        var menu = new List<SimplifiedItem>();
        foreach (var item in camp_storage!.data.inventory)
        {
            if (item.IsEmpty() || item.definition is not { can_be_used: true } food || food.params_on_use.Get(ENERGY) is not (> 0 and var energy)) continue;
            // Stacks of one id are merged, so the choice above is between kinds and not stacks.
            if (menu.Find(known => known.id == item.id) is { } same) same.count += item.value;
            else
            {
                // A new dish goes before the first weaker one: 30 lands between 40 and 20. Without
                // a weaker one the index is -1 and it goes last.
                var place = menu.FindIndex(known => known.give_energy < energy);
                menu.Insert(place < 0 ? menu.Count : place, new(item.id, item.value, energy));
            }
        }
        return menu;
    }
}
