using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>What must be true of everything that can be used, in the end: it works, takes what it is there for, and gives it back.</summary>
internal static class Stations
{
    private const float A_WHILE = 1.1f, LONGEST_WORK = 3000;
    private const int MOST_USES = 6;

    /// <summary>What grows by itself, by the thing in which it grows.</summary>
    private static readonly Dictionary<long, string> growing = [];

    private static readonly Dictionary<long, string> contents = [];

    public static void Remember()
    {
        growing.Clear();
        contents.Clear();
        foreach (var wgo in WorldMap.objs) if (wgo != null) RememberInside(wgo);
    }

    public static void RememberInside(WorldGameObject it) => contents[it.unique_id] = Describe(it);

    /// <summary>He was busy with it, or somebody has put something in.</summary>
    public static List<WorldGameObject> Changed =>
        WorldMap.objs.FindAll(static wgo => wgo != null && !wgo.is_removed && !wgo.is_player && !wgo.obj_def!.IsNPC()
            && (Thing.Touched.Contains(wgo.unique_id) || contents.TryGetValue(wgo.unique_id, out var before) && before != Describe(wgo)));

    /// <summary>After each deed.</summary>
    public static void Watch(WorldGameObject it)
    {
        if (it.components.craft is { is_crafting: true, current_craft: { hidden: true, is_auto: true } }) growing[it.unique_id] = it.obj_id;
    }

    public static void Ask(WorldGameObject it)
    {
        MustGrow(it);
        Deeds.Rest();
        Thing.GoTo(it);
        MustGetDone(it);
        MustGiveBack(it);
        MustTake(it);
    }

    private static void MustGrow(WorldGameObject it)
    {
        if (it.is_removing || it.components.craft.is_crafting || growing.GetValueOrDefault(it.unique_id) != it.obj_id) return;
        Headless.Seconds(A_WHILE);
        if (it != null && !it.components.craft.is_crafting && growing[it.unique_id] == it.obj_id) throw new Fault("growth", $"nothing grows any more in {it.obj_id}");
    }

    /// <summary>By itself or by his hands; whatever it waits for, he can do something about it.</summary>
    private static void MustGetDone(WorldGameObject it)
    {
        for (var use = 0; use < MOST_USES; use++)
        {
            WaitFor(it);
            if (it == null || it.is_removed || !it.components.craft.is_crafting) return;
            var key = Questions.IsOffered(it, Key.E) ? Key.E : Key.F;
            if (!Questions.IsOffered(it, key)) throw new Fault("stuck", $"{it.obj_id} is busy with {it.components.craft.current_craft?.id} and never gets done, and nothing can be done about it");
            Questions.MustHelp(key);
            Questions.MustComeFree();
            if (key == Key.F) return;
            Thing.StandBefore(it);
        }
    }

    /// <summary>As long as something goes on there.</summary>
    private static void WaitFor(WorldGameObject it)
    {
        var before = "";
        for (var passed = 0f; passed < LONGEST_WORK && State() is var now && now != before; passed += 2 * A_WHILE)
        {
            before = now;
            CraftComponent.UpdateAllCrafts(A_WHILE);
            CraftComponent.UpdateAllCrafts(A_WHILE);
        }

        string State() => it == null ? "" : $"{it.obj_id} {it.is_removed} {it.components.craft.current_craft?.id} {it.components.craft.craft_amount} {it.progress}";
    }

    /// <summary>What has come into it is seen in its window, comes out into his hands, or is used up there.</summary>
    private static void MustGiveBack(WorldGameObject it)
    {
        if (it == null || it.is_removing || it.components.craft.is_crafting) return;           // taken down, it drops everything; and who is being worked on stays
        var left = Inside(it).Where(item => !contents.GetValueOrDefault(it.unique_id, "").Contains(item.id) && !IsUsed(item.id)).Select(static item => item.id).ToHashSet();
        for (var use = 0; use < MOST_USES && left.Count > 0 && it != null && !it.is_removed; use++)
        {
            Senses.Body.SetOverheadItem(null);
            Senses.Keeper.data.inventory.Clear();
            Thing.StandBefore(it);
            if (!Questions.IsOffered(it, Key.E)) break;
            Questions.MustHelp(Key.E);
            foreach (var cell in BaseGUI.active_gui?.Node.GetAllBelow<BaseItemCellGUI>() ?? []) left.Remove(cell.item_id);
            if (BaseGUI.active_gui?.Node.GetAllBelow<BodyPanelGUI>().Count > 0) left.RemoveWhere(static id => GameBalance.me.GetDataOrNull<ItemDefinition>(id) is { type: ItemDefinition.ItemType.Body });
            Questions.MustComeFree();
            left.IntersectWith(Inside(it).Select(static item => item.id));
        }
        if (left.Count > 0) throw new Fault("lost inside", $"{string.Join(", ", left)} can't be got out of {it!.obj_id}");

        bool IsUsed(string id) => it.obj_def!.can_insert_items.Contains(id) || it.components.craft.crafts.Exists(craft => craft.transfer_needs_to_wgo && craft.needs.Exists(need => need.id == id))
            || it.components.craft.crafts.Exists(craft => craft.needs.Concat(craft.needs_from_wgo).Any(need => Senses.Sorts(need.id).Contains(id)));
    }

    /// <summary>Whoever brings it what it is there for can put it in, if there is none of it yet.</summary>
    private static void MustTake(WorldGameObject it)
    {
        if (it == null || it.is_removed || it.is_removing || it.is_kept_for_somebody || it.components.craft.is_crafting || it.obj_def is not { } kind) return;
        if (!((ObjectInteractionDefinition?[])[kind.interaction_1, kind.interaction_2]).Any(static use => use is { takes_load: true })) return;
        var load = kind.can_insert_types.Contains(ItemDefinition.ItemType.Body) || kind.can_insert_items.Contains("body") ? MainGame.me.save.GenerateBody(1, 1)
            : kind.can_insert_items is [{ } first, ..] ? new Item(first, 1) : null;
        if (load is null || it.data.GetItemOfType(load.definition!.type) is not null) return;
        Thing.StandBefore(it);
        Senses.Body.SetOverheadItem(load);
        Questions.MustComeFree();                       // there may be a lesson about it, or a scene that leads him aside
        Thing.StandBefore(it);
        if (!Questions.IsOffered(it, Key.E)) throw new Fault("refuses", $"{it.obj_id} takes no {load.id}, though there is none in it");
        Questions.MustHelp(Key.E);
    }

    private static IEnumerable<Item> Inside(WorldGameObject it) => it.data.inventory.Where(static item => item.IsNotEmpty() && !item.is_tech_point);

    private static string Describe(WorldGameObject it) => string.Join(' ', Inside(it).Select(static item => item.id));
}
