using System.Numerics;

namespace Hollowmere.Tests;

/// <summary>What he sees, has and knows of himself.</summary>
internal static class Senses
{
    private const float LATE = 0.88f;

    public static WorldGameObject Keeper => MainGame.me.player!;
    public static BaseCharacterComponent Body => Keeper.components.character;
    public static int Day => MainGame.me.save.day;
    public static int PartOfLastDay => Keeper.GetParamInt("day_part");
    public static float Hour => TimeOfDay.GetTimeK();
    public static bool IsLate => Hour > LATE || Hour < TimeOfDay.GetNextMorning() % 1 - 0.01f;
    public static string Carried => Body.GetOverheadItem()?.id ?? "";

    /// <summary>Nobody talks to him, no window is open and no scene has taken his feet away.</summary>
    public static bool IsFree =>
        BaseGUI.all_guis_closed && !MultiAnswerGUI.HasVisibleChoices && !Conversation.is_going_on && !Borrowed.is_control_taken
        && Body.control_enabled && !Keeper.dont_update && !MainGame.paused && !MainGame.me.build_mode_logics.IsBuilding();

    public static int Has(string id) => Sorts(id).Sum(static sort => Keeper.data.GetTotalCount(sort, true) + Keeper.data.secondary_inventory.Where(item => item.id == sort).Sum(static item => item.value));

    /// <summary>A carrot is a plain one, a good one or the best.</summary>
    public static string[] Sorts(string id) => GameBalance.me.GetDataOrNull<ItemDefinition>(id) is null ? [id + ":1", id + ":2", id + ":3"] : [id];

    /// <summary>The nearest one comes first.</summary>
    public static List<WorldGameObject> Find(Predicate<WorldGameObject> is_meant) =>
        [.. WorldMap.objs.Where(wgo => wgo != null && !wgo.is_removed && !wgo.is_player && is_meant(wgo)).OrderBy(static wgo => Vector2.DistanceSquared(wgo.pos, Keeper.pos))];

    /// <summary>By its kind, or by the tag of somebody who is one of many.</summary>
    public static WorldGameObject FindOne(string id) =>
        Find(wgo => wgo.obj_id == id).FirstOrDefault() ?? (id.StartsWith("npc_") ? null : Find(wgo => wgo.custom_tag == id).FirstOrDefault()) ?? throw new Cannot($"there is no {id}");

    public static List<DropResGameObject> Lying(Predicate<string> is_meant) =>
        [.. DropsList.me.drops.Where(drop => drop != null && !drop.is_collected && !Memory.Own.OutOfReach.Contains(drop) && is_meant(drop.res.id)).OrderBy(static drop => Vector2.DistanceSquared(drop.Node.Position, Keeper.pos))];

    public static bool Knows(CraftDefinition craft) => !craft.hidden && !craft.IsLocked();
}
