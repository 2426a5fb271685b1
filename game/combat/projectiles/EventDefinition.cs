/*
 * Plays the animation trigger and sound of a projectile's moment, then does its deed: the caller's
 * delegate, a spawned object, a dropped item, and parameters and an event for whoever was hit.
 * Invoke either does the deed at once and returns null, or returns it for ProjectileObject to keep
 * until the animation ends. The out flag tells the caller separately whether to hold the
 * projectile.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a moment in the life of a projectile does.</summary>
public sealed class EventDefinition
{
    private const string SIMPLE_OBJECT = "*";

    /// <summary>With a "*" before it, a simple thing.</summary>
    public string spawn_wgo = "";
    [Names(Target.Item)] public string drop_item = "";
    public string anim_trigger = "";

    /// <summary>Set on whoever was hit.</summary>
    public GameRes set_game_res = new();
    public string event_to_fire = "";
    [Names(Target.Sound)] public string sound = "";

    /// <summary>The deed waits for the end of the animation.</summary>
    public bool anim_driven;

    /// <summary>Hands the deed back when it has to wait.</summary>
    public Action? Invoke(Vector2 pos, Animator? animator, Action? dlg, WorldGameObject? target_wgo, out bool need_to_wait_animation_finish)
    {
        // Doesn't depend on anim_driven: a trigger that the animator has makes the caller wait
        // even when the deed is done at once.
        need_to_wait_animation_finish = animator != null && anim_trigger != "" && animator.Has(anim_trigger);
        if (need_to_wait_animation_finish) animator!.SetTrigger(anim_trigger);
        if (sound != "") Audio.Play(sound, place: pos);
        if (anim_driven && need_to_wait_animation_finish) return Act;
        Act();
        return null;

        void Act()
        {
            // Goes first, but when it destroys the projectile the rest still runs, with the pos
            // and target_wgo that Invoke was given.
            dlg?.Invoke();
            Spawn(pos);
            if (drop_item != "") DropResGameObject.Drop(new(pos, 0), new Item(drop_item, 1), MainGame.me.world_root);
            if (target_wgo == null) return;
            target_wgo.SetParam(set_game_res);
            if (event_to_fire != "") target_wgo.FireEvent(event_to_fire, 0);
        }
    }

    private void Spawn(Vector2 pos)
    {
        if (spawn_wgo == "") return;
        var parent = MainGame.me.dungeon_root is { dungeon_is_loaded_now: true } dungeon ? dungeon.Node : MainGame.me.world_root;
        if (spawn_wgo.StartsWith(SIMPLE_OBJECT))
        {
            // Only the bare name goes on: "*smoke" spawns "smoke".
            WorldMap.SpawnWSO(parent, spawn_wgo[SIMPLE_OBJECT.Length..], pos);
            Log.Info($"Spawned WSO \"{spawn_wgo}\" at pos {pos}");
            return;
        }
        WorldMap.SpawnWGO(parent, spawn_wgo, new Vector3(pos, 0));
        Log.Info($"Spawned WGO \"{spawn_wgo}\" at pos {pos}");
    }
}
