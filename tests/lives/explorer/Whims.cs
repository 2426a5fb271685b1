/*
 * Picks the next deeds for a wandering player, favouring what has been done least. Begin names a
 * thing to go to; Next then gives deeds for it while he is free, or an answer to the open window
 * while he is not. Both draw on Choose, which keeps its counts in _done, while _last holds the
 * previous idea so that pairs can be counted too. Next reads Thing.It, so he must have been led to
 * a thing before, or Cannot is thrown.
 */
using System.Runtime.InteropServices;
using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>
/// What comes to his mind next. He likes best what he has seldom done at things of this kind, and then what he has seldom done
/// after what he did just now: so everything gets its turn, and most pairs do, sooner than by chance.
/// </summary>
internal sealed class Whims(Random random)
{
    private const int RECIPES_OF_A_VISIT = 4;

    /// <summary>
    /// The 15 stands there twice, so Any draws it half of the time, and 1 and 2 a quarter each.
    /// </summary>
    private static readonly int[] amounts = [1, 2, 15, 15], thanks = [1, 3, 50];
    private static readonly Key[] keys = [Key.Return, Key.X, Key.C, Key.E, Key.RightArrow, Key.LeftArrow];

    /// <summary>
    /// Next splits an idea at "; ", so "mark; wait 1; mark" becomes three deeds but is counted as
    /// one idea.
    /// </summary>
    private static readonly string[] handles = ["use", "work", "mark", "mark; wait 1; mark", "move", "carry body", "carry wood", "carry labourer", "meanwhile thanks 0", "wait 3"];
    private static readonly string[] rooms = ["empty", "nearly", "full"];

    /// <summary>Where there is much to press.</summary>
    private static readonly string[] pages = ["in_his_pockets", "at_the_map", "learning", "at_a_desk", "trading"];

    private static readonly string[] moments = [.. Moments.All.Select(static moment => "meanwhile " + moment)];
    /// <summary>
    /// Must stay below moments: static fields are filled from top to bottom, and moments would
    /// still be null.
    /// </summary>
    private static readonly string[] states = [.. from state in States.All from moment in moments select $"be {state}; {moment}; free"];

    /// <summary>
    /// How often an idea was chosen, under place + idea and under place + previous idea + idea.
    /// </summary>
    private readonly Dictionary<string, int> _done = [];
    /// <summary>
    /// The whole idea before it is split. While Next is choosing, it still holds the one before.
    /// </summary>
    private string _last = "";

    /// <summary>Another thing to be busy with, mostly one in which something is made or grows, and the oftener the more can be made there.</summary>
    public string Begin()
    {
        var things = WorldMap.objs.FindAll(IsOfUse);
        // Three times in four, things without a craft of their own or after their hp are left out.
        if (random.Next(4) > 0) things.RemoveAll(static wgo => wgo.obj_def is { has_craft: false, craft_after_hp_0: "" });
        // A kind gets one idea for each visit, counted apart: 3 recipes give 1 visit, 10 give 1 +
        // 10 / 4 = 3. Distinct keeps a hundred trees from weighing more than one.
        var visits = things.SelectMany(static wgo => Enumerable.Range(0, 1 + wgo.components.craft.crafts.Count / RECIPES_OF_A_VISIT).Select(visit => $"{KindOf(wgo)} {visit}")).Distinct();
        // Cuts off the visit number, so "furnace 2" becomes "furnace"; a kind with a space in its
        // name would be cut short.
        var kind = Choose(visits, "at ").Split(' ')[0];
        return Choose(things.Where(wgo => KindOf(wgo) == kind).Select(static wgo => "at " + Thing.NameOf(wgo)), "");
    }

    /// <summary>A tree is a tree.</summary>
    private static string KindOf(WorldGameObject wgo) => wgo.obj_def!.object_groups is [{ } group, ..] ? group.id : wgo.obj_id;

    /// <summary>One deed, or some that belong together.</summary>
    public string[] Next() => (_last = Senses.IsFree ? DoSomething(Thing.It) : Answer()).Split("; ");

    /// <summary>
    /// People count only if they run a script and are not in stock; other things need a craft, an
    /// inventory or a way to be removed. A thing without obj_def is kept out here, which KindOf
    /// relies on.
    /// </summary>
    private static bool IsOfUse(WorldGameObject wgo) =>
        wgo != null && !wgo.is_removed && !wgo.is_player && wgo.obj_def is { } kind
        && (kind.IsNPC() ? kind.interaction_type == ObjectDefinition.InteractionType.RunScript && !WorldMap.IsInStock(wgo) : kind.has_craft || kind.inventory_size > 0 || wgo.has_removal_craft);

    private string DoSomething(WorldGameObject it)
    {
        if (Deeds.HasWork(it) && random.Next(4) > 0) return "work";
        // Made into a list once, because Make draws new amounts each time it is gone through.
        var makes = Make(it).ToList();
        if (_last == "work" && makes.Count > 0 && random.Next(2) == 0) return "needs everything; use";          // one thing done leads to the next
        // With recipes: 0 is a moment or a state, 1 and 2 handle the thing, 3 to 5 make something.
        // Without any, 1 to 5 all handle it. States are counted under no kind, so one tried at a
        // furnace is done for a grave too.
        return random.Next(6) switch
        {
            0 => random.Next(2) == 0 ? Choose(moments, it.obj_id, _last) : Choose(states, ""),
            > 2 when makes.Count > 0 => Choose(makes, it.obj_id, _last),
            _ => Choose(Handle(it), it.obj_id, _last),
        };
    }

    private IEnumerable<string> Handle(WorldGameObject it)
    {
        foreach (var deed in handles) yield return deed;
        yield return "be " + Any(pages);
        yield return "pockets " + Any(rooms);
        yield return "stores " + Any(rooms);
        var zone = it.GetMyWorldZone()?.id;
        string[] goods = [.. GameBalance.me.transport_paths.Where(path => path.destination_zone_id == zone).SelectMany(static path => path.transport_items)];
        if (goods.Length > 0) yield return "meanwhile porters " + Any(goods);
    }

    private IEnumerable<string> Make(WorldGameObject it)
    {
        if (!it.components.craft.has_visible_crafts) yield break;
        yield return "use";
        yield return "needs everything; use";
        if (it.obj_def is not { interaction_type: ObjectDefinition.InteractionType.Craft, window: "" }) yield break;
        foreach (var craft in it.components.craft.crafts)
        {
            if (!MainGame.me.save.IsCraftVisible(craft) || craft.craft_type != CraftDefinition.CraftType.None) continue;
            var amount = Any(amounts);
            // Both deeds need the same amount, so it is drawn once, before the text is put
            // together.
            yield return $"needs {craft.id} {amount}; order {craft.id} {amount}";
            if (it.obj_def.global_craft_control_access != ObjectDefinition.GlobalControlAccess.Ignore) yield return $"meanwhile thanks {Any(thanks)}; needs {craft.id} {amount}; order_afar {craft.id} {amount}";
        }
    }

    private string Answer()
    {
        var names = Controls.Names.ToList();
        // A new button changes the place, so all counts for that window start again from zero.
        var window = BaseGUI.active_gui?.window_type_name + string.Join(' ', names);          // what has only now become possible is new
        return random.Next(10) switch
        {
            0 => "free",
            1 => Choose(moments, window, _last),
            2 => Choose(keys.Select(static key => $"key {key}"), window, _last),
            _ when names.Count > 0 => Choose(names.Select(static name => "press " + name), window, _last),
            _ => SpeechBubbleGUI.all.Count > 0 ? "key Return" : "free",
        };
    }

    /// <summary>
    /// The array may not be empty, as from[0] would throw; Handle checks its goods for that.
    /// </summary>
    private T Any<T>(T[] from) => from[random.Next(from.Length)];

    private string Choose(IEnumerable<string> ideas, string place, string after = "")
    {
        var all = ideas.ToList();
        // MinBy takes the first of equals, so without shuffling, ties would go to whatever is
        // listed first.
        random.Shuffle(CollectionsMarshal.AsSpan(all));
        // The count at this place decides, and the pair only breaks ties: (0, 2) wins over (1, 0).
        var chosen = all.MinBy(idea => (_done.GetValueOrDefault(place + idea), _done.GetValueOrDefault(place + after + idea)))!;
        // With an empty after both keys are the same, and the set sees to it that the choice is
        // counted once, not twice.
        foreach (var known in new HashSet<string> { place + chosen, place + after + chosen }) _done[known] = _done.GetValueOrDefault(known) + 1;
        return chosen;
    }
}
