/*
 * Moves, replaces, adds and removes things in the world so that a save matches the present map.
 * Most methods look for a thing by id, tag or place and act only if it is found or missing, which
 * lets them pass over a world that is already right. Spawn, Tag and the small helpers serve
 * several of them. Some steps build on others: the cupboard must carry its tag before SortCupboard
 * and ChangeCupboard can find it, and the walls are known later by the tag that SpawnWalls gives
 * them.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Things that later releases put elsewhere.
public static partial class SaveRepairs
{
    private const string BLOCKAGE = "steep_yellow_blockage_R_o", WALLS = "vardel_room_walls", CUPBOARD = "home_cupboard";
    /// <summary>
    /// The number of things a body can hold. Complete raises smaller bodies to it, and WidenBodies
    /// sets it outright.
    /// </summary>
    private const int ROOM_IN_BODY = 99;

    /// <summary>
    /// LightChurch takes any one of these near its point as proof that the network stands.
    /// </summary>
    private static readonly string[] _lanterns = ["lantern_place", "lantern_1_clone", "lantern_2_clone", "lantern_3_clone"];

    /// <summary>
    /// What Complete puts into Bella's body. Parts without a definition are left out there.
    /// </summary>
    private static readonly string[] _body =
        ["skull", "bone", "flesh", "blood", "skin", "brain:brain_4_1", "heart:heart_4_1", "intestine:intestine_0_0"];

    private static void RemoveDoubleBush()
    {
        const string bush_id = "bush_horizontal_2";
        // The first search only asks whether there is such a bush at all; the second picks the one
        // at the exact place.
        if (Find(bush_id) is null || FindAt(bush_id, 872, -984) is not { } bush) return;
        Log.Info($"Destroyed redundand {bush_id} with coords {bush.pos}");
        bush.DestroyMe();
    }

    private static void RaiseBlockage()
    {
        if (FindTagged(BLOCKAGE) is not { } blockage)
        {
            Log.Error("Can't fix zombie: steep not found!");
            return;
        }
        // Both parameters must be 1, or the zombie's story has not come this far and the blockage
        // is left alone.
        if (!IsOne("allowed_for_player_interaction") || !IsOne("zombie_was_found")) return;
        // The tag is changed for a moment so that the next search can only find a double. Without
        // this it could return the blockage itself and destroy it. Afterwards the right tag is put
        // back.
        blockage.custom_tag = BLOCKAGE + "____";
        FindTagged(BLOCKAGE, silent: true)?.DestroyMe();
        blockage.custom_tag = BLOCKAGE;
        blockage.data.hp = 50;
        blockage.AddInteractionEvent("info");

        // Parameters are fractions, so they are compared with a small tolerance instead of ==.
        bool IsOne(string param) => MathF.Abs(blockage.GetParam(param) - 1) < 0.00001f;
    }

    private static void DressSawmill()
    {
        if (WorldMap.GetGDPointByGDTag("gd_zmb_sawmill_decor_place") is { } place) WorldMap.SpawnWGO(MainGame.me.world_root, "zombie_sawmill_decor_object", place.Node.Position3);
    }

    private static void TurnLantern()
    {
        const string lantern_id = "lantern_2";
        // The old lantern is the condition for the new one: where it is gone already, nothing is
        // spawned.
        if (FindAt(lantern_id, 15928, -1848) is not { } lantern) return;
        lantern.DestroyMe();
        Log.Info($"Save fix: added \"{lantern_id}\" to map.");
        // A horizontal scale of -1 mirrors the lantern.
        WorldMap.SpawnWGO(MainGame.me.world_root, lantern_id, new Vector3(15944, -1912, -396.0533f)).Node.LocalScale = new(-1, 1);
    }

    private static void LightChurch()
    {
        LightCandle(new(7788, -10224, -2127.544f));
        LightCandle(new(7536, -10224, -2127.597f));
        if (Said("@horadric_2_1h_4b"))
        {
            save.LockCraft("stamped_meat");
            // Only one of the two ways stays open: whoever has the new stamped meat loses the
            // table craft, and everyone else gets it.
            if (save.unlocked_crafts.Contains("stamped_meat_new")) save.LockCraft("insert_stamp_into_table");
            else save.UnlockCraft("insert_stamp_into_table");
        }
        if (save.revealed_techs.Contains("Random text generator")) save.RevealHiddenTech("Zombie alchemy");
        if (Knows("Rules of burning")) LearnCrafts("mining_builddesk::lantern_network", "mining_builddesk:p:lantern_place");
        // If the point exists but no lantern stands there, the craft is taken from the finished
        // ones, so it no longer counts as done.
        if (WorldMap.GetGDPointByGDTag("gd_lantern_2", false) is not { } place) Log.Error("FATAL ERROR: not found GDPoint with custom tag \"gd_lantern_2\"!");
        else if (WorldMap.FindWGOs(_lanterns, place.Node.Position) is null) save.completed_one_time_crafts.Remove("mining_builddesk::lantern_network");
        else Log.Info("The lanterns of the mine stand.");
    }

    private static void LightCandle(Vector3 place)
    {
        const string candle = "church_candle";
        // A candle already near the place is enough, so a second run adds none.
        if (FindNear(candle, place.X, place.Y).Count == 0) WorldMap.SpawnWGO(MainGame.me.world_root, candle, place);
    }

    private static void BuildInn()
    {
        if (Knows(LOGISTIC) && IsVineyardBlocked()) LearnPorterStation();
        // Trouble with the desk is logged and goes no further, so the patch, the cooking and the
        // grave below still follow.
        try
        {
            if (FindNear("cellar_builddesk", 11112, -9216) is [var desk, ..]) desk.Node.Position3 = new(11136, -9216, 0);
        }
        catch (Exception error)
        {
            Log.Error($"SaveFixer exception: {error}");
        }
        ScenePatch.Apply("inn_and_houses");
        LearnInnCooking();
        // A grave without a body, or with an empty one, is left as it is.
        if (FindNear("grave_ground", 11280, -1152) is not [var grave, ..]) Log.Info("Not found Bella's grave in the world.");
        else if (grave.GetBodyFromInventory() is { } body && !body.IsEmpty()) Complete(body);
    }

    private static bool IsVineyardBlocked() => FindNear("wood_obstacle_v", 5738, 750).Count > 0;

    /// <summary>
    /// This one fills a body and has nothing to do with the Complete that takes a person and an
    /// errand.
    /// </summary>
    private static void Complete(Item body)
    {
        // The size must be raised before the next check. A body with 10 parts and room for 10
        // would look full otherwise; with room for 99 it counts as partly filled and is left
        // alone.
        if (body.inventory_size < ROOM_IN_BODY) body.inventory_size = ROOM_IN_BODY;
        // Only a body that holds nothing, or is full to its size, gets the parts.
        if (body.inventory.Count > 0 && body.inventory.Count < body.inventory_size) return;
        foreach (var part in _body) if (GameBalance.me.GetDataOrNull<ItemDefinition>(part) is not null) body.AddItem(part, 1);
        Log.Info("SaveFixer: fixed Bella's body");
    }

    private static void WidenBodies()
    {
        foreach (var grave in WorldMap.GetWorldGameObjectsByObjId("grave_ground"))
            if (grave.data.inventory.Find(static item => item.id == "body") is { } body) body.inventory_size = ROOM_IN_BODY;
    }

    private static void RedrawMarkedThings()
    {
        foreach (var point in MainGame.me.world_root.GetAllBelow<GDPoint>(inactiveToo: true))
        {
            // A point that stands free in the world has no holder and needs no redrawing.
            if (point.Node.GetAbove<WorldGameObject>() is not { } holder) continue;
            holder.Redraw(force_redraw_part: true);
            Log.Info($"Fixed object with GDPoint inside: {holder.Node.Name}");
        }
        // The rescan comes a tenth of a second later, after this loop has redrawn all the holders.
        NQTimer.AddTimer(0.1f, static () => WorldMap.RescanGDPoints());
        if (Knows(LOGISTIC) && !save.unlocked_crafts.Contains(PORTER_STATION) && !IsVineyardBlocked()) LearnPorterStation();
    }

    private static void RemoveChurchMeasure()
    {
        if (Find("church_big_quality_obj", silent: true) is not { } measure) return;
        measure.DestroyMe();
        Log.Info("WGO church_big_quality_obj was destroyed");
    }

    private static void PlaceCow()
    {
        Spawn("cow", 16070, 446);
        Spawn("drying_rack_repaired", 15552, -3048);
    }

    /// <summary>The boards were only to be looked at from afar.</summary>
    private static void PutUpNotices()
    {
        Spawn("village_notices", 5146, -518);
        Spawn("halt_notices", 19699, -1258);
    }

    private static void TagExtractor()
    {
        // The broken extractor is preferred, and a tag that is already there is kept. Tag, below,
        // overwrites it instead.
        if ((Find("soul_extractor_broken") ?? Find("soul_extractor")) is { } extractor && string.IsNullOrEmpty(extractor.custom_tag)) extractor.custom_tag = "soul_extractor";
    }

    private static void MoveChurchWindow()
    {
        if (Find("stained_glass_window") is { } window) window.Node.Position3 = new(20254, -11806, 0);
        if (FindNear("candelabrum_3_3", 12332, -11518) is [var candelabrum, ..]) candelabrum.ReplaceWithObject("candelabrum_3_3_souls");
        // The new door is spawned only in exchange for the old one, so there is no second door
        // after another run.
        if (FindNear("teleport_outside", 20110, -11584) is [var door, ..])
        {
            door.DestroyMe();
            Spawn("teleport_inside_euric_room", 20110, -11530, "tp_mortuary_from_euric_b_");
        }
        Tag("cooking_table", "home_cook_table");
        Tag("cooking_stand", "home_cook_stand");
    }

    private static void TagCupboard()
    {
        if (Knows("First slice")) save.UnlockCraft("souls_builddesk:p:corpse_bed_place");
        Tag("cupboard", CUPBOARD);
    }

    private static void Tag(string id, string tag)
    {
        if (Find(id) is { } wgo) wgo.custom_tag = tag;
    }

    private static void SortCupboard()
    {
        // This ends quietly if there is no tagged cupboard, or if it has nothing to sort by. The
        // position must be marked dirty after the change of floor line.
        if (FindTagged(CUPBOARD)?.round_and_sort is not { } sorting) return;
        sorting.floor_line = 0;
        sorting.MarkPositionDirty();
    }

    private static void ChangeCupboard()
    {
        foreach (var bush in FindNear("bush_4", 5664, -1896)) bush.DestroyMe();
        foreach (var farmer in FindNear("npc_farmer", 4990, -7974)) farmer.DestroyMe();
        FindTagged(CUPBOARD)?.ReplaceWithObject("cupboard_home");
    }

    private static void ReturnWalls()
    {
        // The walls are looked for by tag, not by id, although the log speaks of vardel_room_wall.
        var is_missing = FindTagged("home_walls", silent: true) is null;
        Log.Info($"#dbg_wall# vardel_room_wall is null: {is_missing}");
        if (!is_missing) return;
        Log.Info("#dbg_wall# vardel_room_wall has spawned");
        SpawnWalls();
    }

    private static void SpawnWalls() => Spawn(WALLS, 2688, -6528, "home_walls");

    private static void ChangeRack()
    {
        var old_racks = FindNear("tavern_cellar_rack", 16588, -9090);
        // Without an old rack one new rack is put up empty. Otherwise each old rack gets its own
        // successor.
        if (old_racks.Count == 0) SpawnRack();
        foreach (var old in old_racks)
        {
            // The new rack takes over the list itself and the old one gets an empty list, so the
            // goods are no longer in the rack that is destroyed next.
            var rack = SpawnRack();
            (rack.data.inventory, old.data.inventory) = (old.data.inventory, []);
            old.DestroyMe();
        }

        static WorldGameObject SpawnRack() => WorldMap.SpawnWGO(MainGame.me.world_root, "tavern_cellar_rack_2", new Vector3(16588, -9090, 0));
    }

    private static void CloseSmilersBox()
    {
        if (Said("@souls_s_s46_ask")) Find("smilers_box_opened")?.ReplaceWithObject("smilers_box_abandoned");
    }

    /// <summary>Whoever is worn out has a flag for it now, which goes with his weariness.</summary>
    private static void RememberTiredness() => player.SetParam("tired", BuffsLogics.FindBuffByID("buff_tired") is null ? 0 : 1);

    /// <summary>Cheese used to stay in a rat for ever, so that it could be trained only once.</summary>
    private static void LetRatsDigest()
    {
        // The new id no longer equals "rat_buff_cheese", so cheese that is already eaten is not
        // changed again.
        foreach (var rat in things.Where(static thing => thing.definition?.type == ItemDefinition.ItemType.Rat))
            foreach (var fed in rat.inventory) if (fed.id == "rat_buff_cheese") fed.SetItemID("rat_buff_cheese:eaten");
    }

    /// <summary>They used to look spoilt after a while, and did as well as new ones.</summary>
    private static void RenewMealsAndSermons()
    {
        // A thing without a definition doesn't match the pattern and is passed over, as is
        // anything that is meant to wear out.
        foreach (var thing in things)
            if (thing.definition is { has_durability: false, type: ItemDefinition.ItemType.Item or ItemDefinition.ItemType.Preach }) thing.durability = 1;
    }
}
