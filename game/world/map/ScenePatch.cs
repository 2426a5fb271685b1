using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Changes to the running world at fixed places, in world units: for the world of an old save, and for feasts.
/// They lie in content/data/patches.
/// </summary>
[Shared]
public sealed class ScenePatch
{
    public sealed class NewThing
    {
        [Names(Target.Object)] public string id = "";
        public Vector2 at;
        public string tag = "";
        public int variation = -1;

        /// <summary>What lies in it; kinds that no longer exist are left out.</summary>
        public List<Item> holds = [];

        public GameRes @params = new();
        public float hp;
        public int linked_id = -1;
    }

    public sealed class OldThing
    {
        /// <summary>The first of these kinds that stands there.</summary>
        public string[] ids = [];

        public Vector2 at, to;
        public string? tag;
    }

    /// <summary>New things know nothing of what their kind begins with.</summary>
    public bool begins_empty;

    public List<NewThing> spawn = [];
    public List<OldThing> delete = [];
    public List<OldThing> move = [];

    public static void Apply(string name)
    {
        if (Resources.Load<ScenePatch>("patches/" + name) is not { } patch) return;
        foreach (var thing in patch.spawn) patch.Spawn(thing);
        foreach (var thing in patch.delete) WorldMap.DeleteWGO(thing.ids, thing.at, thing.tag);
        foreach (var thing in patch.move) WorldMap.MoveWGO(thing.ids, thing.at, thing.tag, thing.to);
    }

    private void Spawn(NewThing thing)
    {
        var wgo = WorldMap.SpawnWGO(MainGame.me.world_root, thing.id, thing.at, IsFree(thing.tag) ? thing.tag : "");
        if (begins_empty) wgo.data = new Item(thing.id, -1) { linked_id = thing.linked_id, hp = thing.hp };
        wgo.data.SetParam(thing.@params);
        if (thing.variation >= 0) wgo.SetVariationByIndex(thing.variation);
        foreach (var item in thing.holds) if (item.definition is not null) wgo.data.inventory.Add(new Item(item));
    }

    /// <summary>Today's world may have given the tag to something else, which others look for by it.</summary>
    private static bool IsFree(string tag)
    {
        if (tag == "" || WorldMap.GetWorldGameObjectByCustomTag(tag, true) is null) return true;
        Log.Info($"The tag \"{tag}\" is taken already");
        return false;
    }
}
