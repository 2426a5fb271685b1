using Hollowmere.Engine;

namespace Hollowmere;

// The marked points of the world: coming to one, jumping to one, hanging below one.
public partial class WorldGameObject
{
    /// <summary>The point at which the object stands.</summary>
    [Runtime] public string cur_gd_point = "";

    private GDPoint? _parent_gd_point;
    private bool _parent_gd_point_inited;

    /// <summary>The object lives by the point: it is there when the point is.</summary>
    public GDPoint? GetParentGDPoint()
    {
        if (_parent_gd_point_inited) return _parent_gd_point;
        _parent_gd_point_inited = true;
        return _parent_gd_point = Node.GetAbove<GDPoint>();
    }

    public bool IsDisabled() => GetParentGDPoint().Alive() is { Node.ActiveSelf: false };

    /// <summary>Takes the pose that the point asks for.</summary>
    public void OnCameToGDPoint(GDPoint? p)
    {
        if (p == null) return;
        components.character.SetIdleAnimation(p.idle_animation);
        if (obj_def is { type: ObjectDefinition.ObjType.NPC }) components.animator.ResetTrigger(OUT_ANY_CUSTOM_LOOP);
        if (p.direction != Direction.None) components.character.LookAt(p.direction);
        TriggerSmartAnimation(p.smart_anim_trigger);
        cur_gd_point = p.gd_tag;
    }

    public void TeleportToGDPoint(string gd_point_tag, bool dont_move_camera_while_tp = false)
    {
        if (WorldMap.GetGDPointByGDTag(gd_point_tag, log_if_null: true, skip_disabled: true) is not { } point)
        {
            Log.Error($"Can't find GD point: {gd_point_tag}");
            return;
        }
        Log.Info($"Teleporting {Node.Name} to GD point: {point.Node.Name}");
        Node.Position = point.Node.Position;
        if (!is_player) OnCameToGDPoint(point);
        else if (!dont_move_camera_while_tp) CameraTools.MoveToPos(pos);
        chunk.RecalculateChunk();
    }
}
