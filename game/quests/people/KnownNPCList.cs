/*
 * Keeps the characters the player has met, one entry for each, with its tasks inside.
 * GetOrCreateNPC follows aliases to the final object id before it looks or adds; GetNPC and
 * RemoveNPC compare the id just as given, so they need that final id.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The characters that the player has met.</summary>
public partial class KnownNPCList
{
    public List<KnownNPC> npcs = [];

    public KnownNPC? GetNPC(string npc_id) => npcs.Find(npc => npc.npc_id == npc_id);

    /// <summary>Two looks of one character share an entry. What is no character gets one that nobody keeps.</summary>
    public KnownNPC GetOrCreateNPC(string npc_id)
    {
        if (ResolveAlias(npc_id) is not { } id) return new KnownNPC();
        if (GetNPC(id) is { } known) return known;
        Log.Info($"Adding new known npc: {id}");
        var met = new KnownNPC { npc_id = id };
        npcs.Add(met);
        // Reached only for a new entry. Spaces become underscores, so "a b" reports "meet_a_b".
        MainGame.me.save.achievements.CheckKeyQuests($"meet_{id.Replace(' ', '_')}");
        return met;
    }

    public void RemoveNPC(string? npc_id)
    {
        if (string.IsNullOrEmpty(npc_id)) return;
        var found = GetNPC(npc_id);
        Log.Info(found == null ? $"Can't find NPC {npc_id} in Known NPC List" : $"Removing NPC {npc_id} from Known NPC List");
        if (found != null) npcs.Remove(found);
    }

    public void Sort() => npcs.Sort(static (a, b) => a.sort_order.CompareTo(b.sort_order));

    private static string? ResolveAlias(string id)
    {
        // If x has the alias y and y has none, the second pass returns y. The limit ends a circle.
        for (var hops = 0; hops < 10; hops++)
        {
            // The player's id passes even without an object definition.
            if (GameBalance.me.GetDataOrNull<ObjectDefinition>(id) is not { } known) return id == KnownNPC.PLAYER ? id : null;
            if (string.IsNullOrEmpty(known.npc_alias)) return id;
            id = known.npc_alias;
        }
        Log.Error($"The aliases of {id} go in a circle");
        return id;
    }
}
