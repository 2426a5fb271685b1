/*
 * Deals with a caught fish once, as _landed turns a second call away. LandFish stores or drops the
 * item, then records the species, and then the species at this spot and distance. Only a new
 * record of the second kind goes on to unlock the fillet crafts.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What becomes of a catch: it is kept, remembered, and may teach how to fillet it.
public sealed partial class FishingGUI
{
    private const string FROG = "fish_frog_green";

    private bool _landed;

    public static void StopReelSound() => Audio.Stop("fishing_reel_long");

    private void LandFish()
    {
        if (_landed) return;
        _landed = true;
        var save = MainGame.me.save;
        save.achievements.CheckKeyQuests("fishing_success");
        Keep(_fish);
        // Without the quality suffix, all qualities of a fish count as one species.
        var (spot, name) = (_fishing_spot_wgo.obj_id, ItemDefinition.StaticGetNameWithoutQualitySuffix(_fish.id));
        Stats.DesignEvent($"Fishing:{spot}:{_fish.id}");
        if (!save.known_fishes_clear.Contains(name))
        {
            save.known_fishes_clear.Add(name);
            save.achievements.CheckKeyQuests("new_fish");
            save.achievements.CheckKeyQuests("new_fish_" + name);
        }
        // The same species in another zone or spot makes a new key, so it reaches the unlocking
        // again.
        var key = $"{spot}:{_throwing_distance_int}:{name}";
        if (save.known_fishes.Contains(key)) return;
        save.known_fishes.Add(key);
        if (FindFillet(name) is not { } fillet) return;
        save.UnlockCraft(fillet.id);
        save.UnlockCraft("t_" + fillet.id);
    }

    private static void Keep(Item fish)
    {
        if (player.AddToInventory(fish))
        {
            DropCollectGUI.OnDropCollected(fish);
            Sounds.PlaySound("pickup");
        }
        else player.DropItem(fish);
    }

    /// <summary>
    /// Tries the craft id built from the name first, then the first craft that needs this fish and
    /// yields a fillet; null if neither exists.
    /// </summary>
    private static CraftDefinition? FindFillet(string name) =>
        GameBalance.me.GetDataOrNull<CraftDefinition>(name == FROG ? "raw_meat_sliced_from_" + FROG : name + "_fillet")
        ?? GameBalance.me.craft_data.Find(craft => craft.needs.Exists(need => need.id == name) && craft.output.Exists(static item => item.id.Contains("fillet_fish")));
}
