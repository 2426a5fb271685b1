using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Earlier the places of the Seventh Row could be taken down, and nobody else's grave takes in a household. They come back
/// beside their candles, which show what is missing: those have stood there from the first day.
/// </summary>
internal static class LostPlaces
{
    private const string CANDLE = "candle_", ROW = "row_", PLACE = "grave_place", OPEN = "grave_empty";

    /// <summary>Tiles, from the candle.</summary>
    private static readonly Vector2 _place = new(-0.4f, -0.08f), _further = new(0, -1.2f);

    private const float WIDTH = 0.8f * SnorvConsts.GRID_SIZE;

    public static void Return()
    {
        foreach (var candle in WorldMap.GetWorldGameObjectsByComparator(static wgo => wgo.custom_tag.StartsWith(CANDLE, StringComparison.Ordinal), false) ?? [])
        {
            var tag = ROW + candle.custom_tag[CANDLE.Length..];
            if (WorldMap.GetWorldGameObjectByCustomTag(tag, true) is { } place) KeepStanding(place);
            else Return(tag, candle.pos + (_place * SnorvConsts.GRID_SIZE));
        }
    }

    /// <summary>The keeper may have marked a new one there already. If somebody lies in it, the household lies before him.</summary>
    private static void Return(string tag, Vector2 place)
    {
        Log.Info($"{tag} had been taken down and is back");
        while (FindAt(place) is { } other)
        {
            if (other is { custom_tag: "", obj_id: PLACE or OPEN } && other.GetBodyFromInventory() is null)
            {
                other.custom_tag = tag;
                KeepStanding(other);
                return;
            }
            place += _further * SnorvConsts.GRID_SIZE;
        }
        WorldMap.SpawnWGO(MainGame.me.world_root, PLACE, place, tag);
    }

    private static void KeepStanding(WorldGameObject place)
    {
        if (place.is_removing) place.MarkForRemoval();
    }

    private static WorldGameObject? FindAt(Vector2 place) =>
        WorldMap.objs.Find(wgo => wgo != null && !wgo.is_removed && !wgo.custom_tag.StartsWith(CANDLE, StringComparison.Ordinal) && !wgo.is_player && wgo.obj_def?.IsNPC() != true && Vector2.Distance(wgo.pos, place) < WIDTH);
}
