/*
 * Creates objects at run time from prefabs. SpawnWGO copies the common prefab, gives it its place
 * and id, and enters it in the registry through OnAddNewWGO; the overload with a tag builds on it.
 * SpawnWSO makes simple things from their own templates and does not register them.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// New things in the world. Places are in world units.
public static partial class WorldMap
{
    private const float SETTLING_TIME = 0.5f;

    public static WorldGameObject SpawnWGO(Node? parent, string obj_id, Vector3? pos = null)
    {
        var wgo = Prefabs.wgo_prefab!.Node.Copy(parent ?? MainGame.me.world_root).Get<WorldGameObject>()!;
        // The place is set before the object is activated and gets its id, so what runs in those
        // steps already sees the final position.
        if (pos is { } place) wgo.Node.Position3 = place;
        wgo.just_built = true;
        wgo.Node.SetActive(true);
        wgo.SetObject(obj_id);
        // The object may be gone when the half second is over, hence the check inside.
        NQTimer.AddTimer(SETTLING_TIME, () =>
        {
            if (wgo != null) wgo.RedrawGroundSprites();
        });
        wgo.OnJustSpawned();
        // This comes after SetObject because OnAddNewWGO turns away an object without obj_def.
        // Such an object is still returned to the caller, only unregistered.
        OnAddNewWGO(wgo);
        return wgo;
    }

    public static WorldGameObject SpawnWGO(Node? root, string obj_id, Vector2 coords, string custom_tag)
    {
        var wgo = SpawnWGO(root, obj_id, new Vector3(coords, 0));
        // The tag arrives after OnJustSpawned and registration, so neither of them can see it yet.
        wgo.custom_tag = custom_tag;
        wgo.RecalculateZoneBelonging();
        return wgo;
    }

    public static void ActivateGameObject(Node? go)
    {
        if (go == null) Log.Error("ActivateGameObject: Trying to activate a null object");
        else go.SetActive(true);
    }

    /// <summary>A light thing that is no world object.</summary>
    public static WorldSimpleObject? SpawnWSO(Node parent, string obj_id, Vector2? pos = null)
    {
        if (Resources.Load<WorldSimpleObject>($"objects/WorldSimpleObjects/{obj_id}") is not { } template)
        {
            Log.Error($"Can not spawn WSO \"{obj_id}\"");
            return null;
        }
        var made = template.Node.Copy(parent, active: true).Get<WorldSimpleObject>()!;
        if (pos is { } place) made.Node.Position = place;
        return made;
    }

    public static void RestoreBubbles()
    {
        // Redrawing must not add or remove objects, since changing objs during this loop would
        // throw.
        foreach (var wgo in objs) wgo.RedrawBubble(false);
    }
}
