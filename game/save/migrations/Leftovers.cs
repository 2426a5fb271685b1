namespace Hollowmere;

/// <summary>What mistakes that are mended by now have left behind in a game. Looked for at every start; a sound game has none.</summary>
internal static class Leftovers
{
    /// <summary>Every grave that the keeper marked out was called so.</summary>
    private const string FIRST_GRAVE = "first_grave";

    [Names(Target.Object)] private const string AGNES = "npc_widow";
    [Names(Target.Errand)] private const string COW = "widow_cow";

    public static void Clear()
    {
        foreach (var wgo in WorldMap.objs.FindAll(static wgo => wgo != null))
        {
            if (wgo.custom_tag == FIRST_GRAVE) wgo.custom_tag = "";
            foreach (var item in wgo.data.Unpack()) RenewMarker(item);
            if (wgo.components.character?.anchor_obj_wgo_custom_tag == FIRST_GRAVE) wgo.DestroyMe();         // a ghost who can't tell his grave from the others
        }
        foreach (var drop in DropsList.me.drops) RenewMarker(drop.res);
        if (MainGame.me.player.GetParam("cow_thanked") > 0) MainGame.me.save.known_npcs.GetNPC(AGNES)?.SetQuestState(COW, KnownNPC.TaskState.State.Complete);
    }

    /// <summary>They used to age until they stood on a grave.</summary>
    private static void RenewMarker(Item item)
    {
        if (item.definition?.type is ItemDefinition.ItemType.GraveStone or ItemDefinition.ItemType.GraveFence) item.durability = 1;
    }
}
