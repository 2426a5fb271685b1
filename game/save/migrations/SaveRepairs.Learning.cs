/*
 * Unlocks crafts, technologies, perks and phrases that follow from what a save already holds. Most
 * methods ask one question, whether a technology is known, a phrase was said or a craft is
 * unlocked, and then unlock what belongs to it. LearnMixedThings and LearnInnCooking instead work
 * out new craft ids from the ids already in the save, so they depend on how those ids are spelt.
 * The methods for the room also put its furniture into the world.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What later releases teach by other means: crafts, technologies, perks and phrases.
public static partial class SaveRepairs
{
    private const string ALCHEMY = "The Beginning Of Alchemy", LOGISTIC = "Zombie logistic";
    private const string PORTER_STATION = "vineyard_builddesk:p:porter_station";
    /// <summary>
    /// It ends in a colon, so adding ":vardel_room_bed_" gives the double colon of
    /// "vardel_room_builddesk::vardel_room_bed_", while "p:vardel_room_carpet_" puts the p between
    /// the colons. The two forms are different ids and can't be exchanged.
    /// </summary>
    private const string ROOM = "vardel_room_builddesk:";

    private static readonly string[] _colours = ["blue_1", "brown_1", "green_1", "green_2", "red_1", "violet_1", "violet_2", "yellow_1"];
    /// <summary>
    /// LearnInnCooking looks for crafts made in any of these, then adds "t_" to their ids and keeps
    /// those that have a definition.
    /// </summary>
    private static readonly string[] _kitchens = ["oven", "cooking_table", "cooking_table_2", "cooking_bonfire"];

    private static void LearnPlacesForBoxes()
    {
        if (Knows("Improvement"))
            foreach (var desk in (string[])["mining", "vineyard", "dizezoviv", "cremation"]) save.UnlockCraft(desk + "_builddesk:p:mf_box_stuff_place");
        if (Knows("Price of faith")) save.UnlockPerk("p_cardinal");
        if (Knows("Strong alcohol"))
            LearnCrafts("cellar_builddesk:p:mf_distcube_3_place", "booze_from_bottle_apple_braga", "booze_from_bottle_berry_braga", "booze_from_bottle_red_vine_1", "booze_from_bottle_red_vine_2", "booze_from_bottle_red_vine_3");
    }

    private static void LearnFromTalks()
    {
        if (Said("@gypsy_recipe_done_1")) save.UnlockTech("Fish shish kebab");
        if (Said("snake_back_12b")) save.UnlockCraft("pail_blood");
    }

    private static void LearnElevators()
    {
        if (save.unlocked_crafts.Contains("garden_builddesk:p:packing_table_place")) save.UnlockCraft("mf_wood_builddesk::elevator_place");
        if (Knows("Engineer")) save.UnlockCraft("mf_wood_builddesk::well_pump_place");
    }

    /// <summary>Who has mixed something, or taken it apart, lets labourers do it.</summary>
    private static void LearnMixedThings()
    {
        // The loop goes over a copy, so unlocking crafts can't disturb it.
        foreach (var done in save.completed_one_time_crafts.ToArray())
        {
            // MixOf gives the bare "mix" when no ingredient is left after filtering. There is
            // nothing to unlock then, and DecomposingOf turns the id down too, as it doesn't begin
            // with "alch".
            if (done.StartsWith("mix:", StringComparison.Ordinal) && MixOf(done) is var mix && mix != "mix") Learn(mix, "mix");
            else if (DecomposingOf(done) is { } decomposing) Learn(decomposing, "decompose");
        }

        static void Learn(string craft, string kind)
        {
            save.UnlockCraft(craft);
            Log.Info($"Save fixer: Unlocked zombie alchemy {kind} craft: {craft}");
        }
    }

    /// <summary>
    /// Drops the station, the blanks and the booster and joins the rest in their order:
    /// "mix:mf_alchemy_craft_02:a:_:b" becomes "mix_a_b".
    /// </summary>
    private static string MixOf(string craft) => craft.Split(':')
        .Where(static part => part is not ("" or "mix" or "_" or "taste_booster") && !part.StartsWith("mf_alchemy_craft_0", StringComparison.Ordinal))
        .Aggregate("mix", static (mix, part) => $"{mix}_{part}");

    /// <summary>
    /// The station becomes a number and the thing keeps its name: "alch:mf_alchemy_mill:bone" gives
    /// "alchemy_1_bone". Parts after the third are ignored.
    /// </summary>
    private static string? DecomposingOf(string craft)
    {
        if (craft.Split(':') is not ["alch", var station, var thing, ..]) return null;
        // Both distillation cubes count as kind 3. An unknown station gets 0, which the caller
        // sees as null.
        var kind = station switch { "mf_alchemy_mill" => 1, "mf_alchemy_stirrer_01" => 2, "mf_distcube_2_clay" or "mf_distcube_2_cuprum" => 3, _ => 0 };
        return kind == 0 ? null : $"alchemy_{kind}_{thing}";
    }

    /// <summary>The inn's kitchen makes whatever the keeper's can.</summary>
    private static void LearnInnCooking() => save.unlocked_crafts.AddRange(save.unlocked_crafts
        .Where(static id => GameBalance.me.GetDataOrNull<CraftDefinition>(id)?.craft_in.Exists(_kitchens.Contains) == true)
        .Select(static id => "t_" + id)
        .Where(static id => GameBalance.me.GetDataOrNull<CraftDefinition>(id) is not null)
        .ToArray());

    /// <summary>
    /// It checks nothing itself. BuildInn and RedrawMarkedThings look at the technology and the
    /// obstacle on the way to the vineyard before they call it.
    /// </summary>
    private static void LearnPorterStation()
    {
        save.UnlockCraft(PORTER_STATION);
        Log.Info("Fix for DLC: unlocked Porter Station building on vineyard zone");
    }

    private static void RevealLabour()
    {
        if (!save.revealed_techs.Contains("Zombie mining")) return;
        foreach (var tech in (string[])["Zombie vineyard", "Zombie brewing", "Zombie winemaking"]) save.RevealHiddenTech(tech);
        Log.Info("Revealed zombie technologies: Zombie vineyard, Zombie brewing, Zombie winemaking");
    }

    private static void GivePersistence()
    {
        const string buff = "buff_dlc_refugee_persistence";
        // The buff is added only where it is missing, so a running one is left as it is.
        if (Knows("Persistence") && BuffsLogics.FindBuffByID(buff) is null) BuffsLogics.AddBuff(buff);
    }

    private static void FurnishRoom()
    {
        Spawn("vardel_room_builddesk", 3276, -6166);
        Spawn("vardel_room_carpet", 2496, -6312);
        if (Knows(ALCHEMY))
        {
            LearnVariants(ROOM + "p:vardel_room_carpet_", _colours);
            LearnVariants(ROOM + ":vardel_room_bed_", _colours);
            save.UnlockCraft(ROOM + "p:vardel_room_picture_1");
        }
        if (player.GetParam("met_donkey") >= 1) save.UnlockCraft(ROOM + "p:vardel_room_picture_7");
        if (player.GetParam("met_bishop") >= 1) save.UnlockCraft(ROOM + "p:vardel_room_picture_4");
        if (player.GetParam("met_inquisitor") >= 1) save.UnlockCraft(ROOM + "p:vardel_room_picture_5");
        // This number is read from the actress, not from the player. If she is not found, null >=
        // 1 is false and the picture stays locked.
        if (Find("npc_actress")?.GetParam("met_inquisitor") >= 1) save.UnlockCraft(ROOM + "p:vardel_room_picture_6");
    }

    private static void PaintRoom()
    {
        if (!Knows(ALCHEMY)) return;
        SpawnWalls();
        // White and black are added here for walls, beds and carpets alike. The walls get the
        // other colours here too, while beds and carpets get those in FurnishRoom.
        LearnVariants(ROOM + ":vardel_room_walls_", [.. _colours, "white_1", "black_1"]);
        LearnVariants(ROOM + ":vardel_room_bed_", "white_1", "black_1");
        LearnVariants(ROOM + "p:vardel_room_carpet_", "white_1", "black_1");
    }

    /// <summary>Old Sheaf stands behind the bar, which has no room for another.</summary>
    private static void ForgetSpareBarman()
    {
        if (player.GetParam("barman_placed") > 0) save.LockCraftForever("bartender_doll");
    }

    private static void LearnBrokenGlass()
    {
        if (save.unlocked_crafts.Contains("glass_broken_0")) save.UnlockCraft("glass_broken_2");
    }
}
