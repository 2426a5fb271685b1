using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Turns the place of a world object into its depth: what stands lower on the screen hides what stands higher, and what
/// lies on the ground lies behind all that stands. It works only after a move.
/// </summary>
public sealed class RoundAndSortComponent : SnapToGridComponent
{
    public const float GROUND_Z_SHIFT = 2000;

    private const float GROUND_Z_PER_TILE = 0.001f;
    private const float ORDERS_PER_TILE = 10;
    private const float FINE_TUNE_K = 0.01f;

    /// <summary>Raises the line on which the thing stands, in world units.</summary>
    public float floor_line;

    private WorldObjectPart? _world_part;
    private float? _force_z;
    private bool _pos_dirty = true;

    /// <summary>From now on the place decides again.</summary>
    public void SetZ()
    {
        _force_z = null;
        MarkPositionDirty();
    }

    /// <summary>A depth of its own, whatever the place.</summary>
    public void SetZ(float z)
    {
        _force_z = z;
        MarkPositionDirty();
    }

    public void MarkPositionDirty() => _pos_dirty = true;

    /// <summary>The object got another picture.</summary>
    public void OnChangedSprite()
    {
        _world_part = null;
        MarkPositionDirty();            // the new one may stand on another line
    }

    public void DoUpdateStuff(bool force = false)
    {
        if (!_pos_dirty && !force) return;
        var at = Node.Position;
        var sprite = Get<SpriteView>();
        if (DoesSpriteBelongToGround(sprite))
        {
            Node.Depth = GetGroundZ(at) + fine_tune_z * FINE_TUNE_K;
            sprite!.Order = GetSpriteOrderN(at);
        }
        else
        {
            Node.Depth = _force_z ?? Standing.DepthAt(at.X, at.Y + FindFloorLine());
            if (sprite != null) sprite.Order = 0;
        }
        _ = Node.Position;                  // read it, to be told of the next move
        _pos_dirty = false;
    }

    public static bool DoesSpriteBelongToGround(SpriteView? sprite) => sprite != null && (sprite.Layer.Flat || sprite.Layer.Name == "drops");

    /// <summary>Of two ground sprites, the one higher on the screen is drawn first.</summary>
    public static int GetSpriteOrderN(Vector2 pos) => -(int)MathF.Round(pos.Y / SnorvConsts.GRID_SIZE * ORDERS_PER_TILE);

    public static float GetGroundZ(Vector2 pos) => pos.X / SnorvConsts.GRID_SIZE * GROUND_Z_PER_TILE + GROUND_Z_SHIFT;

    /// <summary>Sorted before it is first seen.</summary>
    protected override void OnEnable() => DoUpdateStuff();

    protected override void OnMoved() => _pos_dirty = true;

    protected override void OnLateUpdate() => DoUpdateStuff();

    private float FindFloorLine()
    {
        _world_part ??= Node.GetBelow<WorldObjectPart>();
        return floor_line + (_world_part.Alive()?.floor_line ?? 0);
    }
}
