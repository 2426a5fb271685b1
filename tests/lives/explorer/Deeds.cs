/*
 * Turns a line of text such as "order nails 3" into something done in the game. Do looks the first
 * word up in a table and hands the other words to the action found there. Deeds that need his
 * hands first ask whether he is free, while gifts such as "pockets" change the world directly.
 * Order and OrderFromAfar reach the craft window by different ways and share OrderInWindow from
 * there on. Whatever can't be done throws a Cannot, which is kept apart from a Fault.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>
/// What hands can do, in words that can be played again. Whatever can't be done just now is a <see cref="Cannot"/>, and no
/// fault. Where the deeds of his day begin, such as what he has in his pockets, nobody asks how he came to it.
/// </summary>
internal static class Deeds
{
    /// <summary>
    /// All three are seconds of the game: how long he works at one thing, how long the last felled
    /// thing may take to vanish, and the pause after marking.
    /// </summary>
    private const float LONGEST_WORK = 60, LONGEST_FALL = 5, A_STEP = 0.5f;
    private const string BODY = "body", LABOURER = "labourer";

    /// <summary>
    /// The key is the first word of a deed, and "about" holds the words after it, by their place.
    /// "needs" with two words provides for that recipe so many times, and otherwise for the thing
    /// before him.
    /// </summary>
    private static readonly Dictionary<string, Action<string[]>> known = new()
    {
        ["at"] = static about => { BeFree(); Thing.GoTo(Thing.Named(about[0])); },
        ["needs"] = static about => { if (about is [var craft, var times]) Provide(craft, int.Parse(times)); else ProvideForAll(); },
        ["pockets"] = static about => FillPockets(about[0]),
        ["carry"] = static about => { BeFree(); Senses.Body.SetOverheadItem(Load(about[0])); Headless.Frames(5); },
        ["use"] = static _ => { BeFree(); Thing.StandBefore(Thing.It); Questions.MustHelp(Key.E); },
        ["work"] = static _ => Work(),
        ["order"] = static about => Order(about[0], int.Parse(about[1])),
        ["order_afar"] = static about => OrderFromAfar(about[0], int.Parse(about[1])),
        ["mark"] = static _ => Mark(),
        ["move"] = static _ => { BeFree(); Building.Move(Thing.It); },
        ["build_again"] = static about => { BeFree(); Building.PutAgain(about[0]); },
        ["press"] = static about => { if (MultiAnswerGUI.HasVisibleChoices) Headless.Seconds(1); Fingers.Choose(Controls.Named(about[0])); Headless.Seconds(0.4f); },
        ["key"] = static about => { Fingers.Tap(Enum.Parse<Key>(about[0])); Headless.Seconds(0.1f); },
        ["wait"] = static about => Headless.Seconds(float.Parse(about[0])),
        ["be"] = static about => { BeFree(); States.Enter(about[0]); },
        ["stores"] = static about => FillStores(about[0]),
        ["free"] = static _ => Questions.MustComeFree(),
        ["look"] = static _ => Console.WriteLine(Thing.Describe(Thing.It)),
        ["meanwhile"] = static about => Moments.Let(about),
    };

    /// <summary>Nobody asks where these things come from or go.</summary>
    private static readonly string[] gifts = ["needs", "pockets", "stores", "carry", "be", "build_again", "meanwhile"];

    /// <summary>
    /// The first word decides, except that a moment which changes nothing by itself is no gift:
    /// "meanwhile guest" is one, "meanwhile death" is not.
    /// </summary>
    public static bool IsGift(string deed) => gifts.Contains(deed.Split(' ')[0]) && !Moments.LeavesAll(deed);

    public static void Do(string deed)
    {
        var words = deed.Split(' ');
        // "order nails 3" calls the action of "order" with "nails" and "3".
        known[words[0]](words[1..]);
    }

    /// <summary>
    /// It throws at once and doesn't wait, so a deed that comes at the wrong time leaves everything
    /// as it was.
    /// </summary>
    private static void BeFree()
    {
        if (!Senses.IsFree) throw new Cannot("he is busy");
    }

    /// <summary>
    /// A body and a labourer can't be had from a name alone, so the game makes them; any other name
    /// becomes a single item.
    /// </summary>
    private static Item Load(string name) => name switch
    {
        BODY => MainGame.me.save.GenerateBody(1, 3)!,
        LABOURER => Raise(),
        _ => new Item(name, 1),
    };

    /// <summary>Somebody who has just got up from the labourers' table.</summary>
    private static Item Raise()
    {
        var kind = GameBalance.me.GetData<WorkerDefinition>("worker_zombie")!;
        // A labourer is made around a figure that stands in the world, so one is spawned first. It
        // goes to the stock afterwards, and what is left to carry is his overhead item.
        var figure = WorldMap.SpawnWGO(MainGame.me.world_root, kind.worker_wgo, Senses.Keeper.pos3);
        var worker = MainGame.me.save.workers.CreateNewWorker(figure, kind.id, MainGame.me.save.GenerateBody(1, 3)!);
        worker.UpdateWorkerLevel();
        WorldMap.RemoveZombieWorkerToStock(figure);
        return worker.GetOverheadItem()!;
    }

    /// <summary>As much as the recipe takes so many times. Of what has stars every sort is there.</summary>
    private static void Provide(string id, int times)
    {
        var craft = GameBalance.me.GetDataOrNull<CraftDefinition>(id) ?? throw new Cannot($"there is no recipe {id}");
        foreach (var need in craft.needs)
        {
            var sorts = Senses.Sorts(need.id);
            // Shares the need among the sorts without losing any to the rounding: 5 among 3 sorts
            // gives 5/3, 6/3 and 7/3, which is 1, 2 and 2.
            for (var i = 0; i < sorts.Length; i++) Give(sorts[i], (need.value * times + i) / sorts.Length);
        }
    }

    /// <summary>For whatever can be done at the thing before him.</summary>
    private static void ProvideForAll()
    {
        // Recipes he can already pay for are left out, so doing this again doesn't heap up more of
        // the same.
        foreach (var craft in Thing.It.components.craft.crafts.FindAll(MainGame.me.save.IsCraftVisible))
            if (!craft.needs.TrueForAll(static need => Senses.Has(need.id) >= need.value)) Provide(craft.id, 1);
    }

    private static void Give(string id, int count)
    {
        var kind = GameBalance.me.GetDataOrNull<ItemDefinition>(id) ?? throw new Cannot($"there is no {id}");
        // One stack at a time: 25 of something that stacks to 10 goes in as 10, 10 and 5. A count
        // of 0, which a small share may come to, gives nothing.
        for (; count > 0; count -= kind.stack_count)
            if (!Senses.Keeper.AddToInventory(id, Math.Min(count, kind.stack_count))) throw new Cannot("his pockets are full");
    }

    private static void FillPockets(string how) => Fill(Senses.Keeper.data, how);

    /// <summary>All chests that the thing before him takes from.</summary>
    private static void FillStores(string how)
    {
        // A thing that stands in no zone has no stores, and the null ends as a Cannot.
        foreach (var store in Thing.It.GetMyWorldZone()?.GetZoneWGOs() ?? throw new Cannot("there are no stores"))
            if (store.obj_def is { interaction_type: ObjectDefinition.InteractionType.Chest, open_in_multiinventory: true })
            {
                Fill(store.data, how);
                Stations.RememberInside(store);
            }
    }

    /// <summary>
    /// What was inside is thrown away first. With 20 places, "full" puts in 20 things, "nearly" 19,
    /// and any other word leaves it empty. Each kind of junk goes in once and none of them stack,
    /// so each takes a place of its own; fewer go in if there are fewer kinds.
    /// </summary>
    private static void Fill(Item container, string how)
    {
        container.inventory.Clear();
        var free = how switch { "full" => 0, "nearly" => 1, _ => container.inventory_size };
        foreach (var junk in GameBalance.me.items_data.Where(static kind => kind is { is_small: true, stack_count: 1, is_bag: false }))
            if (container.inventory.Count < container.inventory_size - free) container.inventory.Add(new Item(junk.id, 1));
    }

    /// <summary>Until it is done, something comes between, or he has had enough. He never gets tired.</summary>
    private static void Work()
    {
        BeFree();
        var it = Thing.It;
        Thing.StandBefore(it);
        Rest();
        // This only tries the key and lets go of it again, so the work below needs a hold of its
        // own.
        Questions.MustHelp(Key.F);
        Input.Hold(Key.F);
        // Each turn lasts one second, so the count is also the time. The thing may vanish during
        // that second, so it is tested for null and removal before HasWork reads its parts.
        for (var passed = 0; passed < LONGEST_WORK && Senses.IsFree && it != null && !it.is_removed && HasWork(it); passed++)
        {
            // Again in each turn, or his energy could run out in the middle of long work.
            Rest();
            Headless.Seconds(1);
        }
        Input.Release(Key.F);
        Headless.Seconds(1);
        Headless.Until(static () => !WorldMap.objs.Exists(static wgo => wgo != null && wgo.playing_disappearing_anim), LONGEST_FALL);         // he may have gone on at a tree behind it
    }

    /// <summary>
    /// Three kinds of work count: taking a thing down, a craft that doesn't run by itself, and a
    /// thing with hit points to beat down.
    /// </summary>
    public static bool HasWork(WorldGameObject it) => it.is_removing || it.components.craft is { is_crafting: true, current_craft.is_auto: false } || it.obj_def is { hp.has_expression: true };

    public static void Rest()
    {
        // The highest values come from the save, so they follow whatever he has gained there.
        var (keeper, save) = (Senses.Keeper, MainGame.me.save);
        (keeper.energy, keeper.hp, keeper.sanity) = (save.max_energy, save.max_hp, save.max_sanity);
    }

    private static void Order(string id, int count)
    {
        BeFree();
        Thing.StandBefore(Thing.It);
        Fingers.Tap(Key.E);
        Headless.Seconds(0.4f);
        OrderInWindow(id, count);
    }

    private static void OrderFromAfar(string id, int count)
    {
        BeFree();
        var list = GUIElements.me.global_craft_control_gui ?? throw new Cannot("there is no list");
        var zone = Thing.It.GetMyWorldZone() ?? throw new Cannot("nobody orders here");
        list.Open(zone.definition!.zone_group);
        Headless.Seconds(0.4f);
        list.SwitchTab(zone.id);
        // Without a row for the thing nothing is chosen, and OrderInWindow complains when it finds
        // no craft window open.
        if (list.Node.GetAllBelow<CraftControlItem>().Find(static row => row.linked_wgo == Thing.It) is { } row) Fingers.Choose(row.navigation_item);
        Headless.Seconds(0.4f);
        OrderInWindow(id, count);
    }

    private static void OrderInWindow(string id, int count)
    {
        var window = GUIElements.me.craft!;
        // Null stands both for a window that didn't open and for a recipe it doesn't list. The
        // complaint waits until the end.
        var row = window.is_shown ? window.list_items.Find(row => row.craft_definition.id == id) : null;
        if (row is not null)
        {
            // E turns to the next tab until the row can be seen. The count of tabs is the limit,
            // so a row that shows on none of them can't keep him here forever.
            for (var i = 0; i < window.tabs_ids.Count && !row.Node.Active; i++) Fingers.Tap(Key.E);
            Controls.Focus(row.navigation_item);
            // The window starts at one piece, so an order of 3 takes two nudges.
            for (var i = 1; i < count; i++) Controls.Nudge(Key.RightArrow);
            Fingers.Tap(Key.Return);
            Headless.Seconds(0.3f);
            // A recipe whose output comes in several qualities may keep the window open after the
            // first Return, and then needs another.
            if (window.is_shown && row.current_craft?.IsMultiqualityOutput() == true) Fingers.Tap(Key.Return);
        }
        // Windows are closed before the Cannot is thrown, or the next deed would find him busy.
        Questions.MustComeFree();
        if (row is null) throw new Cannot($"nobody offers {id}");
    }

    /// <summary>At the desk of its zone, as somebody who takes it down; a second time, as somebody who has thought better of it.</summary>
    private static void Mark()
    {
        BeFree();
        var it = Thing.It;
        if (!it.CanBeTakenDown()) throw new Cannot("it stays");
        it.MarkForRemoval();
        Headless.Seconds(A_STEP);
    }
}
