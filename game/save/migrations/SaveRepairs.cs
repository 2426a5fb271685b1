/*
 * Runs a fixed table of repairs over the current save. MakeAll reads the version once, walks the
 * table from top to bottom, lets Needs decide about each row and logs whatever a repair throws
 * before going on. NeededBy asks the same Needs without changing anything, so both agree on which
 * rows a version gets. The rows stand in the order in which they run, not sorted by release, so a
 * new one belongs where its effects are wanted. The small helpers at the end are for looking
 * things up in MainGame's save and world and changing them.
 */
using System.Globalization;
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Brings the save of an older release up to today's content: a sequence of repairs whose order binds. Each names the first
/// release whose saves don't need it any more; a few are made at every start.
/// </summary>
public static partial class SaveRepairs
{
    /// <param name="from">The first release that needs it.</param>
    /// <param name="until">The first that no longer does.</param>
    private sealed record Repair(Action make, int from = int.MinValue, int until = int.MaxValue, double until_exactly = double.PositiveInfinity)
    {
        /// <summary>
        /// Looks at the two upper bounds alone. A row with neither, such as RestartProduction, is
        /// made whatever the version, and a from given to it would have no effect.
        /// </summary>
        public bool is_always => until == int.MaxValue && double.IsInfinity(until_exactly);
    }

    /// <summary>The first four compare what the save says to the last digit; all others know whole thousandths.</summary>
    private static readonly Repair[] _repairs =
    [
        new(LearnPlacesForBoxes, until_exactly: 1.014),
        new(FreeDonkey, until_exactly: 1.021),
        new(LearnFromTalks, until_exactly: 1.023),
        new(RemoveDoubleBush, until_exactly: 1.026),
        new(ReopenAstrologer, until: 1027),
        new(ReopenActor, until: 1028),
        new(static () => Spawn("teleport_point", 25728, -2208, "tp_lighthouse_a"), until: 1029),
        new(ReturnInstrument, until: 1031),
        new(CountBodies, until: 1033),
        new(ReopenMerchant, until: 1035),
        new(LearnElevators, until: 1038),
        new(static () => new Scene1037_To_Scene1100().Execute(), until: 1100),
        new(RaiseBlockage, from: 1100, until: 1102),
        new(DressSawmill, from: 1100, until: 1104),
        new(TurnLantern, until: 1107),
        new(LearnMixedThings, until: 1112),
        new(RestartProduction),
        new(LightChurch, until: 1112),
        new(RestartWater),
        new(BuildInn, until: 1200),
        new(WidenBodies, until: 1123),
        new(RedrawMarkedThings, until: 1202),
        new(RevealLabour, until: 1205),
        new(WakeCampKitchen),
        new(GivePersistence),
        new(ReportAchievements, until: 1302),
        new(FinishAmulet, until: 1303),
        new(ClearCampGarden, until: 1304),
        new(CatchUpWithErrands, until: 1305),
        new(RemoveChurchMeasure),
        new(FreeWaitingLady, until: 1306),
        new(static () => Complete(TEODORO, "s_ev_26_3_teodoro_ask", Said("@refugees_s26_1_ready")), until: 1308),
        new(DismissIdleHands),
        new(SendHandsToBeds),
        new(SwitchCampField, until: 1310),
        new(static () => ScenePatch.Apply("souls_and_room"), until: 1311),
        new(PlaceCow, until: 1313),
        new(FurnishRoom, until: 1315),
        new(TagExtractor, until: 1316),
        new(PaintRoom, until: 1317),
        new(MoveChurchWindow, until: 1321),
        new(TagCupboard, until: 1324),
        new(SortCupboard, until: 1329),
        new(ChangeCupboard, until: 1331),
        new(ReturnWalls, until: 1401),
        new(ChangeRack, until: 1403),
        new(WorldMap.TryRemoveStackedChurchVisitors, until: 1404),
        new(CloseSmilersBox, until: 1405),
        new(LearnBrokenGlass, until: 1407),
        new(UntagGraves, until: 1408),
        new(RenewMarkers, until: 1408),
        new(static () => Complete("npc_widow", "widow_cow", player.GetParam("cow_thanked") > 0), until: 1408),
        new(BringHoney, until: 1409),
        new(PartNeighbours, until: 1409),
        new(LetRatsDigest, until: 1409),
        new(GetLabourersUp, until: 1409),
        new(RecallWord, until: 1410),
        new(RememberTiredness, until: 1410),
        new(RenewMealsAndSermons, until: 1410),
        new(TakeSecondRing, until: 1411),
        new(PutUpNotices, until: 1413),
        new(ForgetSpareBarman),
    ];

    /// <summary>
    /// Looked up at each use, like player below, so a repair works on the save that MainGame holds
    /// at that moment.
    /// </summary>
    private static GameSave save => MainGame.me.save;
    private static WorldGameObject player => MainGame.me.player;

    /// <summary>All that anybody or anything holds, and what lies about.</summary>
    private static IEnumerable<Item> things =>
        WorldMap.objs.Where(static wgo => wgo != null).SelectMany(static wgo => wgo.data.Unpack()).Concat(DropsList.me.drops.Select(static drop => drop.res));

    /// <summary>A repair that fails keeps neither the others nor the game from going on.</summary>
    public static void MakeAll()
    {
        // Taken once before the loop, so a repair that changed game_version could not alter which
        // rows still run.
        var version = save.game_version;
        // Comparisons with NaN are false, so such a save gets only the repairs that are always
        // made.
        if (float.IsNaN(version)) Log.Error("The save doesn't say which release wrote it.");
        for (var i = 0; i < _repairs.Length; i++)
        {
            if (!Needs(version, _repairs[i])) continue;
            // One try for each repair: what a failing one has already changed stays, and the next
            // rows start from there. A repair therefore can't count on an earlier one having
            // finished.
            try
            {
                _repairs[i].make();
            }
            catch (Exception error)
            {
                // Counts from 1, as NeededBy does, so the number in the log can be compared with
                // its result.
                Log.Exception(error, string.Create(CultureInfo.InvariantCulture, $"repair {i + 1} of an older save"));
            }
        }
    }

    /// <summary>The numbers of the repairs that the save of a release gets, from 1 on.</summary>
    public static IEnumerable<int> NeededBy(float version) => Enumerable.Range(1, _repairs.Length).Where(number => Needs(version, _repairs[number - 1]));

    /// <summary>
    /// Decides in three steps: rows that are always made, then rows with until_exactly, then whole
    /// thousandths with from included and until excluded. With from 1100 and until 1102, versions
    /// 1.1 and 1.101 get the repair and 1.102 doesn't.
    /// </summary>
    private static bool Needs(float version, Repair repair)
    {
        if (repair.is_always) return true;
        // The float is widened to double and not rounded. Stored as a float, 1.014 is slightly
        // more than the double 1.014, so a save of that very release isn't below the limit and is
        // passed over. from plays no part here.
        if (!double.IsInfinity(repair.until_exactly)) return version < repair.until_exactly;
        // A float seldom holds such a version exactly, so the product may lie a hair beside the
        // whole number. Rounding makes 1.307 count as 1307.
        var thousandths = Math.Round((double)(version * 1000f));
        return thousandths >= repair.from && thousandths < repair.until;
    }

    private static bool Knows(string tech) => save.unlocked_techs.Contains(tech);
    /// <summary>
    /// Judges by the black list, while CanSay looks at unlocked_phrases. The lists are separate, so
    /// one answer doesn't imply the other.
    /// </summary>
    private static bool Said(string phrase) => save.black_list_of_phrases.Contains(phrase);
    private static bool CanSay(string phrase) => save.unlocked_phrases.Contains(phrase);

    private static void LearnCrafts(params ReadOnlySpan<string> crafts)
    {
        foreach (var craft in crafts) save.UnlockCraft(craft);
    }

    /// <summary>
    /// Glues each ending to the beginning with no separator: "a_" with "1" and "2" unlocks "a_1"
    /// and "a_2".
    /// </summary>
    private static void LearnVariants(string beginning, params ReadOnlySpan<string> endings)
    {
        foreach (var ending in endings) save.UnlockCraft(beginning + ending);
    }

    private static void Spawn(string id, float x, float y, string tag = "") => WorldMap.SpawnWGO(MainGame.me.world_root, id, new Vector2(x, y), tag);

    /// <summary>The kinds of thing that the world no longer knows can't be given to anybody.</summary>
    private static void Drop(string item)
    {
        if (GameBalance.me.GetDataOrNull<ItemDefinition>(item) is not null) player.DropItem(new Item(item));
    }

    /// <summary>
    /// The caller works out the condition before the call, so the table wraps such calls in a
    /// lambda: the save is then asked when the repair runs, not when the table is built. A false
    /// condition, or a null from GetNPC, leaves the errand as it is.
    /// </summary>
    private static void Complete(string person, string errand, bool condition)
    {
        if (condition) save.known_npcs.GetNPC(person)?.SetQuestState(errand, KnownNPC.TaskState.State.Complete);
    }

    /// <summary>
    /// When GetNPC returns null the answer is Unknown, so callers can compare states without a null
    /// check.
    /// </summary>
    private static KnownNPC.TaskState.State StateOf(string person, string errand) => save.known_npcs.GetNPC(person)?.GetQuestState(errand) ?? KnownNPC.TaskState.State.Unknown;

    /// <summary>
    /// May return null, as FindTagged may, so a repair has to expect that the object isn't there.
    /// </summary>
    private static WorldGameObject? Find(string id, bool silent = false) => WorldMap.GetWorldGameObjectByObjId(id, silent).Alive();
    private static WorldGameObject? FindTagged(string tag, bool silent = false) => WorldMap.GetWorldGameObjectByCustomTag(tag, silent).Alive();

    /// <summary>Exactly there, and not one unit beside it.</summary>
    private static WorldGameObject? FindAt(string id, float x, float y) =>
        WorldMap.GetWorldGameObjectsByObjId(id).Find(wgo => MathF.Abs(wgo.pos.X - x) < 0.1f && MathF.Abs(wgo.pos.Y - y) < 0.1f);

    /// <summary>
    /// FindWGOs decides how near is near. Its null becomes an empty list, so callers can loop over
    /// the result at once.
    /// </summary>
    private static List<WorldGameObject> FindNear(string id, float x, float y) => WorldMap.FindWGOs([id], new(x, y)) ?? [];
}
