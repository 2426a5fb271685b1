/*
 * Tells what kind of ground lies at a point and whether the point is indoors. GetGroundType first
 * asks the colliders there, and only when they give no type does it go by the material that the
 * views in _grounds name, and last by the dungeon. _grounds is filled by RescanWGOsList, so before
 * that no material is found.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public static partial class WorldMap
{
    /// <summary>All rooms lie south of this, in tiles.</summary>
    private const float ROOMS = -55;

    /// <summary>
    /// One buffer reused by GetGroundType, which empties it before each query; its contents mean
    /// nothing between calls.
    /// </summary>
    private static readonly List<Collider> _ground_colliders = [];

    /// <summary>The land, the rooms, and whatever place lies by itself.</summary>
    private static readonly List<GroundView> _grounds = [];

    public static bool IsIndoors(Vector2 place) => place.Y < ROOMS * SnorvConsts.GRID_SIZE;

    /// <summary>What lies on top at a point.</summary>
    public static Ground.GroudType GetGroundType(Vector2 point)
    {
        _ground_colliders.Clear();
        Physics.OverlapPoint(point, _ground_colliders);
        var (type, top) = (Ground.GroudType.None, int.MinValue);
        foreach (var collider in _ground_colliders)
        {
            // Only a collider with both a Ground and a SpriteView counts. The highest layer index
            // wins: of layers 2, 5 and 5 the first 5 stays, as an equal index does not replace it.
            if (collider.Get<Ground>() is not { } ground || collider.Get<SpriteView>() is not { } view || view.Layer.Index <= top) continue;
            (type, top) = (ground.type, view.Layer.Index);
        }
        return type == Ground.GroudType.None ? FeelOf(point) : type;
    }

    public static bool IsOnAPath(Vector2 point) => FindMaterial(point) == "path";

    /// <summary>What the laid materials feel like underfoot.</summary>
    private static Ground.GroudType FeelOf(Vector2 point) => FindMaterial(point) switch
    {
        null => MainGame.me.dungeon_root.Alive()?.GroundAt(point) ?? Ground.GroudType.None,
        "path" or "earth" or "field" => Ground.GroudType.Dirt,
        "sand" => Ground.GroudType.Sand,
        "water" => Ground.GroudType.Swamp,
        "cobble" or "rubble" or "dust" or "swept" or "bench" => Ground.GroudType.Rocks,
        _ => Ground.GroudType.Grass,
    };

    private static string? FindMaterial(Vector2 point)
    {
        string? material = null;
        // The first view that names a material decides; once one is found, the later views are not
        // asked. Null means that none of them covers the point.
        foreach (var ground in _grounds) material ??= ground.MaterialAt(point);
        return material;
    }
}
