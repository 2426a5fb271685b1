/*
 * Drives the player's hands through key presses: E uses or lifts, F works. Feet brings him before
 * the thing first, because the keys act on whatever he faces. Bring joins the rest together: it
 * has a thing made if need be, lifts it and puts it into its place. Senses.Carried tells whether a
 * lift or a delivery has worked, and what can't be done is thrown as Cannot.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What he does to the things of the world: uses them, works at them, carries them.</summary>
internal static class Hands
{
    private const float LEAST_ENERGY = 6;
    /// <summary>
    /// Seconds for one attempt; Work makes up to four, so the key is held for 240 at most.
    /// </summary>
    private const float LONGEST_WORK = 60;
    private const float LONGEST_REST = 8;

    public static void Use(WorldGameObject thing)
    {
        Feet.GoBefore(thing);
        Fingers.Tap(Key.E);
        Headless.Seconds(0.5f);
    }

    /// <summary>The first that he can come to.</summary>
    public static WorldGameObject UseOne(List<WorldGameObject> things)
    {
        // Tries three things at most: of five, a Cannot from the first two is swallowed and one
        // from the third reaches the caller. The list must not be empty, as the first index is
        // read unchecked.
        for (var i = 0; ; i++)
        {
            try
            {
                Use(things[i]);
                return things[i];
            }
            catch (Cannot) when (i < 2 && i < things.Count - 1) { }
        }
    }

    /// <summary>Holds the work key until it is done, and gathers what falls.</summary>
    public static void Work(WorldGameObject thing, Func<bool>? done = null)
    {
        var kind = thing.obj_id;
        // Without a condition from the caller, work is done when the thing is gone or has turned
        // into another kind, which is why its id is kept beforehand.
        done ??= () => thing == null || thing.is_removed || thing.obj_id != kind;
        for (var attempt = 0; attempt < 4 && !done(); attempt++)
        {
            if (Senses.Keeper.energy < LEAST_ENERGY) Pantry.Eat();
            if (thing.obj_def is { tool_actions.no_actions: false }) Supplies.NeedTool(thing);
            Feet.GoBefore(thing);
            // Clearing the ground leads him away from the thing, so he has to come back to it.
            if (ClearGround(thing.pos)) Feet.GoBefore(thing);
            var (spent, rested) = (Senses.Keeper.energy, Time.Now);
            // Only done() counts as success. Lost strength, an opened window, a long rest or the
            // time limit merely end this attempt, and the next one eats and takes its stand anew.
            Fingers.HoldUntil(Key.F, () => done() || Senses.Keeper.energy < 1 || !BaseGUI.all_guis_closed || RestsTooLong(), LONGEST_WORK);
            Attention.GetFree();

            // Whoever spends no strength doesn't work, whatever he holds.
            bool RestsTooLong()
            {
                if (Senses.Keeper.energy != spent) (spent, rested) = (Senses.Keeper.energy, Time.Now);
                return Time.Now - rested > LONGEST_REST;
            }
        }
        if (!done()) throw new Cannot($"work at {kind} at {thing.grid_pos} never ends (energy {Senses.Keeper.energy:0}, he stands at {Senses.Keeper.grid_pos} before {Senses.Body.components.interaction.nearest?.obj_id}, {Senses.Body.anim_state}, at his feet {DropResGameObject.currently_higlighted_obj?.res.id ?? "nothing"}, tool {Senses.Body.components.interaction.GetWorkToolTypeForObj(thing)?.id ?? "none"})");
        Headless.Seconds(1.5f);
        Attention.GetFree();
    }

    /// <summary>Nobody works over what lies before his feet.</summary>
    private static bool ClearGround(Vector2 work)
    {
        // True tells the caller that he has moved and must return to his place.
        if (DropResGameObject.currently_higlighted_obj is not { } drop) return false;
        Log.Info($"{drop.res.id} is in the way");
        Fingers.Tap(Key.E);
        var aside = work + new Vector2(4 * SnorvConsts.GRID_SIZE, 0);
        Feet.GoTo(AStarTools.NearestFree(aside, true) ?? aside);
        Fingers.Tap(Key.E);
        return true;
    }

    public static void Lift(DropResGameObject drop)
    {
        // A load still in his hands would pass for the new one at the check after the lift.
        if (Senses.Carried != "") Fingers.Tap(Key.F);
        var place = drop.Node.Position;
        // Each offset lies opposite to its key, so that the key turns him towards the drop. For
        // one at (100, 200) he tries W from (100, 130), S from (100, 260), D from (25, 200) and A
        // from (175, 200).
        foreach (var (key, way) in ((Key, Vector2)[])[(Key.W, new(0, -70)), (Key.S, new(0, 60)), (Key.D, new(-75, 0)), (Key.A, new(75, 0))])
        {
            if (AStarTools.NearestFree(place + way, true) is not { } spot) continue;
            try { Feet.GoTo(spot); }
            catch (Cannot) { continue; }
            Fingers.Hold(key, 0.1f);
            if (DropResGameObject.currently_higlighted_obj is { } other && other.res.id != drop.res.id && ClearGround(place))
            {
                Feet.GoTo(spot);
                Fingers.Hold(key, 0.1f);
            }
            // Compares ids and not objects, so another drop of the same kind will do.
            if (DropResGameObject.currently_higlighted_obj?.res.id != drop.res.id) continue;
            Fingers.Tap(Key.E);
            if (Senses.Carried != "") return;
        }
        if (drop.res.definition is { player_cant_throw_out: false }) Memory.Own.OutOfReach.Add(drop);
        throw new Cannot($"{drop.res.id} at {place / SnorvConsts.GRID_SIZE} can't be lifted");
    }

    /// <summary>What is too big for a pocket is made, and carried there.</summary>
    public static void Bring(string id, WorldGameObject where)
    {
        if (where.data.GetTotalCount(id) > 0) return;
        // Made only when he neither carries one nor finds one lying; if he holds it after that,
        // the lift is skipped.
        if (Senses.Carried != id && Senses.Lying(lying => lying == id).Count == 0) Supplies.Make(id);
        if (Senses.Carried != id) Lift(Senses.Lying(lying => lying == id).FirstOrDefault() ?? throw new Cannot($"no {id} lies about"));
        PutInto(where);
    }

    /// <summary>Into a store, a grave or onto a table.</summary>
    public static void PutInto(WorldGameObject thing)
    {
        // Noted before the first use, which may empty his hands, so that the load can still be
        // looked for in the thing or on the ground.
        var carried = Senses.Carried;
        for (var attempt = 0; attempt < 3; attempt++)
        {
            Use(thing);
            Attention.GetFree();
            if (Senses.Carried != "" || thing == null || thing.data.GetTotalCount(carried) > 0) break;
            // Only a drop within two tiles is taken for the one that missed; otherwise the
            // attempts end here.
            if (Senses.Lying(id => id == carried).FirstOrDefault() is not { } beside || Vector2.Distance(beside.Node.Position, thing.pos) > 2 * SnorvConsts.GRID_SIZE) break;
            Lift(beside);                               // it fell beside it
        }
        if (Senses.Carried != "") throw new Cannot($"{carried} doesn't go into {thing?.obj_id}");
    }
}
