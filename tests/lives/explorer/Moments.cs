/*
 * Brings about events that don't wait for his hands, such as death, a late hour, a finished craft
 * or a delivery. Let takes the words after "meanwhile": a single word is looked up among the
 * moments that need nothing more, a pair among those that take an argument. Then half a second
 * passes, in which the game can answer. LeavesAll tells Deeds which moments don't count as gifts.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>What happens without him, whatever he is doing just now.</summary>
internal static class Moments
{
    /// <summary>
    /// ALMOST leaves the last bit of progress to the game, so that its own ending of the work runs.
    /// LONG is the time handed over to finish it.
    /// </summary>
    private const float ALMOST = 0.999f, LONG = 100;

    private static readonly Dictionary<string, Action> anywhere = new()
    {
        ["death"] = static () => { if (Senses.Keeper is { is_dead: false, hp: > 0 }) Senses.Keeper.hp = 0; },
        ["midnight"] = static () => WaitFor(0.001f),
        ["work_done"] = FinishWork,
        ["study_done"] = FinishStudy,
        ["guest"] = static () => WaitFor(0.37f),
        ["buff_ends"] = static () => BuffsLogics.AddBuff("buff_fed", 0.01f),
        ["it_is_gone"] = static () => { if (!MainGame.paused && Thing.It.CanBeTakenDown()) Thing.It.DestroyMe(); else throw new Cannot("it stays"); },
        ["saved_and_loaded"] = SaveAndLoad,
        ["time_passes"] = static () => CraftComponent.UpdateAllCrafts(LONG),
    };

    private static readonly Dictionary<string, Action<string>> particular = new()
    {
        ["porters"] = Deliver,
        ["thanks"] = static points => Senses.Keeper.gratitude_points = int.Parse(points),
    };

    /// <summary>Nothing comes or goes by it but what his work explains.</summary>
    private static readonly string[] harmless = ["death", "work_done", "buff_ends", "saved_and_loaded", "time_passes"];

    /// <summary>
    /// Only a moment of one word can match: "meanwhile porters nails" has three words and so is
    /// never harmless.
    /// </summary>
    public static bool LeavesAll(string deed) => deed.Split(' ') is ["meanwhile", var moment] && harmless.Contains(moment);

    /// <summary>
    /// Moments that take an argument aren't among these.
    /// </summary>
    public static IEnumerable<string> All => anywhere.Keys;

    public static void Let(string[] what)
    {
        if (what is [var name, var about]) particular[name](about);
        else anywhere[what[0]]();
        Headless.Seconds(0.5f);
    }

    /// <summary>Time passes as for somebody who sleeps, until it is so late.</summary>
    private static void WaitFor(float hour)
    {
        // The hour is a part of a day, and the goal is the next time it comes round. At 5.2 the
        // hour 0.37 gives 4 + 1 + 0.37 = 5.37; at 5.5 that has passed, and it gives 6.37.
        var goal = MathF.Floor(MainGame.game_time - hour) + 1 + hour;
        Time.Scale = SnorvConsts.SLEEP_TIME_SCALE;
        // A pause ends the waiting too and counts as success, since the clock can't go on under
        // it. The scale is set back before anything is thrown, or all later deeds would run at the
        // speed of sleep.
        var comes = Headless.Until(() => MainGame.game_time >= goal || MainGame.paused, TimeOfDay.SECONDS_IN_DAY / 5);
        Time.Scale = 1;
        if (!comes) throw new Cannot("the clock stands still");
    }

    private static void FinishWork()
    {
        var it = Thing.It;
        if (!it.components.craft.is_crafting) throw new Cannot("nothing is made here");
        it.progress = ALMOST;
        if (it.is_removing && !Senses.IsFree) throw new Cannot("nobody else takes it down");
        // Taking down is finished by the build mode, anything else by the craft itself. A craft
        // that runs by itself is done by the thing, and any other by the keeper.
        if (it.is_removing) MainGame.me.build_mode_logics.ProcessRemovingCraft(it, LONG);
        else it.components.craft.DoAction(it.components.craft.current_craft!.is_auto ? it : Senses.Keeper, LONG, false);
    }

    /// <summary>Somewhere a bench has looked long enough at something, though not at the one whose window he has open.</summary>
    private static void FinishStudy()
    {
        // While he is busy, the thing before him is left out, because its window may be the one
        // that is open.
        var bench = WorldMap.objs.Find(static wgo => wgo != null && (Senses.IsFree || !Thing.Is(wgo)) && !wgo.components.craft.is_crafting && wgo.components.craft.crafts.Exists(IsOpen)) ?? throw new Cannot("nobody studies");
        var study = bench.components.craft.crafts.Find(IsOpen)!;
        if (Senses.IsFree) Senses.Keeper.data.inventory.Clear();               // else a window may show what he has
        foreach (var need in study.needs) Senses.Keeper.AddToInventory(new Item(need));
        // The needs were put into his pockets just before, since the craft is begun as if he had
        // ordered it himself.
        if (!bench.components.craft.CraftAsPlayer(study)) throw new Cannot("nobody studies");
        bench.progress = ALMOST;
        Deeds.Rest();
        bench.components.craft.DoAction(Senses.Keeper, 1, false);

        static bool IsOpen(CraftDefinition craft) => craft.IsStudy() && MainGame.me.save.IsCraftVisible(craft);
    }

    private static void SaveAndLoad()
    {
        // Saving is tried only while he is alive and free, and not on a dungeon floor.
        if (!Questions.IsHisOwn || Questions.IsBelow) throw new Cannot("nobody saves now");
        NewGame.SaveLeaveAndReturn();
        Attention.GetFree();
    }

    /// <summary>What porters bring into the zone is put where they put it.</summary>
    private static void Deliver(string thing)
    {
        var zone = Thing.It.GetMyWorldZone() ?? throw new Cannot("no porter comes here");
        // Ten pieces come at once, and those that find no room in the zone fall down beside the
        // keeper.
        zone.PutToAllPossibleInventoriesSmart([new Item(thing, 10)], out var left);
        Senses.Keeper.DropItems(left);
    }
}
