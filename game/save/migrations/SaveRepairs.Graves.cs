namespace Hollowmere;

// Graves, and what stands on them.
public static partial class SaveRepairs
{
    private const string FIRST_GRAVE = "first_grave";

    /// <summary>Every grave that the keeper marked out had the same tag, so none could be moved, and no ghost could tell which was his.</summary>
    private static void UntagGraves()
    {
        foreach (var wgo in WorldMap.objs.FindAll(static wgo => wgo != null))
        {
            if (wgo.custom_tag == FIRST_GRAVE) wgo.custom_tag = "";
            if (wgo.components.character?.anchor_obj_wgo_custom_tag == FIRST_GRAVE) wgo.DestroyMe();
        }
    }

    /// <summary>They used to age until they stood on a grave.</summary>
    private static void RenewMarkers()
    {
        foreach (var thing in things) if (thing.definition?.type is ItemDefinition.ItemType.GraveStone or ItemDefinition.ItemType.GraveFence) thing.durability = 1;
    }
}
