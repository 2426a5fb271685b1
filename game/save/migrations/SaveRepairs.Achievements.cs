/*
 * Reports the achievements that the state of a save shows to be earned already. A table pairs each
 * achievement id with a test, and ReportAchievements runs the tests in turn and reports what
 * passes. The tests only read: phrases through CanSay and Said, errands through HasBegun and
 * IsDone, and numbers kept on the player or the donkey. The ids here must therefore match those in
 * the save letter for letter.
 */
namespace Hollowmere;

// Achievements for what was done before they existed.
public static partial class SaveRepairs
{
    /// <summary>
    /// The tests are lambdas, so they read the save when ReportAchievements calls them, not when
    /// this table is built. Where the donkey is missing, the d16 test compares null with 1 and
    /// fails quietly.
    /// </summary>
    private static readonly (string id, Func<bool> is_earned)[] _achievements =
    [
        ("dlc_refugees_s1", static () => CanSay("@zone_refugees_camp_tp")),
        ("dlc_refugees_s5", static () => HasBegun("npc_tavern owner", "s_ev_5_find_the_vampire")),
        ("dlc_refugees_s10", static () => IsDone(ALARICH, "s_ev_9_2_night_wait")),
        ("dlc_refugees_s12", static () => HasBegun(ALARICH, "s_ev_12_details")),
        ("dlc_refugees_s15_1", static () => HasBegun(TEODORO, "s_ev_15_1_teodoro_inform")),
        ("dlc_refugees_s15_2", static () => IsDone(ALARICH, "s_ev_12_bring_blood")),
        ("dlc_refugees_s15_3", static () => Said("@refugees_s15_3")),
        ("dlc_refugees_s18", static () => CanSay("@refugees_s19_1")),
        ("dlc_refugees_s23", static () => CanSay("@refugees_s24_1")),
        ("dlc_refugees_s28", static () => player.GetParamInt("ev_28_golem_killed_count") > 2),
        ("dlc_refugees_s33", static () => CanSay("@refugee_s34")),
        ("\tdlc_refugees_s37", static () => player.GetParamInt("event_s38_complete") == 1),       // it is registered with the tabulator
        ("dlc_refugees_s40", static () => Said("refugee_s40_12")),
        ("dlc_refugees_s46_or_s53", static () => Said("@refugee_s45") || Said("@refugee_s53")),
        ("dlc_refugees_d1", static () => HasBegun(DONKEY, "dlc_refugees_s_ev_d1_box")),
        ("dlc_refugees_d3", static () => HasBegun(DONKEY, "dlc_refugees_s_ev_d3_aphorisms")),
        ("dlc_refugees_d6", static () => HasBegun(DONKEY, "dlc_refugees_s_ev_d6_battle_supply")),
        ("dlc_refugees_d10", static () => HasBegun(DONKEY, "dlc_refugees_s_ev_d11_cans")),
        ("dlc_refugees_d16", static () => FindTagged(DONKEY)?.GetParamInt("is_d16_completed") == 1),
        ("dlc_refugees_city_1_fin", static () => player.GetParamInt("has_witchers_eye") == 1),
        ("dlc_refugees_city_2_fin", static () => player.GetParamInt("is_citybuilder_fin_2_completed") == 1),
        ("dlc_refugees_city_3_fin", static () => player.GetParamInt("event_city_3_3_complete") == 1),
        ("dlc_refugees_cook", static () => CanSay("@cook_vendor_inventory_1")),
        ("dlc_refugees_undertaker", static () => CanSay("@advanced_gravestones")),
        ("dlc_refugees_tanner", static () => CanSay("@tech_bag_alchemy")),
    ];

    private static void ReportAchievements()
    {
        // An id without a definition gives null and is passed over. Nothing here notes what was
        // reported, so an earned achievement is reported again on each run.
        foreach (var (id, is_earned) in _achievements)
            if (is_earned() && GameBalance.me.GetDataOrNull<AchievementDefinition>(id) is { } achievement) PlatformSpecific.OnAchievementComplete(achievement);
        if (Said("@refugees_s17")) save.UnlockPhrase("@buy_memory_powder");
    }
}
