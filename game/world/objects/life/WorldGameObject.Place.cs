using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Where the object is, in world units and in tiles, and in which zone.
public partial class WorldGameObject
{
    private WorldZone? _zone;

    /// <summary>Kept for scripts.</summary>
    [Runtime] public string cur_zone = "";

    public Vector2 pos => Node.Position;

    /// <summary>Where one first touches its body from some place; where it stands if it has none.</summary>
    public Vector2 NearestPointTo(Vector2 place) =>
        wop.Alive()?.Get<Collider>() is { IsTrigger: false, Bounds: var body } ? Vector2.Clamp(place, body.Min, body.Max) : pos;

    public Vector3 pos3 => Node.Position3;
    public Vector2 grid_pos => pos / SnorvConsts.GRID_SIZE;

    /// <summary>In tiles.</summary>
    public Vector2 DirTo(WorldGameObject other_obj) => DirTo(other_obj.pos);

    public Vector2 DirTo(Vector2 point) => pos.DirTo(point, SnorvConsts.GRID_SIZE);

    /// <summary>Nearer than some tiles.</summary>
    public bool IsInRange(WorldGameObject other_wgo, float range) => IsInRange(other_wgo.Node, range);

    public bool IsInRange(Node other_go, float range) => pos.GridDistTo(other_go.Position, SnorvConsts.GRID_SIZE) < range;

    public void PlaceAtPos(Vector2 position)
    {
        Node.Position = position;
        if (is_player) CameraTools.MoveToPos(position);
    }

    public void MoveWhenPlacingGlobalPos(float x, float y)
    {
        Node.Position = new(x, y);
        round_and_sort.DoRound();
    }

    public void MoveWhenPlacingLocalPos(float x, float y)
    {
        Node.LocalPosition = new(x, y);
        round_and_sort.DoRound();
    }

    /// <summary>The zone under the object's feet.</summary>
    public WorldZone? GetMyWorldZone()
    {
        if (!is_removed && this != null) return WorldZone.GetZoneOfPoint(pos);
        Log.Error($"ERROR: Trying to get world zone of a {(is_removed ? "removed" : "null")} game object, id: {obj_id}");
        return null;
    }

    public string GetMyWorldZoneId() => GetMyWorldZone()?.id ?? "";

    /// <summary>Joins the zone in which the object stands now.</summary>
    public void RecalculateZoneBelonging()
    {
        if (obj_def is { can_belong_to_zone: true }) _zone = WorldZone.GetZoneOfObject(this);
    }

    public bool HasSoulsTotemInZone() => _zone?.HasSoulsTotemInZone() == true;
}
