/*
 * Gathers what windows show of an object: portrait, head, header, icon, description and counted
 * items. GetUniversalObjectInfo begins with the translated id and a plain icon, then lets the kind
 * of interaction replace or add to them. Later steps win, and an autopsy table leaves before them.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// How windows introduce the object.
public partial class WorldGameObject
{
    [Names(Target.Item)] private const string GRATITUDE_ITEM = "gratitude_as_item";
    private const string OWN_COLOURS = "FFFFFFFF";

    /// <summary>Somebody's portrait, as he looks by now.</summary>
    public static Sprite? FaceOf(string npc_id)
    {
        // Who isn't found counts as unchanged: "smith" gives "char_smith", and "char_smith_later"
        // only once his later look has come.
        var has_changed = WorldMap.GetWorldGameObjectByObjId(npc_id, true)?.Node.GetBelow<LaterLook>(inactiveToo: true) is { has_come: true };
        return Sprites.Get($"char_{npc_id}{(has_changed ? "_later" : "")}");
    }

    /// <summary>None for who has no face.</summary>
    public Sprite? GetHeadSprite()
    {
        // With an alias only the alias's definition is asked; if that names no head, the object's
        // own isn't tried.
        var definition = obj_def is { npc_alias: { Length: > 0 } alias } ? GameBalance.me.GetDataOrNull<ObjectDefinition>(alias) : obj_def;
        return definition is { custom_head_spr: { Length: > 0 } head } ? EasySpritesCollection.GetSprite(head) : null;
    }

    public UniversalObjectInfo GetUniversalObjectInfo()
    {
        var info = new UniversalObjectInfo { header = NQL.L(obj_id), icon_color = OWN_COLOURS };
        if (obj_def is not { } definition) return info;
        info.icon = FindInfoIcon("");
        if (is_autopsy_table)
        {
            info.header = NQL.L(GetBodyFromInventory() is null ? "hdr_autopsy_empty" : "hdr_autopsy_body");
            return info;
        }
        switch (definition.interaction_type)
        {
            case ObjectDefinition.InteractionType.Craft:
                info.icon = FindInfoIcon("i_b_");
                foreach (var id in definition.additional_header_items) info.right_items[id] = data.GetItemsCount(id);
                break;
            case ObjectDefinition.InteractionType.RunScript or ObjectDefinition.InteractionType.Builder:
                // An empty zone_id means the zone in which the object stands. Without a zone or
                // its text the description is empty, but the icon still changes.
                var zone = definition.zone_id == "" ? GetMyWorldZone() : WorldZone.GetZoneByID(definition.zone_id);
                (info.descr, info.icon) = (zone?.definition?.gui_descr_str is { Length: > 0 } text ? NQL.L(text, zone.GetQualityString()) : "", FindInfoIcon("i_z_"));
                break;
        }
        // TryAdd leaves a count that the craft case has already entered under this id.
        if (CraftComponent.is_ordered_from_afar && GetMyWorldZone()?.HasSoulsTotemInZone() == true)
            info.right_items.TryAdd(GRATITUDE_ITEM, MainGame.me.player.GetParamInt(GRATITUDE));
        // Stands after the switch because it overrides whatever icon and texts that chose; the
        // counted items stay.
        if (obj_id == Churchyard.GRAVE) (info.icon, info.header, info.descr) = ("i_b_grave_place", NQL.L(GetBodyFromInventory() is null ? "grave_empty_hdr" : "grave_body_hdr"), "");
        return info;
    }

    /// <summary>
    /// A custom icon beats every prefix. Callers must have checked obj_def first.
    /// </summary>
    private string FindInfoIcon(string prefix) => obj_def!.custom_icon != "" ? obj_def.custom_icon : prefix + obj_id;
}
