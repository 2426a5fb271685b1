/*
 * Turns a line of text into something done in the game. Do splits it at spaces, looks up the first
 * word in the table and hands the remaining words to its handler, most of which pass them on to
 * the class that does the work. Conditional words test something and then call Do with the rest of
 * the line, so conditions can be nested. A handler that can't go on throws Cannot; "maybe" logs
 * that and carries on, while elsewhere it reaches whoever called Do.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The words of a <see cref="Plan"/>.</summary>
internal static class Deeds
{
    /// <summary>
    /// Handlers read their words by position, and counts must be whole numbers. "since 10 rich 50
    /// buy cap 2" asks first for day 10 or later, then for money of at least 50, and only then
    /// calls HaveBought with "cap" and 2. At exactly 50 "rich 50" lets the deed through and "poor
    /// 50" refuses it. A condition that isn't met throws Cannot with an empty reason. "hold" can
    /// also stand without a deed after it, as a mere check.
    /// </summary>
    private static readonly Dictionary<string, Action<string[]>> known = new()
    {
        ["have"] = static about => Supplies.Have(about[0], about.Length > 1 ? int.Parse(about[1]) : 1),
        ["buy"] = static about => Supplies.HaveBought(about[0], int.Parse(about[1])),
        ["store"] = static about => Chest.Put(Senses.FindOne(about[0]), about[1..]),
        ["serve"] = static about => Chest.Serve(about),
        ["tidy"] = static about => Chest.PutAway(about),
        ["discard"] = static about => Pantry.Discard(about),
        ["mark"] = static about => Builder.Put(about[0]),
        ["dig"] = static _ => Sexton.Dig(),
        ["bury"] = static _ => Sexton.Bury(),
        ["lay"] = static about => Sexton.LayDown(about[0]),
        ["adorn"] = static about => Sexton.Adorn(about[0], about.Length > 1 ? about[1] : ""),
        ["prepare"] = static about =>
        {
            // Asked before the body is taken out, so that he doesn't end up with one he can't
            // bury.
            if (!Sexton.HasRoom) throw new Cannot("no grave finds room");
            Mortuary.TakeOut(about);
            Sexton.Bury();
        },
        ["examine"] = static about => Mortuary.TakeOut(about),
        ["improve"] = static about => Sexton.Improve(about[0]),
        ["preach"] = static about => Pulpit.Preach(about[0]),
        ["learn"] = static about => Study.Learn(about),
        ["each"] = static about => { foreach (var thing in Senses.Find(wgo => about.Contains(wgo.obj_id))) { Hands.Use(thing); Attention.GetFree(about); } },
        ["hear"] = static _ => Listener.Hear(),
        ["bring"] = static about => Hands.Bring(about[0], Senses.FindOne(about[1])),
        ["mix"] = static about => Mixer.Mix(about),
        ["build"] = static about => Builder.Have(about[0]),
        ["fish"] = static about => Angler.Fish(about[0], about[1]),
        ["order"] = static about => Workshop.Order(about[0]),
        ["on"] = static about =>
        {
            // On day 8 "on 2 sleep" passes, as 8 % 6 is 2, and "8 2 sleep" is noted. The note is
            // made only on a matching day, but before the deed runs, so a deed that fails isn't
            // tried again that day either.
            if (Senses.Day % 6 != int.Parse(about[0]) || !Memory.Own.DoneOn.Add($"{Senses.Day} {string.Join(' ', about)}")) throw new Cannot("");         // once is enough
            Do(string.Join(' ', about[1..]));
        },
        ["go"] = static about => Feet.GoTo(WorldMap.GetGDPointByGDTag(about[0])!.Node.Position),
        ["attend"] = static about => Feet.GoTo(WorldMap.GetGDPointByGDTag(about[0])!.Node.Position, () => Senses.PartOfLastDay > int.Parse(about[1])),
        ["await"] = static about => Company.Await(about[0]),
        ["talk"] = static about => Company.Talk(about[0], about[1..]),
        ["free_hands"] = static _ => Sexton.PutDown(),
        ["burn"] = static _ => Sexton.Burn(),
        ["poor"] = static about => { if (Senses.Keeper.data.money >= int.Parse(about[0])) throw new Cannot(""); Do(string.Join(' ', about[1..])); },
        ["since"] = static about => { if (Senses.Day < int.Parse(about[0])) throw new Cannot(""); Do(string.Join(' ', about[1..])); },
        ["rich"] = static about => { if (Senses.Keeper.data.money < int.Parse(about[0])) throw new Cannot(""); Do(string.Join(' ', about[1..])); },
        ["after"] = static about => { if (!MainGame.me.save.quests.IsQuestSucced(about[0])) throw new Cannot(""); Do(string.Join(' ', about[1..])); },
        ["before"] = static about => { if (MainGame.me.save.quests.IsQuestSucced(about[0])) throw new Cannot(""); Do(string.Join(' ', about[1..])); },
        ["wield"] = static about => Armoury.Wield(about[0]),
        ["unless"] = static about => { if (MainGame.me.save.quests.IsQuestCurrent(about[0])) throw new Cannot(""); Do(string.Join(' ', about[1..])); },
        ["during"] = static about => { if (!MainGame.me.save.quests.IsQuestCurrent(about[0])) throw new Cannot(""); Do(string.Join(' ', about[1..])); },
        ["hold"] = static about => { if (Senses.Has(about[0]) < int.Parse(about[1])) throw new Cannot(""); if (about.Length > 2) Do(string.Join(' ', about[2..])); },
        ["tend"] = static about => Gardener.Tend(about),
        ["maybe"] = static about => { try { Do(string.Join(' ', about)); } catch (Cannot why) { Log.Info(why.Message); } },
        ["shop"] = static _ => Shop.BuyWhatWasMissing(),
        ["sell"] = static about => Shop.Sell(about[0], about[1]),
        ["use"] = static about =>
        {
            Hands.Use(Senses.FindOne(about[0]));
            // The wait is only for lines that name answers; without them GetFree just clears
            // whatever opens.
            if (about.Length > 1) Headless.Until(static () => MultiAnswerGUI.HasVisibleChoices, 6);         // he says something first
            Attention.GetFree(about[1..]);
        },
        ["look"] = static about => { Hands.Use(Senses.FindOne(about[0])); Fingers.Tap(Key.Escape); },
        ["pockets"] = static _ => { Fingers.Tap(Key.I); Headless.Seconds(0.5f); Fingers.Tap(Key.Escape); },
        ["work"] = static about => Hands.Work(Senses.FindOne(about[0])),
        ["clear"] = static about => Sword.Clear(int.Parse(about[0])),
        ["descend"] = static about => Sword.GoDown(int.Parse(about[0])),
        ["lift"] = static about => Hands.Lift(Senses.Lying(id => id == about[0]).FirstOrDefault() ?? throw new Cannot($"no {about[0]} lies about")),
        ["sleep"] = static _ => Bed.Sleep(),
        ["wait"] = static about => { Headless.Seconds(int.Parse(about[0])); Attention.GetFree(); },
    };

    /// <summary>
    /// Nested deeds come through here too, so each layer is logged and tidied up separately.
    /// </summary>
    public static void Do(string deed)
    {
        Log.Info($"Deed at {Senses.Hour:0.00}: {deed}");
        var words = deed.Split(' ');
        // Closes a shop, dungeon or dialog window left open by the deed before, since a deed that
        // threw never reached the GetFree at the end.
        Attention.PutAside();
        // An unknown first word throws KeyNotFoundException, which "maybe" doesn't catch, so a
        // misspelt deed isn't passed over as one that must wait. A doubled space yields an empty
        // word and shifts the positions that handlers rely on.
        known[words[0]](words[1..]);
        Attention.GetFree();
    }
}
