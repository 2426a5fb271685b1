/*
 * Makes the state of the world available to formulas as named functions. Each entry in the list
 * ties a name and its argument kinds to a short lambda or to a method below; Asks entries return a
 * value, the Does entry only acts. Lookups go through WorldMap, WorldZone and the dungeon, and
 * some entries use the object for which the formula runs.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The formula's object, and what is about the player.</summary>
internal sealed class WorldFunctions : FormulaFunctions
{
    /// <summary>
    /// Missing things give plain answers instead of failing: GetFloor is 0 outside a dungeon,
    /// ThingsIn is 0 without the object, GetZoneQ is 0 without the zone, and IsNotCraftingNow is
    /// true without an object. IsEngaged is true for any id while control is taken from the player,
    /// and otherwise only for the partner of the conversation.
    /// </summary>
    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("GetFloor", static () => MainGame.me.dungeon_root.Alive()?.cur_dungeon_preset?.dungeon_level ?? 0),
        Asks("HasObject", Id(Target.Object), static id => WorldMap.GetWorldGameObjectByObjId(id, true) is not null),
        Asks("ThingsIn", Id(Target.Object), static id => WorldMap.GetWorldGameObjectByObjId(id, true)?.data.inventory.Count(static item => item.IsNotEmpty()) ?? 0),
        Asks("AnotherStays", static wgo => WorldMap.GetWorldGameObjectsByObjId(wgo.obj_id).Exists(other => other != wgo && !other.is_removing)),
        Asks("GetZoneQ", Id(Target.Zone), static id => WorldZone.GetZoneByID(id)?.GetTotalQuality() ?? 0),
        Asks("IsTagged", text, static (wgo, tag) => wgo.custom_tag == tag),
        Asks("IsNotCraftingNow", static () => formula._wgo?.components.craft is not { enabled: true, is_crafting: true }),
        Asks("IsBeingMade", Id(Target.Craft), static id => CraftComponent.IsBeingMade(id)),
        Asks("StartCraft", Id(Target.Craft), static (wgo, id) => wgo.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>(id))),
        Asks("StartEvent", text, StartEvent),
        Asks("PlayerIsNear", text, number, IsNear),
        Does("TalkWith", Id(Target.Object), static id => WorldMap.GetWorldGameObjectByObjId(id)?.Interact(player, true)),
        Asks("IsEngaged", Id(Target.Object), static id => Borrowed.is_control_taken || Conversation.partner?.obj_id == id),
    ];

    private static Value StartEvent(WorldGameObject wgo, string id)
    {
        wgo.FireEvent(id, 0);
        // True only says that the event was fired, not that anything reacted to it.
        return true;
    }

    /// <summary>PlayerIsNear("forge_2", 4): within so many tiles of a marked place. In a church there are many of one name.</summary>
    private static Value IsNear(string place, float tiles)
    {
        // Tiles become world units here, and the comparison uses squares to spare a root for each
        // point. A point exactly at the limit counts, and so does a disabled one. The loop looks
        // at all points with the tag, where GetGDPointByGDTag would stop at the first.
        var reach = tiles * SnorvConsts.GRID_SIZE;
        foreach (var point in WorldMap.gd_points)
            if (point.gd_tag == place && Vector2.DistanceSquared(point.Node.Position, player.Node.Position) <= reach * reach) return true;
        return false;
    }
}
