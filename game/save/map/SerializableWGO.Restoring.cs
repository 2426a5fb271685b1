/*
 * Puts a saved record back onto a world object in two steps. ToWGO copies place, ids, item and
 * chunk, hangs the object under its point and, if the definition was found, restores the
 * components. ToWGOAfterSetID must come later and adds skin, animation and porter station, each
 * only where there is something to restore.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public partial struct SerializableWGO
{
    private const float UP = 90;
    private const float LEFT = 180;
    private const float RIGHT = 0;

    /// <summary>All that can be told before the object has become what its id says.</summary>
    public readonly void ToWGO(WorldGameObject wgo)
    {
        var node = wgo.Node;
        node.Position3 = position;
        // The rotation is about Z alone, so the angle is twice the arctangent of Z over W: Z = W =
        // 0.7071 gives 2 × 45 = 90 degrees.
        node.LocalRotation = float.RadiansToDegrees(2 * MathF.Atan2(rotation.Z, rotation.W));
        node.LocalScale = new(scale.X, scale.Y);
        wgo.obj_id = obj_id!;
        wgo.obj_def = GameBalance.me.GetDataOrNull<ObjectDefinition>(obj_id);
        wgo.custom_tag = custom_tag ?? "";
        wgo.data = string.IsNullOrEmpty(item_data) ? item ?? new Item() : Item.FromJSON(item_data);
        (wgo.variation, wgo.variation_2) = (variation, variation_2);
        (wgo.unique_id, wgo.linked_worker_unique_id, wgo.worker_unique_id) = (unique_id, linked_worker_unique_id, worker_unique_id);
        // Null, which saving writes when there are no events, becomes an empty list.
        wgo.custom_interaction_events = [.. (interaction_events ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries)];
        wgo.is_current_craft_gratitude = is_current_craft_gratitude;
        wgo.auto_craft_time_spent = auto_craft_time_spent;
        (wgo.cur_gd_point, wgo.cur_zone, wgo.last_opened_tab) = (cur_gd_point ?? "", cur_zone ?? "", last_opened_tab ?? "");
        (wgo.round_and_sort.floor_line, wgo.round_and_sort.fine_tune_z) = (floor_line, fine_tune_z);
        wgo.chunk.DeserializeChunk(this);
        wgo.AdditionalDeserialize(this);
        HangBelowPoint(wgo);
        // An unknown id leaves obj_def null and the components untouched. If it is still null at
        // the end, RestoreObject destroys the object and has its record set aside.
        if (wgo.obj_def is not null) RestoreComponents(wgo.components);
    }

    /// <summary>The rest, which needs the object's definition and look.</summary>
    public readonly void ToWGOAfterSetID(WorldGameObject wgo)
    {
        var components = wgo.components;
        if (!string.IsNullOrEmpty(wop_skin_id)) wgo.ApplySkin(wop_skin_id);
        if (!string.IsNullOrEmpty(anim_state_json)) RestoreAnimation(components);
        wgo.porter_station?.DeserializeStation(porter_station);
    }

    private readonly void RestoreComponents(ComponentsManager components)
    {
        components.InitAllComponents();
        components.character.DeserializeMovementComponent(movement_component);
        components.craft.DeserializeCraft(craft);
        if (idle_serialized) components.character.DeserializeIdle(idle);
    }

    private readonly void HangBelowPoint(WorldGameObject wgo)
    {
        // No tag means that the object hung under no point. A tag that isn't found is only logged,
        // and the object keeps the parent it has.
        if (string.IsNullOrEmpty(parent_gd_point)) return;
        if (WorldMap.GetGDPointByGDTag(parent_gd_point) is { } point) wgo.Node.SetParent(point.Node);
        else Log.Error($"Couldn't find GD point with tag = {parent_gd_point}");
    }

    private readonly void RestoreAnimation(ComponentsManager components)
    {
        components.animator.DeserializeFromSavedState(anim_state_json);
        if (!components.animator.stored_state.HasParameter("direction_angle")) return;
        var angle = components.animator.stored_state.GetParameterFloat("direction_angle");
        // Only up, left and right are acted on: the -90 of a fresh record matches none of them, so
        // LookAt isn't called. Left is compared without its sign, since 180 and -180 are the same
        // direction.
        if (angle.EqualsTo(UP)) components.character.LookAt(Direction.Up);
        else if (Math.Abs(angle).EqualsTo(LEFT)) components.character.LookAt(Direction.Left);
        else if (angle.EqualsTo(RIGHT)) components.character.LookAt(Direction.Right);
    }
}
