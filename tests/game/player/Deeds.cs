/*
 * Turns a line of a plan into action: the first word picks an entry of the table, the rest are its
 * arguments. Do clears the way before the deed and gets him free afterwards. A deed that can't be
 * done throws Cannot, which Life notes before it goes on. The words "at" and "on" wrap another
 * deed and call Do again with what is left of the line.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The words of a <see cref="Plan"/>.</summary>
internal static class Deeds
{
    /// <summary>
    /// "on 2 preach x" preaches on day 8, since 8 % 6 is 2; on other days it does nothing, throws
    /// nothing and so counts as done.
    /// </summary>
    private static readonly Dictionary<string, Action<string[]>> known = new()
    {
        ["have"] = static about => Supplies.Have(about[0], about.Length > 1 ? int.Parse(about[1]) : 1),
        ["tidy"] = static about => Chest.PutAway(about),
        ["discard"] = static about => Pantry.Discard(about),
        ["mark"] = static about => Sexton.Mark(about[0]),
        ["dig"] = static _ => Sexton.Dig(),
        ["bury"] = static _ => Sexton.Bury(),
        ["lay"] = static about => Sexton.LayDown(about[0]),
        ["at"] = static about => { WaitFor(float.Parse(about[0], CultureInfo.InvariantCulture)); Do(string.Join(' ', about[1..])); },
        ["adorn"] = static about => Sexton.Adorn(about[0], about.Length > 1 ? about[1] : ""),
        ["examine"] = static about => Mortuary.TakeOut(about),
        ["preach"] = static about => Pulpit.Preach(about[0]),
        ["learn"] = static about => { if (about.Length > 0) Study.Learn(about[0]); else Study.LearnAnything(); },
        ["each"] = static about => { foreach (var thing in Senses.Find(wgo => about.Contains(wgo.obj_id))) { Hands.Use(thing); Attention.GetFree(); } },
        ["build"] = static about => Sexton.Mark(about[0]),
        ["on"] = static about => { if (Senses.Day % 6 == int.Parse(about[0])) Do(string.Join(' ', about[1..])); },
        ["go"] = static about => Feet.GoTo(WorldMap.GetGDPointByGDTag(about[0])!.Node.Position),
        ["await"] = static about => Company.Await(about[0]),
        ["talk"] = static about => Company.Talk(about[0], about[1..]),
        ["sell"] = static about => Shop.Sell(about[0], about[1]),
        ["use"] = static about => { Hands.Use(Senses.FindOne(about[0])); Attention.GetFree(about[1..]); },
        ["work"] = static about => Hands.Work(Senses.FindOne(about[0])),
        ["clear"] = static about => Sword.Clear(int.Parse(about[0])),
        ["descend"] = static about => Sword.GoDown(int.Parse(about[0])),
        ["lift"] = static about => Hands.Lift(Senses.Lying(id => id == about[0]).FirstOrDefault() ?? throw new Cannot($"no {about[0]} lies about")),
        ["sleep"] = static _ => Bed.Sleep(),
        ["wait"] = static about => { Headless.Seconds(int.Parse(about[0])); Attention.GetFree(); },
    };

    /// <summary>Only for an hour that is near; until then there is other work.</summary>
    private static void WaitFor(float hour)
    {
        // For "at 20.5 sleep" any hour before 20.38 throws, which leaves time for other deeds;
        // from then on he waits for 20.5, and goes on even when the wait runs out.
        if (Senses.Hour < hour - 0.12f) throw new Cannot("");
        Headless.Until(() => Senses.Hour >= hour, 60);
    }

    public static void Do(string deed)
    {
        Log.Info($"Deed at {Senses.Hour:0.00}: {deed}");
        var words = deed.Split(' ');
        Attention.PutAside();
        // An unknown word throws KeyNotFoundException, which Life doesn't catch, so a misspelt
        // plan stops the run.
        known[words[0]](words[1..]);
        Attention.GetFree();
    }
}
