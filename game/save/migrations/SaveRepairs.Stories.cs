/*
 * Moves stories on where a save would otherwise stay stuck in them. Each method reads phrases,
 * task states and parameters to recognise one situation, and then unlocks phrases, sets tasks,
 * drops a quest item or moves a person. HasBegun and IsDone put names to two questions about a
 * task's state, and the table of achievements uses them too. The conditions matter as much as the
 * repairs, for they keep a story that went on normally from being changed.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Stories that went on in another way since, and whoever got stuck in them.
public static partial class SaveRepairs
{
    private const string ALARICH = "npc_master_alarich", TEODORO = "npc_marquis_teodoro_jr", DONKEY = "donkey";

    private static void FreeDonkey()
    {
        // The donkey counts as stuck only if it must wait, has no interaction left and there is no
        // carrot box. The strike event then gives it something to go on with.
        if (FindTagged(DONKEY) is not { } donkey) Log.Error("Can't fix donkey stuck: not found donkey!");
        else if (donkey.GetParam("donkey_must_wait_at_cemetery") > 0.5f && donkey.custom_interaction_events.Count == 0 && FindTagged("carrot_box", silent: true) is null)
        {
            Log.Info("Fixed donkey stuck");
            donkey.FireEvent("add_donkey_strike", 0);
        }
    }

    private static void ReopenAstrologer()
    {
        if (Knows("Glass-blower 2")) save.UnlockPerk("p_t_sand_improve");
        // A missing astrologer gives null, and null > 1 is false, so this part is skipped without
        // an error.
        if (Find("npc_astrologer")?.GetParamInt("astrologer_2a_check_for_lock") > 1)
        {
            if (!Said("@astrologer_2a_1a_1")) save.UnlockPhrase("@astrologer_trade");
            // Key, task and both phrases go together: the key lies on the ground, and the diary
            // task is visible again.
            if (!Said("astrologer_2a_1b_6c"))
            {
                Drop("quest_key_astrologer");
                save.SetTaskState("npc_astrologer", "astrologer_diary", KnownNPC.TaskState.State.Visible, null);
                save.UnlockPhrase("@snake_give_key");
                save.UnlockPhrase("@astrologer_diary");
            }
        }
        // The ore is put down only where none is found at the same place, so a second run adds no
        // double.
        if (FindAt("stone_ore", -3996, 6672) is null)
        {
            Log.Info("Save fix: added \"stone_ore\" to map.");
            WorldMap.SpawnWGO(MainGame.me.world_root, "stone_ore", new Vector3(-3996, 6672, 1389.167f));
        }
        if (Said("@horadric_2_1h_4b")) save.UnlockPhrase("@actress_2b_1a");
    }

    private static void ReopenActor()
    {
        // Both phrases must have been said, and at least one of them must no longer be available.
        // If both can still be said, nothing is unlocked.
        if (Said("@actor_2_1e") && Said("@actor_2_1d") && !(CanSay("@actor_2_1e") && CanSay("@actor_2_1d"))) save.UnlockPhrase("@astrologer_2a_1a_1");
    }

    private static void ReturnInstrument()
    {
        if (Said("@snake_magic_100"))
        {
            // The instrument is dropped only while its phrase is unsaid, but the ritual phrase is
            // blacklisted either way.
            if (!Said("@snake_instrument_ready")) Drop("restoration_instrument");
            save.black_list_of_phrases.Add("@snake_final_ritual");
        }
        if (Find(DONKEY) is { } donkey && donkey.GetParamInt("strike_completed") > 1) donkey.SetParam("get_carrots_not_locked", 1);
    }

    private static void CountBodies()
    {
        var (most, least) = (player.GetParam("body_max"), player.GetParam("body_min"));
        var are_equal = MathF.Abs(least - most) < 0.01f;
        // With the skull buff, equal limits are wrong: 3 and 3 become a maximum of 4. Without it
        // equal limits are left alone, and only a maximum below the minimum is raised, by one: 2
        // against 3 becomes 3. The count of bodies starts again at 0 in both cases.
        if (BuffsLogics.FindBuffByID("buff_skull") is not null ? are_equal : most < least && !are_equal)
        {
            player.SetParam("body_max", most + 1);
            player.SetParam("cur_bodies_count", 0);
        }
        if (Said("@merchant_2b") && !CanSay("@merchant_favore") && !CanSay("@merchant_forgive")) save.UnlockPhrase("@merchant_favore");
    }

    private static void ReopenMerchant()
    {
        const string deal = "@merchant_on_deal_done_4a";
        // Only a merchant who can still offer the favour, and has none of the three other phrases
        // open, is taken on to the deal. CountBodies may have unlocked that favour phrase.
        if (!CanSay("@merchant_2e") && !CanSay("@merchant_forgive") && !CanSay(deal) && CanSay("@merchant_favore"))
        {
            player.AddToParams("_rel_npc_merchant", 10);
            save.UnlockPhrase(deal);
            save.AddPhraseToBlackList(deal);
            save.SetTaskState("npc_merchant", "merchant_trade", KnownNPC.TaskState.State.Visible, null);
            save.UnlockPhrase("@merchant_traide_license");
        }
        if (Said("@snake_magic_100")) Find("npc_cultist")?.SetParam("lock_spawn_and_despawn", 0);
        if (Knows("Simple gravestones")) LearnCrafts("destroy_wd_cross", "destroy_wd_cross_2", "destroy_wd_fence", "destroy_grave_top_stn_plate_1");
        if (Knows("Stone gravestones")) LearnCrafts("destroy_grave_bot_stn_2", "destroy_grave_top_stella_stn_1", "destroy_grave_top_stn_cross_2");
        if (Knows("Grave monuments")) LearnCrafts("destroy_grave_top_sculpt_stn_1", "destroy_grave_top_sculpt_stn_2");
    }

    private static void FinishAmulet()
    {
        const string hair = "s_ev_21_take_hair";
        if (HasBegun(DONKEY, "s_ev_22_make_amulet")) Complete(DONKEY, hair, StateOf(DONKEY, hair) == KnownNPC.TaskState.State.Visible);
        if (StateOf(TEODORO, "dlc_refugees_s_ev_68_teodoro") == KnownNPC.TaskState.State.Visible && player.GetParamInt("is_need_activate_ev_s51") == 0)
            GS.RunFlowScript("refugee_ev_s51_prepare");
    }

    private static void CatchUpWithErrands()
    {
        // The loop reads unlocked_techs and adds to visible_techs, so it needs no copy. The filter
        // runs afresh for each id and sees what was just added.
        foreach (var tech in save.unlocked_techs.Where(static id => GameBalance.me.GetDataOrNull<TechDefinition>(id)?.invisible == true && !save.visible_techs.Contains(id))) save.visible_techs.Add(tech);
        if (Find("golem_ev_28_red", silent: true) is { } golem && WorldMap.GetGDPointByGDTag("refugee_s28_golem_red_anchor") is { } anchor) golem.Node.Position = anchor.Node.Position;
        Complete(TEODORO, "s_ev_8_teodoro", IsDone(ALARICH, "s_ev_8_alarich"));
        Complete("npc_hunchback", "s_ev_41_koukol", Said("@refugee_s42_1_3"));
    }

    private static void FreeWaitingLady()
    {
        const string point = "refugee_s34_chain_point_1";
        if (FindTagged("npc_mrs chain", silent: true) is not { } lady || WorldMap.GetGDPointByGDTag(point, false) is not { } place || lady.GetParamInt("s34_gd_zone_active") != 1) return;
        // She is marked busy even if she stands in the right place already; only the move below is
        // skipped then.
        lady.SetParam("is_busy", 1);
        // The distance is squared, so the limit is 0.00001 units.
        if (Vector2.DistanceSquared(lady.pos, place.Node.Position) < 1e-10f) return;
        var character = lady.components.character;
        // She has to stop before the teleport and turn after it. A disabled character is moved
        // without either.
        if (character.enabled) character.StopMovement();
        lady.TeleportToGDPoint(point);
        if (character.enabled) character.LookAt(Direction.Right);
    }

    /// <summary>Agnes got one, and yet it could stay in a chest or on the ground. Nobody can throw it away.</summary>
    private static void TakeSecondRing()
    {
        if (player.GetParamInt("heard_lark") > 0) CarryingFunctions.GiveAway("ring_wedding");
    }

    /// <summary>
    /// Anything but Unknown counts, so a finished errand has begun as well.
    /// </summary>
    private static bool HasBegun(string person, string errand) => StateOf(person, errand) != KnownNPC.TaskState.State.Unknown;
    private static bool IsDone(string person, string errand) => StateOf(person, errand) == KnownNPC.TaskState.State.Complete;
}
